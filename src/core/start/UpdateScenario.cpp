#include "core/start/UpdateScenario.h"

#include <algorithm>
#include <vector>

#include "analytics/GAHelper.h"
#include "base/Date.h"
#include "base/Format.h"
#include "base/Json.h"
#include "base/Log.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "core/data/Strings.h"
#include "core/services/DateMaster.h"
#include "home/InternalAppRaterConfig.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "levels/NewThemeLevelsSO.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Preferences.h"
#include "rewards/DailyRewardsManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace {

using Constants = ZelqGameConstants;
using Player = ZelqPlayerState;
using MyGame::EventCategory;
using MyGame::Languages;

bool IsOlderThan(float version) { return Constants::INSTALLED_VERSION < version; }

// The modes whose order of levels has changed between versions, and where they count what was played.
struct ModeCounts {
  GameMode mode;
  int PlayerStateScriptObj::*played;
  int PlayerStateScriptObj::*playedEver;
};
using State = PlayerStateScriptObj;
constexpr ModeCounts reordered[] = {
    {GameMode::SinglePlayer, &State::LevelsPlayed, &State::OfflineTotalLevelPlayedCount},
    {GameMode::Multiplayer, &State::MultiPlayerLevelsPlayed, &State::OnlineTotalLevelPlayedCount},
    {GameMode::SuperstarStudio, &State::SuperStatStudioLevelsPlayed,
     &State::SuperStatStudioTotalLevelsPlayed}};

// Once for each version.
void ReportInstallDay() {
  const std::string key = "InstallDate" + Device::AppVersion();
  if (Preferences::Has(key)) return;
  Preferences::SetInt(key, 1);
  const Date::Reading today = Date::Now().Read();
  GAHelper::LogFireBaseEvent("install_day", "day_count",
                             Format("{0:D4}-{1:D2}-{2:D2}", today.year, today.month, today.day), true);
}

void BeginInstallation() {
  Constants::INSTALLED_VERSION = Constants::APPLICATION_VERSION();
  Preferences::SetInt("NEWUSER", 1);
  Preferences::SetInt("new_user_for_interstitial_timer_ftue", 1);
  Preferences::SetText("installDay", Date::Now().Packed());
}

// These languages came back later, in other words.
void ResetLanguageToEnglish() {
  constexpr Languages withdrawn[] = {Languages::Mandarin, Languages::TraditionalChinese, Languages::Finnish,
                                     Languages::Kazakh, Languages::Filipino};
  if (std::ranges::count(withdrawn, *Player::CurrentLanguage) == 0) return;
  Player::CurrentLanguage = Languages::English;
  TextLocalization::SelectLanguage(NameOf(Languages::English));
}

// What older versions, here or on another device, unlocked, ordered and counted in their own way.
void UpdateProgress() {
  Zelq::GameManager::m_chapterUnlockHandler_MP.InitUpdateScenaario();
  if (IsOlderThan(6.0f)) SuperStarStudioUnlockHandler::Instance.InitUpdateScenaario();
  for (const ModeCounts& each : reordered) UpdateScenario::UpdateLevelOrderV2(each.mode);
  if (IsOlderThan(6.0f)) {
    Player::DiamondBalance = 0;
    Player::IsDiamondUpdateShown = 0;
    InternalAppRaterConfig::HandleUpdateScenario();
  }
  if (IsOlderThan(5.9f) && DateMaster::instance) DateMaster::instance->ResetAppReaterValues();
}

void Update() {
  Constants::HairMaskAlertShown = 0;
  Constants::MultipleAccessoriesAlertShown = 0;
  Player::FtueHandTapClaimNow = 1;
  Constants::RemoteConfigCacheSeconds = 0;
  Constants::DiamondRange = 1;
  Constants::ShowWatchVideoMP = 1;
  Constants::ToastGetItemByVideo = 1;
  if (IsOlderThan(5.6f)) ResetLanguageToEnglish();
  if (Constants::INSTALLED_VERSION <= 3.9f) {
    Player::FtueTapToStyleMainMenu = Preferences::Int("FTUE_TAPTOSTYLE_SHOWN_MAINMENU");
    Player::FtueTapToStyleLevel = Preferences::Int("FTUE_TAPTOSTYLE_SHOWN_LEVEL");
  }
  if (Constants::INSTALLED_VERSION <= 14.1f) Player::PlayAndEarnPopupShown = 0;

  UpdateScenario::InitEventInfoPorting();
  UpdateProgress();
  Player::FTUERecommmedationPopupShown = 1;
  Player::RecommendationPopupLoopCount = 0;
  Player::RecommendationCounter = 0;
  Constants::isNewVersion = true;
  Preferences::SetInt("GracePlay", 1);
  Player::GracePlay = 1;

  Constants::INSTALLED_VERSION = Constants::APPLICATION_VERSION();
  GameDataManager::SaveGameData();
  GameDataManager::SavePlayerData(false);
}

}  // namespace

