#include "wardrobe/model/CompanionModel.h"

#include "base/Text.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "state/facades/ZelqGameConstants.h"
#include "wardrobe/model/Placing.h"

namespace {
const ComponentType<CompanionModel> type;
constexpr auto category = MyGame::Category::Companion;
}  // namespace

CompanionModel& CompanionModel::Create(std::string_view companion, Node& parent) {
  Node& node = Resources::Instantiate("All_Character/Prefab/Companion/" + std::string(companion), parent);
  return *node.Get<CompanionModel>();
}

void CompanionModel::SetPosition() {
  ScaleForDevice(node(), {scaleIphoneX, scaleIphone, scaleIpad});
  using enum Devices::DeviceType;
  const Devices::DeviceType device = Devices::GetDeviceType();
  const bool movesIn = (device == IPHONEX || device == IPAD) && Contains(modelId, "comp");
  node().SetLocalPosition(movesIn ? Vec3{-1.1f, -0.3f, modelPosition.z} : modelPosition);
}

void CompanionModel::LoadDefaultCompanion(std::string_view companionID) {
  const OutfitInfo* item = GameDataManager::GetOutfitInfo(category, companionID);
  if (!item) return;
  body->Ask(*item, ItemCanvas::Companion, modelId).Then(*this, [item](const Request<Nothing>& shown) {
    if (shown.done()) ZelqGameConstants::CurrentCompanionModelSpriteID = item->id;
  });
}

void CompanionModel::ActualImageLoader(const EventInfo& look) {
  if (look.getDressIndex(category) > 0) LoadDefaultCompanion(look.GetOutfitID(category));
}

void CompanionModel::ApplyModelDress(SpritePointer sprite, const OutfitInfo& outfitInfo) {
  body->Show(outfitInfo, std::move(sprite), modelId);
  ZelqGameConstants::CurrentCompanionModelSpriteID = outfitInfo.id;
}

void CompanionModel::ResetModelDress() {
  LoadDefaultCompanion("companion_" + std::to_string(ZelqGameConstants::DefaultCompanionID));
}
