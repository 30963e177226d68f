#pragma once

#include "engine/References.h"
#include "levels/EventInfo.h"
#include "wardrobe/model/FigureSlot.h"

// The friend or the pet beside the figure. A default one stays until the player picks another.
class CompanionModel : public Component {
 public:
  std::string modelId;
  Vec3 modelPosition;
  float scaleIphoneX = 1, scaleIphone = 1, scaleIpad = 0.9f;
  Ref<FigureSlot> body;
  FIELDS(modelId, modelPosition, scaleIphoneX, scaleIphone, scaleIpad, body)

  static CompanionModel& Create(std::string_view companion, Node& parent);

  void SetPosition();
  // "companion_" and its number.
  void LoadDefaultCompanion(std::string_view companionID);
  void ActualImageLoader(const EventInfo& look);
  void ApplyModelDress(SpritePointer sprite, const OutfitInfo& outfitInfo);
  // Back to the default one.
  void ResetModelDress();
};
