#pragma once

#include <functional>

#include "core/data/GameVariables.h"
#include "engine/Component.h"
#include "engine/graphics/Sprite.h"

// Between the list of levels and the styling screen: closes the archives of the last level, opens what the
// selected one needs from its first moment, and then leads into it.
class PreGameScript final : public Component {
 public:
  // Is told whether the level could be prepared.
  using Callback = std::function<void(bool ready)>;

  // Begins one when there is none.
  static PreGameScript& Instance();
  static bool IsPreparing();

  MyGame::SubCategory eventTheme = MyGame::SubCategory::Casual;
  ItemCanvas itemCanvases = ItemCanvas::None;
  // Fills both for the selected level.
  void GetCategories();

  // While one level is being prepared, no second is begun.
  Running DoPrecaching(Callback callback = {});
  // Opens every canvas of the level, and loads no scene.
  Running DoVotingPrecaching(bool refreshBundleCache, Callback callback = {});

 private:
  Routine Enter(Callback callback);
  Routine PrepareForVoting(bool refreshBundleCache, Callback callback);
  Routine OpenArchives(bool closeOthers, bool allCanvases);

  Running entering_;
  // Held, so that the styling screen has it in its first frame.
  SpritePointer background_;
};
