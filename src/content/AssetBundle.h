#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "base/Result.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"

class Archive;
class AssetBundle;
using AssetBundlePointer = std::shared_ptr<AssetBundle>;

// An opened content archive. It hands out its pictures by their names: "dress_12", "dress_12_mask",
// "dress_thumb_12". Thumbnails lie on one page, so that a tray full of them is drawn at once.
class AssetBundle : public std::enable_shared_from_this<AssetBundle> {
 public:
  // On any thread. Fails when any file in it is damaged, and throws when the device can't read it just now:
  // then it may be as good as ever.
  static Result<AssetBundlePointer> Open(std::string name, const std::string& path);
  static Result<AssetBundlePointer> OpenBytes(std::string name, std::string bytes);
  // On a worker. Refused: it is damaged. Failed: it couldn't be read.
  static Request<AssetBundlePointer> OpenLater(std::string name, std::string path);

  const std::string& name() const { return name_; }
  std::vector<std::string> AssetNames() const;
  bool Contains(std::string_view asset) const { return assets_.contains(asset); }

  // A file that is no picture; on any thread. Throws when there is none.
  std::string Text(std::string_view file) const;

  // Read and decoded on a worker. Who holds the sprite keeps the picture, also when the archive is closed.
  Request<SpritePointer> LoadSprite(std::string_view asset);

  // An archive that is closed hands out nothing more.
  void Unload() { archive_ = nullptr; }
  bool unloaded() const { return !archive_; }

 private:
  struct Asset {
    std::string file;
    Rect area;  // on a page that it shares; empty: all of its file
    Vec2 pivot{0.5f, 0.5f};
    std::weak_ptr<const Sprite> sprite = {};
  };

  static Result<AssetBundlePointer> Of(std::string name, const Result<std::shared_ptr<Archive>>& archive);
  void ListAssets();
  Request<TexturePointer> LoadPicture(const std::string& file);

  std::string name_;
  std::shared_ptr<const Archive> archive_;
  std::map<std::string, Asset, std::less<>> assets_;
  std::map<std::string, std::weak_ptr<Texture>> pictures_;
  std::map<std::string, Request<TexturePointer>> underWay_;
};
