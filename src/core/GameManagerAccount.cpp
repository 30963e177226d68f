// The game manager's part in who plays: signing in and out by hand, and the player's picture.

#include <utility>

#include "core/GameManager.h"
#include "core/helpers/SpriteXT.h"
#include "engine/Resources.h"
#include "engine/graphics/LoadTexture.h"
#include "state/facades/ZelqGameConstants.h"

namespace Zelq {

using ZelqPlugin::Social;

static SpritePointer m_profilePic;

Event<> GameManager::OnProfileImageChanged;

void GameManager::Login() {
  Social::Instance().Login([this](Social::State state) { OnSocialInitProgress(state); });
}

void GameManager::Logout() {
  Social::Instance().Logout();
  SetProfileImage(nullptr);
}

// Also what was earned before she signed in. The service counts each once, however often it is told.
static void SendAchievements() {
  using Game = ZelqGameConstants;
  const std::pair<bool, const std::string&> achievements[] = {
      {Game::AchievementSubmitEntryFirstTime, Game::ZRQ_SUBMIT_ENTRY},
      {Game::AchievementVoteFirstTime, Game::ZRQ_VOTE_FIRST_TIME},
      {Game::AchievementSubmitTenDesigns, Game::ZRQ_SUBMIT_10_DESIGNS},
      {Game::AchievementSubmitHundredDesigns, Game::ZRQ_SUBMIT_100_DESIGNS},
      {Game::AchievementBuyHundredItems, Game::ZRQ_VOTE_100_DESIGNS},
      {Game::AchievementUnlockedAll, Game::ZRQ_UNLOCK_ALL_GARMENT},
      {Game::AchievementMultiplayerWinTenTimes, Game::ZRQ_VOTE_10_DESIGNS},
      {Game::AchievementScoredAboveEight, Game::ZRQ_SCORE_ABOVE_8},
      {Game::AchievementLeaderBoardTopper, Game::ZRQ_LEADERBOARD_TOPPER}};
  for (const auto& [isEarned, id] : achievements)
    if (isEarned) ZelqPlugin::AchievementHandler::UnlockAchievement(id);
}

void GameManager::UseAccount() {
  constexpr int64_t leastSide = 9;
  SendAchievements();
  Social::Instance().UseDisplayInformation();
  const std::string& file = Social::Instance().DisplayPicture();
  const Pictures::Size size = Pictures::SizeOf(file);
  const bool isPicture = size.width >= leastSide && size.height >= leastSide;
  SetProfileImage(isPicture ? SpriteXT::CreateSprite(DecodeTexture(file, "the player's picture")) : nullptr);
}

SpritePointer GameManager::androidDefaultProfilePic() { return Resources::Sprite("ui/icon-profile"); }

SpritePointer GameManager::GetProfileSprite() {
  return m_profilePic ? m_profilePic : androidDefaultProfilePic();
}

void GameManager::SetProfileImage(SpritePointer picture) {
  m_profilePic = std::move(picture);
  OnProfileImageChanged.Raise();
}

}  // namespace Zelq
