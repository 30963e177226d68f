#pragma once

#include <string>
#include <string_view>

#include "engine/graphics/Sprite.h"

// Pictures that don't come out of archives: those built into the app, and files of the player's own. There is
// none: null.
class ResourceLoader {
 public:
  static SpritePointer Load(std::string_view path);
  static SpritePointer LoadJPG(std::string_view filePath) { return Load(filePath); }
  // An item's own picture, "modern/brd_a/dress/dress_12". The first call copies it from the app into the data
  // folder.
  static SpritePointer loadPersistantFile(std::string_view path);
  // The picture that the player has chosen of herself.
  static SpritePointer loadProfile(std::string_view path);

  // Models that stand alike share their hair and make-up: whose folder holds it for the current model.
  static std::string getBodyPose(std::string_view canvasCat);
};
