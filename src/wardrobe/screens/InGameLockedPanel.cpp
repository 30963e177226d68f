#include "wardrobe/screens/InGameLockedPanel.h"

#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/input/Presses.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"
#include "wardrobe/ItemShop.h"
#include "wardrobe/LockTexts.h"

namespace {

const ComponentType<InGameLockedPanel> type;

StylingState& Styling() { return *StylingState::Current(); }
Wallet::Amount PriceInHand() {
  return ItemShop::PriceOf(*Styling().lockedItemCategory, Styling().VideoCount);
}
LockTexts::Locked InHand(bool isHairColor) {
  return {*Styling().lockedItemCategory, Styling().VideoCount, isHairColor};
}

void Write(Text& label, const LockTexts::Title& title) {
  TextLocalize::manageLocalizedText(label, title.amount, title.key, -1);
}

}  // namespace

void InGameLockedPanel::OnCreate() {
  TextLocalization::LocalizationChanged.Add(*this, [this] {
    if (isOpen_) Display();
  });
}

void InGameLockedPanel::OnDisable() {
  Presses::Release(*this);
  Tweens::StopOf(*lockSheet);
  lockSheet->SetActive(isOpen_);
  lockSheet->SetAnchoredPosition({});
}

void InGameLockedPanel::Display() {
  const bool isSufficient = ItemShop::CanAfford(PriceInHand());
  Styling().event_notEnoughOpen = !isSufficient;
  m_EnoughCoinSlot->SetActive(isSufficient);
  inGameStorePanel->SetActive(!isSufficient);
  isSufficient ? DisplayLockedScreen() : DisplayNotEnoughCoin();
  SetOpen(true);
}

void InGameLockedPanel::DisplayLockedScreen() {
  const LockTexts::Locked locked = InHand(isHairPanel);
  Write(*titleText, LockTexts::Sufficient(locked));
  useButton->SetActive(locked.listed.currencyValue > 0);
  useBtnText->SetText(TextLocalization::Get(LockTexts::UseButton(locked.listed)));
  usePrice->Show(PriceInHand());
}

void InGameLockedPanel::DisplayNotEnoughCoin() {
  Write(*titleText, LockTexts::NotEnough(InHand(isHairPanel), false));
}

void InGameLockedPanel::Hide() {
  if (isOpen_) Styling().event_notEnoughOpen = false;
  SetOpen(false);
}

void InGameLockedPanel::SetOpen(bool open) {
  if (isOpen_ == open) return;
  isOpen_ = open;
  StylingState::SetShown(isHairPanel ? StylingPanel::HairLock : StylingPanel::ItemLock, open);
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
