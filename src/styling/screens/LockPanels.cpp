#include "styling/screens/LockPanels.h"

#include <algorithm>

#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/StylingEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/DiscountBonusReward.h"
#include "store/InGameScreenPromotionSeqHandler.h"
#include "store/screens/IngameVideo.h"
#include "store/screens/StoreScene.h"
#include "styling/MandatoryItems.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/TryOn.h"
#include "ui/TextLocalization.h"
#include "ui/popups/ToastMessage.h"
#include "ui/sound/SoundManager.h"
#include "wardrobe/RelevantItemTimeHandler.h"
#include "wardrobe/model/HairColorConfiguration.h"
#include "wardrobe/screens/InGameLockedPanel.h"
#include "wardrobe/screens/RelevantItemTimer.h"
#include "wardrobe/screens/ThumbnailContentHolderHandler.h"

namespace {

const ComponentType<LockPanels> type;

namespace Events = ZelqFireBaseEvents;
using Game = ZelqGameConstants;
using TraySequence = InGameScreenPromotionSeqHandler;

const LockedItemCategory& Listed() { return *StylingScreen().lockedItemCategory; }
bool CanAffordIt() { return ItemShop::CanAfford(ItemShop::PriceOf(Listed(), StylingScreen().VideoCount)); }
std::string_view CategoryText() { return NameOf(StylingScreen().currentCategory); }

bool StripHasVideo() {
  return std::ranges::any_of(TraySequence::GetInGamePromoData(Listed().currencyType, false),
                             &InGamePromotionData::IsVideo);
}

// Reports the panel that is open. `mayNameVideos`: some taps tell of videos only once one was watched.
void LogCurrencyDisplayAnalytics(GameAction action, bool mayNameVideos = true) {
  const std::string currency(Events::CurrencyWord(Listed().currencyType));
  const bool withVideo = mayNameVideos && ItemShop::IsOfferedForVideos(Listed());
  const std::string offered = withVideo ? currency + "_video" : currency;
  if (StylingScreen().event_notEnoughOpen)
    return Events::LogInSufficientCurrencyDisplay(
        action, "insufficient_tray_" + currency, StripHasVideo() ? offered : "iaps", currency,
        StylingScreen().ItemType, CategoryText(), Listed().itemName);
  Events::LogSufficientCurrencyDisplay(action, "sufficient_tray_" + currency, offered, currency,
                                       StylingScreen().ItemType, CategoryText(), Listed().itemName,
                                       ButtonName::none);
}

void TriggerFirebaseEventToastPopup_Undo(GameAction action) {
  Events::DisplayToastPopup_Undo(MandatoryItems::Names(MandatoryItems::Missing()), WordFor(action),
                                 StylingScreen().currentItem, StylingScreen().ItemType);
}

}  // namespace

void LockPanels::OnCreate() {
  itemTray->OnClickGetButton.Add(*this, &LockPanels::OnClickGetButton);
  for (const Ref<ToastMessage>& toast : {m_UndoToastMessage, toastMessage})
    toast->OnHidden.Add(*this, [] { TriggerFirebaseEventToastPopup_Undo(GameAction::close); });
  Wallet::BalanceSet().Add(*this, [this](MyGame::CurrencyType, int) { handleLockPanel(); });
  for (const Ref<InGameLockedPanel>& panel : {lockedPopUpPanel, lockedPopUpHairPanel})
    panel->ingameVideo->OnVideoWatchedCallback.Add(*this, &LockPanels::OnVideoWatched);
  lockedPopUpPanel->m_RelevantTimeSlot->OnStarted.Add(*this, &LockPanels::hideLockScreen);
  RelevantItemTimeHandler::OfTheRun().OnTimerFired.Add(*this, [this](const std::string& item) {
    if (tryOn->itemOnTrial() && tryOn->itemOnTrial()->m_label == item) HandleUI();
  });
}

// ---- Opening

void LockPanels::displayLockedScreen() {
  const ThumbnailScript* thumbnail = itemTray->ThumbnailOf(*tryOn->itemOnTrial());
  Image& picture = *lockedPopUpPanel->itemImage;
  picture.node().SetActive(thumbnail && thumbnail->image->picture);
  if (thumbnail) {
    picture.SetPicture(thumbnail->image->picture);
    picture.material = thumbnail->image->material;
  }
  Open(*lockedPopUpPanel);
}

void LockPanels::displayHairScreen() {
  lockedPopUpHairPanel->itemImage->SetPicture(tryOn->colorOnTrial()->option->Swatch());
  Open(*lockedPopUpHairPanel);
}

