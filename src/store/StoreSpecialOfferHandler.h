#pragma once

#include <string>
#include <vector>

#include "engine/Component.h"

// Picks the offers for a visit to the store, other ones each time: the next of the catalogue's sets, or three
// from a list that moves on by one.
class StoreSpecialOfferHandler final : public Component {
 public:
  enum class OfferDisplayMode { GroupedSetMode, RotatingListMode };

  OfferDisplayMode displayMode = OfferDisplayMode::GroupedSetMode;
  FIELDS(displayMode, RotateOfferList)

  // The SKUs of the offers that are shown.
  static inline std::vector<std::string> visibleOfferList;

  void RotateOfferList();

 protected:
  void OnCreate() override { RotateOfferList(); }
};
