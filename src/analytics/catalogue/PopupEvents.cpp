#include "analytics/catalogue/PopupEvents.h"

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/InAppPurchase.h"
#include "voting/VotingEventHandler.h"

using Game = ZelqGameConstants;

// ---- What the player is told

void ZelqFireBaseEvents::DisplayCommonPopup(std::string_view popupType, GameAction action) {
  constexpr ByMode<const char*> lockedLevelPopups{"sp_level_locked_popup",  "mp_level_locked_popup",
                                                  "sss_level_locked_popup", "",
                                                  "vf_level_locked_popup",  ""};
  const GameDatas& run = GameDatas::instance;
  Send("display_common_popup",
       {{"action", action},
        ContentName,
        LevelName,
        ModeEvent,
        ThemeTag,
        When(run.GameMode != GameMode::Voting ||
                 Zelq::Voting::VotingEventHandler::oopsPopupEventDataLevelClicked == -1,
             {Level}),
        {"chapter_name", ChapterName()},
        IfAny("source", run.GameMode == GameMode::NONE ? "" : lockedLevelPopups[run.GameMode]),
        {"popup_condition", popupType}});
}

bool ZelqFireBaseEvents::LogInGameAction(std::string_view source, GameItemCategory category,
                                         GameAction action) {
  const char* event = category == GameItemCategory::no_ads_text         ? "display_no_ads_text"
                      : category == GameItemCategory::new_feature_popup ? "display_new_feature_popup"
                                                                        : nullptr;
  if (!event) return false;
  Send(event, {ContentName, ModeEvent, ThemeTag, Level, {"source", source}, {"action", action}});
  return true;
}

// ---- What the player is asked

void ZelqFireBaseEvents::LogCustomPNS(GameAction action) {
  Send("display_custom_pns_permission", {ContentName,
                                         LevelName,
                                         ModeEvent,
                                         ThemeTag,
                                         Level,
                                         {"action", action},
                                         {"source", GetSceneForAnalytics()},
                                         {"count_session", Game::SessionCount}});
}

void ZelqFireBaseEvents::TriggerInstaEvent(std::string_view action, std::string_view buttonName,
                                           std::string_view source) {
  Send("display_insta_followus_popup",
       {ContentName,
        LevelName,
        ModeEvent,
        ThemeTag,
        Level,
        IfAny("button_name", buttonName == "none" ? "" : buttonName),
        {"source", source.empty() ? std::string_view(Game::Firebase_Event_No_Internet_Source) : source},
        {"action", action}});
}

void ZelqFireBaseEvents::FeedbackAction(std::string_view action, const Ratings& ratings,
                                        std::string_view type, std::string_view userLanguage) {
  const bool isStyling = Scenes::IsLoaded(Strings::SCENE_IN_GAME);
  const std::string settings = WordFor(isStyling ? GameScreen::pause_setting : GameScreen::home_setting);
  const AppliedItems::Family& look = Zelq::GameManager::Instance().applied.general;
  Send("display_feedback", {Level,
                            ContentName,
                            ModeEvent,
                            ThemeTag,
                            {"source", Game::FeedbackSource == "setting" ? settings : Game::FeedbackSource},
                            {"action", action},
                            {"rate_the_language", ratings.language},
                            {"rate_the_outfit", ratings.outfit},
                            {"rate_the_graphics", ratings.graphics},
                            {"rate_the_characters", ratings.character},
                            {"rate_the_music", ratings.music},
                            {"type", type},
                            {"user_review", "NONE"},
                            {"user_language", userLanguage},
                            {"free_item_name", look.free.Ids()},
                            {"free_item_count", look.free.Count()},
                            {"locked_item_name", look.locked.Ids()},
                            {"locked_item_count", look.locked.Count()},
                            {"hot_item_name", look.hot.Ids()},
                            {"hot_item_count", look.hot.Count()},
                            {"perfect_item_name", look.perfect.Ids()},
                            {"perfect_item_count", look.perfect.Count()},
                            {"closet_asset_id", look.closet.Ids()},
                            {"closet_asset_count", look.closet.Count()},
                            {"closet_asset_type", "none"},
                            {"total_item_count", look.Total()}});
}

// ---- Purchases

void ZelqFireBaseEvents::LogRestoreSuccess(GameScreen source, GameAction action) {
  for (const char* event : {"display_restore_successfully", "display_restore_allset"})
    Send(event, {{"source", source}, LevelName, {"action", action}});
}

void ZelqFireBaseEvents::DisplayServerResponsePopup(bool shown) {
  Send("display_server_response_popup", {{"action", shown ? "shown" : "close"},
                                         {"product_id", ZelqPlugin::IAP::InAppPurchase::m_currentProductId},
                                         {"source", Game::Firebase_Event_IAP_Source}});
}

void ZelqFireBaseEvents::PurchaseFailure(std::string_view error, std::string_view product) {
  Send("purchase_failure", {{"error_message", error.empty() ? "BACK" : error},
                            {"product_id", product},
                            {"source", Game::Firebase_Event_IAP_Source}});
}