void LockPanels::Open(InGameLockedPanel& panel) {
  panel.Display();
  StylingScreen().InitPreviewButton();
}

void LockPanels::OfferTappedItem() {
  const bool isHair = StylingScreen().currentCategory == MyGame::Category::Hair;
  displayLockedScreen();
  LogCurrencyDisplayAnalytics(GameAction::shown,
                              !Listed().IsTicket() && (!isHair || StylingScreen().VideoCount > 0));
  if (isHair || Listed().IsTicket()) TraySequence::NextTurn(CanAffordIt());
}

void LockPanels::DisplayRelevantItemScreen() {
  displayLockedScreen();
  if (StylingScreen().currentCategory == MyGame::Category::Hair)
    return LogCurrencyDisplayAnalytics(GameAction::shown);
  Events::AssetsUnlockSpecific(Listed().itemName, ToLower(CategoryText()), Listed().currencyValue,
                               Listed().currencyType, StylingScreen().ItemType);
}

void LockPanels::OnClickGetButton() {
  if (!tryOn->itemOnTrial()) return;
  Events::TriggerIngameGetButton(StylingScreen().ItemType, ToLower(CategoryText()),
                                 StylingScreen().currentItem);
  displayLockedScreen();
  LogCurrencyDisplayAnalytics(GameAction::shown, StylingScreen().VideoCount > 0);
  TraySequence::NextTurn(CanAffordIt());
}

void LockPanels::DisplayHairLockPanel() {
  displayHairScreen();
  LogCurrencyDisplayAnalytics(GameAction::shown);
}

void LockPanels::showTogglePreviewLockPopup() {
  using enum ToastMessage::ToastSize;
  constexpr Vec3 aboveTheButton{-140, 155, 0};
  constexpr float aboveItsTop = 125;
  const Node& button = *StylingScreen().PreviewButtonGrey;
  if (tryOn->colorOnTrial()) {
    DisplayHairLockPanel();
    toastMessage->Show(TextLocalization::Get("hair_color_alert"), button, Medium, false, aboveTheButton);
    StylingScreen().TriggerFirebaseEventToastPopup(false);
  } else {
    displayLockedScreen();
    // It points at the clear button, which the pack's heart lifts; for a background there is only the heart.
    const Node& target = tryOn->ButtonClear->activeSelf() ? *tryOn->ButtonClear : *unlockAllBtn;
    if (target.activeSelf())
      m_UndoToastMessage->node().SetPosition(target.world().Apply({0, target.rect().top() + aboveItsTop, 0}));
    m_UndoToastMessage->Show(TextLocalization::Get("toast_undo_des"), button, NONE, false, {});
    TriggerFirebaseEventToastPopup_Undo(GameAction::shown);
  }
}

// Money has come while the panel said that it isn't enough.
void LockPanels::handleLockPanel() {
  if (!StylingScreen().event_notEnoughOpen || !CanAffordIt()) return;
  if (lockedPopUpHairPanel->IsActiveSelf()) return DisplayHairLockPanel();
  Listed().IsTicket() ? hideLockScreen() : lockedPopUpPanel->Display();
}

void LockPanels::OnVideoWatched(const LockedPiece& piece) {
  const bool isOnTrial = piece.row
                             ? piece.row == tryOn->itemOnTrial()
                             : tryOn->colorOnTrial() && tryOn->colorOnTrial()->number == piece.colorNumber;
  if (isOnTrial && VideoUnlock::IsUnlocked(piece)) {
    ThumbnailScript* thumbnail = piece.row ? itemTray->ThumbnailOf(*piece.row) : nullptr;
    if (thumbnail && piece.kind == LockedPiece::Kind::TimedItem) thumbnail->OnVideoWatchedCallback();
    return HandleUI();
  }
  itemTray->RefreshPrices();
  if (!piece.row) tryOn->CountColorVideo();
  if (!isOnTrial) return;
  (piece.row ? lockedPopUpPanel : lockedPopUpHairPanel)->OnVideoWatchedCallback();
}

// ---- Closing

void LockPanels::OnBackButtonHandler() {
  lockedPopUpPanel->IsActiveSelf() && lockedPopUpPanel->IsDiscountRVRelayActive()
      ? lockedPopUpPanel->HideRVDRelayTray()
      : OnBackHideLockScreen();
}

bool LockPanels::IsOpen() const {
  return lockedPopUpPanel->IsActiveSelf() || lockedPopUpHairPanel->IsActiveSelf();
}

