#include "store/InAppPurchase.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/AdjustEventHandler.h"
#include "analytics/catalogue/PopupEvents.h"
#include "base/Clock.h"
#include "base/Fields.h"
#include "base/Find.h"
#include "base/Format.h"
#include "base/Text.h"
#include "base/TimeLimit.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Money.h"
#include "core/data/Strings.h"
#include "core/services/NetworkConnectivity.h"
#include "engine/ComponentKind.h"
#include "engine/Messenger.h"
#include "engine/Resources.h"
#include "events/packs/PackCatalogue.h"
#include "platform/Device.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/CurrencyFormat.h"
#include "store/PurchaseNews.h"
#include "ui/TextLocalization.h"
#include "ui/popups/PopUp.h"

namespace ZelqPlugin::IAP {

using MyGame::CurrencyType;
using MyGame::IapRewardType;
using PurchaseService::Purchase;
using Player = ZelqPlayerState;
using Rewards = std::vector<RewardStruct>;

namespace {

const ComponentType<InAppPurchase> type;

constexpr std::string_view removeAds = "com.morvane.qmst.removeads";
constexpr std::string_view unlockAll = "com.morvane.qmst.unlockall";

Ref<InAppPurchase> instance;
std::shared_ptr<IAPConfig> config;
std::shared_ptr<RemoteIPAProductSO> remoteConfig;
RemoteIPAProductSO builtInPacks;
std::string m_currencySymbolFormat = "${0}", m_currencyCode;

// ---- What the player owns

void MangeRemoveAds(std::string_view sku) {
  Player::SetIAPPurchased(sku);
  if (sku == unlockAll) ZelqGameConstants::AchievementUnlockedAll = true;
  // The store may promise this for any purchase.
  if (sku != removeAds && !ZelqGameConstants::ShowRemoveAdOfferMessage) return;
  Player::RemoveAdsPurchased = Player::RemoveAds = 1;
  ZelqAdHelper::DestroyBanners();
}

bool CheckProductAlreadyPurchased(std::string_view sku) {
  if (sku == removeAds) return Player::RemoveAdsPurchased == 1;
  return PackCatalogue::Selling(sku) && Player::IsIAPPurchased(sku);
}

void UnlockItemsOf(std::string_view sku) {
  if (const PackCatalogue* packs = PackCatalogue::Selling(sku)) packs->UnlockItems(sku);
}

std::vector<Wallet::Amount> AmountsOf(const Rewards& rewards) {
  std::vector<Wallet::Amount> amounts;
  for (const RewardStruct& each : rewards) amounts.push_back({each.rewardType, each.rewardValue});
  return amounts;
}

// For a copy from the cloud, which may not know of it.
void Remember(const std::string& transactionId, const std::vector<Wallet::Amount>& paid) {
  auto& payment = ScriptableObjectHolder::instance.PlayerStateScriptObj.payments.emplace_back();
  payment.transactionId = transactionId;
  for (const auto& [currency, amount] : paid) payment.Add(currency, amount);
}

// Also by another device, whose copy has brought the payment here before the store delivers it.
bool IsCredited(const Purchase& purchase) {
  const auto& payments = ScriptableObjectHolder::instance.PlayerStateScriptObj.payments;
  return Player::IsIAPPurchased(purchase.transactionId) ||
         FindBy(payments, purchase.transactionId, &PlayerStateScriptObj::Payment::transactionId);
}

// What she has read at the tap goes with the payment. It may be credited in a later run, when the makers'
// values aren't there yet, or are others.
struct Promise : Money {
  FIELDS(coins, diamonds, tickets)
};

std::string NoteOf(const Rewards& rewards) {
  Promise promise;
  for (const auto& [currency, amount] : rewards) promise.Add(currency, amount);
  return ToJson(promise);
}

// What was paid for outside the game has no promise of ours.
Rewards PromisedFor(const Purchase& purchase) {
  Promise promise;
  if (!FromJson(promise, purchase.note)) return InAppPurchase::GetRewardStructList(purchase.sku);
  Rewards rewards;
  for (const CurrencyType each : {CurrencyType::Coin, CurrencyType::Diamond, CurrencyType::Ticket})
    if (const int amount = promise.Of(each); amount > 0) rewards.push_back({each, amount});
  return rewards;
}

void Close(const Purchase& purchase) {
  PurchaseService::Finish(purchase).ThenForever([purchase](const Request<Nothing>& finishing) {
    if (finishing.done() && std::erase(*Player::IAPPurchased, purchase.transactionId) > 0) Player::Save(true);
  });
}

// The store delivers a purchase again until it is finished, and that may only be once the credit is on the
// disk. The transaction's name is saved with the credit: what comes again isn't credited again.
void Grant(const Purchase& purchase, const Rewards& rewards) {
  const std::vector<Wallet::Amount> amounts =
      IsCredited(purchase) ? std::vector<Wallet::Amount>() : AmountsOf(rewards);
  Wallet::AddBought(amounts, [&] {
    if (!amounts.empty()) Remember(purchase.transactionId, amounts);
    Player::SetIAPPurchased(purchase.transactionId);
    MangeRemoveAds(purchase.sku);
    UnlockItemsOf(purchase.sku);
    ScriptableObjectHolder::instance.WhenSaved([purchase] { Close(purchase); });
  });
}

void TrackRevenue(const Purchase& purchase) {
  const Product* product = InAppPurchase::GetProduct(purchase.sku);
  if (!product) return;
  const std::string currency = m_currencyCode.empty() ? "USD" : m_currencyCode;
  AdjustEventHandler::TrackRevenue("iap_buy", product->price, currency, purchase.transactionId);
}

}  // namespace

std::string InAppPurchase::m_currentProductId;

// ---- The service

void InAppPurchase::OnCreate() {
  instance = *this;
  PurchaseService::Delivered().Add(*this, &InAppPurchase::OnDelivered);
}

void InAppPurchase::Initialize() {
  if (starting_.ended()) starting_ = Start(StartService());
}

Routine InAppPurchase::StartService() {
  if (!config) config = Resources::Data<IAPConfig>("IAPConfig_Android");
  if (!remoteConfig) {
    remoteConfig = Resources::Data<RemoteIPAProductSO>("RemoteIAPProductsSO_Android");
    if (remoteConfig) {
      builtInPacks = *remoteConfig;
      remoteConfig->InitConfig();
    }
  }
  Messenger::Broadcast("DownloadResponse", "IAP Initialized");
  if (!config) co_return;
  co_await NetworkConnectivity::WaitForInternet();
  // Purchases of an earlier run arrive at once, and need the player's saved state.
  co_await Until([] { return !Zelq::GameManager::IsLoading(); });

  std::vector<PurchaseService::Product> catalogue;
  for (const Product& each : config->products) {
    const bool isConsumable = each.type != Product::Type::NONCONSUMABLE;
    catalogue.push_back({each.productId, each.title, each.description, each.price, isConsumable});
  }
  constexpr float patience = 15;
  const Running listing = Start(TakePrices(PurchaseService::Start(std::move(catalogue))));
  co_await Until(
      [listing, end = Clock::RealTime() + patience] { return listing.ended() || Clock::RealTime() >= end; });
}

// However late they come: the phone's question will name them.
Routine InAppPurchase::TakePrices(Request<std::vector<PurchaseService::Product>> listing) {
  co_await listing;
  if (listing.done()) OnInitializedProducts(listing.answer());
}

void InAppPurchase::OnInitializedProducts(const std::vector<PurchaseService::Product>& products) {
  bool knowsFormat = false;
  retryCount_ = 0;
  for (const PurchaseService::Product& listed : products) {
    Product* product = GetProduct(listed.sku);
    if (!product) continue;
    product->price = static_cast<float>(listed.price);
    product->priceWithSymbol = listed.priceText;
    product->currencyCode = listed.currencyCode;
    product->isPurchased = listed.owned;
    if (m_currencyCode.empty()) m_currencyCode = listed.currencyCode;
    if (!knowsFormat && !listed.priceText.empty()) {
      m_currencySymbolFormat = InitCurrencySymbolFormat(listed.currencyCode, listed.priceText);
      knowsFormat = true;
    }
    const bool isUnknown = listed.owned && !Player::IsIAPPurchased(listed.sku);
    if (isUnknown) Wallet::AddBought({}, [&] { MangeRemoveAds(listed.sku); });
    if (listed.owned) UnlockItemsOf(listed.sku);
  }
  SpecialOfferHandler::OverwritingSpecialOfferPrice();
  SpecialOfferHandler::SaveData();
  for (const GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge}) {
    PackCatalogue::Of(mode)->OverwritePrices();
    PackCatalogue::Of(mode)->SaveData();
  }
  PricesListed.Raise();
}

