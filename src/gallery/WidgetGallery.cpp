#include "gallery/WidgetGallery.h"

#include "base/Format.h"
#include "core/services/ServerTimeManager.h"
#include "ui/BackKey.h"
#include "ui/widgets/SwipeManager.h"

using ZelqPlugin::Gesture::Swipe;
using ZelqPlugin::Gesture::SwipeManager;

static const ComponentType<WidgetGallery> type;

void WidgetGallery::OnStart() {
  BackKey::Take(BackRank::MainMenu, *this, &WidgetGallery::CloseReward);
  SwipeManager::OnSwipeDetected.Add(*this, [this](Swipe way, Vec2) { lastSwipe->SetText(NameOf(way)); });
  secondsTimer->onTimerFiredEvent.Add(*this, [this] { timerNews->SetText("Time is up!"); });
  carousel->Refresh();
  ShowCarouselPage(carousel->CurrentPage());
}

void WidgetGallery::ShowPage(int number) {
  for (size_t i = 0; i < tabPages.size(); ++i) tabPages[i]->SetActive(static_cast<int>(i) == number);
  if (secondsTimer->running()) StartTimers();
}

void WidgetGallery::ShowCarouselPage(int page) {
  carouselPage->SetText(Format("{0} of {1}", page + 1, carousel->PageCount()));
}

void WidgetGallery::CollectHearts() {
  collector->Collect(collect->position(), heartCase->position(),
                     [this] { heartCount->SetText(std::to_string(hearts_ += collector->spawnRate)); });
}

void WidgetGallery::PopSurprise() {
  if (surprise->IsEnabled())
    surprise->Hide(true);
  else
    surprise->Show(true);
}

void WidgetGallery::ShowReward() {
  using enum Zelq::RewardType::Type;
  rewardPanel->ShowReward({{COIN, 200}, {DIAMOND, 5}, {COIN, 50}, {TICKET, 2}});
}

void WidgetGallery::CloseReward() { rewardPanel->node().SetActive(false); }

void WidgetGallery::StartTimers() {
  constexpr int minute = 60, hour = 60 * minute;
  const Date now = Date::FromEpochMilliseconds(ServerTimeManager::NOW());
  timerNews->SetText("Counting…");
  secondsTimer->SetTimer(now.PlusSeconds(5));
  minutesTimer->SetTimer(now.PlusSeconds(90 * minute));
  hoursTimer->SetTimer(now.PlusSeconds(30 * hour));
  shortTag->HandleTimerDisplay(now.PlusSeconds(90 * minute).EpochMilliseconds() / 1000, {});
  longTag->HandleTimerDisplay(now.PlusSeconds(30 * hour).EpochMilliseconds() / 1000, {});
}
