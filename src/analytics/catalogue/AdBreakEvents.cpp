#include "analytics/catalogue/AdBreakEvents.h"

#include "core/GameDatas.h"

namespace ZelqFireBaseEvents {

static Detail VotingLevelName() {
  return When(GameDatas::instance.GameMode == GameMode::Voting, {LevelNameAlways});
}

void PlayAndEarnPopup(std::string_view source, std::string_view action, std::string_view buttonname) {
  Send("play_and_earn_popup", {ContentName,
                               Level,
                               ModeEvent,
                               IfAny("button_name", buttonname),
                               {"action", action},
                               VotingLevelName(),
                               {"source", source}});
}

void PlayAndEarnBadge(std::string_view action, std::string_view state) {
  Send("play_and_earn_badge",
       {ContentName, Level, ModeEvent, IfAny("ads_state", state), VotingLevelName(), {"action", action}});
}

void TriggerDisplayIAPSEvent(std::string_view action, std::string_view source, std::string_view productId,
                             std::string_view iapName, std::string_view iapPrice) {
  Send("display_iaps", {ContentName,
                        ModeEvent,
                        ThemeTag,
                        Level,
                        {"action", action},
                        {"source", source},
                        {"product_id", productId},
                        LevelName,
                        {"iap_name", iapName},
                        {"iap_price", iapPrice}});
}

}  // namespace ZelqFireBaseEvents