// ---- Buying

void InAppPurchase::PurchaseProduct(const std::string& sku, Callback purchaseProductCallback) {
  if (!instance) return purchaseProductCallback(false, sku);
  m_currentProductId = sku;
  instance->underWay_.push_back(sku);
  PurchaseService::Buy(sku, NoteOf(ZelqGameConstants::IapRewardToBeAdded))
      .Then(*instance,
            [sku, callback = std::move(purchaseProductCallback)](const Request<Purchase>& purchase) {
              instance->OnIapPurchase(purchase, sku, callback);
            });
}

void InAppPurchase::PurchaseProduct(const std::string& sku, std::function<void(bool)> purchaseSuccessAction,
                                    std::function<void(const std::string& sku)> purchaseFailureAction) {
  PurchaseProduct(sku, [succeed = std::move(purchaseSuccessAction), fail = std::move(purchaseFailureAction)](
                           bool success, const std::string& bought) {
    if (success)
      succeed(true);
    else
      fail(bought);
  });
}

bool InAppPurchase::IsBeingBought(std::string_view sku) {
  return instance && std::ranges::count(instance->underWay_, sku) > 0;
}

void InAppPurchase::OnIapPurchase(const Request<Purchase>& purchase, const std::string& sku,
                                  const Callback& callback) {
  if (PopUp::IsLoadingPatchActive()) LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  underWay_.erase(std::ranges::find(underWay_, sku));
  OnIapPurchaseEvent.Raise();
  if (!purchase.done()) return OnPurchaseFailed(purchase.error(), sku, callback);
  retryCount_ = 0;
  m_currentProductId.clear();
  Grant(purchase.answer(), PromisedFor(purchase.answer()));
  UpdateUIsAfterPurchase.Raise();
  callback(true, sku);
  TrackRevenue(purchase.answer());
}

