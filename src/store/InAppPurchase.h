#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/Event.h"
#include "core/data/GameTypes.h"
#include "engine/Component.h"
#include "platform/PurchaseService.h"
#include "state/Wallet.h"
#include "store/IAPProducts.h"
#include "store/RewardStruct.h"

namespace ZelqPlugin::IAP {

// Sells what costs real money, and sees to it that the player gets everything that was paid for, exactly
// once: also when the payment takes long, when the game is closed on the way, or when the device is full.
//
// Screens buy through `BuyFlow`, which first puts what the product gives into `IapRewardToBeAdded`.
class InAppPurchase final : public Component {
 public:
  using Callback = std::function<void(bool success, const std::string& sku)>;
  // When the purchase service isn't up yet, it is started anew and the callback isn't called: the player can
  // tap again. Only the third time in a row counts as a failure.
  static void PurchaseProduct(const std::string& sku, Callback purchaseProductCallback);
  static void PurchaseProduct(const std::string& sku, std::function<void(bool)> purchaseSuccessAction,
                              std::function<void(const std::string& sku)> purchaseFailureAction);
  // Shows how it went; with nothing to restore there is no callback.
  static void RestorePurchases(std::function<void(bool)> result);

  // From the tap until the phone's store has answered.
  static bool IsBeingBought(std::string_view sku);
  // Something that was paid for has been credited, also from an earlier run: screens that show what the
  // player can afford, or owns, look again.
  static inline Event<> UpdateUIsAfterPurchase;
  // The phone's store has told its prices, in its own currency.
  static inline Event<> PricesListed;

  // ---- What is sold
  // Null until it is loaded, and for what isn't sold.
  static Product* GetProduct(std::string_view sku);
  // The first whose SKU contains the name.
  static Product* GetProductByName(std::string_view name);
  static const RemoteIPAProductSO& GetRemoteIPAConfig();
  static MyGame::CurrencyType GetCurrencyTypeBySKU(std::string_view productId);
  // A pack or an offer.
  static bool GivesMoney(std::string_view productId);
  // For a product that the makers have dropped meanwhile, what the app itself knows.
  static std::vector<RewardStruct> GetRewardStructList(std::string_view productId);
  // What so much would cost for real money, at the rate of the smallest pack of its currency.
  static float InSmallestPacks(const Wallet::Amount& amount);
  // As the store writes prices: "$1,234.50".
  static std::string GetCurrencyWithSymbol(float amount);

  // Being bought, or the last one that wasn't.
  static std::string m_currentProductId;
  // A purchase has ended, well or badly.
  static inline Event<> OnIapPurchaseEvent;

 protected:
  void OnCreate() override;
  void OnStart() override { Initialize(); }

 private:
  void Initialize();
  Routine StartService();
  Routine TakePrices(Request<std::vector<PurchaseService::Product>> listing);
  void OnInitializedProducts(const std::vector<PurchaseService::Product>& products);
  void OnIapPurchase(const Request<PurchaseService::Purchase>& purchase, const std::string& sku,
                     const Callback& callback);
  void OnPurchaseFailed(const std::string& message, const std::string& sku, const Callback& callback);
  // The product's price shows that it takes a moment.
  Routine StartAnewFor(std::string sku);
  Routine GiveUpUnlessOpen(std::string sku, Callback callback);
  Routine FetchOwned(std::string sku, Callback callback);
  void OnDelivered(const PurchaseService::Purchase& purchase);
  void OnRestored(const Request<std::vector<PurchaseService::Purchase>>& restored,
                  const std::function<void(bool)>& result);

  Running starting_;
  std::vector<std::string> underWay_;
  int retryCount_ = 0;
};

}  // namespace ZelqPlugin::IAP
