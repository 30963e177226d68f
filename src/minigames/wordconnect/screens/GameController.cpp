#include "minigames/wordconnect/screens/GameController.h"

#include <algorithm>
#include <cmath>

#include "base/Clock.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"

namespace ZelqPlugin::WordConnect {

static const ComponentType<GameController> type("WordGameController");

static void Play(const std::string& sound) { SoundManager::Instance->Play(sound); }

void GameController::OnCreate() {
  SingletonComponent::OnCreate();
  for (const Ref<WordBoard>& board : {wordBoardGrid, wordBoardList}) {
    board->OnWordBoardCellClicked.Add(*this, &GameController::OnWordGridCellClicked);
    board->OnCoinsUncovered.Add(
        *this, [this](const auto& markers) { handler_->OnCoinedWordFoundCallback(markers); });
  }
  letterWheel->OnWordSelected.Add(*this, &GameController::OnWordSelected);
  letterWheel->OnSelectedLettersUpdated.Add(*this, [this](const std::string& letters) {
    selectedLetters->SetSelectedLetters(letters, level_->packInfo->color);
  });
  catalogue_ = Catalogue::Read(packInfos);
  dictionary_.Load(wordFile);
}

void GameController::Initialise(int coinsToStart, IMiniGameHandler& miniGameHandler) {
  handler_ = &miniGameHandler;
  coins_ = coinsToStart;
  lastCompleted_ = std::max(0, handler_->LastCompletedLevel());
  SaveManager::HandOverOldProgress(catalogue_, [this](const SaveManager::OldProgress& old) {
    gamePoints_ = old.gamePoints;
    if (old.lastCompletedLevelNumber <= lastCompleted_) return;
    lastCompleted_ = old.lastCompletedLevelNumber;
    handler_->SetLastCompletedLevel(lastCompleted_);
  });
}

void GameController::UpdateCoinBalance(int coins) {
  coins_ = coins;
  OnHintsChanged.Raise();
}

// ---- From level to level

WordBoard& GameController::Board() const {
  return level_->levelData->levelType() == LevelData::Type::List ? *wordBoardList : *wordBoardGrid;
}

void GameController::StartLevel(int gameLevelNumber, std::string_view reason) {
  const LevelData* level = catalogue_.Level(gameLevelNumber);
  if (!level) return;
  level_ = ActiveLevel{&catalogue_.PackOf(*level), &catalogue_.CategoryOf(*level), level};
  isReplayingLevel_ = IsLevelCompleted(*level);
  isLevelRunning_ = true;
  wordBoardGrid->Clear();
  wordBoardList->Clear();
  Board().Setup(*level_, isReplayingLevel_);
  extraWords->SetNumExtraWordsFound(0);
  DropSelection();
  letterWheel->Setup(*level_);
  EndPlayerSelectingHint();
  handler_->OnGameStart(reason);
  OnNewLevelStarted.Raise();
}

void GameController::StartSelectedLevel(const LevelData& level) {
  StartLevel(level.GameLevelNumber, "word_connect_categories");
}

void GameController::StartNextLevel(const ActiveLevel& after, std::string_view reason) {
  StartLevel(after.Number() % catalogue_.LevelCount() + 1, reason);
}

void GameController::SkipLevel() {
  if (!isLevelRunning_) return;
  lastCompleted_ = std::max(lastCompleted_, level_->Number());
  StartNextLevel(*level_, "skip_level");
}

bool GameController::IsLevelLocked(const LevelData& level) const {
  return !debugDisableLocking && level.GameLevelNumber - 1 > lastCompleted_;
}
bool GameController::IsCategoryLocked(const CategoryInfo& category) const {
  return !category.LevelDatas.empty() && IsLevelLocked(category.LevelDatas.front());
}
bool GameController::IsCategoryCompleted(const CategoryInfo& category) const {
  return !category.LevelDatas.empty() && IsLevelCompleted(category.LevelDatas.back());
}

void GameController::ValidateLevelNumber() {
  if (IsLastLevelInGameCompleted()) lastCompleted_ = 0;
}

// ---- A word

void GameController::OnWordSelected(const std::string& text) {
  if (!isLevelRunning_) return;
  const WordData* word = level_->levelData->GetLevelWordData(text);
  if (Record().IsFound(word ? word->Word : text)) return RepeatWord(word);
  if (word)
    AcceptWord(*word);
  else if (dictionary_.IsValidWord(text))
    AcceptExtraWord(text);
  else
    RefuseWord();
  isReplayingLevel_ ? handler_->OnGameReplay(*level_) : handler_->OnGameProgress(*level_);
}

void GameController::RepeatWord(const WordData* word) {
  selectedLetters->FadeOutContainer();
  word ? Board().ShakeWord(*word) : extraWords->ShakeContainer();
  Play("word-already-found");
}

void GameController::AcceptWord(const WordData& word) {
  for (const WordData* found : Record().Find(word)) Board().ShowWord(*found);
  selectedLetters->SetCorrect();
  Play("word-correct");
  CompleteLevelIfSolved();
}

void GameController::AcceptExtraWord(const std::string& text) {
  Record().foundWords.push_back(text);
  extraWords->SetNumExtraWordsFound(++Record().extraWords);
  extraWords->Welcome();
  selectedLetters->SetExtraWord(extraWords->node());
  Play("word-extra");
  handler_->OnExtraWordFound(Record().extraWords);
}

void GameController::RefuseWord() {
  ++Record().wrongWords;
  selectedLetters->SetWrong();
  Play("word-invalid");
}

// ---- Help

bool GameController::CanAfford(int price) {
  if (coins_ < price) handler_->OnNotEnoughCoins(price);
  return coins_ >= price;
}

bool GameController::Pay(int price) {
  if (!CanAfford(price)) return false;
  handler_->OnCoinBalanceImmediateUpdate(-price);
  return true;
}

void GameController::Reveal(LevelSaveData::Letter letter) {
  for (const WordData* found : Record().Reveal(letter)) Board().ShowWord(*found);
  Board().ShowLetterForHint(*letter.word, letter.index);
  CompleteLevelIfSolved();
}

void GameController::ShowHint(bool freeHint) {
  if (!isLevelRunning_ || (!freeHint && !Pay(coinCostPerHint))) return;
  if (const auto letter = Record().NextHint()) Reveal(*letter);
  Play("hint-used");
}

void GameController::ShowMultiHint() {
  if (!isLevelRunning_ || !Pay(coinCostPerMultiHint)) return;
  for (int i = 0; i < numToShowForMultiHint; ++i) {
    if (const auto letter = Record().RandomHint()) Reveal(*letter);
  }
  Presses::Changed();  // a hasty second tap isn't paid
  Play("hint-used");
}

void GameController::TogglePlayerSelectingHint() {
  if (isLevelRunning_) SetSelectingHint(!playerSelectingHint_ && CanAfford(coinCostPerTargetHint));
}

void GameController::SetSelectingHint(bool isOn) {
  playerSelectingHint_ = isOn;
  if (isOn) DropSelection();
  OnHintsChanged.Raise();
}

void GameController::OnWordGridCellClicked(Cell cell) {
  const auto letter = playerSelectingHint_ ? Record().HiddenAt(cell) : std::nullopt;
  if (!letter) return;
  EndPlayerSelectingHint();
  if (!Pay(coinCostPerTargetHint)) return;
  Reveal(*letter);
  Play("hint-used");
}

void GameController::ShuffleLetters() {
  if (!isLevelRunning_) return;
  letterWheel->Scramble();
  ++Record().shuffleUsed;
}

void GameController::DropSelection() {
  letterWheel->ClearSelection();
  selectedLetters->FadeOutContainer();
}

// ---- The end of a level

void GameController::CompleteLevelIfSolved() {
  if (!Record().IsSolved()) return;
  const int number = level_->Number();
  Log(Format("[GameController] Level {0} complete", number));
  isLevelRunning_ = false;
  DropSelection();
  letterWheel->Rest();
  lastCompleted_ = std::max(lastCompleted_, number);

  const auto letters = static_cast<double>(level_->levelData->letters().size());
  const auto end = std::make_shared<LevelEnd>(
      LevelEnd{.level = *level_,
               .wasCompletedBefore = isReplayingLevel_,
               .isLastLevel = number == catalogue_.LevelCount(),
               .pointsBefore = gamePoints_,
               .pointsAwarded = static_cast<int>(std::lrint(letters * std::sqrt(number))),
               .levelCoins = handler_->Rewards().GetReward(number),
               .extraWordCoins = Record().extraWords * coinsMultiplier,
               .categoryProgress = CategoryProgress()});
  gamePoints_ = SaturatedSum(gamePoints_, end->pointsAwarded);
  handler_->OnLevelSolved(*end);
  Start(ShowResult(end));
}

float GameController::CategoryProgress() const {
  const std::vector<LevelData>& levels = level_->categoryInfo->LevelDatas;
  const auto completed =
      std::ranges::count_if(levels, [this](const auto& each) { return IsLevelCompleted(each); });
  return static_cast<float>(completed) / static_cast<float>(levels.size());
}

Routine GameController::ShowResult(std::shared_ptr<LevelEnd> end) {
  co_await Seconds(1);
  handler_->OnGameEnd(end);
}

// ---- For testers

void GameController::ResetProgress() {
  debugDisableLocking = false;
  lastCompleted_ = 0;
}

void GameController::UnlockAllLevels() {
  debugDisableLocking = true;
  lastCompleted_ = catalogue_.LevelCount() - 1;
}

Routine GameController::ProcessWords(float delay, float timeout, std::function<void(bool)> callback) {
  const double until = Clock::GameTime() + timeout;
  const std::vector<WordData>& words = level_->levelData->words();
  for (const WordData& word : words) {
    if (&word != &words.front()) co_await Seconds(delay);
    if (Clock::GameTime() >= until || !Guarded("a tested word", [&] { OnWordSelected(word.Word); }))
      co_return callback(false);
  }
  callback(true);
}

}  // namespace ZelqPlugin::WordConnect
