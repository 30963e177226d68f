#pragma once

#include <vector>

#include "base/Event.h"
#include "engine/References.h"

// A row of stars, which fill one after the other up to the one that was tapped.
class StarRater final : public Component {
 public:
  // The stars' filled pictures, each within its button.
  std::vector<Ref<Node>> selectedGraphic;
  float m_DelayForStars = 0.06f;  // for each; 0: all at once
  FIELDS(selectedGraphic, m_DelayForStars)

  Event<> OnSelected;
  // 0: none was tapped.
  int Rating() const { return rating_; }

 protected:
  void OnCreate() override;

 private:
  void OnStarSelection(int rating);
  Routine SetRating(int rating);

  int rating_ = 0;
  Running filling_;
};
