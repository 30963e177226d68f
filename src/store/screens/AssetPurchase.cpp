#include "analytics/catalogue/ItemEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/InAppPurchase.h"
#include "store/LookSale.h"
#include "store/screens/BuyBotLook.h"
#include "store/screens/IngameCoinStore.h"
#include "store/screens/IngameVideo.h"
#include "store/screens/MoneyFlights.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"
#include "ui/sound/SoundManager.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/LockTexts.h"
#include "wardrobe/screens/PriceLabel.h"

namespace {

namespace Events = ZelqFireBaseEvents;
using Game = ZelqGameConstants;

// Sells the items of a look that somebody else wore, one by one. Whoever opens it first puts the look into
// `GameDatas::purchasableItems`.
class AssetPurchase final : public Component, public LookSale {
 public:
  Ref<Node> itemContainer, enoughCoinPopup, freeItemTag, visitStore;
  Ref<Text> coinBalanceText, useBtnText;
  Ref<PriceLabel> usePrice;
  Ref<IngameVideo> ingameVideo;
  Ref<IngameCoinStore> ingameCoinStore;
  Ref<MoneyFlights> moneyFlights;
  FIELDS(itemContainer, enoughCoinPopup, freeItemTag, visitStore, coinBalanceText, useBtnText, usePrice,
         ingameVideo, ingameCoinStore, moneyFlights, unlockSpecificItem, openStore, onCloseClick)

  void unlockSpecificItem() {
    const LockedPiece& piece = Selected();
    if (!ItemShop::CanAfford(piece.Price())) return ShowPanel(piece);
    Events::AssetsUnlockSpecific(piece.row->m_label, ToLower(NameOf(piece.row->GetCategory)),
                                 piece.listed.currencyValue, piece.listed.currencyType, "locked");
    if (ItemShop::Buy(*piece.row)) HandleUI();
  }

  void openStore() {
    enoughCoinPopup->SetActive(false);
    if (!Scenes::IsLoaded(Strings::SCENE_STORE)) LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
  }

  void onCloseClick() {
    if (enoughCoinPopup->activeSelf()) LogCurrencyDisplayAnalytics(GameAction::close);
    LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_PURCHASE);
  }

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::AssetPurchase, *this, &AssetPurchase::OnBackButtonHandler);
    Wallet::BalanceSet().Add(*this, [this](MyGame::CurrencyType, int) {
      if (enoughCoinPopup->activeSelf()) HandleEnoughCoinText();
    });
    ZelqPlugin::IAP::InAppPurchase::UpdateUIsAfterPurchase.Add(*this, &AssetPurchase::HandleEnoughCoinText);
    // What the makers publish may change an offer, or end it.
    RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, [this] {
      if (!enoughCoinPopup->activeSelf()) return;
      ShowPanel(Selected());
      Presses::Changed();
    });
    ingameCoinStore->OnBought.Add(*moneyFlights, &MoneyFlights::FlyBought);
    ingameVideo->OnVideoWatchedCallback.Add(*this, [this](const LockedPiece& piece) {
      if (VideoUnlock::IsUnlocked(piece)) return HandleUI();
      for (const Ref<BuyBotLook>& tile : tiles_)
        if (tile->itemId == piece.row->m_label) tile->UpdateVideoCount(piece.VideosWatched());
      ShowPanel(piece);
    });
  }

  void OnStart() override { displayAllItems(); }

 private:
  const LockedPiece& Selected() const { return ingameVideo->piece(); }

  void displayAllItems() {
    for (const Ref<BuyBotLook>& tile : tiles_) tile->node().DestroyNow();
    tiles_.clear();
    for (const Table& worn : GameDatas::instance.purchasableItems) {
      Table* row = ZelqPlayerState::GetTable(worn.GetCategory, worn.m_label);
      if (!row || worn.GetCategory == MyGame::Category::Hair ||
          worn.GetCategory == MyGame::Category::Skintone)
        continue;
      BuyBotLook& tile = *Resources::Instantiate("BotLookTile", *itemContainer).Get<BuyBotLook>();
      tile.node().SetName(row->m_label);
      tile.initObject(row->m_label, row->GetCategory, row->VideoCount());
      tile.OnSelected.Add(*this, [this, row](BuyBotLook&) { Select(*row); });
      tiles_.emplace_back(tile);
    }
  }

  void Select(Table& row) {
    const ItemShop::Offer offer = ItemShop::OfferOf(row);
    freeItemTag->SetActive(!offer.IsLocked());
    if (!offer.IsLocked()) return enoughCoinPopup->SetActive(false);
    currentItem = row.m_label;
    ShowPanel(LockedPiece::OfALook(row, *offer.listed));
    LogCurrencyDisplayAnalytics(GameAction::shown);
  }

  void ShowPanel(const LockedPiece piece) {
    const bool isSufficient = ItemShop::CanAfford(piece.Price());
    const LockTexts::Locked locked{piece.listed, piece.VideosWatched()};
    enoughCoinPopup->SetActive(true);
    ingameVideo->Show(piece, isSufficient);
    ingameCoinStore->Display();
    visitStore->SetActive(!isSufficient);
    const auto [key, amount] = LockTexts::OfALook(locked, isSufficient);
    TextLocalize::manageLocalizedText(*coinBalanceText, amount, key, -1);
    useBtnText->SetText(TextLocalization::Get(LockTexts::UseButton(piece.listed)));
    usePrice->Show(piece.Price());
  }

  // Money has come for the piece that is marked. What was bought in the store also brings its panel back.
  void HandleEnoughCoinText() {
    const bool isForSale = Selected().row && !Selected().row->IsUnlocked() && !freeItemTag->activeSelf();
    const bool isOffered = enoughCoinPopup->activeSelf() && ingameVideo->isSufficentTray();
    if (!isForSale || isOffered || !ItemShop::CanAfford(Selected().Price())) return;
    ShowPanel(Selected());
    LogCurrencyDisplayAnalytics(GameAction::shown);
  }

  void HandleUI() {
    ZelqPlugin::AchievementHandler::UnlockAchievement(Game::ZRQ_SEE_WINNER);
    SoundManager::PlayOneShot("sounds/unlock");
    enoughCoinPopup->SetActive(false);
    displayAllItems();
  }

  void OnBackButtonHandler() {
    enoughCoinPopup->activeSelf() ? enoughCoinPopup->SetActive(false) : onCloseClick();
  }

  void LogCurrencyDisplayAnalytics(GameAction action) const {
    const LockedItemCategory& listed = Selected().listed;
    const std::string currency(Events::CurrencyWord(listed.currencyType));
    const std::string type = ItemShop::IsOfferedForVideos(listed) ? currency + "_video" : currency;
    const std::string_view category = ItemId::WordOf(listed.itemName);
    if (ingameVideo->isSufficentTray())
      Events::LogSufficientCurrencyDisplay(action, "buy_these_items", type, currency, "locked", category,
                                           listed.itemName, ButtonName::none);
    else
      Events::LogInSufficientCurrencyDisplay(action, "buy_these_items", type, currency, "locked", category,
                                             listed.itemName);
  }

  std::vector<Ref<BuyBotLook>> tiles_;
};

const ComponentType<AssetPurchase> type;

}  // namespace