void InAppPurchase::OnPurchaseFailed(const std::string& message, const std::string& sku,
                                     const Callback& callback) {
  constexpr int mostRetries = 2;
  ZelqFireBaseEvents::PurchaseFailure(message, sku);
  m_currentProductId = sku;
  if (message == "NotInitilized") {
    Initialize();
    if (++retryCount_ <= mostRetries) return Device::ShowToast(TextLocalization::Get("popup_one_moment"));
    Start(GiveUpUnlessOpen(sku, callback));
    return;
  }
  retryCount_ = 0;
  if (message == "DuplicateTransaction") {
    if (Device::IsOnline()) Start(FetchOwned(sku, callback));
    return;
  }
  // A player who has changed their mind needs no message.
  if (!message.empty() && !Contains(message, "Cancel"))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_IAP_RESPONSE_POPUP);
  callback(false, sku);
}

Routine InAppPurchase::StartAnewFor(std::string sku) {
  underWay_.push_back(sku);
  Initialize();
  co_await starting_;
  underWay_.erase(std::ranges::find(underWay_, sku));
}

// Since the last tap she may have unlocked the phone's store.
Routine InAppPurchase::GiveUpUnlessOpen(std::string sku, Callback callback) {
  co_await StartAnewFor(sku);
  if (retryCount_ == 0) {
    Device::ShowToast(TextLocalization::Get("popup_one_moment"));
    co_return;
  }
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_IAP_RESPONSE_POPUP);
  callback(false, sku);
}

// Hers already: bought on another device since this game was started, or paid for and not yet delivered.
Routine InAppPurchase::FetchOwned(std::string sku, Callback callback) {
  co_await StartAnewFor(sku);
  if (const Product* product = GetProduct(sku); product && product->isPurchased) {
    UpdateUIsAfterPurchase.Raise();
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_RESTORE_SUCCESS);
  } else {
    Device::ShowToast(TextLocalization::Get("popup_one_moment"));
  }
  callback(false, sku);
}

