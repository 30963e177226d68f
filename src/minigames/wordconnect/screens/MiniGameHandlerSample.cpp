#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "minigames/wordconnect/screens/GameController.h"
#include "minigames/wordconnect/screens/UIController.h"
#include "ui/BackKey.h"

namespace ZelqPlugin::WordConnect {

// The least that a host of the puzzle has to do: it keeps coins and progress for as long as it lives.
class MiniGameHandlerSample final : public Component, public IMiniGameHandler {
 public:
  Ref<Text> m_coinValueText;
  FIELDS(m_coinValueText, ShowHint, ShuffleLetters, SkipLevel, OnClickHowToPlay, OnClickBackButton,
         OnClickCloseButton)

  void ShowHint() { Puzzle().ShowHint(false); }
  void ShuffleLetters() { Puzzle().ShuffleLetters(); }
  void SkipLevel() { Puzzle().SkipLevel(); }
  void OnClickHowToPlay() { PopupManager::Instance->Show("how_to_play"); }
  void OnClickBackButton() { ScreenManager::Instance->Back(); }
  // From the puzzle to its categories, and from them back to the puzzle.
  void OnClickCloseButton() {
    ScreenManager& screens = *ScreenManager::Instance;
    screens.CurrentScreenId() == screens.homeScreenId ? screens.Show("pack") : screens.Home();
  }

  const RewardConfig& Rewards() const override { return rewards_; }
  const BackgroundConfig& Backgrounds() const override { return backgrounds_; }
  int LastCompletedLevel() const override { return lastCompleted_; }
  void SetLastCompletedLevel(int number) override { lastCompleted_ = number; }

  void OnGameStart(std::string_view) override { Tell("OnGameStart"); }
  void OnGameProgress(const ActiveLevel&) override { Tell("OnGameProgress"); }
  void OnGameReplay(const ActiveLevel&) override { Tell("OnGameReplay"); }
  void OnExtraWordFound(int) override { Tell("OnExtraWordFound"); }
  void OnNotEnoughCoins(int) override { Tell("OnNotEnoughCoins"); }
  void OnCategoryButtonClicked(const std::string&, const std::string&) override {
    Tell("OnCategoryButtonClicked");
  }
  void OnLevelButtonClicked(const std::string&, const std::string&, int) override {
    Tell("OnLevelButtonClicked");
  }

  void OnLevelSolved(const LevelEnd& end) override {
    lastCompleted_ = Puzzle().LastCompletedLevelNumber();
    OnCoinBalanceImmediateUpdate(end.Coins());
  }
  void OnGameEnd(const std::shared_ptr<LevelEnd>& end) override {
    PopupManager::Instance->Show("level_complete", end, [end](const std::string& action) {
      if (action == "play_next") return Puzzle().StartNextLevel(end->level);
      if (action == "show_categories") return ScreenManager::Instance->Show("pack");
      ScreenManager::Instance->Back();
    });
  }
  void OnCoinedWordFoundCallback(const std::vector<Node*>& coinMarkers) override {
    Tell("OnCoinedWordFound");
    OnCoinBalanceImmediateUpdate(static_cast<int>(coinMarkers.size()) * Puzzle().coinsMultiplier);
  }
  void OnCoinBalanceImmediateUpdate(int change) override {
    Puzzle().UpdateCoinBalance(Puzzle().Coins() + change);
    m_coinValueText->SetText(ToText(Puzzle().Coins()));
  }

 protected:
  void OnStart() override {
    BackKey::Take(BackRank::WordConnect, *ScreenManager::Instance, &ScreenManager::HandleDeviceBackButton);
    backgrounds_ = BackgroundConfig::BuiltIn();
    Puzzle().Initialise(0, *this);
    UIController::Instance->Initialise(*this);
    UIController::Instance->OnMainScreenPlayClicked();
  }

 private:
  static GameController& Puzzle() { return *GameController::Instance; }
  static void Tell(const std::string& operation) { Log("MiniGameHandlerSample: " + operation); }

  RewardConfig rewards_;
  BackgroundConfig backgrounds_;
  int lastCompleted_ = 0;
};

static const ComponentType<MiniGameHandlerSample> type;

}  // namespace ZelqPlugin::WordConnect
