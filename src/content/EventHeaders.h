#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Event.h"
#include "base/Fields.h"
#include "core/data/GameTypes.h"
#include "engine/graphics/Sprite.h"

// Every level has a picture for its tile and its brief. The first ones are packed into the app; each of the
// others is an archive of its own on the content server.
namespace EventHeaders {

struct EventHeaderInfo {
  int level = 0;  // its id; in multiplayer's table one more
  std::string name;
  // The path of a packed picture; empty: it comes in an archive.
  std::string localEventHeaderSprite;
  FIELDS(level, name, localEventHeaderSprite)

  bool isBundleAvailable = false;
  void CheckBundleIsAvailable();
};

struct EventHeadersConfig {
  GameMode gameMode = GameMode::SinglePlayer;
  std::vector<EventHeaderInfo> eventHeaderInfos;
  FIELDS(gameMode, eventHeaderInfos)

  static std::string GetAssetPath(GameMode gameMode);
};

// A header, and the mode whose table holds it.
struct DownloadBundleInfo {
  std::string bundleName;
  GameMode gameMode = GameMode::SinglePlayer;
};

namespace Utility {
constexpr std::string_view SUB_FOLDER_NAME = "eventheaders";
// In the data folder, and on the content server.
std::string GetBundlePath(std::string_view bundleName);
bool IsBundleAvailableInLocal(std::string_view bundleName);
}  // namespace Utility

// Knows which header a level has, and hands out its picture.
class EventHeadersHandler {
 public:
  using Loaded = std::function<void(const std::string& name, SpritePointer picture)>;

  static void Init();
  // Null for the modes that borrow their levels.
  static const EventHeadersConfig* GetEventHeadersConfig(GameMode gameMode);

  // By the level's id; empty when it has none. `notDownload`: only of those that aren't on the device.
  static std::string GetBundlename(int level, GameMode gameMode, bool notDownload = false);
  static std::vector<std::string> GetBundleList(GameMode gameMode, bool notDownload);
  // The same for a level of any mode, also a borrowed one.
  static DownloadBundleInfo HeaderOf(int level, GameMode gameMode);

  static bool IsBundleAvailable(std::string_view bundleName, GameMode gameMode);
  // A header's file has come or gone. Modes share headers, so every table looks again.
  static void UpdateDownloadedBundle(const std::string& bundleName);
  // With the name of a header that can be shown from now on.
  static inline Event<const std::string&> OnBundleDownloaded;

  // The callback always comes, without a picture when the header isn't on the device. A damaged one is
  // thrown away, and can be fetched again.
  static void LoadEventHeader(const std::string& bundleName, GameMode gameMode, Loaded callback);
};

}  // namespace EventHeaders
