#pragma once

#include <string>
#include <vector>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "rewards/RewardType.h"

// A wrapped box that rattles now and then, until it shakes itself open and showers what is in it.
class GiftBox final : public Component {
 public:
  std::string paper = "Pink";  // of the pictures "ui/Gift_PinkShine" and "ui/Gift_PinkOpen"
  Ref<Image> box;
  Ref<Node> burst, coinShowerEffects, diamondShowerEffects, ticketShowerEffects;
  FIELDS(paper, box, burst, coinShowerEffects, diamondShowerEffects, ticketShowerEffects)

  // Closed, in the paper of that name.
  void Wrap(std::string newPaper);
  void SetRattling(bool rattles);
  // Ends at the moment when it bursts.
  Routine Open(std::vector<Zelq::RewardType> content);

 protected:
  void OnEnable() override { Wrap(paper); }

 private:
  Routine Rattle();
  void Still();

  Running rattling_;
  SpritePointer opened_;
};
