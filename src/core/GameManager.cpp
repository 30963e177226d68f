#include "core/GameManager.h"

#include "engine/Resources.h"

namespace Zelq {

ItemPriceConfig GameManager::itemPriceConfig;
ZelqPlugin::ItemReduction GameManager::itemReduction;

void GameManager::LoadConfigurations() {
  using ZelqPlugin::ItemReduction;
  if (const auto reduction = Resources::Data<ItemReduction>(ItemReduction::AssetPath))
    itemReduction = *reduction;
  itemPriceConfig.InitConfig();
}

}  // namespace Zelq
