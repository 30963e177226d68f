#include <algorithm>
#include <set>

#include "Tables.h"
#include "levels/Mode.h"
#include "results/ScoreCalculator.h"

namespace {

using MyGame::Category;
using MyGame::CurrencyType;
using ZelqPlugin::Scoring;

// What the tables mean for a player: whether choosing well pays, and what the first levels have to show.
class Balance : public Tables {
 protected:
  static const EventData& OpenAt(GameMode mode, int position) {
    Mode::Of(mode).Select(position);
    const int id = ZelqPlayerState::SelectedEventID;
    return Open(mode, id).m_eventDataList.at(id);
  }
  static std::vector<Category> Categories() {
    std::vector<Category> all = Mode::Played().Catalogue().Category(ZelqPlayerState::SelectedEventID);
    std::erase(all, Category::Skintone);
    return all;
  }

  // Of the open level with every category dressed, from 0 to 10.
  struct Scores {
    float plainest = 0, bestForNothing = 0, best = 0;
  };
  static Scores MeanScores() {
    const GameMode mode = GameDatas::instance.GameMode;
    Scoring::Counts plainest, bestForNothing, best;
    for (const Category category : Categories()) {
      using enum Scoring::ItemType;
      std::set<Scoring::ItemType> all, forNothing;
      for (const Table* row : Tray(category)) {
        const Scoring::ItemType type = ScoreCalculator::TypeOf(row->m_label, mode, true);
        all.insert(type);
        if (CostsNothing(row)) forNothing.insert(type);
      }
      plainest.Add(FREE);
      bestForNothing.Add(*forNothing.rbegin());
      best.Add(*all.rbegin());
    }
    return {MeanScore(plainest), MeanScore(bestForNothing), MeanScore(best)};
  }

 private:
  // Draws are whole numbers: twice the mean is drawn, and measured by twice as many items.
  static float MeanScore(Scoring::Counts look) {
    const Mode& mode = Mode::Played();
    Scoring scoring = Zelq::GameManager::GetScoring(mode.id);
    Scoring::ScoreData& data = scoring.scoreData;
    for (Scoring::RangeClass* range :
         {&data.freeItemScoreRange, &data.relevantUnlockedItemScoreRange, &data.relevantLockedItemScoreRange,
          &data.lockedItemScoreRange, &data.hotItemScoreRange, &data.perfectItemScoreRange})
      range->min = range->max = range->min + range->max;
    data.CapForMaxItem *= 2;
    look.all *= 2;
    return std::min(scoring.GetScore(mode.Position() + 1, look) * mode.ScoreMultiplier(mode.Position()),
                    10.0f);
  }
};

TEST_F(Balance, TheFirstLooksAreJudgedKindlyAndLaterOnesByTheirChoice) {
  for (int position = 0; position < 5; ++position) {
    OpenAt(GameMode::SinglePlayer, position);
    EXPECT_GE(MeanScores().plainest, 6) << position;
  }

  constexpr int step = 7;  // the themes take turns in other steps, so all are met
  for (const ModeFacts& each : modes) {
    Scores sum;
    float count = 0;
    for (int position = 29; position < each.levels; position += step, ++count) {
      OpenAt(each.mode, position);
      const Scores scores = MeanScores();
      sum = {sum.plainest + scores.plainest, sum.bestForNothing + scores.bestForNothing,
             sum.best + scores.best};
    }
    SCOPED_TRACE(NameOf(each.mode));
    EXPECT_LE(sum.plainest / count, 5);
    EXPECT_GE(sum.bestForNothing / count, 7);
    EXPECT_GE(sum.best / count, sum.bestForNothing / count + 1);
  }
}

TEST_F(Balance, TheFirstLevelsHaveSomethingToBuyInEveryWay) {
  const EventData& first = OpenAt(GameMode::SinglePlayer, 0);
  EXPECT_TRUE(std::ranges::any_of(Tray(Category::Dress), [&](const Table* row) {
    const LockedItemCategory* price = PriceOf(row);
    return price && price->IsCoin() && price->currencyValue <= *ZelqGameConstants::InGameCoin &&
           std::ranges::count(first.perfectItems, row->m_label) > 0;
  })) << "the welcome gift buys a perfect dress";

  std::set<CurrencyType> currencies;
  for (int position = 0; position < 12; ++position) {
    const EventData& level = OpenAt(GameMode::SinglePlayer, position);
    for (const Category category : Categories()) {
      for (const Table* row : Tray(category)) {
        const LockedItemCategory* price = PriceOf(row);
        if (price && (price->currencyValue > 0 || std::ranges::count(level.relevantItems, row->m_label) > 0))
          currencies.insert(price->currencyType);
      }
    }
  }
  using enum CurrencyType;
  EXPECT_EQ(currencies, (std::set{Coin, Diamond, Ticket, None})) << "None: a relevant item for tickets";
}

TEST_F(Balance, EveryKindOfLevelComesEarly) {
  const auto count = [](GameMode mode, int first, int last, const auto& isOfKind) {
    int found = 0;
    for (int number = first; number <= last; ++number)
      found += isOfKind(Mode::Of(mode).Catalogue().m_eventDataList.at(Mode::Of(mode).LevelAt(number - 1)));
    return found;
  };
  const auto isMakeUp = [](const EventData& level) { return level.isMakeUpLevel; };
  const auto isUpcycle = [](const EventData& level) { return level.levelType == "Upcycle"; };
  const auto hasCompanion = [](const EventData& level) {
    return std::ranges::count(level.canvas, "companion") > 0;
  };
  EXPECT_GE(count(GameMode::SinglePlayer, 2, 12, isMakeUp), 1);
  EXPECT_GE(count(GameMode::SinglePlayer, 11, 25, isUpcycle), 1);
  EXPECT_GE(count(GameMode::SinglePlayer, 11, 25, hasCompanion), 1);
  EXPECT_GE(count(GameMode::Multiplayer, 1, 20, isMakeUp), 1);
  EXPECT_GE(count(GameMode::Multiplayer, 1, modes[1].levels, isMakeUp), 5);
}

TEST_F(Balance, UpcycleLevelsOfferNewThingsAndHaveTheOldOnesAtHand) {
  int levels = 0;
  for (const ModeFacts& each : modes) {
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList) {
      if (level.levelType != "Upcycle") continue;
      SCOPED_TRACE(level.name);
      ++levels;
      Mode::Of(each.mode).Select(Mode::Of(each.mode).PositionOf(level.id));
      Open(each.mode, level.id);
      std::vector<Table*> upcycled;
      for (const Category category : Categories())
        std::ranges::copy_if(Tray(category), std::back_inserter(upcycled), &Table::IsRecycledItem);
      EXPECT_GE(upcycled.size(), 2u);
      EXPECT_TRUE(std::ranges::any_of(upcycled, CostsNothing));
      for (const Table* row : upcycled) {
        const OutfitInfo* old = GameDataManager::GetOutfitInfo(row->GetCategory, row->m_recycledFrom);
        ASSERT_TRUE(old) << row->m_label;
        EXPECT_TRUE(old->GetCoordinates(level.model)) << row->m_label;
        EXPECT_EQ(old->assetBundleName,
                  GameDataManager::GetOutfitInfo(row->GetCategory, row->m_label)->assetBundleName);
      }
    }
  }
  EXPECT_GE(levels, 10);
}

}  // namespace
