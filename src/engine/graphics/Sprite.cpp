/*
 * Finds sprites by path and shares them. Resources::Sprite looks among those still in use and
 * otherwise calls Load, which gets the texture and lets Describe add what the folder's
 * sprites.json says. A missing picture still gives a sprite, with a placeholder texture, so
 * callers needn't expect null. Scene files reach the same path through SpriteType.
 */
#include "engine/graphics/Sprite.h"

#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "base/Json.h"
#include "base/Log.h"
#include "engine/Resources.h"
#include "engine/graphics/LoadTexture.h"

namespace {

constexpr std::initializer_list<std::string_view> pictureEndings = {".png", ".webp", ".jpg", ""};

// What a folder's "sprites.json" says of its pictures, by their names:
// {"panel": {"border": [left, bottom, right, top], "pivot": [x, y], "pixelsPerUnit": 100, "shadow": 16}}
const Json& DescriptionsIn(const std::string& folder) {
  static std::map<std::string, Json> known;
  // The entry is made before reading, so each folder is tried once, even if its file is missing or
  // broken. A map's entries stay where they are, so the returned reference outlasts later
  // insertions.
  const auto [place, isNew] = known.try_emplace(folder);
  if (!isNew) return place->second;
  const std::string path = folder + "/sprites.json";
  std::ifstream file(path);
  if (!file) return place->second;
  std::ostringstream text;
  text << file.rdbuf();
  place->second = Json::Parse(text.str());
  if (!place->second.IsObject()) LogError("the sprites described in " + path + " can't be read");
  return place->second;
}

void Describe(Sprite& sprite, const std::string& file) {
  // "ui/panel.png" is looked up as "panel" in "ui/sprites.json". What isn't said there falls back
  // to no border, no shadow, the pivot in the middle and 100 pixels per unit.
  const size_t slash = file.rfind('/'), dot = file.rfind('.');
  const Json& said = DescriptionsIn(file.substr(0, slash))[file.substr(slash + 1, dot - slash - 1)];
  const auto number = [&](const char* list, size_t index, float otherwise) {
    return static_cast<float>(said[list][index].Number(otherwise));
  };
  sprite.border = {number("border", 0, 0), number("border", 1, 0), number("border", 2, 0),
                   number("border", 3, 0)};
  sprite.pivot = {number("pivot", 0, 0.5f), number("pivot", 1, 0.5f)};
  sprite.shadow = static_cast<float>(said["shadow"].Number(0));
  sprite.pixelsPerUnit = static_cast<float>(said["pixelsPerUnit"].Number(sprite.pixelsPerUnit));
}

SpritePointer Load(std::string_view path) {
  const auto sprite = std::make_shared<Sprite>();
  sprite->path = path;
  sprite->name = path.substr(path.rfind('/') + 1);
  const std::string file = Resources::File(path, pictureEndings);
  if (file.empty()) {
    // A missing picture is loaded anew once its last user has let go; this keeps the log to one
    // message per path.
    static std::set<std::string> reported;
    if (reported.insert(sprite->path).second) LogError("there is no picture \"" + sprite->path + "\"");
    sprite->texture = PlaceholderTexture();
  } else {
    sprite->texture = LoadTexture(file);
    Describe(*sprite, file);
  }
  // Taken once and never renewed, so the texture must know its size even while its pixels are on
  // their way.
  const Vec2 size = sprite->texture->size();
  sprite->area = {0, 0, size.x, size.y};
  return sprite;
}

// In files, by its path; an empty text is no sprite.
class SpriteType final : public detail::TypeBase<SpritePointer> {
  void WriteJson(const void* value, std::string& json) const override {
    const SpritePointer& sprite = *static_cast<const SpritePointer*>(value);
    detail::WriteText(sprite ? sprite->path : "", json);
  }
  void ReadJson(void* value, const boost::json::value& json) const override {
    // "?" marks that nothing was read: if it is still there afterwards, the value stays as it was.
    std::string path = "?";
    TypeOf(Tag<std::string>{}).ReadJson(&path, json);
    if (path != "?") Parse(value, path);
  }
  bool Parse(void* value, std::string_view text) const override {
    *static_cast<SpritePointer*>(value) = text.empty() ? nullptr : Resources::Sprite(text);
    return true;
  }
};

}  // namespace

SpritePointer Resources::Sprite(std::string_view path) {
  static std::map<std::string, std::weak_ptr<const ::Sprite>, std::less<>> known;
  const auto found = known.find(path);
  if (found != known.end()) {
    // The map holds weak pointers and keeps no sprite alive. An entry whose sprite is gone is
    // loaded again and replaced below.
    if (const SpritePointer sprite = found->second.lock()) return sprite;
  }
  const SpritePointer sprite = Load(path);
  known.insert_or_assign(std::string(path), sprite);
  return sprite;
}

Request<SpritePointer> Resources::SpriteWhenReady(std::string_view path) {
  const Request<SpritePointer> request;
  const SpritePointer sprite = Sprite(path);
  // The handler holds the sprite until the texture arrives. A failure passes it on too, along with
  // the error, so there is still something to show.
  sprite->texture->arrival().ThenForever([sprite, request](const Request<Nothing>& arrival) {
    if (arrival.done())
      request.Finish(sprite);
    else
      request.Fail(arrival.error(), sprite);
  });
  return request;
}

const ValueType& TypeOf(Tag<SpritePointer>) {
  static const SpriteType type;
  return type;
}
