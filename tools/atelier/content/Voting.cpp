#include "content/Voting.h"

#include <algorithm>
#include <functional>
#include <numeric>
#include <random>
#include <set>
#include <stdexcept>

#include "content/Places.h"
#include "content/Prices.h"
#include "content/TableFile.h"
#include "content/Wants.h"

namespace {

using Items = GameLevel::Items;

constexpr int levels = 5, threshold = 10, resultSeconds = 600;
constexpr size_t looksEach = 24;
enum Currency { coin, diamond, ticket };

bool IsOneOf(const std::string& category, std::initializer_list<const char*> categories) {
  return std::ranges::count(categories, category) > 0;
}
// Nobody stands in the snow in a summer dress.
bool IsInSeason(const GameItem* item, const std::string& place) {
  const auto isSnowy = [](const std::string& name) { return BelongsTo(name, {"snowboard"}); };
  return item->category != "bg" || isSnowy(item->drawing) == isSnowy(place);
}
bool IsClothing(const GameItem* item) { return IsGarment(item->category) || item->category == "shoes"; }

// Hats, crowns and wraps get in each other's way, and a whole face takes the place of eyes and lips.
bool Excludes(const GameItem* one, const GameItem* other) {
  const auto isOnHead = [](const GameItem* item) {
    return item->category == "crown" ||
           (item->item && (item->item->placement.starts_with("head") || item->item->placement == "turban"));
  };
  const auto covers = [](const GameItem* face, const GameItem* part) {
    return face->category == "face" && IsOneOf(part->category, {"eyes", "lips"});
  };
  return (isOnHead(one) && isOnHead(other)) || covers(one, other) || covers(other, one) ||
         (one->item && other->item && AreBothOuter(*one->item, *other->item));
}

// Dresses the level's model as players would: some with an eye for it, and some in a hurry.
class Stylist {
 public:
  explicit Stylist(const GameLevel& level) : level_(level), dice_(unsigned(level.id) + 1) {
    for (GameLevel::Tray& tray : level_.trays)
      std::erase_if(tray.items, [](const GameItem* item) { return IsShowpiece(*item); });
  }

  // `flair` is from 0 to 1. The more of it, the more is worn, and the better that suits the wish.
  Items Compose(double flair) {
    Items look;
    for (const GameLevel::Tray& tray : level_.trays) {
      const bool isExtra =
          IsOneOf(tray.category, {"bag", "accessory", "jewellery", "prop", "crown", "addons", "blush"});
      if (IsOneOf(tray.category, {"skintone", "companion"}) || (isExtra && Roll() > 0.3 + 0.6 * flair))
        continue;
      if (const GameItem* item = Pick(tray, look, flair)) look.push_back(item);
    }
    return look;
  }

 private:
  double Roll() { return double(dice_() % 1000) / 1000; }

  // Of a few that are tried, the one that goes best with the rest. The first garment sets the tone.
  const GameItem* Pick(const GameLevel::Tray& tray, const Items& look, double flair) {
    Items choice = tray.items;
    std::erase_if(choice, [&](const GameItem* item) { return !IsInSeason(item, level_.line->place); });
    // A cat's whiskers, now and then.
    constexpr double loudFaces = 0.2;
    if (tray.category == "face" && Roll() > loudFaces)
      std::erase_if(choice, [](const GameItem* item) { return !IsSubtle(item->tags); });
    if (choice.empty()) return nullptr;
    const double reach = double(choice.size()) * (IsGarment(tray.category) ? 1 : 1 - 0.5 * flair);
    const GameItem* best = nullptr;
    int bestHarmony = 0;
    for (int tries = look.empty() ? 1 : 4; tries > 0; --tries) {
      const GameItem* item = choice[size_t(Roll() * reach)];
      if (std::ranges::any_of(look, [&](const GameItem* worn) { return Excludes(item, worn); })) continue;
      const int harmony = std::accumulate(look.begin(), look.end(), 0, [&](int sum, const GameItem* worn) {
        return sum + GoTogether(*item, *worn);
      });
      if (!best || harmony > bestHarmony) std::tie(best, bestHarmony) = std::pair(item, harmony);
    }
    return best;
  }

  GameLevel level_;
  std::mt19937 dice_;
};

// One must see at a glance that they are two: other clothes, and two more things.
bool Differ(const Items& one, const Items& other) {
  std::set<std::string> clothes, others;
  for (const auto& [look, rival] : {std::pair(&one, &other), std::pair(&other, &one)}) {
    for (const GameItem* item : *look)
      if (std::ranges::count(*rival, item) == 0) (IsClothing(item) ? clothes : others).insert(item->category);
  }
  return !clothes.empty() && others.size() >= 2;
}

JsonText Pack(Currency currency, int amount) { return {{"currencyType", int(currency)}, {"amount", amount}}; }
JsonText Band(const char* name, const std::vector<JsonText>& awards) {
  return {{"packType", name}, {"awards", ListOf(awards)}};
}

JsonText DefaultValues() {
  const JsonText bands[] = {Band("pack_1", {Pack(coin, 100)}), Band("pack_2", {Pack(coin, 250)}),
                            Band("pack_3", {Pack(coin, 400), Pack(diamond, 1)}),
                            Band("pack_4", {Pack(coin, 500), Pack(diamond, 1), Pack(ticket, 1)})};
  return {{"costToEnter", Pack(ticket, 0)},
          {"participationReward", Pack(coin, 100)},
          {"rewards", ListOf(bands)},
          {"awardForVoting", ListOf(std::vector{Pack(coin, 75)})},
          {"resultTimeSeconds", resultSeconds}};
}

}  // namespace

std::vector<const GameLevel*> VotingLevels() {
  std::vector<const GameLevel*> first = InOrder(Mode::Superstar);
  first.resize(levels);
  return first;
}

std::vector<Items> LooksToVoteOn(const GameLevel& level) {
  constexpr int triesPerTurn = 500, mostTries = 10 * triesPerTurn;
  Stylist stylist(level);
  std::vector<Items> looks;
  for (int tries = 0; looks.size() < looksEach; ++tries) {
    if (tries == mostTries)
      throw std::runtime_error("\"" + level.line->title + "\" has too few clothes for a vote");
    const Items look = stylist.Compose(1 - double(looks.size()) / looksEach);
    const auto isNew = [&](const Items& other) { return Differ(look, other); };
    // A tray has fewer garments than there are looks: they take turns, as far as that goes.
    const auto worn =
        std::ranges::count(looks, look.front(), [](const Items& other) { return other.front(); });
    if (worn <= tries / triesPerTurn && std::ranges::all_of(looks, isNew)) looks.push_back(look);
  }
  return looks;
}

void WriteVoting(const std::filesystem::path& folder) {
  const auto looksOf = [](const GameLevel* level) -> JsonText {
    return {{"level", level->id + 1},
            {"autoLooksDatas", ListOf(LooksToVoteOn(*level), [](const Items& look) {
               return JsonText{{"itemsApplied", ListOf(look, std::mem_fn(&GameItem::Id))}};
             })}};
  };
  WriteTable(folder, "VotingConfig",
             {{"totalLevels", levels},
              {"m_votingUnlockData", {{"unlockLevel", threshold}}},
              {"defaultValues", DefaultValues()},
              {"autoLooksDatas", ListOf(VotingLevels(), looksOf)}});
}
