#pragma once

#include <string>
#include <utility>

#include "base/Request.h"
#include "content/EventHeaders.h"
#include "engine/References.h"
#include "engine/ui/Image.h"

// A level's picture. Until it is on the device a placeholder stands there, and it fades in when it has come.
class LevelHeader final : public Component {
 public:
  Ref<Image> mySprite;
  Ref<Node> loadingPatch;
  FIELDS(mySprite, loadingPatch)

  // By the level's id. A picture that is there already stays.
  void Show(int level, GameMode mode);
  // Lets the picture go.
  void Clear();

 private:
  void LoadEventHeader(bool fetchesIfMissing);
  void OnBundleDownloadedEvent(const std::string& bundleName);
  void Present(SpritePointer picture, bool atOnce);

  std::pair<int, GameMode> level_;
  EventHeaders::DownloadBundleInfo header_;
  // The picture that an event or a challenge brings for its level.
  Request<SpritePointer> own_;
};
