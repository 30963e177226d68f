#include "results/screens/EndScreenGiftManager.h"

#include "analytics/ZelqFireBaseEvents.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

static const ComponentType<EndScreenGiftManager> type;

static const SetHandler& TheEvents() { return *SetHandler::Of(GameMode::SpecialEvents); }

bool EndScreenGiftManager::IsDue() {
  return GameDatas::instance.GameMode == GameMode::SpecialEvents && ZelqPlayerState::CanshowNewUIFlow() &&
         TheEvents().Current();
}

Routine EndScreenGiftManager::ShowGiftMilestone(float starEarned) {
  const SetHandler& events = TheEvents();
  node().SetActive(true);
  GrowIn(node(), 0.86f, 0.3f);
  TextLocalization::GetText(events.TitleKey(events.selected()), m_seText.get());
  poster->Show(events, events.selected(), &EntryFace::bgInPopup, &EntryFace::modelInPopup);
  HandleText();
  TextLocalization::LocalizationChanged.Add(*this, &EndScreenGiftManager::HandleText);

  milestones->Show(events, MilestoneBar::Form::Thirds);
  milestones->OfferWaitingGifts();
  milestones->OnGiftTap.Add(*this, [this](int starsRequired) {
    MilestoneHandler::ReportQuestion(starsRequired);
    ZelqFireBaseEvents::SE_RewardSource = GameScreen::endscreen_giftbox;
    OnGiftTap.Raise();
  });
  if (!events.IsMegaRewardClaimed()) co_await milestones->Fill(starEarned, sliderDuration);
}

void EndScreenGiftManager::HandleText() {
  const SetHandler& events = TheEvents();
  if (!events.Current()) return;
  const int claimed = events.Current()->GetMileStoneIndexToBeClaimed();
  const bool hasAll =
      events.IsMegaRewardClaimed() || claimed > 2 || claimed >= std::ssize(events.Config().milestoneRewards);
  const std::string missing = SetViews::StarsToNextGift(events);
  prizeText->SetText(hasAll            ? TextLocalization::Get("all_rewards_are_claimed")
                     : missing.empty() ? TextLocalization::Get("claim_reward_" + ToText(claimed))
                                       : missing);
}
