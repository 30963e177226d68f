#pragma once

#include "results/Scoring.h"
#include "wardrobe/ItemPriceConfig.h"

namespace Zelq {

// What the whole game shares for its run.
class GameManager {
 public:
  static ItemPriceConfig itemPriceConfig;
  // How many items the tray keeps; all, when the app brings no tuning along.
  static ZelqPlugin::ItemReduction itemReduction;

  static void LoadConfigurations();
};

}  // namespace Zelq
