#include "events/screens/SetListPanels.h"

#include "ads/ScreenCover.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/LevelEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "events/SpecialEventLevelsData.h"
#include "events/screens/SetViews.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

namespace Events = ZelqFireBaseEvents;

static const ComponentType<SpecialEventInfo> infoType;
static const ComponentType<MegaRewardInfoPopup> megaType;

bool SpecialEventInfo::HasPicture(const SetHandler& set) {
  return set.LevelsData() && !set.LevelsData()->eventDesInfoBg.empty();
}

void SpecialEventInfo::OnEnablePanel(const SetHandler& set, bool automatic) {
  if (panelActive() || !HasPicture(set)) return;
  const char* description =
      set.twin.mode == GameMode::SpecialEvents ? "{0}_se_description" : "{0}_mpc_description";
  source_ = automatic ? "auto" : "levelselect";
  Get<ScreenPopup>()->Show();
  CoverScreen(true);
  TextLocalization::GetText(set.TitleKey(set.selected()), infoTitle.get());
  TextLocalization::GetText(Format(description, set.Config().eventId), descriptionText.get());
  SetViews::ShowWhenReady(*headerImage, set.LevelsData()->InfoPicture());
  Events::EventInfoPopup(source_, "shown", "");
}

void SpecialEventInfo::Close(const char* button) {
  if (!panelActive()) return;
  Get<ScreenPopup>()->Hide();
  Events::EventInfoPopup(source_, "tap", button);
  ZelqAdHelper::ToggleBanner(true);
}

void SpecialEventInfo::OnDisable() { ZelqGameConstants::tutorialVisible = false; }

void MegaRewardInfoPopup::openMegaRewardInfoPopup(const SetHandler& set) {
  const EventMilestoneRewards* mega = set.Config().MegaReward();
  if (isActive() || !mega) return;
  Events::DisplaySuperPrizePopup(GameScreen::levelselect, "", GameAction::shown);
  Get<ScreenPopup>()->Show();
  rewards->Show(SetViews::RewardsOf(mega));
  toWinText->SetText(Format(TextLocalization::Get("to_win"), mega->starsRequired));
  laterText->SetActive(!set.Current()->CanGiveNow());
}

void MegaRewardInfoPopup::Close(const char* button) {
  if (!isActive()) return;
  Events::DisplaySuperPrizePopup(GameScreen::levelselect, button, GameAction::tap);
  Get<ScreenPopup>()->Hide();
}
