#include "base/AppSettings.h"
#include "core/GameDatas.h"
#include "core/MatchState.h"
#include "engine/ComponentKind.h"
#include "results/BotPreLoaderAssets.h"
#include "results/ScoreCalculator.h"
#include "results/screens/Podium.h"

namespace {

const AppSettings::Known setting({"duel.debug"});

// For the makers, with `--set duel.debug=yes`: dresses the opponent in another of the level's best looks, and
// scores it.
class DuelDebugPanel final : public Component {
 public:
  Ref<Podium> botPodium;
  Ref<Node> d_scorePanel;
  FIELDS(botPodium, d_scorePanel, OnClickDebugScoreBtn, OnClickNextDebugBtn, OnClickPrevDebugBtn)

  void OnClickDebugScoreBtn() { d_scorePanel->SetActive(!d_scorePanel->activeSelf()); }
  void OnClickNextDebugBtn() { Step(1); }
  void OnClickPrevDebugBtn() { Step(looks - 1); }

 protected:
  void OnCreate() override { node().SetActive(AppSettings::Flag("duel.debug", false)); }

 private:
  static constexpr size_t looks = 3;
  static inline size_t CURRENTINDEX = 0;

  void Step(size_t by) {
    CURRENTINDEX = (CURRENTINDEX + by) % looks;
    StopRoutines();
    Start(LoadModelDetails());
  }

  Routine LoadModelDetails() {
    d_scorePanel->SetActive(true);
    MatchState::InitBotBestScores(CURRENTINDEX);
    BotPreLoaderAssets::InitBotPreLoaderAssets();
    co_await Seconds(3);
    botPodium->ApplyPlayersLook();
    GameDatas::instance.botScore = ScoreCalculator::CalculateScoreV2(true);
    d_scorePanel->SetActive(false);
  }
};

const ComponentType<DuelDebugPanel> type;

}  // namespace