void InAppPurchase::OnDelivered(const Purchase& purchase) {
  const bool isKnown = CheckProductAlreadyPurchased(purchase.sku) || IsCredited(purchase);
  if (isKnown) return Grant(purchase, {});
  const Rewards rewards = PromisedFor(purchase);
  // Unfinished, it comes again: a later version may know what it gives.
  if (rewards.empty() && GivesMoney(purchase.sku)) return;
  PurchaseNews::Add(purchase.sku, rewards);
  Grant(purchase, rewards);
  UpdateUIsAfterPurchase.Raise();
  TrackRevenue(purchase);
}

// ---- Restoring

void InAppPurchase::RestorePurchases(std::function<void(bool)> result) {
  if (!instance) return result(false);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_RESTORE_WAIT_RESPONSE_POPUP);
  constexpr float patience = 30;
  Within(patience, PurchaseService::Restore())
      .Then(*instance,
            [result = std::move(result)](const auto& restored) { instance->OnRestored(restored, result); });
}

void InAppPurchase::OnRestored(const Request<std::vector<Purchase>>& restored,
                               const std::function<void(bool)>& result) {
  PopUp::Dismiss(Strings::POPUP_RESTORE_WAIT_RESPONSE_POPUP);
  if (!restored.done()) {
    Device::ShowToast(TextLocalization::Get("restore_failed"));
    return result(false);
  }
  // Currency that was paid for and had never arrived has come already, and is told of next.
  if (restored.answer().empty() && !PurchaseNews::Any())
    return LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_NOTHING_TO_RESTORE);
  // What is owned for good comes back; currency was for once.
  for (const Purchase& each : restored.answer()) Grant(each, {});
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_RESTORE_SUCCESS);
  result(true);
}

// ---- What is sold

Product* InAppPurchase::GetProduct(std::string_view sku) {
  return config ? config->GetIAPProduct(sku) : nullptr;
}

Product* InAppPurchase::GetProductByName(std::string_view name) {
  if (!config) return nullptr;
  const auto found = std::ranges::find_if(
      config->products, [&](const Product& each) { return Contains(each.productId, name); });
  return found == config->products.end() ? nullptr : &*found;
}

const RemoteIPAProductSO& InAppPurchase::GetRemoteIPAConfig() {
  static const RemoteIPAProductSO none;
  return remoteConfig ? *remoteConfig : none;
}

CurrencyType InAppPurchase::GetCurrencyTypeBySKU(std::string_view productId) {
  if (Contains(productId, "coinpack")) return CurrencyType::Coin;
  if (Contains(productId, "diamondpack")) return CurrencyType::Diamond;
  return Contains(productId, "ticketpack") ? CurrencyType::Ticket : CurrencyType::None;
}

bool InAppPurchase::GivesMoney(std::string_view productId) {
  return GetCurrencyTypeBySKU(productId) != CurrencyType::None || Contains(productId, "offers");
}

Rewards InAppPurchase::GetRewardStructList(std::string_view productId) {
  if (PackCatalogue* packs = PackCatalogue::Selling(productId)) return packs->GrantsOf(productId);
  if (!GivesMoney(productId)) return {};
  const CurrencyType currency = GetCurrencyTypeBySKU(productId);
  if (currency == CurrencyType::None) {
    const auto* offer = SpecialOfferHandler::GetOfferPackBySKU(productId);
    if (!offer) offer = SpecialOfferHandler::GetBuiltInOfferPack(productId);
    return offer ? offer->Grants() : Rewards();
  }
  const bool isListed = !GetRemoteIPAConfig().GetRemoteIAPProduct(productId).productId.empty();
  const int amount = (isListed ? GetRemoteIPAConfig() : builtInPacks).GetReward(productId);
  if (amount < 1) return {};
  return {{currency, amount}};
}

float InAppPurchase::InSmallestPacks(const Wallet::Amount& amount) {
  const Product* smallest = nullptr;
  if (!config) return 0;
  for (const Product& each : config->products)
    if (GetCurrencyTypeBySKU(each.productId) == amount.currency &&
        (!smallest || each.price < smallest->price))
      smallest = &each;
  if (!smallest) return 0;
  const Rewards given = GetRewardStructList(smallest->productId);
  if (given.empty()) return 0;
  return smallest->price * static_cast<float>(amount.amount) / static_cast<float>(given.front().rewardValue);
}

std::string InAppPurchase::GetCurrencyWithSymbol(float amount) {
  return Format(m_currencySymbolFormat, Format("{0:N2}", amount));
}

}  // namespace ZelqPlugin::IAP
