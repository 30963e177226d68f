#pragma once

#include <functional>
#include <optional>
#include <string_view>

#include "analytics/Vocabulary.h"
#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/ui/Text.h"
#include "rewards/RewardType.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"

// A button that slides in from the edge of the styling screen, across from the categories, and pulses.
class SlidingButton : public Component {
 public:
  Ref<Node> panelObject;
  FIELDS(panelObject)

  // The panel is there, or on its way in.
  bool IsActive() const { return isIn_; }
  // Puts it at rest on the side where it belongs now.
  void StopAnimationAndReset();

 protected:
  void OnCreate() override { StopAnimationAndReset(); }
  // -1: it pulses for as long as it is there.
  void SlideIn(int pulses = 10);
  void SlideOut();
  // Goes at once, as the tools around it do.
  void Vanish();

 private:
  float RestingX() const;

  bool isIn_ = false;
};

// Leads to free coins, or shows whether the player has agreed to breaks.
class PlayAndEarnThumbnail final : public SlidingButton {
 public:
  Ref<Node> activeButton, deactiveButton, FreeCoinsButton;
  FIELDS(activeButton, deactiveButton, FreeCoinsButton, OnClickActiveButton, OnClickDeactiveButton,
         OpenFreeRewards)

  void ActivateButton(bool active);
  void OnClickActiveButton() { OpenPopup("on"); }
  void OnClickDeactiveButton() { OpenPopup("off"); }
  void OpenFreeRewards();

 private:
  static void OpenPopup(std::string_view state);

  bool isReported_ = false;
};

// Counts down to a break, and pays for it afterwards.
class InGameAdIntimate final : public SlidingButton {
 public:
  Ref<Text> countdownText, InGameAdReward;
  Ref<Node> m_adsInText, m_currencyCoin, m_currencyDiamond, startPoint;
  Ref<CurrencyTransactionAnim> coinTransactionAnimator, diamondTransactionAnimator;
  FIELDS(countdownText, InGameAdReward, m_adsInText, m_currencyCoin, m_currencyDiamond, startPoint,
         coinTransactionAnimator, diamondTransactionAnimator)

  // From here on it is settled what the break pays, whatever the makers publish meanwhile.
  void Announce() { announced_ = NextReward(); }
  // Ends when the time is up; the button has then begun to leave.
  Routine Countdown();
  void Hide() { SlideOut(); }
  void Report(GameAction action) const;
  // `landed` is called when the money has flown to the header.
  void ClaimReward(const HeaderCoinHandler& header, const std::function<void()>& landed);

 private:
  static Zelq::RewardType NextReward();
  Zelq::RewardType CurrentReward() const { return announced_ ? *announced_ : NextReward(); }

  static inline size_t currentRewardNum = 0;
  std::optional<Zelq::RewardType> announced_;  // until it is paid
};

// Offers the end of all breaks for a few seconds after one, or until it is bought, wherever that is.
class InGameRemoveAd final : public SlidingButton {
 public:
  FIELDS(Buy)

  void Show();
  void Hide();
  void Buy();

 protected:
  void OnStart() override;
};
