#pragma once

#include <zip.h>

#include "../engine/Frames.h"
#include "../state/SmallGame.h"
#include "base/AppVersion.h"
#include "content/AssetBundleAPI.h"
#include "engine/World.h"
#include "platform/Pictures.h"

// A small game with content archives, on the device or on the server, that hold pictures by these names.
class ContentGame : public SmallGame {
 protected:
  ContentGame() {
    AssetBundleAPI::Initialise();
    loader = AssetBundleAPIBehaviour::instance;
    RunFrames(1);
  }

  static std::string Zipped(const std::map<std::string, std::string>& files) {
    const std::string path = Files::Data().PathOf("made.zip");
    Files::Data().Write("made.zip", "");
    zip_t* archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    for (const auto& [name, bytes] : files)
      zip_file_add(archive, name.c_str(), zip_source_buffer(archive, bytes.data(), bytes.size(), 0), 0);
    zip_close(archive);
    const std::string bytes = Files::Data().Read("made.zip").value();
    Files::Data().Delete("made.zip");
    return bytes;
  }
  static std::string PackedWith(const std::vector<std::string>& names) {
    // Each has a width of its own: its number.
    std::map<std::string, std::string> pictures;
    for (const std::string& name : names) {
      const int width = std::max(1, OutfitInfo{.id = name}.GetID());
      pictures[name + ".webp"] =
          Pictures::EncodePng({width, 8, std::vector<uint8_t>(static_cast<size_t>(width) * 32, 255)},
                              Pictures::PngKind::Transparent);
    }
    return Zipped(pictures);
  }
  static void OnDevice(const std::string& archive, const std::vector<std::string>& names) {
    Files::Data().Write(archive, PackedWith(names));
  }
  void OnServer(const std::string& archive, const std::vector<std::string>& names) const {
    Content().Write(server + archive, PackedWith(names));
  }
  std::optional<std::string> OnServer(const std::string& archive) const {
    return Content().Read(server + archive);
  }
  // The level needs these.
  void NeedArchives(const std::vector<std::string>& names) const {
    loader->currentAssetBundleLevelInfoData.assetBundleList = names;
  }

  Ref<AssetBundleAPIBehaviour> loader;

 private:
  const std::string server = ContentFolder() + "/";
};
