#include "../engine/Frames.h"
#include "../state/StateTest.h"
#include "core/LevelLoader.h"
#include "engine/Resources.h"
#include "engine/World.h"
#include "home/screens/Settings.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/screens/CanvasShiftPopup.h"

TEST_F(StateTest, TheSettingsShowOnceWhereTheSideIsChosen) {
  Resources::AddFolder(ASSETS);
  World::Root().AddChild("LevelLoader").Add<LevelLoader>();
  CanvasShiftPopup::showCanvasShiftTutorial = true;
  for (const bool isFirst : {true, false}) {
    LevelLoader::LoadLevelAdditive("Settings", "");
    RunSeconds(1);
    EXPECT_EQ(Settings::instance->handClick->active(), isFirst);
    EXPECT_EQ(ZelqGameConstants::FTUECanvasShiftPopup, 1);
    LevelLoader::UnloadAdditive("Settings");
    RunSeconds(1);
  }
}
