#pragma once

#include <string>

#include "analytics/ZelqFireBaseEvents.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/popups/PopupPanel.h"
#include "ui/widgets/Ticker.h"

// The three ways into what is still locked: play on, watch videos, or pay for the videos that are missing.
// Each mode brings its rule, its words and its reports.
class ModeLockPopup : public PopupPanel {
 public:
  Ref<Text> messageText, info1, info2, videoCountText, useCurrencyText, buyCurrencyText;
  Ref<Node> useAmountBtn, buyAmountBtn;
  Ref<Ticker> ticker;
  float tallyTime = 1;
  // What it lies over.
  GameScreen sourceScreen = GameScreen::levelend;
  // The panel that takes this one's place when the lock is open.
  std::string congratulation;
  FIELDS(messageText, info1, info2, videoCountText, useCurrencyText, buyCurrencyText, useAmountBtn,
         buyAmountBtn, ticker, tallyTime, sourceScreen, congratulation, OnClickWatchVideo, OnClickUseButton,
         OnClickBuyButton, OnClickClose, OnClickPlayStyleDiary)

  ModeLockPopup() { back = Back::ClosesAtOnce; }

  void ShowPopup() override;

  void OnClickWatchVideo();
  void OnClickUseButton();
  void OnClickBuyButton();
  void OnClickClose();
  void OnClickPlayStyleDiary();

 protected:
  struct Terms {
    bool isLocked;
    int levels, levelsLeft, videosLeft;
    MyGame::CurrencyType currency;
    // As it is advertised, and what is charged now.
    int amount, price;
  };
  // Keys of texts, by currency.
  struct PriceWords {
    const char *coins, *diamond, *diamonds;
  };
  struct Words {
    GameMode mode;
    // In reports: "mp".
    std::string tag;
    const char *allLevels, *oneLevel, *moreLevels;
    PriceWords ticker, covered, lacking;
  };
  enum class Button { None, Video, Use, Buy, Close, Play };

  virtual Terms terms() const = 0;
  virtual const Words& words() const = 0;
  virtual std::string rewardedId() const = 0;
  virtual std::string itemCategory() const { return "chapter"; }
  virtual std::string StoreSource() const { return sourceEvent(); }
  virtual void CountVideo() = 0;
  virtual void Pay() = 0;
  virtual void PlayAnotherMode() = 0;
  // `None`: the popup has come up.
  virtual void Report(Button button) const;
  virtual void ReportUnlock(bool byVideo, bool isAttempt, const std::string& source) const = 0;

  bool isCoin() const { return terms().currency == MyGame::CurrencyType::Coin; }
  bool IsSufficentBalance() const;
  bool isFromHome() const { return sourceScreen == GameScreen::home; }
  std::string currencyName() const { return isCoin() ? "coins" : "diamonds"; }
  // "mp_no_coins_home"
  std::string sourceEvent(std::string_view screen = "home") const;
  void GoToList(GameMode mode, const std::string& source);

 private:
  void InitPopup();
  void WritePrice(int price);
  const char* Choose(const PriceWords& keys) const;
  void OnRewardedVideoWatchedListener();
  Routine AfterVideo(int oldPrice);
  void ReportCurrency(GameAction action) const;

  bool isActive_ = true;
  Request<Nothing> video_;
};
