#pragma once

#include <optional>

#include "analytics/Vocabulary.h"
#include "base/Request.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "rewards/screens/TimedGameStatus.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"

// All of the wheel's and the card's screen but the game itself: it says when a go begins, shows the prize,
// lets it be claimed or doubled, offers another go, and leads out. The prize is paid when it is won; the
// header only shows it at the claim.
class MiniGameRewardPanel final : public Component {
 public:
  Ref<MiniGameTimeManager> statusHandler;
  Ref<Node> rewardPanel, claimButtons, claimedButtons, playAgainButton, wait, exits, winVFXParent;
  Ref<Node> wonRewardPanel, noPrize;
  Ref<Image> wonRrewardIcon, rewardIcon, multiplierRewardIcon;
  Ref<Text> wonRewardCount, rewardCount, multiplierRewardCount;
  Ref<HeaderCoinHandler> currencyHeader;
  Ref<CurrencyTransactionAnim> m_CoinAnimation, m_diamondAnimation, m_TicketAnimation;
  int multiplier = 2;
  FIELDS(statusHandler, rewardPanel, claimButtons, claimedButtons, playAgainButton, wait, exits, winVFXParent,
         wonRewardPanel, noPrize, wonRrewardIcon, rewardIcon, multiplierRewardIcon, wonRewardCount,
         rewardCount, multiplierRewardCount, currencyHeader, m_CoinAnimation, m_diamondAnimation,
         m_TicketAnimation, multiplier, ClaimReward, MultiplyReward, PlayAgain, OnClickNext, Close,
         OnBackClick)

  // ---- For the game
  Event<> goBegins;
  // A new go waits for nothing, not even until the last one's prize has been shown, which is paid.
  void BeginGo();
  void Win(const Wallet::Amount& prize, SpritePointer icon);
  // When the game has had its moment.
  void ShowPrize();
  void SetLeavable(bool leavable) { exits->SetActive(leavable); }

  // ---- For the player
  void ClaimReward();
  void MultiplyReward();
  void PlayAgain();
  void OnClickNext();
  void Close() { Leave(ButtonName::close); }
  void OnBackClick() { Leave(ButtonName::back); }
  void OnDeviceBack();

 protected:
  void OnStart() override;
  void OnFrame() override;

 private:
  enum class Step { Waiting, Playing, Won, Offered, Flying, Claimed };

  TimedGame& game() const { return statusHandler->game(); }
  bool IsWheel() const { return &game() == &TimedGame::Wheel(); }
  bool MayBeginGo() const;
  void Enter(Step step);
  void ApplyMultiplier(const Wallet::Amount& prize, int go);
  Routine ManageAnimation();
  CurrencyTransactionAnim& Flight() const;
  Node* PlaceInHeader() const;
  void Leave(ButtonName way);
  void Report(ButtonName button) const;

  Step step_ = Step::Waiting;
  Wallet::Amount prize_;
  int totalReward_ = 0;
  int go_ = 0, doubledGo_ = 0;
  bool wasWaitingAtOffer_ = false;
  Running flying_;
  std::optional<Request<Nothing>> video_;
};
