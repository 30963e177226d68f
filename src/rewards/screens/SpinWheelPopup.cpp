#include "base/Log.h"
#include "core/helpers/EventBroker.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "rewards/screens/MiniGameRewardPanel.h"
#include "rewards/screens/SpinWheelController.h"
#include "rewards/wheel/ItemManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"

// The screen of the spin wheel: it fills the wheel, and stands between it and the reward panel.
class SpinWheelPopup final : public Component {
 public:
  Ref<Zelq::SpinWheel::SpinWheelController> wheelController;
  Ref<MiniGameRewardPanel> rewardHandler;
  Ref<Node> tapTutorial;
  FIELDS(wheelController, rewardHandler, tapTutorial)

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::SpinWheel, *rewardHandler, &MiniGameRewardPanel::OnDeviceBack);
    rewardHandler->goBegins.Add(*this, &SpinWheelPopup::OnFeatureUnlocked);
    wheelController->OnSpinStartedEvent.Add(*this, &SpinWheelPopup::OnSpinStarted);
    wheelController->OnRewardSelectedEvent.Add(*this, &SpinWheelPopup::OnRewardSelected);
    FillWheel();
  }

 private:
  void FillWheel() {
    using Game = ZelqGameConstants;
    const auto icons = Resources::Data<Zelq::Item::Data::ItemConfigSO>("SpinWheelItemConfig");
    const auto rewards =
        Resources::Data<Zelq::Reward::Data::RewardCollectionSO>(Game::Spin_wheel_reward_filePath);
    if (!Game::SpinWheelRewardData.empty() && !rewards->Init(Game::SpinWheelRewardData, *icons))
      LogWarning("the remote rewards of the spin wheel are refused");
    wheelController->CreateWheelWithData(*rewards, *icons);
  }

  void OnFeatureUnlocked() {
    wheelController->Unlock();
    tapTutorial->SetActive(true);
  }

  void OnSpinStarted() {
    tapTutorial->SetActive(false);
    rewardHandler->SetLeavable(false);
  }

  void OnRewardSelected(const Zelq::Reward::Data::RewardData& reward) {
    ItemManager::Instance().AddItem(reward.itemId, reward.count);
    rewardHandler->Win(reward.Amount(), wheelController->GetRewardIcon());
    Zelq::Events::EventBroker::RaiseEvent(SpinWheelStatusHandler::Rewarded);
    rewardHandler->SetLeavable(true);
    rewardHandler->ShowPrize();
  }
};

static const ComponentType<SpinWheelPopup> type;