void UpdateScenario::HandleUpdateScenario() {
  const bool isNew = Preferences::Int("NEWUSER") == 0;
  if (!isNew) {
    Zelq::DailyRewards::DailyRewardsManager::SetIsNewUser(1);
    ReportInstallDay();
  }
  GAHelper::LogFireBaseEvent("users", "user_type", isNew ? "new_user" : "updated_user", true);
  if (isNew) {
    BeginInstallation();
    ReportInstallDay();
  }
  if (IsOlderThan(Constants::APPLICATION_VERSION()))
    Update();
  else if (Constants::SessionCount == 1)
    Player::IsFirstDatabase = 0;
  if (!Preferences::Has("FirstLaunchDate")) Preferences::SetText("FirstLaunchDate", Date::Now().Text());
}

void UpdateScenario::HandleRestore() {
  if (IsOlderThan(Constants::APPLICATION_VERSION())) UpdateProgress();
  Constants::INSTALLED_VERSION = Constants::APPLICATION_VERSION();
}

void UpdateScenario::UpdateLevelOrderV2(GameMode gameMode) {
  struct Played {
    int level;
    float score;
  };
  const auto* counts = std::ranges::find(reordered, gameMode, &ModeCounts::mode);
  if (counts == std::end(reordered)) return;
  const Mode& mode = Mode::Of(gameMode);
  PlayerStateScriptObj& state = ScriptableObjectHolder::instance.PlayerStateScriptObj;
  std::vector<Played> played;
  for (const EventInfo& look : *mode.Looks()) {
    if (look.isCracked) played.push_back({look.eventID, look.score});
  }
  // The looks lie in the order of single player, whatever their mode.
  std::ranges::stable_sort(played, {}, [&](const Played& each) { return mode.PositionOf(each.level); });
  const int levels = mode.MaxLevel();
  state.*counts->played = std::min(static_cast<int>(played.size()), levels);
  state.*counts->playedEver = std::max(state.*counts->playedEver, state.*counts->played);

  for (int i = 0; i < levels; ++i) {
    const int level = mode.LevelAt(i);
    EventInfo& look = *Player::GetEventInfo(mode.family, level, false);
    const auto place = static_cast<size_t>(i);
    look.isCracked = place < played.size();
    if (!look.isCracked) {
      look.score = 0;  // her photographs of it stay
    } else if (level != played[place].level) {
      const bool isNew = Zelq::GameManager::m_newThemeLevelsSO.IsNewLevelOfThisVersion(gameMode, level);
      look.score = isNew ? 0 : played[place].score;
    }
  }
}

void UpdateScenario::InitEventInfoPorting() {
  const std::string file = std::string(Strings::PREVIOUSVERSION_EVENT_INFO_FILE_NAME) + ".json";
  const std::optional<std::string> text = IsOlderThan(5.3f) ? Files::Data().Read(file) : std::nullopt;
  if (!text) return;
  const Json old = Json::Parse(*text);
  if (!old["StyleDiary"].IsList() || !old["OnlineContest"].IsList()) return;
  const int levels = Constants::GetMaxLevel(GameMode::SinglePlayer);
  const auto port = [&](std::string_view family, EventCategory category) {
    for (const Json& each : old[family].items()) {
      Guarded("an old look", [&] {
        const EventInfo look = EventInfo::Deserialise(each);
        if (look.score <= 0 || look.eventID < 0 || look.eventID >= levels) return;
        EventInfo& now = *Player::GetEventInfo(category, look.eventID, false);
        now.isCracked |= look.isCracked;
        now.score = std::max(now.score, look.score);
      });
    }
  };
  port("StyleDiary", EventCategory::StyleDiary);
  port("OnlineContest", EventCategory::OnlineContest);
}
