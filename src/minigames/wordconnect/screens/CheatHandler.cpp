#include "base/Clock.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "minigames/wordconnect/BonusWordFinder.h"
#include "minigames/wordconnect/screens/GameController.h"
#include "minigames/wordconnect/screens/LevelCompleteScreen.h"
#include "minigames/wordconnect/screens/UIController.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"

namespace ZelqPlugin::WordConnect::Testing {

// The testers' panel, in the scene "WordConnectTester": it moves the progress, and solves level after level
// by itself, with a line in a report for each.
class CheatHandler final : public Component {
 public:
  Ref<Text> configInfo, automatedTestLabel;
  Ref<Image> automatedTestButton;
  float processWordsTimeout = 5, levelCompleteTimeout = 10, gameScreenTimeout = 10, automationTimeScale = 2;
  FIELDS(configInfo, automatedTestLabel, automatedTestButton, processWordsTimeout, levelCompleteTimeout,
         gameScreenTimeout, automationTimeScale, ResetProgression, UnlockAllLevels, ShowAllCategories,
         UnlockCurrentLevel, ToggleAutomation, AutomationStopped, ShareTestReport, FindBonusWords)

  void ResetProgression() {
    Puzzle().ResetProgress();
    UIController::Instance->UpdateUI();
    Device::ShowToast("Progression reset");
  }
  void UnlockAllLevels() {
    Puzzle().UnlockAllLevels();
    UIController::Instance->UpdateUI();
    Device::ShowToast("Unlocked All levels");
  }
  void ShowAllCategories() { ScreenManager::Instance->Show(Screens::Categories); }
  void FindBonusWords() { BonusWordFinder::FindBonusWordLevels(Puzzle().Levels()); }

  void UnlockCurrentLevel() { BeginTest(false); }
  void UnlockAllLevelsAutomation() { BeginTest(true); }
  // The test ends on the next level, or with the last one.
  void StopUnlockingLevels() { SetGoesOn(false); }
  void AutomationStopped() {
    test_.Stop();
    SetGoesOn(false);
    Clock::SetTimeScale(1);
  }
  void ToggleAutomation() { test_.ended() ? UnlockAllLevelsAutomation() : StopUnlockingLevels(); }

  void ShareTestReport() {
    constexpr size_t longest = 4000;
    const std::optional<std::string> report = Files::Data().Read(reportFile);
    if (!report) return LogError(tag + "No log file found to share.");
    Log(tag + "Sharing test report: " + Files::Data().PathOf(reportFile));
    Device::Share(report->substr(0, longest) +
                      (report->size() > longest ? "\n\n[Report truncated. Full report is attached.]" : ""),
                  {}, "Automated Level Test Report", "Share Test Report via");
  }

 protected:
  void OnStart() override {
    Files::Data().Write(reportFile, tag + "Automated Level Testing Report\n\n");
    configInfo->SetText(Format("{0}\n{1}", RewardConfig::Name, BackgroundConfig::Name));
    SetGoesOn(false);
  }
  void OnDisable() override { Clock::SetTimeScale(1); }

 private:
  using Screens = ZelqGameConstants::WordConnectScreens;
  static constexpr const char* reportFile = "LevelTestReport.txt";
  static inline const std::string tag = "[Level Tester] ";

  static GameController& Puzzle() { return *GameController::Instance; }
  static bool Shows(const char* screen) { return ScreenManager::Instance->CurrentScreenId() == screen; }

  void SetGoesOn(bool goesOn) {
    goesOn_ = goesOn;
    automatedTestLabel->SetText(goesOn ? "Stop Automated Test" : "Start Automated Test");
    automatedTestButton->color = goesOn ? Color{0.9f, 0.25f, 0.25f, 1} : Color{0.2f, 0.65f, 0.35f, 1};
  }

  void BeginTest(bool allLevels) {
    if (!test_.ended()) return;
    SetGoesOn(allLevels);
    test_ = Start(Test(allLevels));
  }

  Routine Test(bool allLevels) {
    Log(tag + "Automated Level Tester Started***************");
    Clock::SetTimeScale(automationTimeScale);
    do {
      level_ = Puzzle().CurrentActiveLevel().Number();
    } while (co_await SolveLevel() && allLevels && co_await MoveOn());
    SetGoesOn(false);
    Clock::SetTimeScale(1);
  }

  // It has passed.
  RoutineFor<bool> SolveLevel() {
    Log(Format("{0}Testing current level: {1}", tag, level_));
    Log(tag + "Processing words...");
    bool areWordsDone = false;
    co_await Puzzle().ProcessWords(0.5f, processWordsTimeout,
                                   [&](bool succeeded) { areWordsDone = succeeded; });
    if (!areWordsDone) co_return Fail("ProcessWords failed or timed out.");
    Log(tag + "Processing words completed.");
    Log(tag + "Checking for Level Complete");
    co_await WaitFor(Screens::LevelComplete, levelCompleteTimeout);
    if (!Shows(Screens::LevelComplete))
      co_return Fail(Format("Level did not complete in {0}s.", levelCompleteTimeout));
    if (!Result()) co_return Fail("Level Complete Screen Not Found.");
    Log(tag + "Showing level complete screen.");
    Report(Format("Level {0} Pass", level_));
    co_return true;
  }

  // The next one stands, and shall be tested too.
  RoutineFor<bool> MoveOn() {
    if (level_ == Puzzle().Levels().LevelCount()) {
      Log(tag + "Reached the last level. Stopping automation.");
      co_return false;
    }
    Log(tag + "Moving to the next level...");
    Result()->PlayNextLevelSilently();
    co_await WaitFor(Screens::Game, gameScreenTimeout);
    if (!Shows(Screens::Game)) co_return Fail(Format("Game screen did not load in {0}s.", gameScreenTimeout));
    co_await Seconds(1);
    if (!goesOn_) Log(tag + "Manual stop detected. Ending test.");
    co_return goesOn_;
  }

  static LevelCompleteScreen* Result() {
    return dynamic_cast<LevelCompleteScreen*>(ScreenManager::Instance->CurrentScreen());
  }

  static Routine WaitFor(const char* screen, float timeout) {
    const double until = Clock::GameTime() + timeout;
    while (!Shows(screen) && Clock::GameTime() < until) co_await NextFrame();
  }

  bool Fail(const std::string& reason) {
    Report(Format("Level {0} Fail - {1}", level_, reason));
    return false;
  }

  void Report(const std::string& message) {
    Log(tag + message);
    configInfo->SetText(message);
    if (!Files::Data().Append(reportFile, message + "\n"))
      LogError(tag + "Error writing to log file: " + Files::Data().PathOf(reportFile));
  }

  Running test_;
  int level_ = 0;
  bool goesOn_ = false;
};

static const ComponentType<CheatHandler> type("WordCheatHandler");

}  // namespace ZelqPlugin::WordConnect::Testing
