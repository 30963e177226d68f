#pragma once

#include "analytics/Detail.h"
#include "engine/ui/Slider.h"
#include "minigames/wordconnect/LevelSaveData.h"
#include "minigames/wordconnect/screens/CoinShow.h"
#include "minigames/wordconnect/screens/Framework.h"

namespace ZelqPlugin::WordConnect {

// What a solved level has brought. Its coins, credited with the last word, fly to the header as the player
// leaves.
class LevelCompleteScreen : public Screen {
 public:
  Ref<Text> levelText, categoryText, extraWordsText, rewardEarnedText;
  Ref<Node> extraWordsContainer, extraWordsCoinMarker, categoryCoinPrizeIcon, confetti;
  Ref<Slider> categoryProgressSlider;
  Ref<CoinShow> coinShow;
  FIELDS(levelText, categoryText, extraWordsText, rewardEarnedText, extraWordsContainer, extraWordsCoinMarker,
         categoryCoinPrizeIcon, confetti, categoryProgressSlider, coinShow, OnClickNextLevelButton,
         OnClickShowCategoriesButton)

  virtual void OnClickNextLevelButton();
  void OnClickShowCategoriesButton();
  void OnClickCloseSilently(std::function<void()> callback) { Collect(std::move(callback)); }
  void PlayNextLevelSilently();
  virtual void TriggerFirebaseEvent(std::string_view action, std::string_view buttonName);

 protected:
  void OnShowing(const std::any& inData, const std::string& cameBackFrom) override;
  // A second press doesn't wait for the coins, and takes the place of the first.
  void Collect(std::function<void()> then);
  // False: the player is offline, and has been told.
  static bool TakeBreak(ButtonName button, const char* actionType);
  void GoToNextLevel();

  std::shared_ptr<LevelEnd> end_;

 private:
  void ShowProgress();
  Routine FlyCoins(int levelCoins, int extraWordCoins);
  static Routine Follow(Running flight, std::function<void()> then);

  Running leaving_;
};

// "Needle 3 / 12"
std::string CategoryLine(const ActiveLevel& level);
// How far into its category the level is, or one so many further on.
float CategoryShare(const ActiveLevel& level, int levelsOn);
// What reports tell of how it was played.
Detail StatisticsOf(const ActiveLevel& level, bool alsoWrongWords = false);

}  // namespace ZelqPlugin::WordConnect
