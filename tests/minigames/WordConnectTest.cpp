#include <cmath>

#include "base/Text.h"
#include "engine/Frames.h"
#include "engine/Resources.h"
#include "minigames/wordconnect/BonusWordFinder.h"
#include "minigames/wordconnect/Configs.h"
#include "minigames/wordconnect/Dictionary.h"
#include "minigames/wordconnect/LevelSaveData.h"
#include "minigames/wordconnect/SaveManager.h"
#include "minigames/wordconnect/screens/GameController.h"
#include "minigames/wordconnect/screens/UILine.h"
#include "platform/Files.h"
#include "state/StateTest.h"
#include "ui/TextLocalization.h"

namespace {

using namespace ZelqPlugin::WordConnect;

class WordConnect : public StateTest {
 protected:
  WordConnect() {
    Resources::AddFolder(ASSETS);
    Resources::AddFolder(ART);
    catalogue = Catalogue::Read("wordconnect/catalogue");
  }

  // C A R E
  // A . A .
  // R . C .
  // . . E .
  const LevelData grid = LevelData::FromText(R"({"type": 0, "rowCount": 4, "colCount": 4, "words": [
      {"word": "RACE", "vertical": true, "colIndex": 2}, {"word": "CARE"}, {"word": "CAR", "vertical": true}]})");
  const LevelData list = LevelData::FromText(R"({"type": 1, "words": [{"word": "TEAM"}, {"word": "MAT"}]})");
  Catalogue catalogue;
};

std::string Told(const LevelSaveData::Words& words) {
  std::string text;
  for (const WordData* each : words) text += each->Word + " ";
  return text;
}

std::string HintsToTheEnd(const LevelData& level) {
  LevelSaveData record(level);
  std::string told;
  while (const auto hint = record.NextHint()) {
    EXPECT_FALSE(record.IsSolved());
    told += hint->word->Word + std::to_string(hint->index) + " ";
    record.Reveal(*hint);
  }
  EXPECT_TRUE(record.IsSolved());
  return told;
}

TEST_F(WordConnect, HintsGoFromTheStartsOfTheShorterWordsAndSkipWhatShows) {
  EXPECT_EQ(HintsToTheEnd(grid), "CAR0 RACE0 CAR1 CARE1 RACE1 CAR2 RACE2 CARE3 RACE3 ");
  EXPECT_EQ(HintsToTheEnd(list), "MAT0 TEAM0 MAT1 TEAM1 MAT2 TEAM2 TEAM3 ");
}

TEST_F(WordConnect, AWordThatIsCompletedByAnotherIsFoundBeforeIt) {
  LevelSaveData record(grid);
  for (const Cell cell : {Cell{1, 0}, Cell{2, 0}}) EXPECT_EQ(Told(record.Reveal(*record.HiddenAt(cell))), "");
  EXPECT_FALSE(record.HiddenAt({1, 0})) << "shown already";
  EXPECT_FALSE(record.HiddenAt({1, 1})) << "no cell";
  EXPECT_EQ(Told(record.Find(*grid.GetLevelWordData("care"))), "CAR CARE ");
  EXPECT_FALSE(record.IsSolved());
}

TEST_F(WordConnect, RandomHintsShowEachCellOnce) {
  for (const auto& [level, cells] : {std::pair(&grid, 9), {&list, 7}}) {
    LevelSaveData record(*level);
    while (const auto hint = record.RandomHint()) record.Reveal(*hint);
    EXPECT_EQ(record.hintsUsed, cells);
    EXPECT_EQ(record.foundWords.size(), level->words().size());
  }
}

TEST_F(WordConnect, PacksAndCategoriesHaveTexts) {
  TextLocalization::Init();
  for (const PackInfo& pack : catalogue.PackInfos) {
    EXPECT_TRUE(TextLocalization::Exists(pack.packName)) << pack.packName;
    for (const CategoryInfo& category : pack.categoryInfos)
      EXPECT_TRUE(TextLocalization::Exists(category.displayName)) << category.displayName;
  }
}

TEST_F(WordConnect, EveryLevelIsReadAndHasKnownWords) {
  Dictionary dictionary;
  dictionary.Load("wordconnect/words");
  EXPECT_FALSE(dictionary.IsValidWord("apple")) << "not before the worker is done";
  Jobs::Deliver();
  EXPECT_FALSE(dictionary.IsValidWord("damn"));
  ASSERT_EQ(catalogue.LevelCount(), 324);
  for (int number = 1; const LevelData* level = catalogue.Level(number); ++number) {
    EXPECT_EQ(level->GameLevelNumber, number);
    EXPECT_EQ(level->levelType() == LevelData::Type::List, number % 6 == 0);
    EXPECT_EQ(level->words().back().Word.size(), level->letters().size());
    for (const WordData& word : level->words()) EXPECT_TRUE(dictionary.IsValidWord(word.Word)) << word.Word;
    HintsToTheEnd(*level);
  }
  EXPECT_EQ(Dictionary::WordsOf("pear\n Apple\r\n"), (Dictionary::Words{"apple", "pear"}));

  BonusWordFinder::FindBonusWordLevels(catalogue);
  const auto lines = Split(Files::Data().Read("BonusWordLevels.csv").value(), "\n");
  EXPECT_EQ(lines.size(), 1 + 54 + 1u);
  EXPECT_EQ(lines[1], "3,First Stitches,3,Needle,3,RAT");
}

