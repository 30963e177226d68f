#include "analytics/catalogue/StylingEvents.h"

#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/StylingState.h"

static void TimeSpent(Detail::Parameters& parameters) {
  const GameDatas& run = GameDatas::instance;
  When(run.GameMode == GameMode::Multiplayer, {{"time_spent", run.timeSpent}, {"get_time", "ontime"}})
      .AddTo(parameters);
}

// ---- Categories and the side they are on

void ZelqFireBaseEvents::SelectCategory(std::string_view canvasName, std::string_view action) {
  Send("select_category", {ContentName,
                           Level,
                           LevelName,
                           ModelType,
                           ModeEvent,
                           ThemeTag,
                           {"action", action},
                           CanvasPanel,
                           {"item_category", ToLower(canvasName)}});
}

// ---- Looking at the look

void ZelqFireBaseEvents::LogZoomFeatureAccess(GameAction action, std::string_view source) {
  const StylingState* styling = StylingState::Current();
  Send("tap_zoom_button", {ContentName,
                           LevelName,
                           ModeEvent,
                           ThemeTag,
                           Level,
                           {"source", source},
                           IfAny("category", styling ? NameOf(styling->currentCategory) : ""),
                           {"action", action}});
}

void ZelqFireBaseEvents::Preview() {
  Send("preview", {ContentName, LevelNameAlways, TimeSpent, ModeEvent, ThemeTag, Level});
}

void ZelqFireBaseEvents::TapCameraButton() {
  constexpr ByMode<const char*> events{"tap_camera_sd",
                                       "tap_camera_se",
                                       "tap_camera_sss",
                                       "tap_camera_special_event",
                                       "tap_camera_voting_feature",
                                       "tap_camera_vuzezoz_ivarare"};
  Send(events[GameDatas::instance.GameMode],
       {{"contentName", CONTENTTYPE()}, LevelName, ModeEvent, ThemeTag, Level, {"action", "tap"}});
}

// ---- The score card

void ZelqFireBaseEvents::DisplayStyleScore(std::string_view action, const ScoreBoard& scoreBoard,
                                           std::string_view buttonTap, std::string_view categoryName) {
  Detail scores;
  std::vector<std::string> selected, unselected;
  for (const auto& [category, score] : scoreBoard) {
    scores.Add({{NameOf(category), score}});
    (score >= 1 ? selected : unselected).push_back(ToLower(NameOf(category)));
  }
  Send("display_style_score", {ContentName,
                               Level,
                               ModelType,
                               LevelName,
                               ModeEvent,
                               ThemeTag,
                               LevelCategory,
                               {"dynamic_status", ZelqGameConstants::ScoreCardVisibility ? "on" : "off"},
                               {"action", action},
                               {"category_name", categoryName},
                               scores,
                               {"selected", Join(selected, ",")},
                               {"selected_count", static_cast<int>(selected.size())},
                               {"unselected", Join(unselected, ",")},
                               {"unselected_count", static_cast<int>(unselected.size())},
                               TimeSpent,
                               {"total_asset_count", static_cast<int>(scoreBoard.size())},
                               {"button_tap", buttonTap}});
}

// ---- The companion

bool ZelqFireBaseEvents::IsCompanionLevel() {
  return StylingState::Current() && StylingState::Current()->isCompanionShown;
}

void ZelqFireBaseEvents::GetApplyCompanionCharacter() {
  if (!IsCompanionLevel()) return;
  Send("get_apply_companion_character",
       {ContentName,
        Level,
        SpecialEvent,
        ThemeTag,
        {"character_ids", ZelqGameConstants::CurrentCompanionModelSpriteID}});
}