void LockPanels::OnBackHideLockScreen() { lockedPopUpPanel->IsActiveSelf() ? hideLockScreen() : HideAll(); }

void LockPanels::hideLockScreen() {
  Events::MoreOfferButton = ButtonName::none;
  Events::IngameStoreSource.clear();
  Events::Assets();
  if (!StylingScreen().event_notEnoughOpen && StylingScreen().ItemType == "relevant_free")
    Events::LogSufficientCurrencyDisplay(GameAction::tap, "ingame", "timer", "none", "relevant_free",
                                         CategoryText(), StylingScreen().currentItem, ButtonName::close);
  else
    LogCurrencyDisplayAnalytics(GameAction::close);
  HideAll();
}

void LockPanels::HideAll() {
  HideToast();
  lockedPopUpPanel->Hide();
  lockedPopUpHairPanel->Hide();
  StylingScreen().InitPreviewButton();
}

void LockPanels::HideToast() {
  for (const Ref<ToastMessage>& toast : {m_UndoToastMessage, toastMessage})
    if (toast->node().activeSelf()) toast->Hide();
}

// ---- Paying

void LockPanels::unlockSpecificItem() {
  Table* row = tryOn->itemOnTrial();
  if (!row) return;
  if (!CanAffordIt()) return displayLockedScreen();
  const std::string& kind = StylingScreen().ItemType;
  if (IsOpen())
    Events::TapItemButton("buy_now_buy_panel", row->m_label, CategoryText(), kind.starts_with("hot"),
                          kind.starts_with("perfect"), false);
  Events::AssetsUnlockSpecific(row->m_label, ToLower(CategoryText()), Listed().currencyValue,
                               Listed().currencyType, kind);
  if (ItemShop::Buy(*row)) HandleUI();
}

void LockPanels::UnlockHairColor() {
  const HairColorShop::Offer* color = tryOn->colorOnTrial();
  if (!color) return;
  if (!CanAffordIt()) return displayHairScreen();
  Events::TapItemButton("buy_now_buy_panel", Listed().itemName, CategoryText(), false, false, false);
  Events::AssetsUnlockSpecific(StylingScreen().currentHairApplied, "hair", Listed().currencyValue,
                               Listed().currencyType, "locked", Listed().itemName);
  if (HairColorShop::Buy(*color)) HandleUI();
}

void LockPanels::HandleUI() {
  const bool isColor = tryOn->colorOnTrial() != nullptr;
  HideAll();
  tryOn->KeepTrial();
  SoundManager::PlayOneShot("sounds/unlock");
  unlockBurst->SetActive(false);
  unlockBurst->SetActive(true);
  OnBought.Raise();

  if (!isColor || Game::HairColorUnlockPopupShown) return;
  Game::HairColorUnlockPopupShown = 1;
  ZelqPlayerState::Save(false);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_HAIR_COLOR_ADDED);
}

void LockPanels::NameTheTrayAsSource() {
  Game::IsAutoOffer = false;
  Events::UpsellPopupSource =
      StylingScreen().event_notEnoughOpen ? GameScreen::insufficient_tray : GameScreen::sufficient_tray;
}

void LockPanels::LoadPromotionCarousel() {
  NameTheTrayAsSource();
  promotionCarousel->Show(
      {.source = GameScreen::ingame, .lastPage = &lastOfferPage_, .closed = [](bool wasBackKey) {
         if (!wasBackKey) Zelq::DiscountBonusReward::Handler::ToggleShowWinRewards();
       }});
}

void LockPanels::OnClickMoreOffers() {
  if (Scenes::IsLoaded(Strings::SCENE_STORE)) return;
  Events::MoreOfferButton = ButtonName::more_offers;
  NameTheTrayAsSource();
  Events::IngameStoreSource =
      std::string(WordFor(Events::UpsellPopupSource)) + (Listed().IsCoin() ? "_coins" : "_diamonds");
  Game::storeAccessed = "Ingame Screen";
  using enum StoreSlot::Type;
  StoreScene::ScrollPoint(Listed().IsCoin() ? COIN : Listed().IsTicket() ? TICKET : DIAMOND);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
}

void LockPanels::notEnoughCoinOpenStore() {
  constexpr ByMode<const char*> source{"sd_asset_popup", "se_asset_popup", "sss_asset_popup",
                                       "sd_asset_popup", "sd_asset_popup", "sd_asset_popup"};
  Game::storeAccessed = source[GameDatas::instance.GameMode];
  Events::Assets();
  if (!Scenes::IsLoaded(Strings::SCENE_STORE)) LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
}
