#include "ads/screens/PlayAndEarn.h"

#include "ads/AdBreaks.h"
#include "ads/ScreenCover.h"
#include "ads/screens/InGameCheckAdBreak.h"
#include "analytics/catalogue/AdBreakEvents.h"
#include "base/Text.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Image.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/StylingState.h"
#include "ui/TextLocalize.h"

static const ComponentType<PlayAndEarn> type;

using Player = ZelqPlayerState;

void PlayAndEarn::Show(std::string_view source) {
  sourceForEvent_ = source;
  if (source == "auto" && !*Player::PlayAndEarnPopupShown) {
    Player::CanShowIngameAds = false;
    Player::PlayAndEarnPopupShown = true;
    Player::Save(false);
  }
  ToggleTickIcon();
  ManageText();
  playAndEarnPopup->Show();
  Cover(true);
  ZelqFireBaseEvents::PlayAndEarnPopup(source, "shown", "");
}

// The list of free games may bring its own, over that of the styling screen.
void PlayAndEarn::OnCreate() {
  covered_ = instance;
  instance = *this;
  // The makers may have changed what a break pays.
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, [this] {
    if (!isOpen_) return;
    ManageText();
    Presses::Changed();
  });
}

void PlayAndEarn::OnDestroy() {
  if (instance.get() == this) instance = covered_;
  if (isOpen_) ZelqGameConstants::tutorialVisible = false;
}

void PlayAndEarn::ManageText() {
  int coins = 0, diamonds = 0;
  for (const Zelq::StoreReward& entry : AdBreaks::Collection().rewards) {
    if (entry.Rewards.empty()) continue;
    const auto& [kind, amount] = entry.Rewards.front();
    if (kind == Zelq::RewardType::Type::COIN) coins = amount;
    if (kind == Zelq::RewardType::Type::DIAMOND) diamonds = amount;
  }
  for (const auto& [text, amount] :
       {std::pair{rewardCoinText, coins}, std::pair{rewardDiamondText, diamonds}}) {
    text->SetText(ToText(amount));
    text->node().parent()->SetActive(amount > 0);
  }
  orObject->SetActive(coins > 0 && diamonds > 0);
  earningsText->node().SetActive(coins > 0);
  TextLocalize::manageLocalizedText(*earningsText, coins,
                                    diamonds > 0 ? "getCoins_Diamonds_EachAds" : "getCoinsEachAds", diamonds);
}

// The answer that holds has a tick and its colour; the other is grey, also under a finger.
void PlayAndEarn::ToggleTickIcon() {
  const auto show = [](bool holds, Node& tick, Button& answer, const std::string& colored, const char* grey) {
    tick.SetActive(holds);
    answer.Get<Image>()->SetPicture(Resources::Sprite(holds ? colored : grey));
    answer.pressedPicture = Resources::Sprite(holds ? colored + "-pressed" : grey);
  };
  show(*Player::CanShowIngameAds, *onTickIcon, *letsTry, "ui/button-mint", "ui/button-mint-resting");
  show(!*Player::CanShowIngameAds, *offTickIcon, *notInterested, "ui/button-gold", "ui/button-disabled");
  OnPopupClose.Raise();
}

void PlayAndEarn::Choose(bool wantsBreaks, std::string_view buttonName) {
  if (!isOpen_) return;
  // An answer in the list of free games counts too: she isn't asked again.
  Player::PlayAndEarnPopupShown = true;
  Player::CanShowIngameAds = AdBreaks::isFromLetsTry = wantsBreaks;
  Player::Save(false);
  ToggleTickIcon();
  Close(buttonName);
}

void PlayAndEarn::Close(std::string_view buttonName) {
  if (!isOpen_) return;
  ZelqFireBaseEvents::PlayAndEarnPopup(sourceForEvent_, "tap", buttonName);
  const Ref<InGameCheckAdBreak> breaks = InGameCheckAdBreak::instance;
  if (breaks && sourceForEvent_ == "auto")
    Start(ShrinkInto(breaks->playAndEarnThumbnail->node().position()));
  else
    playAndEarnPopup->Hide();
  Cover(false);
  if (breaks) breaks->ManagePlayAndEarn();
}

// Shows where the question can be found again.
Routine PlayAndEarn::ShrinkInto(Vec3 place) {
  constexpr float animationDuration = 0.5f;
  const Vec2 home = window->anchoredPosition();
  Presses::Hold(*this);
  Tweens::StopOf(*window);
  Fade(*playAndEarnPopup->Get<CanvasGroup>(), 0, animationDuration, Ease::InQuad);
  Scale(*window, 0.05f, animationDuration, Ease::InOutQuad);
  co_await MoveWorld(*window, place, animationDuration, Ease::InOutQuad);
  playAndEarnPopup->node().SetActive(false);
  window->SetAnchoredPosition(home);
  Presses::Release(*this);
}

void PlayAndEarn::Cover(bool covers) {
  isOpen_ = covers;
  StylingState::SetShown(StylingPanel::PlayAndEarn, covers);
  CoverScreen(covers);
}
