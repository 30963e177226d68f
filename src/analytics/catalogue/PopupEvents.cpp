#include "analytics/catalogue/PopupEvents.h"

#include "core/GameDatas.h"
#include "core/Strings.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/InAppPurchase.h"

using Game = ZelqGameConstants;

// ---- What the player is told

void PopupEvents::DisplayCommonPopup(std::string_view popupType, GameAction action) {
  const auto lockedLevelPopup = [](GameMode mode) {
    switch (mode) {
      case GameMode::SinglePlayer: return "sp_level_locked_popup";
      case GameMode::Multiplayer: return "mp_level_locked_popup";
      case GameMode::SuperstarStudio: return "sss_level_locked_popup";
      case GameMode::Voting: return "vf_level_locked_popup";
      default: return "";
    }
  };
  const GameDatas& run = GameDatas::instance;
  const bool isVoting = run.GameMode == GameMode::Voting;
  Send("display_common_popup", {{"action", action},
                                ContentName,
                                LevelName,
                                ModeEvent,
                                ThemeTag,
                                {"level", isVoting ? run.VotingEventID : GetCurrentLevel()},
                                {"chapter_name", ChapterName()},
                                IfAny("source", lockedLevelPopup(run.GameMode)),
                                {"popup_condition", popupType}});
}

bool PopupEvents::LogInGameAction(std::string_view source, GameItemCategory category, GameAction action) {
  const char* event = category == GameItemCategory::no_ads_text         ? "display_no_ads_text"
                      : category == GameItemCategory::new_feature_popup ? "display_new_feature_popup"
                                                                        : nullptr;
  if (!event) return false;
  Send(event, {ContentName, ModeEvent, ThemeTag, Level, {"source", source}, {"action", action}});
  return true;
}

// ---- What the player is asked

void PopupEvents::LogCustomPNS(GameAction action) {
  Send("display_custom_pns_permission", {ContentName,
                                         LevelName,
                                         ModeEvent,
                                         ThemeTag,
                                         Level,
                                         {"action", action},
                                         {"source", GetSceneForAnalytics()},
                                         {"count_session", Game::SessionCount}});
}

void PopupEvents::TriggerInstaEvent(std::string_view action, std::string_view buttonName,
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

void PopupEvents::FeedbackAction(std::string_view action, const Ratings& ratings, std::string_view type,
                                 std::string_view userReview, std::string_view userLanguage) {
  const bool isStyling = Scenes::IsLoaded(Strings::SCENE_IN_GAME);
  const std::string settings = WordFor(isStyling ? GameScreen::pause_setting : GameScreen::home_setting);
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
                            {"user_review", userReview.empty() ? "NONE" : userReview},
                            {"user_language", userLanguage}});
}

// ---- Purchases

void PopupEvents::LogRestoreSuccess(GameScreen source, GameAction action) {
  for (const char* event : {"display_restore_successfully", "display_restore_allset"})
    Send(event, {{"source", source}, LevelName, {"action", action}});
}

void PopupEvents::DisplayServerResponsePopup(bool shown) {
  Send("display_server_response_popup", {{"action", shown ? "shown" : "close"},
                                         {"product_id", ZelqPlugin::IAP::InAppPurchase::m_currentProductId},
                                         {"source", Game::Firebase_Event_IAP_Source}});
}

void PopupEvents::PurchaseFailure(std::string_view error, std::string_view product) {
  Send("purchase_failure", {{"error_message", error.empty() ? "BACK" : error},
                            {"product_id", product},
                            {"source", Game::Firebase_Event_IAP_Source}});
}
