#pragma once

#include <memory>

#include "minigames/wordconnect/Configs.h"
#include "minigames/wordconnect/LevelSaveData.h"

class Node;

namespace ZelqPlugin::WordConnect {

// All that the puzzle knows of the game around it.
class IMiniGameHandler {
 public:
  virtual const RewardConfig& Rewards() const = 0;
  virtual const BackgroundConfig& Backgrounds() const = 0;
  virtual int LastCompletedLevel() const = 0;
  virtual void SetLastCompletedLevel(int number) = 0;

  // `reason` is empty for the level that the puzzle opens with.
  virtual void OnGameStart(std::string_view reason) = 0;
  // A word was judged; in a level that was solved before, it is a replay.
  virtual void OnGameProgress(const ActiveLevel& level) = 0;
  virtual void OnGameReplay(const ActiveLevel& level) = 0;
  // With the last word: now the level is paid for and stored.
  virtual void OnLevelSolved(const LevelEnd& end) = 0;
  // When the solved board has been seen.
  virtual void OnGameEnd(const std::shared_ptr<LevelEnd>& end) = 0;
  virtual void OnExtraWordFound(int extraWordsFound) = 0;

  virtual void OnNotEnoughCoins(int coinsRequired) = 0;
  virtual void OnCoinedWordFoundCallback(const std::vector<Node*>& coinMarkers) = 0;
  virtual void OnCoinBalanceImmediateUpdate(int change) = 0;

  virtual void OnCategoryButtonClicked(const std::string& packName, const std::string& categoryName) = 0;
  virtual void OnLevelButtonClicked(const std::string& packName, const std::string& categoryName,
                                    int level) = 0;

 protected:
  ~IMiniGameHandler() = default;
};

}  // namespace ZelqPlugin::WordConnect
