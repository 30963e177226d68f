#pragma once

#include <string_view>

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/currency/CurrencyTransactionAnim.h"

// Every kind of ad at a tap, asked for as a screen of the game would.
class AdGallery final : public Component {
 public:
  Ref<Node> paysAtReward, paysAtClose;
  Ref<Text> ending, adClock;
  Ref<CurrencyTransactionAnim> coinFlight;

  void WatchForReward();
  void WatchToClose();
  void TakeBreak();
  void ShowBanner();
  void HideBanner();
  FIELDS(paysAtReward, paysAtClose, ending, adClock, coinFlight, WatchForReward, WatchToClose, TakeBreak,
         ShowBanner, HideBanner)

 protected:
  void OnCreate() override;
  void OnFrame() override;

 private:
  void Watch(std::string_view placement, Node& button);
  void Pay(std::string_view placement, Node& button);
};
