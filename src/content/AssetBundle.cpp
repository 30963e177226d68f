#include "content/AssetBundle.h"

#include <fstream>
#include <optional>

#include "base/Jobs.h"
#include "base/Json.h"
#include "platform/Archive.h"
#include "platform/Pictures.h"

namespace {

constexpr std::string_view contentsFile = "contents.json", pictureEnding = ".webp";

float Number(const Json& json, std::string_view key) { return static_cast<float>(json[key].Number()); }

// What a worker makes of a file.
struct Decoded {
  Vec2 size;
  PictureLevels levels;
  std::string error;
};

Decoded Decode(const Archive& archive, const std::string& file) {
  const Result<std::string> bytes = archive.Read(file);
  if (!bytes) return {{}, {}, bytes.error()};
  Result<Pixels> pixels = Pictures::Decode(*bytes);
  if (!pixels) return {{}, {}, file + ": " + pixels.error()};
  const Vec2 size{static_cast<float>(pixels->width), static_cast<float>(pixels->height)};
  return {size, PictureLevels::Of(std::move(*pixels)), {}};
}

// What it takes the place of stays in sight until then.
void FinishOnceItCanBeSeen(const Request<TexturePointer>& request, const TexturePointer& texture) {
  if (texture->IsInMemory()) return request.Finish(texture);
  Jobs::OnMainThread([=] { FinishOnceItCanBeSeen(request, texture); });
}

}  // namespace

Result<AssetBundlePointer> AssetBundle::Open(std::string name, const std::string& path) {
  const Result<AssetBundlePointer> opened = Of(name, Archive::OpenFile(path));
  if (opened) return opened;
  // A device that is short of memory or of open files fails as a damaged archive does. Only the bytes tell.
  std::ifstream file(path, std::ios::binary | std::ios::ate);
  if (!file) throw std::runtime_error(opened.error());
  std::string bytes(static_cast<size_t>(file.tellg()), '\0');
  // Where the disk has gone bad they stay empty.
  file.seekg(0).read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  return OpenBytes(std::move(name), std::move(bytes));
}

Result<AssetBundlePointer> AssetBundle::OpenBytes(std::string name, std::string bytes) {
  return Of(std::move(name), Archive::OpenBytes(std::move(bytes)));
}

Request<AssetBundlePointer> AssetBundle::OpenLater(std::string name, std::string path) {
  const Request<AssetBundlePointer> request;
  const auto opened = std::make_shared<std::optional<Result<AssetBundlePointer>>>();
  const auto trouble = std::make_shared<std::string>();
  Jobs::Run(
      [=, name = std::move(name), path = std::move(path)] {
        try {
          *opened = Open(name, path);
        } catch (const std::exception& thrown) {
          *trouble = thrown.what();
        }
      },
      [=] {
        if (!*opened) return request.Fail(*trouble);
        **opened ? request.Finish(***opened) : request.Refuse((*opened)->error());
      });
  return request;
}

Result<AssetBundlePointer> AssetBundle::Of(std::string name,
                                           const Result<std::shared_ptr<Archive>>& archive) {
  if (!archive) return Result<AssetBundlePointer>::Failure(archive.error());
  if (const std::string damage = (*archive)->FindDamage(); !damage.empty())
    return Result<AssetBundlePointer>::Failure(damage);
  const auto bundle = std::make_shared<AssetBundle>();
  bundle->name_ = std::move(name);
  bundle->archive_ = *archive;
  bundle->ListAssets();
  return bundle;
}

void AssetBundle::ListAssets() {
  const Result<std::string> text = archive_->Read(contentsFile);
  const Json contents = text ? Json::Parse(*text) : Json();
  const std::string page = contents["atlas"] ? name_ + std::string(pictureEnding) : "";
  for (const std::string& file : archive_->names()) {
    if (!file.ends_with(pictureEnding) || file == page) continue;
    assets_[file.substr(0, file.size() - pictureEnding.size())].file = file;
  }
  for (const Json& place : contents["atlas"].items()) {
    Asset& asset = assets_[place["name"].Text()];
    asset.file = page;
    asset.area = {Number(place, "x"), Number(place, "y"), Number(place, "width"), Number(place, "height")};
  }
  for (const Json& pivot : contents["pivots"].items()) {
    const auto found = assets_.find(pivot["name"].Text());
    if (found != assets_.end()) found->second.pivot = {Number(pivot, "x"), Number(pivot, "y")};
  }
}

std::string AssetBundle::Text(std::string_view file) const {
  if (unloaded()) throw std::runtime_error(name_ + " is closed");
  Result<std::string> text = archive_->Read(file);
  if (!text) throw std::runtime_error(name_ + " has no \"" + std::string(file) + "\"");
  return std::move(*text);
}

std::vector<std::string> AssetBundle::AssetNames() const {
  std::vector<std::string> names;
  for (const auto& [name, asset] : assets_) names.push_back(name);
  return names;
}

Request<TexturePointer> AssetBundle::LoadPicture(const std::string& file) {
  Request<TexturePointer> request;
  const auto found = underWay_.find(file);
  if (found != underWay_.end()) return found->second;
  if (const TexturePointer held = pictures_[file].lock()) {
    request.Finish(held);
    return request;
  }
  if (unloaded()) {
    request.Fail(name_ + " is closed");
    return request;
  }
  underWay_.emplace(file, request);
  request.ThenForever([self = shared_from_this(), file](const auto&) { self->underWay_.erase(file); });
  const auto decoded = std::make_shared<Decoded>();
  Jobs::Run([archive = archive_, file, decoded] { *decoded = Decode(*archive, file); },
            [self = shared_from_this(), file, decoded, request] {
              if (!decoded->error.empty()) return request.Fail(decoded->error);
              const auto texture = std::make_shared<Texture>(decoded->size);
              texture->Fill(std::move(decoded->levels));
              self->pictures_[file] = texture;
              FinishOnceItCanBeSeen(request, texture);
            });
  return request;
}

Request<SpritePointer> AssetBundle::LoadSprite(std::string_view name) {
  const Request<SpritePointer> request;
  const auto found = assets_.find(name);
  if (found == assets_.end()) {
    request.Fail(name_ + " has no " + std::string(name));
    return request;
  }
  if (const SpritePointer held = found->second.sprite.lock()) {
    request.Finish(held);
    return request;
  }
  LoadPicture(found->second.file)
      .ThenForever([self = shared_from_this(), &asset = found->second, name = found->first,
                    request](const Request<TexturePointer>& picture) {
        if (!picture.done()) return request.Fail(picture.error());
        const auto sprite = std::make_shared<Sprite>();
        sprite->name = name;
        sprite->texture = picture.answer();
        const Vec2 size = sprite->texture->size();
        sprite->area = asset.area;
        // Pages are measured from their upper edge.
        sprite->area.y = size.y - asset.area.y - asset.area.height;
        if (asset.area.width <= 0) sprite->area = {0, 0, size.x, size.y};
        sprite->pivot = asset.pivot;
        asset.sprite = sprite;
        request.Finish(sprite);
      });
  return request;
}
