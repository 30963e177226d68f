#include "content/ResourceLoader.h"

#include <algorithm>

#include "core/helpers/SpriteXT.h"
#include "engine/Resources.h"
#include "engine/graphics/LoadTexture.h"
#include "platform/Files.h"
#include "platform/Pictures.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

// A picture so small is what is left of a broken one.
constexpr int64_t leastSide = 9;

struct Pose {
  std::string_view pose;
  std::initializer_list<std::string_view> models;
};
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

}  // namespace

SpritePointer ResourceLoader::Load(std::string_view path) {
  const bool exists = !Resources::File(path, {".png", ".webp", ".jpg"}).empty();
  return exists ? Resources::Sprite(path) : nullptr;
}

SpritePointer ResourceLoader::loadProfile(std::string_view path) {
  std::optional<std::string> file = Files::Data().Read(path);
  if (!file) return nullptr;
  const Pictures::Size size = Pictures::SizeOf(*file);
  if (size.width < leastSide || size.height < leastSide) return nullptr;
  return SpriteXT::CreateSprite(DecodeTexture(*std::move(file), std::string(path)));
}

std::string ResourceLoader::getBodyPose(std::string_view canvasCat) {
  const std::string& model = ZelqGameConstants::CurrentModelName;
  if (std::ranges::find(shared, canvasCat) == std::end(shared)) return model;
  for (const Pose& each : poses)
    if (std::ranges::find(each.models, model) != each.models.end()) return std::string(each.pose);
  return {};
}
