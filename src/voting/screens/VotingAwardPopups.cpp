// The two popups that pay: for five votes, and for results that the server still held.

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/VotingEvents.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "engine/ui/Image.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"
#include "ui/popups/PopUp.h"
#include "voting/screens/VotingEventLevelSelectionScreen.h"
#include "voting/screens/VotingOverlayPanel.h"
#include "voting/screens/VotingPrize.h"
#include "voting/screens/VotingScreen.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::Voting::VotingEventData;
using Zelq::Voting::VotingEventHandler;
namespace Events = ZelqFireBaseEvents;

VotingEventHandler& Handler() { return VotingEventHandler::Instance(); }

// After the fifth vote: the award, and then the way to the next level or back to the list. The plain award is
// the player's as soon as it is shown, and a video adds the difference.
class VotingSubmittedPopup final : public VotingOverlayPanel {
 public:
  Ref<VotingPrize> prize;
  Ref<Text> rewardText, m_ticketCount;
  Ref<Node> rewardClaimPanel, buttomPanel;
  Ref<Image> currencyIcon;
  SpritePointer m_currencyAllIcon, m_currencyCoinIcon, m_currencyDiamondIcon, m_currencyTicketIcon,
      m_currencyCoinDiamondIcon, m_currencyCoinTicketIcon, m_currencyDiamondTicketIcon;
  FIELDS(prize, rewardText, m_ticketCount, rewardClaimPanel, buttomPanel, currencyIcon, m_currencyAllIcon,
         m_currencyCoinIcon, m_currencyDiamondIcon, m_currencyTicketIcon, m_currencyCoinDiamondIcon,
         m_currencyCoinTicketIcon, m_currencyDiamondTicketIcon, OnClickClaimButton, OnClickClaim2xButton,
         OnClickCloseButton, OnClickExit, OnClickContinueVote)

  void ShowPopup() override {
    VotingOverlayPanel::ShowPopup();
    header_ = node().GetAbove<PopUp>()->headerCoinHandler;
    header_->node().SetActive(true);
    header_->DisableButtons(true);
    const auto& values = VotingEventHandler::GetDefaultValues();
    Award(values.awardForVoting);
    currencyIcon->SetPicture(AwardIcon());
    ShowTicketLine(values.costToEnter);
    ShowStep();
    Report(GameAction::shown, ButtonName::none);
  }

  bool HandleBackButton() override {
    if (Handler().IsPreparing())
      Handler().OnBackButtonHandler();
    else if (IsClaimed())
      LeaveBy(ButtonName::device_backbutton, ButtonName::voting_device_backbutton);
    else
      ClaimBy(ButtonName::device_backbutton);
    return true;
  }

  void OnClickClaimButton() { ClaimBy(ButtonName::claim); }
  void OnClickClaim2xButton() {
    constexpr const char* placement = VideoPlacements::DOUBLE_VOTING_CLAIM;
    if (!Game::NetworkAvailable(true)) return;
    Events::LogDisplayVotingCompleted(GameAction::tap, prize->Times(2), ButtonName::claim_2x);
    prize->OfferVideo(placement, [this] {
      for (const bool isAttempt : {true, false})
        Events::LogVotingRewardClaimVideo(placement, isAttempt, prize->Times(2));
      Collect(2);
    });
  }
  void OnClickCloseButton() {
    IsClaimed() ? LeaveBy(ButtonName::close, ButtonName::voting_close) : ClaimBy(ButtonName::close_claim);
  }
  void OnClickExit() { LeaveBy(ButtonName::exit, ButtonName::voting_later); }

  void OnClickContinueVote() {
    if (Handler().IsPreparing()) return;
    ZelqAdHelper::CheckForInterstitial(ButtonName::voting_continue);
    Report(GameAction::tap, ButtonName::continue_to_vote);
    const VotingEventData next = VotingEventHandler::GetNextVotingEventData(
        VotingScreen::instance ? VotingScreen::instance->level() : VotingEventData());
    if (!VotingEventHandler::HasLooksToVoteOn(next.actualLevel)) return LoadLevelSelect();
    const auto open = [next](bool ready) {
      if (ready) VotingScreen::Open(next);
    };
    Handler().StartVotingScreen(next, open, true);
  }

 private:
  void Award(const VotingPrize::Packs& award) {
    const Ref<VotingScreen> screen = VotingScreen::instance;
    prize->Offer(award, screen ? screen->timesAwarded : 0);
    isClaimed_ = screen && screen->isAwardTaken;
    if (!screen || screen->timesAwarded > 0) return;
    prize->Pay(1, [&] { screen->CountAsVoted(); });
    screen->timesAwarded = 1;
  }
  bool IsClaimed() const { return isClaimed_; }

