#pragma once

#include <string>
#include <vector>

#include "core/data/GameTypes.h"
#include "engine/Component.h"
#include "engine/graphics/Sprite.h"

// Dresses the opponent while the player styles: `GameDatas::BotLook` becomes the record that is scored and
// drawn, and its pictures are fetched and held, so that the face-off needn't wait for them.
class BotPreLoaderAssets final : public Component {
 public:
  static Ref<BotPreLoaderAssets> Instance;

  struct BotSpriteHolder {
    std::string fileName;
    SpritePointer sprite;
    MyGame::Category category;
  };
  // In the order of the look. A picture that can't be had is left out.
  std::vector<BotSpriteHolder> botSpriteHolderList;
  // No picture is on its way any more.
  bool isInitialized = false;

  // When it returns, `currentOpponentEvent` holds the whole look and nothing of an earlier one.
  static void InitBotPreLoaderAssets();
  // Before the archives of its level are closed.
  static void LetGo();

 private:
  Routine LoadBotsLooks();
  Routine LoadBotContent(std::string path, MyGame::Category category);
};
