#pragma once

#include <string>
#include <vector>

#include "ui/currency/CurrencyCollectAnimation.h"
#include "ui/currency/ItemCollector.h"
#include "ui/pages/Carousel.h"
#include "ui/widgets/Timer.h"
#include "ui/widgets/TimerTagHandler.h"
#include "ui/widgets/UITransition.h"

// The controls that the game's screens share, each to be tried by touch.
class WidgetGallery final : public Component {
 public:
  std::vector<Ref<Node>> tabPages;
  Ref<ZelqControls::Carousel> carousel;
  Ref<Text> carouselPage, lastSwipe, heartCount, timerNews;
  Ref<ItemCollector> collector;
  Ref<Node> collect, heartCase;
  Ref<ZelqControls::Utilities::UITransition> surprise;
  Ref<CurrencyCollectAnimation> rewardPanel;
  Ref<Timer> secondsTimer, minutesTimer, hoursTimer;
  Ref<TimerTagHandler> shortTag, longTag;

  void ShowPage(int number);
  void ShowCarouselPage(int page);
  void CollectHearts();
  void PopSurprise();
  void ShowReward();
  void CloseReward();
  void StartTimers();
  FIELDS(tabPages, carousel, carouselPage, lastSwipe, heartCount, timerNews, collector, collect, heartCase,
         surprise, rewardPanel, secondsTimer, minutesTimer, hoursTimer, shortTag, longTag, ShowPage,
         ShowCarouselPage, CollectHearts, PopSurprise, ShowReward, CloseReward, StartTimers)

 protected:
  void OnStart() override;

 private:
  int hearts_ = 0;
};
