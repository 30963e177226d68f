#include "base/AppSettings.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "results/BotPreLoaderAssets.h"
#include "results/ScoreCalculator.h"
#include "results/screens/Podium.h"

namespace {

const AppSettings::Known setting({"duel.debug"});

// For the makers, with `--set duel.debug=yes`: dresses and scores the opponent anew.
class DuelDebugPanel final : public Component {
 public:
  Ref<Podium> botPodium;
  Ref<Node> d_scorePanel;
  FIELDS(botPodium, d_scorePanel, OnClickDebugScoreBtn, OnClickNextDebugBtn, OnClickPrevDebugBtn)

  void OnClickDebugScoreBtn() { d_scorePanel->SetActive(!d_scorePanel->activeSelf()); }
  void OnClickNextDebugBtn() { Start(LoadModelDetails()); }
  void OnClickPrevDebugBtn() { Start(LoadModelDetails()); }

 protected:
  void OnCreate() override { node().SetActive(AppSettings::Flag("duel.debug", false)); }

 private:
  Routine LoadModelDetails() {
    OnClickDebugScoreBtn();
    BotPreLoaderAssets::InitBotPreLoaderAssets();
    co_await Seconds(3);
    botPodium->ShowLook();
    GameDatas::instance.botScore = ScoreCalculator::CalculateScoreV2(true);
    OnClickDebugScoreBtn();
  }
};

const ComponentType<DuelDebugPanel> type;

}  // namespace
