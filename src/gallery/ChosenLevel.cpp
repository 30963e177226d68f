#include "gallery/ChosenLevel.h"

#include "base/AppSettings.h"
#include "core/LevelLoader.h"
#include "events/SetHandler.h"
#include "levels/Mode.h"

namespace {

const AppSettings::Known settings({"level.number", "level.entry"});

int IndexOf(std::string_view setting) { return static_cast<int>(AppSettings::Number(setting, 1)) - 1; }

}  // namespace

void SelectChosenLevel(Mode& mode) { mode.Select(IndexOf("level.number")); }

RoutineFor<bool> EnterChosenEntry(SetHandler& set) {
  co_await set.LoadValuesForOffline();
  set.Select(IndexOf("level.entry"));
  const auto entered = co_await set.Enter();
  if (entered.done()) co_await Until([] { return !LevelLoader::IsLevelLoading; });
  co_return entered.done();
}
