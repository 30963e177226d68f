#include "minigames/wordconnect/screens/LevelCompleteScreen.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/PuzzleEvents.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "minigames/wordconnect/screens/GameController.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

namespace ZelqPlugin::WordConnect {

namespace Events = ZelqFireBaseEvents;
using Screens = ZelqGameConstants::WordConnectScreens;
using Placements = ZelqAdHelper::WordConnectPlacements;

std::string CategoryLine(const ActiveLevel& level) {
  return Format("{0} {1} / {2}", TextLocalization::Get(level.categoryInfo->displayName),
                level.levelData->CategoryLevelNumber, level.categoryInfo->LevelDatas.size());
}

float CategoryShare(const ActiveLevel& level, int levelsOn) {
  return static_cast<float>(level.levelData->CategoryLevelNumber + levelsOn) /
         static_cast<float>(level.categoryInfo->LevelDatas.size());
}

void LevelCompleteScreen::OnShowing(const std::any& inData, const std::string& cameBackFrom) {
  end_ = std::any_cast<std::shared_ptr<LevelEnd>>(inData);
  const int extraWords = end_->level.levelSaveData.extraWords;
  levelText->SetText(Format(TextLocalization::Get("wc_completed"), end_->level.Number()));
  categoryText->SetText(CategoryLine(end_->level));
  extraWordsContainer->SetActive(extraWords > 0);
  extraWordsText->SetText(Format("+ {0} {1}", extraWords, ExtraWordsLocalised::Caption(extraWords)));
  rewardEarnedText->SetText(ToText(end_->Coins()));
  confetti->SetActive(cameBackFrom.empty());
  ShowProgress();
  TriggerFirebaseEvent("shown", cameBackFrom == Screens::Categories ? "category_back" : "");
}

void LevelCompleteScreen::ShowProgress() {
  const auto onBar = [](float share) { return Lerp(0.01f, 1, share); };
  Slider& bar = *categoryProgressSlider;
  Tweens::StopOf(bar);
  if (end_->wasCompletedBefore) return bar.SetValue(end_->categoryProgress);
  const float to = onBar(CategoryShare(end_->level, 0));
  if (std::exchange(end_->hasProgressMoved, true)) return bar.SetValue(to);
  bar.SetValue(onBar(CategoryShare(end_->level, -1)));
  Slide(bar, to, 0.5f, Ease::Linear).After(0.25f + animationDuration);
}

// ---- The ways on

void LevelCompleteScreen::Collect(std::function<void()> then) {
  leaving_.Stop();
  if (std::exchange(end_->areRewardsCollected, true)) return then();
  leaving_ =
      Start(Follow(coinShow->Start(FlyCoins(end_->levelCoins, end_->extraWordCoins)), std::move(then)));
}

Routine LevelCompleteScreen::FlyCoins(int levelCoins, int extraWordCoins) {
  co_await coinShow->Fly(levelCoins, *categoryCoinPrizeIcon);
  co_await coinShow->Fly(extraWordCoins, *extraWordsCoinMarker);
}

Routine LevelCompleteScreen::Follow(Running flight, std::function<void()> then) {
  co_await flight;
  then();
}

bool LevelCompleteScreen::TakeBreak(ButtonName button, const char* actionType) {
  if (!ZelqGameConstants::NetworkAvailable(true)) return false;
  ZelqAdHelper::MiniGameName = Events::EventLabels::WORD_CONNECT_GAME;
  ZelqAdHelper::ActionType_WordConnect = actionType;
  ZelqAdHelper::CheckForInterstitial(button);
  return true;
}

void LevelCompleteScreen::GoToNextLevel() {
  GameController::Instance->StartNextLevel(end_->level);
  ScreenManager::Instance->Show(Screens::Game);
  ScreenManager::Instance->ClearBackStack();
}

void LevelCompleteScreen::OnClickNextLevelButton() {
  Collect([this] {
    if (!TakeBreak(ButtonName::play_level, Placements::INT_PLAY)) return;
    GoToNextLevel();
    TriggerFirebaseEvent("tap", "play_level");
  });
}

void LevelCompleteScreen::OnClickShowCategoriesButton() {
  Collect([this] {
    if (!TakeBreak(ButtonName::all_categories, Placements::INT_PLAY)) return;
    ScreenManager::Instance->Show(Screens::Categories);
    TriggerFirebaseEvent("tap", "all_categories");
    Events::LogAllcategoryEvents("shown", end_->level.Number(), "", "");
  });
}

void LevelCompleteScreen::PlayNextLevelSilently() {
  Collect([this] { GoToNextLevel(); });
}

// ---- Reports

Detail StatisticsOf(const ActiveLevel& level, bool alsoWrongWords) {
  const LevelSaveData& record = level.levelSaveData;
  return All({{"total_words", static_cast<int>(level.levelData->words().size())},
              {"correct_words", static_cast<int>(record.foundWords.size())},
              When(alsoWrongWords, {{"wrong_words", record.wrongWords}}),
              {"hints_used", record.hintsUsed > 0 ? "yes" : "no"},
              {"shuffle_used", record.shuffleUsed > 0 ? "yes" : "no"},
              {"hint_number", record.hintsUsed},
              {"extrawords_count", record.extraWords}});
}

void LevelCompleteScreen::TriggerFirebaseEvent(std::string_view action, std::string_view buttonName) {
  Events::LevelClearedScreen(end_->level.Number(), action, buttonName,
                             All({StatisticsOf(end_->level), {"count_coins", end_->Coins()}}));
}

// The result at which the player claims the coins, or twice as many for a video, before going on.
class ChapterCompleteScreen final : public LevelCompleteScreen {
 public:
  Ref<Node> nextBtn, youWonPanel, claimBtn, claim2XBtn;
  Ref<Text> claimRewardText, claim2XRewardText;
  FIELDS(nextBtn, youWonPanel, claimBtn, claim2XBtn, claimRewardText, claim2XRewardText, OnClickClaimButton,
         OnClickClaim2XButton)

