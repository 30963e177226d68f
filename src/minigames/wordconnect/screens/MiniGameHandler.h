#pragma once

#include "analytics/Vocabulary.h"
#include "minigames/screens/DontGiveUpGenericPopup.h"
#include "minigames/wordconnect/IMiniGameHandler.h"
#include "minigames/wordconnect/screens/CoinShow.h"

namespace ZelqPlugin::WordConnect {

// Ties the word puzzle to the game: coins, progress, free hints and skips, ads, reports and the ways out.
class MiniGameHandler final : public Component, public IMiniGameHandler {
 public:
  static Ref<MiniGameHandler> instance;

  Ref<Node> popupPanel, closingCover, hintRVIcon, skipRvIcon;
  Ref<Text> freeHintCounterText, skipLevelCounterText;
  Ref<CoinShow> coinShow;
  FIELDS(popupPanel, closingCover, hintRVIcon, skipRvIcon, freeHintCounterText, skipLevelCounterText,
         coinShow, ShowHint, ShuffleLetters, SkipLevel, OnClickHowToPlay, OnClickBackButton,
         OnClickCloseButton)

  void ShowHint();
  void ShuffleLetters();
  void SkipLevel();
  void OnClickHowToPlay();
  void OnClickBackButton() { Leave(true); }
  void OnClickCloseButton() { Leave(false); }
  void HandleDeviceBackButton();

  const RewardConfig& Rewards() const override { return rewardConfig_; }
  const BackgroundConfig& Backgrounds() const override { return backgroundConfig_; }
  int LastCompletedLevel() const override;
  void SetLastCompletedLevel(int number) override;
  void OnGameStart(std::string_view reason) override;
  void OnGameProgress(const ActiveLevel& level) override;
  void OnGameReplay(const ActiveLevel& level) override;
  void OnLevelSolved(const LevelEnd& end) override;
  void OnGameEnd(const std::shared_ptr<LevelEnd>& end) override;
  void OnExtraWordFound(int extraWordsFound) override;
  void OnNotEnoughCoins(int) override {}
  void OnCoinedWordFoundCallback(const std::vector<Node*>& coinMarkers) override;
  void OnCoinBalanceImmediateUpdate(int change) override;
  void OnCategoryButtonClicked(const std::string& packName, const std::string& categoryName) override;
  void OnLevelButtonClicked(const std::string& packName, const std::string& categoryName, int level) override;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void GiveFreeHint();
  void AskForHintVideo();
  void SkipForFree();
  void SkipForAnAd();
  void OnAdSearchEnded(const std::string& outcome);
  void Skip();
  void ShowCounters();

  void Leave(bool byBackButton);
  void CloseWithPopup(ButtonName button);
  void RemovePrompt();
  Routine CloseMiniGame(ButtonName button);

  RewardConfig rewardConfig_;
  BackgroundConfig backgroundConfig_;
  Ref<DontGiveUpGenericPopup> dontGiveUpPopup_;
  int freeHintCount_ = 0;
  bool isFromFtue_ = false, isTeaching_ = false;
};

}  // namespace ZelqPlugin::WordConnect
