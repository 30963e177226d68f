/*
 * Makes sprites from three sources: pictures built into the app, item pictures that are copied
 * into the data folder at first use, and a picture that is looked for in the data folder alone.
 * For the copied ones the path gives the category, which decides the extension and the folder
 * inside the app. For backgrounds and body parts that folder also depends on the current model,
 * through getBodyPose. When no file is found, a loader answers null.
 */
#include "content/ResourceLoader.h"

#include <algorithm>

#include "base/Text.h"
#include "core/helpers/SpriteXT.h"
#include "engine/Resources.h"
#include "engine/graphics/LoadTexture.h"
#include "platform/Files.h"
#include "platform/Pictures.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/StylingState.h"

namespace {

// A picture so small is what is left of a broken one.
constexpr int64_t leastSide = 9;

struct Pose {
  std::string_view pose;
  std::initializer_list<std::string_view> models;
};
// getBodyPose searches these rows by model: "brd_c" stands in the row of "brd_a", so its hair is
// taken from the folder "brd_a". A model that is in no row gets an empty pose.
const Pose poses[] = {
    {"bms_a", {"bms_a", "bmd_b"}},
    {"brp_a", {"brp_a", "brp_b"}},
    {"exotic_a", {"exotic_a", "exotic_b"}},
    {"mob_a", {"mob_a"}},
    {"brm_a", {"brm_a", "brm_b", "brm_c"}},
    {"brd_a", {"brd_a", "brd_b", "brd_c", "brd_d", "brd_e", "brd_f", "none"}},
    {"brdxl_a", {"brdxl_a", "brdxl_b"}},
    {"brdxxl_a", {"brdxxl_a"}},
    {"fg_a", {"fg_a", "fg_b"}},
    {"fma_a", {"fma_a"}},
    {"fma_b", {"fma_b"}},
    {"fma_c", {"fma_c", "fma_d", "fma_e"}},
};
constexpr std::string_view shared[] = {"hair", "eyes", "addons", "crown", "lips", "bg"};

// Of a picture that isn't in the data folder yet.
std::string PlaceInTheApp(std::string_view path, const std::string& category, const std::string& file) {
  // Skin tone lies under "Modern" as well but isn't in `shared`, so its folder is that of the
  // model itself and not that of the pose.
  constexpr std::string_view ofAllThemes[] = {"hair", "skintone", "eyes", "addons", "crown", "lips"};
  const std::string shelf = ResourceLoader::getBodyPose(category) + "/" + category + "/" + file;
  if (Contains(category, "bg")) {
    const StylingState* styling = StylingState::Current();
    // Backgrounds are shelved by the type of event. Without a current styling that type is
    // unknown, and the place stays empty.
    return styling ? styling->EventType + "/" + shelf : "";
  }
  const auto isPart = [&](std::string_view name) { return Contains(category, name); };
  // For "brd_c", hair_3 gives "Modern/brd_a/hair/hair_3.png.bytes". A dress keeps the folder of
  // its path.
  return std::ranges::any_of(ofAllThemes, isPart) ? "Modern/" + shelf : std::string(path) + ".png.bytes";
}

}  // namespace

SpritePointer ResourceLoader::Load(std::string_view path) {
  const bool exists = !Resources::File(path, {".png", ".webp", ".jpg"}).empty();
  return exists ? Resources::Sprite(path) : nullptr;
}

SpritePointer ResourceLoader::loadPersistantFile(std::string_view path) {
  const std::vector<std::string> parts = Split(path, "/");
  const std::string category = parts.size() > 1 ? ToLower(parts[parts.size() - 2]) : "";
  std::string file = ToLower(parts.back());
  // Full backgrounds are JPEG files, their thumbnails PNG like everything else. For
  // "modern/brd_a/dress/dress_12" the name is "dress_12.png.bytes", and under that name alone the
  // copy is kept.
  file += Contains(category, "bg") && !Contains(file, "thumb") ? ".jpg.bytes" : ".png.bytes";
  std::optional<std::string> bytes = Files::Data().Read(file);
  if (!bytes) {
    bytes = Files::Packed().Read(PlaceInTheApp(path, category, file));
    if (bytes) Files::Data().Write(file, *bytes);
  }
  // An empty file counts as no picture and isn't handed to the decoder.
  if (!bytes || bytes->empty()) return nullptr;
  return SpriteXT::CreateSprite(DecodeTexture(*std::move(bytes), std::string(path)),
                                Split(parts.back(), ".").front());
}

SpritePointer ResourceLoader::loadProfile(std::string_view path) {
  std::optional<std::string> file = Files::Data().Read(path);
  if (!file) return nullptr;
  const Pictures::Size size = Pictures::SizeOf(*file);
  // The size is taken from the file's bytes before anything is decoded. One short side is enough
  // to refuse it: 8 by 200 is no picture, 9 by 9 is.
  if (size.width < leastSide || size.height < leastSide) return nullptr;
  return SpriteXT::CreateSprite(DecodeTexture(*std::move(file), std::string(path)));
}

std::string ResourceLoader::getBodyPose(std::string_view canvasCat) {
  const std::string& model = ZelqGameConstants::CurrentModelName;
  // Categories that aren't shared, such as a dress, are fitted to one model and stay in its own
  // folder.
  if (std::ranges::find(shared, canvasCat) == std::end(shared)) return model;
  for (const Pose& each : poses)
    if (std::ranges::find(each.models, model) != each.models.end()) return std::string(each.pose);
  return {};
}
