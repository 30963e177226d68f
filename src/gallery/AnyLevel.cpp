#include "base/AppSettings.h"
#include "base/EnumNames.h"
#include "content/PreGameScript.h"
#include "core/LevelLoader.h"
#include "core/MatchState.h"
#include "engine/ComponentKind.h"
#include "events/SetHandler.h"
#include "levels/Mode.h"

namespace {

const AppSettings::Known settings({"level.mode", "level.number", "level.entry"});

int IndexOf(std::string_view setting) { return static_cast<int>(AppSettings::Number(setting, 1)) - 1; }

void OpenLevel(Mode& mode) {
  mode.Select(IndexOf("level.number"));
  if (mode.HasOpponent(mode.Position())) MatchState::InitBotBestScores();
  PreGameScript::Instance().DoPrecaching();
}

// Its levels come with its list.
Routine OpenLevelOfEntry(SetHandler& set) {
  co_await set.LoadValuesForOffline();
  set.Select(IndexOf("level.entry"));
  if (const auto entered = co_await set.Enter(); !entered.done()) co_return;
  co_await Until([] { return !LevelLoader::IsLevelLoading; });
  OpenLevel(Mode::Of(set.twin.mode));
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
      OpenLevel(Mode::Of(mode));
  }
};

const ComponentType<AnyLevel> type;

}  // namespace
