/*
 * Measures how well different ways of dressing score in the real tables, and holds the results
 * against limits for newcomers, duels, prices and variety. A level is first opened with OpenAt,
 * because Categories, Tray and MeanScore all work on the level and mode being played. MeanScores
 * then dresses every category in five ways and MeanScore turns each look into its expected score.
 * The later tests look at the trays and prices themselves, to see that levels offer what they
 * should.
 */
#include <algorithm>
#include <cmath>
#include <functional>
#include <ranges>
#include <set>

#include "Tables.h"
#include "base/Random.h"
#include "levels/Mode.h"
#include "results/ScoreCalculator.h"
#include "wardrobe/TrayOrder.h"

namespace {

using MyGame::Category;
using MyGame::CurrencyType;
using ZelqPlugin::Scoring;

// What the tables mean for a player: whether choosing well pays, and what the first levels have to show.
class Balance : public Tables {
 protected:
  Balance() { Random::Seed(1); }  // trays are shuffled

  // Positions count from 0 in the order of play. Select turns one into the level's id, which is
  // the index into the catalogue and can be quite another number.
  static const EventData& OpenAt(GameMode mode, int position) {
    Mode::Of(mode).Select(position);
    const int id = ZelqPlayerState::SelectedEventID;
    return Open(mode, id).m_eventDataList.at(id);
  }
  // A fresh copy for the level now selected, so Skintone can be taken out without touching the
  // catalogue.
  static std::vector<Category> Categories() {
    std::vector<Category> all = Mode::Played().Catalogue().Category(ZelqPlayerState::SelectedEventID);
    std::erase(all, Category::Skintone);
    return all;
  }

  // Of the open level with every category dressed, from 0 to 10.
  struct Scores {
    float plainest = 0;
    float careless = 0;     // the first of each tray that costs nothing
    float wellDressed = 0;  // in free clothes and shoes that suit; the rest is left to chance
    float bestForNothing = 0, best = 0;

    // The averaging over levels goes through this list, so a new field that isn't added here would
    // stay 0 there.
    static constexpr float Scores::*all[] = {&Scores::plainest, &Scores::careless, &Scores::wellDressed,
                                             &Scores::bestForNothing, &Scores::best};
  };
  // What is mostly shown as 8. All here leaves room for what a week adds, which may move a mean by a tenth.
  static constexpr float eight = 7.3f;
  // The level passed in has to be the open one, as the trays come from the open level but the
  // perfect and hot items from the argument. Every tray needs at least one piece that costs
  // nothing, since the search, front and minmax below take that for granted.
  static Scores MeanScores(const EventData& level) {
    const auto type = [](const Table* row) {
      using enum Scoring::ItemType;
      // Types are compared by their order in the enum, from worst to best. LOCKED becomes FREE so
      // that a priced piece with no other merit isn't taken for a better choice.
      const Scoring::ItemType its = ScoreCalculator::TypeOf(row->m_label, GameDatas::instance.GameMode, true);
      return its == LOCKED ? FREE : its;  // a price alone makes nothing suit
    };
    Scoring::Counts plainest, careless, wellDressed, bestForNothing, best;
    for (const Category category : Categories()) {
      std::vector<Table*> tray = Tray(category);
      // Taken before the priced pieces are removed, so it may be something to buy; the other four
      // looks are free.
      best.Add(type(*std::ranges::max_element(tray, {}, type)));
      // As they lie in the tray.
      std::ranges::shuffle(tray, Random::Generator());
      // Chance has to pick before the sort, which arranges the tray by its perfect and hot items
      // and so would no longer leave the first piece to luck.
      const auto byChance = type(*std::ranges::find_if(tray, CostsNothing));
      TrayOrder::SortHotPerfectItems(tray, level.perfectItems, level.hotItems);
      std::erase_if(tray, std::not_fn(CostsNothing));
      const auto [worst, finest] = std::ranges::minmax(tray | std::views::transform(type));
      plainest.Add(worst);
      careless.Add(type(tray.front()));
      // This relies on the order of the categories: all up to Shoes, and Beach, are chosen with
      // care, the rest by chance.
      wellDressed.Add(category <= Category::Shoes || category == Category::Beach ? finest : byChance);
      bestForNothing.Add(finest);
    }
    return {MeanScore(plainest), MeanScore(careless), MeanScore(wellDressed), MeanScore(bestForNothing),
            MeanScore(best)};
  }
  // Of some levels of a mode.
  static Scores MeanScores(GameMode mode, int first, int last, int step = 1) {
    constexpr int draws = 3;  // so that luck evens out
    Scores mean;
    // Levels met times draws: 4 to 20 in steps of 1 is 17 levels and 51 looks, while 30 to 40 in
    // steps of 3 is 4 levels and 12 looks. Each score is divided by this as it is added, so the
    // sum is already the mean.
    const int count = ((last - first) / step + 1) * draws;
    for (int number = first; number <= last; number += step) {
      // Levels are numbered from 1 here, positions from 0.
      const EventData& level = OpenAt(mode, number - 1);
      for (int draw = 0; draw < draws; ++draw) {
        const Scores scores = MeanScores(level);
        for (float Scores::*each : Scores::all) mean.*each += scores.*each / static_cast<float>(count);
      }
    }
    return mean;
  }

