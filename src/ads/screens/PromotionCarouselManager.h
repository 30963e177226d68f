#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "ads/offers/OfferPack.h"
#include "analytics/Vocabulary.h"
#include "engine/ui/CanvasGroup.h"
#include "store/screens/MoneyFlights.h"
#include "ui/pages/InfiniteCarousel.h"

// Special offers to leaf through, and behind them the makers' other games. A screen has one, whoever opens
// it; while it is open it has the back key.
class PromotionCarouselManager final : public Component {
 public:
  static constexpr std::string_view byButton = "close", byBackKey = "device_back_button_close";

  struct Opening {
    GameScreen source = GameScreen::home;
    // ---- Which offers. Without any of these: all that are listed for the carousel
    std::string sku = {};
    bool showRandom = false;
    int currentIndex = -1;
    // With one, it opens a page further each time, and offers are reported as the player comes to them. It
    // outlives the opening.
    int* lastPage = nullptr;
    std::string_view backAction = byBackKey;
    // Once, however it closes.
    std::function<void(bool wasBackKey)> closed = {};
  };

  Ref<CanvasGroup> PopUpBG;
  Ref<Node> offerSheet;
  Ref<ZelqControls::InfiniteCarousel> carousel;
  Ref<MoneyFlights> offerFlights;
  FIELDS(PopUpBG, offerSheet, carousel, offerFlights, CloseButton_Click)

  // The offers that have a page now, in their order.
  static std::vector<const Zelq::SpecialOffer::OfferPack*> ReadyOffers(std::string_view sku = {});

  // False, and nobody is called: there is no offer to show, or it is open already.
  bool Show(Opening opening);
  bool IsActive() const { return !pages_.empty(); }
  void CloseButton_Click();

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  bool Load();
  void AddOfferPage(const Zelq::SpecialOffer::OfferPack& offer);
  void AddGamePages();
  Node& AddPage(std::string_view pageTemplate);
  void Present();
  void Cover(bool covers);
  void ReportOpening();
  void OnPageChanged(int pageIndex);
  void SetPage(int pageIndex);
  Routine WatchTheTime();
  void Hide(std::string_view actionSource, bool wasBackKey = false);
  Node& CurrentPage() const { return *pages_[static_cast<size_t>(currentActivePageIndex_)]; }

  Opening opening_;
  std::vector<Ref<Node>> pages_;
  int currentActivePageIndex_ = 0;
  bool isBusy_ = false;  // it is changing its pages itself
};
