#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "gallery/ChosenLevel.h"
#include "gallery/FinishedLevel.h"
#include "levels/Mode.h"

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
  static void Select() { SelectChosenLevel(Mode::Of(GameMode::Multiplayer)); }

  Routine Play(bool wins) {
    Select();
    co_await FinishLevel(wins ? 91 : 48, 73);
    LevelLoader::LoadLevel(Strings::SCENE_COMPARE_SCREEN_MPC, "");
  }
};

const ComponentType<DuelGallery> type;

}  // namespace
