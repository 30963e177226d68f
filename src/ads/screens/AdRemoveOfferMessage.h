#pragma once

#include "analytics/Vocabulary.h"
#include "engine/References.h"
#include "ui/widgets/Ticker.h"

// Says that any purchase also ends the ads, where the makers have made that so.
class AdRemoveOfferMessage final : public Component {
 public:
  Maybe<Ticker> ticker;
  Maybe<Node> adsText;
  GameScreen screen = GameScreen::store;
  bool EnableCloudLogs = true;
  FIELDS(ticker, adsText, screen, EnableCloudLogs)

  static bool IsTrue();

  void Show();
  void Hide();

 protected:
  void OnCreate() override;
  void OnEnable() override { IsTrue() ? Show() : Hide(); }

 private:
  std::string Source() const;
  Node& line() const { return ticker ? ticker->node() : *adsText; }
};
