#include <functional>
#include <utility>

#include "base/AppSettings.h"
#include "base/EnumNames.h"
#include "content/PreGameScript.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "events/SetHandler.h"
#include "gallery/ChosenLevel.h"
#include "levels/Mode.h"

namespace {

const AppSettings::Known settings({"level.mode"});

void OpenLevel(Mode& mode, std::function<void(bool)> onAnswer = {}) {
  SelectChosenLevel(mode);
  if (mode.HasOpponent(mode.Position())) MatchState::InitBotBestScores();
  Zelq::GameManager::Instance().StartLevel(std::move(onAnswer));
}

Routine OpenLevelOfEntry(SetHandler& set) {
  if (co_await EnterChosenEntry(set)) OpenLevel(Mode::Of(set.twin.mode));
}

// Leads straight into a level, however far the player has come:
//   ./play --scene AnyLevel --set level.number=62 --set level.mode=Multiplayer
// "level.entry" counts the events, or the challenges, of the set.
class AnyLevel final : public Component {
 protected:
  void OnStart() override {
    GameMode mode = GameMode::SinglePlayer;
    TypeOf(Tag<GameMode>{}).Parse(&mode, AppSettings::Get("level.mode", "SinglePlayer"));
    if (SetHandler* set = SetHandler::Of(mode))
      set->Start(OpenLevelOfEntry(*set));
    else
      Start(OpenAlone(Mode::Of(mode)));
  }

 private:
  // Another level may be on its way.
  Routine OpenAlone(Mode& mode) {
    PreGameScript::Instance().StopRoutines();
    co_await Until([] { return !Zelq::GameManager::IsStartingLevel(); });
    OpenLevel(mode, [self = Ref<AnyLevel>(*this)](bool ready) {
      if (!ready && self) self->Start(GoHome());
    });
  }

  // Once the player has read why she can't play: there is nothing here.
  static Routine GoHome() {
    co_await NextFrame();
    co_await Until([] { return !Scenes::IsLoaded(Strings::SCENE_POPUP); });
    LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, "");
  }
};

const ComponentType<AnyLevel> type;

}  // namespace
