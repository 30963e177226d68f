#include "home/FeedbackConfig.h"

#include "core/services/RemoteConfigManager.h"
#include "core/services/ServerTimeManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/records/SavedFile.h"

using Game = ZelqGameConstants;

static constexpr std::string_view FILE_PATH = "feedbackProgressData.json";

void FeedbackConfig::InitConfig() {
  appFeedBackLevel = Game::AppFeedBackLevel;
  progressData = {};
  SavedFile::Read(FILE_PATH, progressData);
}

void FeedbackConfig::OnRemoteConfigLoaded() {
  Game::AppFeedBackLevel = RemoteConfigManager::FetchInt("app_feedback_level", Game::AppFeedBackLevel);
  appFeedBackLevel = Game::AppFeedBackLevel;
}

bool FeedbackConfig::CanShowFeedback() const {
  if (Game::FeedBackDone || appFeedBackLevel < 1) return false;
  const bool wasClosed = progressData.nextOpen > 0;
  if (wasClosed && (ServerTimeManager::NOW() < progressData.nextOpen || progressData.count >= totalAttempt))
    return false;
  const int64_t played = int64_t{Game::OfflineTotalLevelPlayedCount} + Game::OnlineTotalLevelPlayedCount +
                         Game::SuperStarStudioTotalLevelPlayedCount;
  return played >= 1 && played % appFeedBackLevel == 0;
}

void FeedbackConfig::OnFeedbackClosed() {
  ++progressData.count;
  progressData.nextOpen = ServerTimeManager::NOW() + nextIntervalTime * 1000;
  SavedFile::Write(FILE_PATH, progressData);
}