  // Draws are whole numbers: twice the mean is drawn, and measured by twice as many items.
  static float MeanScore(Scoring::Counts look) {
    const Mode& mode = Mode::Played();
    // A copy, so the doubling never reaches the scoring that the game uses.
    Scoring scoring = Zelq::GameManager::GetScoring(mode.id);
    Scoring::ScoreData& data = scoring.scoreData;
    for (Scoring::RangeClass* range :
         {&data.freeItemScoreRange, &data.relevantUnlockedItemScoreRange, &data.relevantLockedItemScoreRange,
          &data.lockedItemScoreRange, &data.hotItemScoreRange, &data.perfectItemScoreRange})
      range->min = range->max = range->min + range->max;
    data.CapForMaxItem *= 2;
    look.levelItems *= 2;
    return std::min(scoring.GetScore(mode.Position() + 1, look) * mode.ScoreMultiplier(mode.Position()),
                    10.0f);
  }
};

TEST_F(Balance, NewcomersAreJudgedKindlyAndThenTasteCounts) {
  // In the first two levels even the worst free look gets 5.5, and taking the first free piece of
  // each tray is nearly perfect.
  const Scores first = MeanScores(GameMode::SinglePlayer, 1, 2);
  EXPECT_GE(first.plainest, 5.5f);
  EXPECT_GE(first.careless, 9.5f);

  constexpr int step = 3;  // the themes take turns in other steps, so all are met
  for (const ModeFacts& each : modes) {
    // Early levels are met one by one, later ones in steps. They are averaged apart, so that a
    // weak stretch in one can't hide behind the other.
    for (const Scores& scores :
         {MeanScores(each.mode, 4, 20), MeanScores(each.mode, 30, each.Levels(), step)}) {
      SCOPED_TRACE(NameOf(each.mode));
      EXPECT_LE(scores.plainest, 6.25f);
      EXPECT_GE(scores.careless, 5);
      // Care has to be worth at least .8 over taking what comes first, and the best look, with
      // bought pieces, .7 over the best free one.
      EXPECT_LE(scores.careless, scores.wellDressed - .8f);
      EXPECT_GE(scores.wellDressed, eight);
      EXPECT_GE(scores.bestForNothing, eight);
      EXPECT_GE(scores.best, scores.bestForNothing + .7f);
    }
  }
}

TEST_F(Balance, ChanceLosesMostDuelsTasteWinsThemAndTreasuresWinAll) {
  int careless = 0, thoughtful = 0, best = 0, duels = 0;
  for (int position = 2; position < 30; ++position) {
    const EventData& level = OpenAt(GameMode::Multiplayer, position);
    const Scores scores = MeanScores(level);
    // The handicap scales the rival's score, and is looked up by position like the level itself.
    const float handicap = GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(position);
    for (const EventData::BestScore& look : level.bestScoreType) {
      Scoring::Counts worn;
      // The rival's types are taken as they are: a locked piece stays LOCKED, unlike in
      // MeanScores.
      for (const std::string& item : look.best)
        worn.Add(ScoreCalculator::TypeOf(item, GameMode::Multiplayer, true));
      const float rival = std::round(MeanScore(worn) * handicap);
      // Rounded as whole points, and a tie counts as won.
      careless += std::round(scores.careless) >= rival;
      thoughtful += std::round(scores.bestForNothing) >= rival;
      best += std::round(scores.best) >= rival;
      ++duels;
    }
  }
  EXPECT_LT(careless, duels / 2);
  // With 90 duels this asks for 60 wins, and the check above for fewer than 45 careless ones.
  EXPECT_GE(thoughtful, duels * 2 / 3);
  EXPECT_EQ(best, duels);
}

TEST_F(Balance, NoRivalMakesUpForTheWrongDressWithACrown) {
  for (int position = 2; position < modes[1].Levels(); ++position) {
    const EventData& level = OpenAt(GameMode::Multiplayer, position);
    Scoring::Counts right;
    // The yardstick is a look in which every category has a relevant piece that needs no
    // unlocking, with nothing hot or perfect.
    for (size_t i = 0; i < Categories().size(); ++i) right.Add(Scoring::ItemType::RELEVANTUNLOCKED);
    const float handicap = GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(position);
    for (const EventData::BestScore& look : level.bestScoreType) {
      Scoring::Counts worn;
      bool isMistaken = false;
      for (const std::string& item : look.best) {
        const Scoring::ItemType type = ScoreCalculator::TypeOf(item, GameMode::Multiplayer, true);
        // One FREE piece, which has no merit for this level, is enough to call the rival's look
        // mistaken. Only such looks are held to the limit below; a faultless rival may score more.
        isMistaken |= type == Scoring::ItemType::FREE;
        worn.Add(type);
      }
      if (isMistaken)
        EXPECT_LE(std::round(MeanScore(worn) * handicap), std::round(MeanScore(right))) << level.name;
    }
  }
}

TEST_F(Balance, AFewGoodLooksPayForAPerfectPiece) {
  constexpr float looks = 3;
  for (int position = 0; position < 40; ++position) {
    const EventData& level = OpenAt(GameMode::SinglePlayer, position);
    // What one good free look earns: a rounded score of 8 at a multiplier of 50 would be 400
    // coins, so pieces up to 1200 would be within reach of three looks.
    const float coins =
        std::round(MeanScores(level).bestForNothing) * Mode::Played().CoinMultiplier(position);
    const auto isInReach = [&](const Table* row) {
      const LockedItemCategory* price = PriceOf(row);
      // Pieces without a price give null, which has to be ruled out first. Being affordable isn't
      // enough: the piece must also be perfect for this level.
      return price && price->IsCoin() && static_cast<float>(price->currencyValue) <= looks * coins &&
             std::ranges::count(level.perfectItems, row->m_label) > 0;
    };
    EXPECT_TRUE(std::ranges::any_of(Categories(), [&](Category category) {
      return std::ranges::any_of(Tray(category), isInReach);
    })) << level.name;
  }
}

TEST_F(Balance, TheFirstLevelsHaveSomethingToBuyInEveryWay) {
  const EventData& first = OpenAt(GameMode::SinglePlayer, 0);
  EXPECT_TRUE(std::ranges::any_of(Tray(Category::Dress), [&](const Table* row) {
    const LockedItemCategory* price = PriceOf(row);
    // The price is held against the coins a new player starts with, and the dress has to be
    // perfect for the very first level.
    return price && price->IsCoin() && price->currencyValue <= *ZelqGameConstants::InGameCoin &&
           std::ranges::count(first.perfectItems, row->m_label) > 0;
  })) << "the welcome gift buys a perfect dress";

  std::set<CurrencyType> currencies;
  for (int position = 0; position < 12; ++position) {
    const EventData& level = OpenAt(GameMode::SinglePlayer, position);
    for (const Category category : Categories()) {
      for (const Table* row : Tray(category)) {
        const LockedItemCategory* price = PriceOf(row);
        // A row with a price of 0 counts only if its item is relevant to the level, otherwise any
        // such row would bring in its currency.
        if (price && (price->currencyValue > 0 || std::ranges::count(level.relevantItems, row->m_label) > 0))
          currencies.insert(price->currencyType);
      }
    }
  }
  using enum CurrencyType;
  // The sets have to be equal, so a currency that turns up unexpectedly fails just like a missing
  // one.
  EXPECT_EQ(currencies, (std::set{Coin, Diamond, Ticket, None})) << "None: a relevant item for tickets";
}

TEST_F(Balance, TraysKeepAllThatSuitsAndIsFree) {
  for (int position = 0; position < modes[0].Levels(); position += 7) {
    const EventData& level = OpenAt(GameMode::SinglePlayer, position);
    for (const Category category : Categories()) {
      const std::vector<Table*> tray = Tray(category);
      for (const std::string& item : level.relevantItems) {
        // Relevant items are listed for the whole level, so most lookups in a single category may
        // find no row, and those are passed over. A piece that costs something may be absent from
        // the tray; a free one may not.
        const Table* row = ZelqPlayerState::GetTable(category, item);
        EXPECT_TRUE(!row || !CostsNothing(row) || std::ranges::count(tray, item, &Table::m_label) > 0)
            << level.name << ": " << item;
      }
    }
  }
}

TEST_F(Balance, EveryKindOfLevelComesEarly) {
  // Counts levels by number, both ends included, straight from the catalogue and without selecting
  // them. A number past the end makes at() throw or fail rather than shorten the count.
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
  EXPECT_GE(count(GameMode::Multiplayer, 1, modes[1].Levels(), isMakeUp), 5);
}

TEST_F(Balance, UpcycleLevelsOfferNewThingsAndHaveTheOldOnesAtHand) {
  int levels = 0;
  for (const ModeFacts& each : modes) {
    for (const EventData& level : GameDataManager::EventsContest(each.mode).m_eventDataList) {
      if (level.levelType != "Upcycle") continue;
      SCOPED_TRACE(level.name);
      ++levels;
      // The catalogue is walked by id here, so the position has to be found again before the level
      // can be selected. Only then do Categories and Tray speak of this level.
      Mode::Of(each.mode).Select(Mode::Of(each.mode).PositionOf(level.id));
      Open(each.mode, level.id);
      std::vector<Table*> upcycled;
      for (const Category category : Categories())
        std::ranges::copy_if(Tray(category), std::back_inserter(upcycled), &Table::IsRecycledItem);
      EXPECT_GE(upcycled.size(), 2u);
      // One of them must be free, so that the theme can be met without paying.
      EXPECT_TRUE(std::ranges::any_of(upcycled, CostsNothing));
      for (const Table* row : upcycled) {
        // TypeOf gives FREE to a piece that does nothing for the level, which an upcycled one must
        // not be.
        EXPECT_NE(ScoreCalculator::TypeOf(row->m_label, each.mode, true), Scoring::ItemType::FREE)
            << row->m_label << " is wrong";
        const OutfitInfo* old = GameDataManager::GetOutfitInfo(row->GetCategory, row->m_recycledFrom);
        ASSERT_TRUE(old) << row->m_label;
        // The old piece is shown on the level's model, so it needs coordinates for it.
        EXPECT_TRUE(old->GetCoordinates(level.model)) << row->m_label;
        // Both have to lie in one archive, so that whoever has opened it for the new piece has the
        // old one too.
        EXPECT_EQ(old->assetBundleName,
                  GameDataManager::GetOutfitInfo(row->GetCategory, row->m_label)->assetBundleName);
      }
    }
  }
  // Counted over all modes. Without this the test would also pass if no level were of this type.
  EXPECT_GE(levels, 10);
}

}  // namespace
