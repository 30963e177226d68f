#include "wardrobe/screens/InGameLockedPanel.h"

#include "base/Format.h"
#include "base/Random.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/input/Presses.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/DiscountBonusReward.h"
#include "store/screens/InGameRVRelayPanel.h"
#include "store/screens/IngameCoinStore.h"
#include "store/screens/IngameVideo.h"
#include "store/screens/MoneyFlights.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"
#include "wardrobe/ItemShop.h"
#include "wardrobe/LockTexts.h"
#include "wardrobe/screens/RelevantItemTimer.h"

namespace {

const ComponentType<InGameLockedPanel> type;

using Discounts = Zelq::DiscountBonusReward::Handler;
using enum LockedPiece::Kind;

StylingState& Styling() { return *StylingState::Current(); }
LockTexts::Locked InHand(bool isHairColor) {
  return {*Styling().lockedItemCategory, Styling().VideoCount, isHairColor};
}

void Write(Text& label, const LockTexts::Title& title) {
  TextLocalize::manageLocalizedText(label, title.amount, title.key, -1);
}

}  // namespace

void InGameLockedPanel::OnCreate() {
  const auto displayAnew = [this] {
    if (!isOpen_ || m_RelevantTimeSlot->node().activeSelf()) return;
    Display();
    Presses::Changed();
  };
  TextLocalization::LocalizationChanged.Add(*this, displayAnew);
  // What the makers publish may change an offer, or end it.
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, displayAnew);
  ingameCoinStore->OnBought.Add(*moneyFlights, &MoneyFlights::FlyBought);
  ingameVideo->OnRelayWanted.Add(*this, &InGameLockedPanel::ShowRVDRelayTray);
  m_ingameRVRelayPanel->OnHidden.Add(*this, [this] { offerArea->SetActive(true); });
}

void InGameLockedPanel::OnDisable() {
  Presses::Release(*this);
  Tweens::StopOf(*lockSheet);
  lockSheet->SetActive(isOpen_);
  lockSheet->SetAnchoredPosition({});
}

void InGameLockedPanel::Display() {
  const bool isTimed = !isHairPanel && Styling().currentRelevantFreeItem == Styling().currentItem;
  const LockedPiece piece = LockedPiece::InHand(isHairPanel ? HairColor : isTimed ? TimedItem : TrayItem);
  const bool isForSale = !isTimed && piece.listed.currencyValue > 0 &&
                         !(isHairPanel && ZelqGameConstants::UnlockHairColorOption == 1);
  const bool isSufficient = !isForSale || ItemShop::CanAfford(piece.Price());
  Styling().event_notEnoughOpen = !isSufficient;
  if (!isOpen_ || !piece.TakesDiscounts() || piece.IsDiscounted()) HideRVDRelayTray();

  useButton->SetActive(isForSale);
  currentPrice->node().SetActive(isForSale);
  currentPrice->Show(piece.Price());
  ingameVideo->Show(piece, isSufficient);
  ingameCoinStore->Display();
  inGameStorePanel->SetActive(!isSufficient && !ingameCoinStore->HasPacks());
  m_RelevantTimeSlot->node().SetActive(isTimed);
  if (isTimed)
    DisplayRelevantItemScreen();
  else if (isSufficient)
    DisplayLockedScreen();
  else
    DisplayNotEnoughCoin();
  if (IsDiscountRVRelayActive()) m_ingameRVRelayPanel->DisplayRVRelay(false);
  SetOpen(true);
}

void InGameLockedPanel::DisplayLockedScreen() {
  const LockTexts::Locked locked = InHand(isHairPanel);
  Write(*titleText, LockTexts::Sufficient(locked));
  useBtnText->SetText(TextLocalization::Get(LockTexts::UseButton(locked.listed)));
  usePrice->Show(ingameVideo->piece().Price());
}

void InGameLockedPanel::DisplayNotEnoughCoin() {
  Write(*titleText, LockTexts::NotEnough(InHand(isHairPanel), ingameCoinStore->HasVideoOffer()));
}

void InGameLockedPanel::DisplayRelevantItemScreen() {
  constexpr int excuses = 9;
  const std::string key = Format("restocking_alert_{0}", Random::Below(0, excuses));
  TextLocalize::Follow(*titleText, [key] { return TextLocalization::Get(key); });
  m_RelevantTimeSlot->InitButton(*ingameVideo->piece().row);
}

void InGameLockedPanel::OnVideoWatchedCallback() {
  if (!isOpen_) return;
  const int before = currentPrice->shown();
  Display();
  currentPrice->DropFrom(before);
  usePrice->DropFrom(before);
}

bool InGameLockedPanel::IsDiscountRVRelayActive() const { return m_ingameRVRelayPanel->node().activeSelf(); }

void InGameLockedPanel::ShowRVDRelayTray() {
  offerArea->SetActive(false);
  m_ingameRVRelayPanel->DisplayRVRelay(true);
}

void InGameLockedPanel::HideRVDRelayTray() { m_ingameRVRelayPanel->HideRVRelay(); }

void InGameLockedPanel::Hide() {
  if (!isOpen_) return;
  Styling().event_notEnoughOpen = false;
  Discounts::onVideoWatchedForItem.clear();
  if (const LockedPiece& piece = ingameVideo->piece();
      piece.TakesDiscounts() && Discounts::IsDiscountApplied(piece.listed, *piece.row))
    Discounts::ToggleShowWinRewards();
  SetOpen(false);
}

void InGameLockedPanel::SetOpen(bool open) {
  if (isOpen_ == open) return;
  isOpen_ = open;
  StylingState::SetShown(isHairPanel ? StylingPanel::HairLock : StylingPanel::ItemLock, open);
  if (isHairPanel) colorStrip->SetActive(!open);
  sliding_.Stop();
  if (running())
    sliding_ = Start(Slide());
  else
    lockSheet->SetActive(open);
}

// No press counts meanwhile: the second half of a double tap must not buy anything.
Routine InGameLockedPanel::Slide() {
  constexpr float belowTheScreen = -760;
  Presses::Hold(*this);
  Tweens::StopOf(*lockSheet);
  if (!lockSheet->activeSelf()) lockSheet->SetAnchoredPosition({0, belowTheScreen});
  lockSheet->SetActive(true);
  if (isOpen_)
    co_await MoveY(*lockSheet, 0, 0.32f, Ease::OutQuart).InRealTime();
  else
    co_await MoveY(*lockSheet, belowTheScreen, 0.18f, Ease::InQuad).InRealTime();
  lockSheet->SetActive(isOpen_);
  Presses::Release(*this);
}