  void OnClickClaimButton() { CollectRewards(*claimBtn, "claim"); }

  void OnClickClaim2XButton() {
    ZelqAdHelper::ShowRewardedVideo(*this, Placements::RV_MULTIPLIER, [this, end = end_] { Double(*end); });
  }

  void OnClickNextLevelButton() override {
    if (!TakeBreak(ButtonName::next, Placements::INT_WIN_NEXT)) return;
    GoToNextLevel();
    TriggerFirebaseEvent("tap", "next");
  }

  void TriggerFirebaseEvent(std::string_view action, std::string_view buttonName) override {
    Events::LevelInterimScreen(buttonName, end_->level.Number(), action,
                               All({StatisticsOf(end_->level),
                                    When(end_->areRewardsCollected, {IfPositive("count_coins", Paid())})}));
  }

 protected:
  void OnShowing(const std::any& inData, const std::string&) override {
    LevelCompleteScreen::OnShowing(inData, "");
    claimRewardText->SetText(ToText(end_->Coins()));
    claim2XRewardText->SetText(ToText(2L * end_->Coins()));
    ShowButtons();
  }

 private:
  int Paid() const { return SaturatedSum(end_->Coins(), end_->isBonusCollected ? end_->Coins() : 0); }

  void ShowButtons() {
    for (const Ref<Node>& each : {claimBtn, claim2XBtn}) each->SetActive(!end_->areRewardsCollected);
    for (const Ref<Node>& each : {youWonPanel, nextBtn}) each->SetActive(end_->areRewardsCollected);
    rewardEarnedText->SetText(ToText(Paid()));
  }

  void CollectRewards(Node& from, std::string_view buttonName) {
    if (std::exchange(end_->areRewardsCollected, true)) return;
    coinShow->Fly(Paid(), from);
    ShowButtons();
    TriggerFirebaseEvent("tap", buttonName);
  }

  // An overdue video may end after the plain claim, or in a later level: it is paid all the same.
  void Double(LevelEnd& end) {
    if (std::exchange(end.isBonusCollected, true)) return;
    Wallet::Earn({{MyGame::CurrencyType::Coin, end.Coins()}}, {}, {.toCloud = false});
    for (const bool isAttempt : {false, true})
      Events::WatchVideo(isAttempt, end.level.Number(), Placements::RV_MULTIPLIER, end.Coins());
    if (end.areRewardsCollected) return;
    coinShow->HoldBack(end.Coins());
    CollectRewards(*claim2XBtn, "claim_2x");
  }
};

static const ComponentType<LevelCompleteScreen> type("WordLevelCompleteScreen");
static const ComponentType<ChapterCompleteScreen, LevelCompleteScreen> chapterType(
    "WordChapterCompleteScreen");

}  // namespace ZelqPlugin::WordConnect