// In both directions, and on from the last letter.
std::string ReadAround(const LetterWheel& wheel) {
  std::vector<LetterUI*> all;
  wheel.node().Collect(all);
  std::map<float, std::string> letters;
  for (const LetterUI* letter : all) {
    const Vec2 place = letter->node().anchoredPosition();
    letters[std::atan2(place.x, place.y)] = letter->letterText->text;
  }
  std::string round;
  for (const auto& [angle, letter] : letters) round += letter;
  round += round;
  return round + " " + std::string(round.rbegin(), round.rend());
}

TEST_F(WordConnect, NoWheelSpellsASwearWord) {
  Scenes::Load("WordConnectSample");
  RunFrames(3);
  for (int number = 1; number <= catalogue.LevelCount(); ++number) {
    GameController::Instance->StartLevel(number);
    for (int shuffle = 0; shuffle < 20; ++shuffle) {
      const std::string letters = ReadAround(*GameController::Instance->letterWheel);
      EXPECT_EQ(letters.size(), 4 * catalogue.Level(number)->letters().size() + 1);
      for (const char* word : {"ARSE", "ASS", "CUNT", "PORN", "RAPE", "SHIT", "SLUT", "TIT"})
        EXPECT_EQ(letters.find(word), std::string::npos) << word << " in level " << number;
      GameController::Instance->letterWheel->Scramble(false);
    }
  }
}

TEST_F(WordConnect, AWordBegunAsSoonAsTheLettersAreThereCounts) {
  Scenes::Load("WordConnectSample");
  RunFrames(3);
  GameController::Instance->StartLevel(1);
  RunFrames(30);
  LetterWheel& wheel = *GameController::Instance->letterWheel;
  std::vector<std::string> words;
  wheel.OnWordSelected.Add(wheel, [&](const std::string& drawn) { words.push_back(drawn); });
  std::vector<LetterUI*> letters;
  wheel.node().Collect(letters);
  const Vec2 from = Flat(letters[0]->node().position()), to = Flat(letters[1]->node().position());
  for (const bool pressCounts : {true, false}) {
    if (pressCounts) wheel.OnPress({0, from, from, {}});
    const Finger moved{0, to, from, {}};
    wheel.OnDragBegin(moved);
    wheel.OnDrag(moved);
    if (pressCounts) wheel.OnRelease(moved);
    wheel.OnDragEnd(moved);
  }
  const std::string word = letters[0]->letterText->text + letters[1]->letterText->text;
  EXPECT_EQ(words, (std::vector{word, word}));

  wheel.OnPress({0, from, from, {}});
  World::Focus(false);
  wheel.OnRelease({0, from, from, {}});
  World::Focus(true);
  EXPECT_EQ(words.size(), 2u) << "the player was called away from it";
}

TEST_F(WordConnect, MalformedRewardsLeaveTheBuiltInTable) {
  RewardConfig rewards;
  for (const char* json : {"{", "[]", "{}", R"({"list": 3})", R"({"list": [{}]})",
                           R"({"list": [{"levelRange": {"x": 1, "y": 99}, "rewardAmount": -5}]})"}) {
    rewards.JsonToSO(json);
    EXPECT_EQ(rewards.GetReward(12), 10) << json;
    EXPECT_EQ(rewards.GetReward(13), 15) << json;
  }
  EXPECT_EQ(rewards.GetReward(2000), 0);
}

TEST_F(WordConnect, AnOldSaveIsHandedOverBeforeItGoesAndADamagedOneSetAside) {
  const std::pair<const char*, int> saves[] = {
      {R"({"version": 2, "last_completed_level_number": 40})", 40},
      {R"({"version": 1, "last_completed_level_number": 1, "levels": [{"id": "level_017", "data": {"completed": true}},
          {"id": "level_003", "data": {"completed": true}}, {"id": "level_030", "data": {}}]})",
       17},
      {R"({"sound_manager": {"is_music_on": false}})", 0},
      {R"({"version": 2, "last_comp)", -1}};
  for (const auto& [save, expected] : saves) {
    Files::Data().Write("save.json", save);
    const size_t files = Files::Data().List().size();
    int handedOver = -1;
    SaveManager::HandOverOldProgress(catalogue, [&](const SaveManager::OldProgress& old) {
      EXPECT_TRUE(Files::Data().Has("save.json"));
      handedOver = old.lastCompletedLevelNumber;
    });
    EXPECT_EQ(handedOver, expected) << save;
    EXPECT_FALSE(Files::Data().Has("save.json"));
    EXPECT_EQ(Files::Data().List().size(), expected < 0 ? files : files - 1);
  }
}

TEST(WordLine, PassesThroughItsPointsAndBendsBetweenThem) {
  const std::vector<Vec2> curve = SplineThrough({{0, 0}, {100, 100}, {200, 0}}, 5);
  const Vec2 expected[] = {{0, 0}, {50, 68.75f}, {100, 100}, {150, 68.75f}, {200, 0}};
  for (size_t i = 0; i < 5; ++i) EXPECT_LT(Length(curve.at(i) - expected[i]), 0.01f) << i;
}

}  // namespace
