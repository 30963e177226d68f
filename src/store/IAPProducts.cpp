#include "store/IAPProducts.h"

#include <algorithm>

#include "base/Find.h"
#include "core/services/RemoteConfigManager.h"

ZelqPlugin::IAP::Product* ZelqPlugin::IAP::IAPConfig::GetIAPProduct(std::string_view productName) {
  return FindBy(products, productName, &Product::productId);
}

const RemoteIPAProductSO::RemoteIAPProduct& RemoteIPAProductSO::GetRemoteIAPProduct(
    std::string_view productId) const {
  static const RemoteIAPProduct none;
  const auto found = std::ranges::find(remoteIAPProductList, productId, &RemoteIAPProduct::productId);
  return found == remoteIAPProductList.end() ? none : *found;
}

void RemoteIPAProductSO::InitConfig() {
  RemoteConfigManager::WhenLoaded([this] { OnRemoteConfigLoaded(); });
}

void RemoteIPAProductSO::OnRemoteConfigLoaded() {
  if (const std::string json = RemoteConfigManager::FetchString("remote_iap_pack_data", ""); !json.empty())
    FromJson(*this, json);
}
