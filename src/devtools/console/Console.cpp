#include "devtools/console/Console.h"

#include "base/AppSettings.h"
#include "devtools/console/DevConsoleHandler.h"

namespace ZelqPlugin::DevConsole {

static const AppSettings::Known setting({"dev.console"});

bool Console::IsWanted() { return AppSettings::Flag("dev.console", false); }

void Console::ChangeLockMode(LockMode mode) {
  if (DevConsoleHandler::instance) GAMEPLAY_LOCK_MODE = static_cast<int>(mode);
}

bool Console::ShowsLevelList() { return DevConsoleHandler::instance && SHOW_STD_DROPDOWN == 1; }

}  // namespace ZelqPlugin::DevConsole
