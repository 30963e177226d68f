#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Image.h"

using Zelq::GameManager;

// Shows the player's picture, and another as soon as she has one.
class ProfileImageHandler final : public Component {
 public:
  Ref<Image> profileImage;
  // The default is a white sign, which needs one.
  Color signColor;
  FIELDS(profileImage, signColor)

 protected:
  void OnCreate() override {
    GameManager::OnProfileImageChanged.Add(*this, &ProfileImageHandler::Show);
    Show();
  }

 private:
  void Show() {
    profileImage->SetPicture(GameManager::GetProfileSprite());
    const bool isSign = profileImage->picture->path == GameManager::androidDefaultProfilePic()->path;
    profileImage->color = isSign ? signColor : Color{};
    profileImage->node().SetScale(isSign ? 0.66f : 1);
  }
};

static const ComponentType<ProfileImageHandler> type;
