#pragma once

#include <string>
#include <vector>

#include "ads/ZelqAdHelper.h"
#include "core/LevelLoader.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Frames.h"
#include "engine/Resources.h"
#include "platform/SystemSheet.h"
#include "state/StateTest.h"
#include "state/facades/ZelqGameConstants.h"

// The ad helper before its kit has started, on a phone whose ads stay up until the test closes them.
class AdsTest : public StateTest {
 protected:
  using Game = ZelqGameConstants;
  using Helper = ZelqAdHelper;

  AdsTest() {
    Resources::AddFolder(ASSETS);
    RemoteConfigManager::IsFirebaseInitialized = true;
    SystemSheets::SetPresenter([this](const SystemSheet& sheet, const SheetAnswer& answer) {
      if (sheet.CoversGame()) shown.push_back(answer);
    });
    World::Root().AddChild("LevelLoader").Add<LevelLoader>();
    Helper::Create();
  }
  ~AdsTest() override { SystemSheets::SetPresenter({}); }

  static void StartKit() {
    Game::ZelqConsentShown = 1;
    Helper::InitializeIronSource();
    RunSeconds(0.2f);
  }
  // The uppermost ad.
  void Close(const std::string& button = "close") {
    RunFrames(2);
    ASSERT_FALSE(shown.empty());
    const SheetAnswer ad = shown.back();
    shown.pop_back();
    ad.Finish(button);
  }
  // The lines of the outbox that contain this.
  static std::vector<std::string> Sent(std::string_view text) {
    std::vector<std::string> lines(Outbox::Lines().begin(), Outbox::Lines().end());
    std::erase_if(lines, [&](const std::string& line) { return line.find(text) == line.npos; });
    return lines;
  }

  std::vector<SheetAnswer> shown;
};
