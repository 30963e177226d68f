#include "base/AppSettings.h"
#include "base/EnumNames.h"
#include "content/PreGameScript.h"
#include "core/MatchState.h"
#include "engine/ComponentKind.h"
#include "levels/Mode.h"

namespace {

const AppSettings::Known settings({"level.mode", "level.number"});

// Leads straight into a level, however far the player has come:
//   ./play --scene AnyLevel --set level.number=62 --set level.mode=Multiplayer
class AnyLevel final : public Component {
 protected:
  void OnStart() override {
    GameMode mode = GameMode::SinglePlayer;
    TypeOf(Tag<GameMode>{}).Parse(&mode, AppSettings::Get("level.mode", "SinglePlayer"));
    Mode::Of(mode).Select(static_cast<int>(AppSettings::Number("level.number", 1)) - 1);
    if (mode == GameMode::Multiplayer) MatchState::InitBotBestScores();
    PreGameScript::Instance().DoPrecaching();
  }
};

const ComponentType<AnyLevel> type;

}  // namespace