  SpritePointer AwardIcon() const {
    using enum MyGame::CurrencyType;
    const auto has = [award = prize->Times(1)](MyGame::CurrencyType currency) {
      return Zelq::Voting::TotalOf(award, currency) > 0;
    };
    if (!has(Diamond) && !has(Ticket)) return m_currencyCoinIcon;
    if (!has(Ticket)) return has(Coin) ? m_currencyCoinDiamondIcon : m_currencyDiamondIcon;
    if (!has(Diamond)) return has(Coin) ? m_currencyCoinTicketIcon : m_currencyTicketIcon;
    return has(Coin) ? m_currencyAllIcon : m_currencyDiamondTicketIcon;
  }

  void Report(GameAction action, ButtonName button) const {
    Events::LogDisplayVotingCompleted(action, prize->Times(1), button);
  }

  void ShowTicketLine(const Zelq::Voting::Pack& cost) {
    const int has =
        SaturatedSum(ZelqPlayerState::GetCurrencyBalance(cost.currencyType),
                     prize->timesPaid() > 0 ? 0 : Zelq::Voting::TotalOf(prize->Times(1), cost.currencyType));
    const char* key = has < cost.amount ? "you_need_tickets" : "enough_ticket_to_play";
    m_ticketCount->SetText(Format(TextLocalization::GetText(key, m_ticketCount.get()), cost.amount - has));
  }

  void ShowStep() {
    TextLocalization::GetText(IsClaimed() ? "reward_claimed" : "your_rewards", rewardText.get());
    rewardClaimPanel->SetActive(!IsClaimed());
    buttomPanel->SetActive(IsClaimed());
  }

  void ClaimBy(ButtonName button) {
    Report(GameAction::tap, button);
    Collect(1);
  }
  void Collect(int claimType) {
    prize->Pay(claimType);
    isClaimed_ = true;
    if (VotingScreen::instance) {
      VotingScreen::instance->timesAwarded = prize->timesPaid();
      VotingScreen::instance->isAwardTaken = true;
    }
    Start(Celebrate());
  }
  Routine Celebrate() {
    rewardClaimPanel->Get<CanvasGroup>()->blocksTouches = false;
    isCollecting_ = true;
    co_await prize->Fly(header_);
    isCollecting_ = false;
    ShowStep();
  }

  void LeaveBy(ButtonName button, ButtonName adBreak) {
    if (isCollecting_) return;
    ZelqAdHelper::CheckForInterstitial(adBreak);
    Report(GameAction::tap, button);
    LoadLevelSelect();
  }
  void LoadLevelSelect() {
    Game::DontTriggerEvent = false;
    Leave([] { VotingEventHandler::LoadLevelSelect(VotingLevelSelectTab::VOTING); });
  }

  Ref<HeaderCoinHandler> header_;
  bool isClaimed_ = false, isCollecting_ = false;
};

// In the tab of results: what the player had won, and not fetched, while the server counted the votes.
class VotingUpdateScenarioResultRewardPopup final : public Component {
 public:
  Ref<ScreenPopup> popup;
  Ref<VotingPrize> prize;
  FIELDS(popup, prize, OnClickOkayButton, OnClickCloseButton)

  void OnClickOkayButton() { Collect("okay"); }
  void OnClickCloseButton() { Collect("close"); }

 protected:
  void OnStart() override {
    prize->Offer(Handler().updatedUserRewardPacks);
    popup->Show();
    Report(GameAction::shown, "");
  }

 private:
  static void Report(GameAction action, std::string_view button) {
    Events::LogVotingDisplayCongratulationPopup("Voting Mode Updated", action, button);
  }

  void Collect(std::string_view button) {
    prize->Pay(1, [] {
      Game::VotingProgressInfo().updatedUserServerResultClaimed = true;
      ScriptableObjectHolder::instance.WhenSaved([] { Handler().ClaimAllResultFromServer(); });
    });
    Handler().ClearUpdatedUserRewardPacks();
    Report(GameAction::tap, button);
    Presses::Hold(*this);
    Start(Leave());
  }
  Routine Leave() {
    co_await prize->Fly(VotingEventLevelSelectionScreen::Instance->currencyHeader);
    popup->Hide();
    co_await Until([this] { return !popup->node().activeSelf(); });
    node().Destroy();
  }
};

const ComponentType<VotingSubmittedPopup, PopupPanel> submittedType;
const ComponentType<VotingUpdateScenarioResultRewardPopup> serverType;

}  // namespace
