#include "base/AppSettings.h"
#include "content/PreGameScript.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "levels/Mode.h"
#include "results/BotPreLoaderAssets.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"

namespace {

// Any duel's screens without the styling: `./play --scene DuelGallery --set level.number=7`.
class DuelGallery final : public Component {
 public:
  FIELDS(Search, FaceOff)

  void Search() {
    Select();
    LevelLoader::LoadLevelAdditive(Strings::SCENE_OPPONENT_SEARCH_MPC, "");
  }
  void FaceOff(const std::string& outcome) { Start(Play(outcome == "won")); }

 private:
  static void Select() {
    Mode::Of(GameMode::Multiplayer).Select(static_cast<int>(AppSettings::Number("level.number", 1)) - 1);
  }

  Routine Play(bool wins) {
    Select();
    GameDatas& run = GameDatas::instance;
    MatchState& match = Zelq::GameManager::Instance();
    const CatalogueRow row = Mode::Played().Row(run.MultiPlayerEventID);
    RunGlobals::CurrentModelName = row.catalogue.ModelId(row.id);
    match.ItemCategory = row.catalogue.Category(row.id);
    co_await PreGameScript::Instance().DoVotingPrecaching(true, {});

    // The player borrows one of the opponents' looks.
    match.currentPlayerEvent = PlayerLooks::GetEventInfo(Mode::Played().family, row.id, false);
    match.currentPlayerEvent->ResetItemId();
    MatchState::InitBotBestScores();
    for (const Table& item : run.BotLook) match.currentPlayerEvent->setValues(item);
    MatchState::InitBotBestScores();
    BotPreLoaderAssets::InitBotPreLoaderAssets();
    run.myCurrentScore = wins ? 91 : 48;
    run.botScore = 73;
    LevelLoader::LoadLevel(Strings::SCENE_COMPARE_SCREEN_MPC, "");
  }
};

const ComponentType<DuelGallery> type;

}  // namespace
