#include "analytics/catalogue/RewardEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "platform/Device.h"
#include "rewards/RewardSystem.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

// The way to the free gift: a box that rattles while one is waiting, and else tells how long it takes.
class RewardButton final : public Component {
 public:
  Ref<Text> timer;
  Ref<Node> timerPatch, m_availableImage, m_giftBoxAnimation;
  FIELDS(timer, timerPatch, m_availableImage, m_giftBoxAnimation, OpenRewardScreen)

  void OpenRewardScreen() {
    if (!ZelqGameConstants::NetworkAvailable(true)) return;
    ZelqFireBaseEvents::LogDisplayGiftBox(GameAction::shown, GameScreen::levelend_auto);
    LevelLoader::LoadLevelAdditive(Strings::SCENE_REWARDS, "");
  }

 protected:
  void OnEnable() override { Every(0, 0.5f, &RewardButton::UpdateRewardButton); }
  void OnDisable() override { CancelCalls(); }

 private:
  void UpdateRewardButton() {
    if (!RewardSystem::instance || !Device::IsOnline()) return timerPatch->SetActive(false);
    const bool isWaiting = RewardSystem::instance->IsGiftWaiting();
    timer->SetText(CountdownText(RewardSystem::GetRemainingTime()));
    timerPatch->SetActive(!isWaiting);
    m_availableImage->SetActive(!isWaiting);
    m_giftBoxAnimation->SetActive(isWaiting);
  }
};

const ComponentType<RewardButton> type;

}  // namespace
