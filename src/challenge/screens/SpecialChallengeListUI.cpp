#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "engine/ComponentKind.h"
#include "events/screens/SetSelection.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/popups/OnlineCheck.h"

namespace Zelq::SpecialChallenge {

namespace Events = ZelqFireBaseEvents;

// The selection of challenges, with an invitation to follow the makers.
class SpecialChallengeListUI final : public SetSelection {
 public:
  static inline float ScrolledPostion = 1;

  FIELDS(OnClickInstagramButton)

  SpecialChallengeListUI()
      : SetSelection({.mode = GameMode::SpecialChallenge,
                      .rank = BackRank::SpecialChallenge,
                      .source = Events::DisplaySpecialChallengeSource,
                      .ownSource = "VuzezozivarareEventsSelectUI",
                      .reportShown = Events::DisplaySpecialChallengeSelectScreen,
                      .reportTap = Events::TapVuzezozIvarAreSelectScreen,
                      .reportBack = Events::TriggerLevelSelectBackSelectSpecialChallenge,
                      .ScrolledPostion = ScrolledPostion}) {}

  void OnClickInstagramButton() {
    Events::TriggerInstaEvent("tap", "follow_us", "ffo_select_screen");
    if (!IsOnlineFor("ffo_select_screen", "instagram")) return;
    Events::DisplayInstaFollowPopup("ffo_select_screen", "ffo_events_list");
    Device::OpenLink(ZelqGameConstants::INSTAGRAM_CONFIG.PageURL);
  }
};

static const ComponentType<SpecialChallengeListUI, SetSelection> type;

}  // namespace Zelq::SpecialChallenge
