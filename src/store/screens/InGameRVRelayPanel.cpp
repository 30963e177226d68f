#include "store/screens/InGameRVRelayPanel.h"

#include <algorithm>

#include "analytics/catalogue/ItemEvents.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "store/DiscountBonusReward.h"
#include "store/screens/IngameVideo.h"
#include "store/screens/WatchVideoForDiscountButton.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"

namespace {

const ComponentType<InGameRVRelayPanel> type;

namespace Events = ZelqFireBaseEvents;
using Discounts = Zelq::DiscountBonusReward::Handler;

constexpr int visibleSteps = 3;

// The step stands in the middle where the ends allow it.
float PagePosition(int step, int steps) {
  return std::clamp(static_cast<float>(step - 1) / static_cast<float>(steps - visibleSteps), 0.f, 1.f);
}

void Clear(Node& list) {
  while (Node* child = list.child(0)) child->DestroyNow();
}

void Stamp(Node& mark) {
  mark.SetScale(1.7f);
  Scale(mark, 1, 0.35f, Ease::OutBack);
}

}  // namespace

IngameVideo& InGameRVRelayPanel::Videos() const { return *node().GetAbove<IngameVideo>(); }

void InGameRVRelayPanel::DisplayRVRelay(bool fromIngame) {
  const LockedPiece& piece = Videos().piece();
  const int steps = Discounts::StepsOf(piece.listed).GetVideoCount();
  Clear(*ingameRelayPanel);
  Clear(*paginationPanel);
  node().SetActive(true);
  for (int i = 0; i < steps; ++i) AddStep(i, !fromIngame && i + 1 == piece.VideosWatched());
  TextLocalize::Follow(*bottomText, [percent = Format("{0}%", Discounts::discountForEvent)] {
    return Format(TextLocalization::Get("watch_video_text"), percent);
  });

  sliding_.Stop();
  Tweens::StopOf(*scrollRect);
  scrollRect->horizontal = steps > visibleSteps;
  if (scrollRect->horizontal)
    sliding_ = Start(SlideToTheCurrentStep(fromIngame));
  else
    ingameRelayPanel->SetAnchoredPosition({});
  if (fromIngame) Report(GameAction::shown, "");
}

void InGameRVRelayPanel::AddStep(int index, bool isJustDone) {
  const LockedPiece& piece = Videos().piece();
  WatchVideoForDiscountButton& step = WatchVideoForDiscountButton::Make(*ingameRelayPanel);
  step.InitDiscountRelayVideoButton(piece, index);
  step.tap.Add(*this, [this, name = step.node().name()] {
    Report(GameAction::tap, Discounts::buttonNameForEvent = name);
    Videos().WatchDiscountVideo();
  });

  PageUI& dot = *Resources::Instantiate("RelayDot", *paginationPanel).Get<PageUI>();
  dot.node().SetName(std::to_string(index));
  dot.SetPageState(piece.VideosWatched(), index);
  dot.CanActivateArrow(index + 1 < Discounts::StepsOf(piece.listed).count());
  if (!isJustDone) return;
  Stamp(*dot.unlockedState);
  Stamp(*step.claimedPanel->child(0));
}

Routine InGameRVRelayPanel::SlideToTheCurrentStep(bool fromTheEnd) {
  const LockedPiece& piece = Videos().piece();
  const float page = PagePosition(piece.VideosWatched(), Discounts::StepsOf(piece.listed).count());
  co_await NextFrame();
  if (fromTheEnd) scrollRect->SetHorizontalPosition(1);
  co_await Seconds(0.3);
  co_await Number(
      *scrollRect, scrollRect->NormalisedPosition().x, page, 0.8f,
      [this](float position) { scrollRect->SetHorizontalPosition(position); }, Ease::InOutQuad);
}

void InGameRVRelayPanel::HideRVRelay() {
  if (!node().activeSelf()) return;
  Tweens::StopOf(*scrollRect);
  node().SetActive(false);
  OnHidden.Raise();
}

void InGameRVRelayPanel::OnClickCloseButton() {
  HideRVRelay();
  Report(GameAction::tap, "close");
}

void InGameRVRelayPanel::Report(GameAction action, std::string_view buttonName) const {
  using enum GameScreen;
  const LockedPiece& piece = Videos().piece();
  const bool isSufficient = Videos().isSufficentTray();
  // A price in tickets has one step, and no relay.
  const GameScreen source = piece.listed.IsCoin()
                                ? (isSufficient ? sufficient_tray_coins : insufficient_tray_coins)
                                : (isSufficient ? sufficient_tray_diamonds : insufficient_tray_diamonds);
  const auto log =
      isSufficient ? Events::LogSufficientCurrencyRVDDisplay : Events::LogInSufficientCurrencyRVDDisplay;
  log(action, source, piece.listed.currencyType, piece.itemType, piece.listed.itemName, buttonName);
}
