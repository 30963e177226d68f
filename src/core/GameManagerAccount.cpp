// The game manager's part in who plays: signing in and out by hand, and the player's picture.

#include <utility>

#include "core/GameManager.h"
#include "core/helpers/SpriteXT.h"
#include "engine/Resources.h"
#include "engine/graphics/LoadTexture.h"

namespace Zelq {

using ZelqPlugin::Social;

static SpritePointer m_profilePic;

Event<> GameManager::OnProfileImageChanged;

void GameManager::Login() {
  Social::Instance().ReportNextAttempt();
  Social::Instance().Login([this](Social::State state) { OnSocialInitProgress(state); });
}

void GameManager::Logout() {
  Social::Instance().Logout();
  SetProfileImage(nullptr);
}

void GameManager::UseAccount() {
  constexpr int64_t leastSide = 9;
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
