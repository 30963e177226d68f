#pragma once

#include <string>

#include "engine/Component.h"
#include "engine/graphics/Sprite.h"

// Puts a fetched picture on the image beside it. If the file is missing or broken, the built-in one shows.
class StoredPicture final : public Component {
 public:
  std::string builtIn;
  FIELDS(builtIn)

  // Also without a file.
  void Show(std::string file);

 protected:
  void OnEnable() override;

 private:
  Routine Load();

  std::string file_;
  bool isDue_ = false;
};
