/*
 * Makes the levels of spot the difference: two pictures and a list of spots for each setting, and
 * the configuration that names them. MakeSpotLevels arranges all tableaux first, because TakeTurns
 * has to walk through them in order to settle which changes rest; only then can the pairs be drawn
 * in parallel. KeptLevel looks each part up by a name made from the tableau and calls DrawLevel
 * when one has to be made. Each worker fills just its own slot, so no lock is needed.
 */
#include <map>
#include <optional>
#include <stdexcept>

#include <webp/encode.h>

#include "content/JsonText.h"
#include "games/Makers.h"
#include "games/Pair.h"
#include "sound/Hash.h"
#include "work/Files.h"
#include "work/PictureFile.h"
#include "work/Workers.h"

namespace {

constexpr int fewestDifferences = 5, mostDifferences = 10;
constexpr size_t mostBytes = 8'000'000;
// Of a spot whose scale is 1.
constexpr double spotRadius = 50;

// The files of a level's pictures, and its spots as the game reads them.
struct Packed {
  std::string upper, lower, spots;
};

std::string Encoded(const Picture& picture) {
  constexpr float quality = 80;
  uint8_t* bytes = nullptr;
  // On failure this returns 0 and leaves `bytes` null, which makes an empty string and is reported
  // after the buffer is freed. Little-endian memory holds a pixel's blue first, hence BGRA.
  const size_t size = WebPEncodeBGRA(reinterpret_cast<const uint8_t*>(picture.pixels.data()), picture.width,
                                     picture.height, picture.width * 4, quality, &bytes);
  const std::string file(reinterpret_cast<const char*>(bytes), size);
  WebPFree(bytes);
  if (file.empty()) throw std::runtime_error("a picture can't be encoded");
  return file;
}

// From the picture's middle, and upwards.
JsonText SpotInfo(const Spot& spot) {
  // A spot at the top edge gets y = tableauHeight / 2, and radii of 100 and 75 give scales of 2
  // and 1.5.
  return {
      {"position", {{"x", spot.middle.x - tableauWidth / 2.0}, {"y", tableauHeight / 2.0 - spot.middle.y}}},
      {"scale", {{"x", spot.radius.x / spotRadius}, {"y", spot.radius.y / spotRadius}}}};
}

Packed DrawLevel(const Tableau& tableau, size_t index) try {
  const double fineness = double(index) / double(Settings().size() - 1);
  const int differences = int(std::lround(Mix(fewestDifferences, mostDifferences, fineness)));
  const Pair pair = DrawPair(tableau, differences, fineness, int(index));
  Check(pair);
  return {Encoded(pair.upper), Encoded(pair.lower), ListOf(pair.spots, SpotInfo).text};
} catch (const std::exception& error) {
  throw std::runtime_error(tableau.name + ": " + error.what());
}

// What can be changed in one pair rests in the next three, so that it isn't always the same vase that is
// turned.
void TakeTurns(std::vector<Tableau>& tableaux) {
  constexpr int pairs = 4;
  std::map<std::pair<std::string, Change::Kind>, int> turns;
  for (int i = 0; i < std::ssize(tableaux); ++i)
    for (Thing& thing : tableaux[i].things)
      for (Change& change : thing.changes) {
        // Not all begin with the first pair.
        const int begin = int(sound::Hash(change.line) % pairs) - pairs;
        int& turn = turns.try_emplace({change.line, change.kind}, begin).first->second;
        // `begin` lies between -4 and -1. From -2 a change rests in pairs 0 and 1, is free in pair
        // 2, as 2 + 2 = 4, and next in pair 6. If it is missing there, it is free wherever it
        // turns up next. Resting only adds to its cost in DrawPair.
        if (i - turn >= pairs) turn = i;
        change.rests = turn != i;
      }
}

Packed KeptLevel(const Tableau& tableau, size_t index) {
  Drawing all = tableau.place;
  std::string rests;
  for (const Thing& thing : tableau.things) {
    all += thing.drawing;
    for (const Change& change : thing.changes) rests += change.rests ? 'r' : '-';
  }
  // The name covers the drawings and the rests, not the index or the rules of DrawPair, so
  // PAIRS_VERSION must change along with those.
  const std::string name = "pair-" PAIRS_VERSION "-" + std::to_string(sound::Hash(rests, Fingerprint(all)));
  std::optional<Packed> drawn;
  const auto kept = [&](const char* ending, std::string Packed::*part) {
    return Kept(name + ending,
                [&] {
                  // Three parts ask, but the level is drawn once at most.
                  if (!drawn) drawn = DrawLevel(tableau, index);
                  return PictureFile{.bytes = (*drawn).*part};
                })
        .bytes;
  };
  return {kept("-a", &Packed::upper), kept("-b", &Packed::lower), kept("-spots", &Packed::spots)};
}

// For one find, for two, and so on.
JsonText RewardTable(int currency, int (*amount)(int finds)) {
  std::vector<JsonText> table;
  for (int finds = 1; finds <= mostDifferences; ++finds)
    table.push_back({{"currencyType", currency}, {"amount", amount(finds)}});
  return ListOf(table);
}

JsonText Configuration(const std::vector<JsonText>& levels) {
  // These go into the file as 0, 1 and 2, so their order must stay.
  enum { Coin, Diamond, Ticket };
  // In the order of the game's types of sound, from 1 on.
  std::vector<JsonText> sfxs;
  for (const std::string clip : {"right", "star_1", "hint-used", "wrong", "reward", "win", "loss"})
    sfxs.push_back({{"type", sfxs.size() + 1}, {"audioClip", "sounds/" + clip}});
  // Finds 1 to 4 bring no diamond, 5 to 8 one, 9 and 10 two; only the tenth brings a ticket.
  return {{"levelInfo",
           {{"maxLives", 3}, {"extraLivesOnRv", 1}, {"totalFreeHint", 1}, {"levels", ListOf(levels)}}},
          {"rewardCoins", RewardTable(Coin, [](int) { return 10; })},
          {"rewardDiamonds", RewardTable(Diamond, [](int finds) { return (finds >= 5) + (finds >= 9); })},
          {"rewardsTickets", RewardTable(Ticket, [](int finds) { return int(finds >= 10); })},
          {"sfxs", ListOf(sfxs)}};
}

}  // namespace

void MakeSpotLevels(const std::filesystem::path& art) {
  std::vector<Packed> packed(Settings().size());
  std::vector<Tableau> tableaux(packed.size());
  InParallel(packed.size(), [&](size_t i) { tableaux[i] = Arrange(Settings()[i], int(i)); });
  TakeTurns(tableaux);
  InParallel(packed.size(), [&](size_t i) { packed[i] = KeptLevel(tableaux[i], i); });

  size_t bytes = 0;
  std::vector<JsonText> levels;
  for (size_t i = 0; i < packed.size(); ++i) {
    const std::string path = "differences/" + std::to_string(i + 1);
    WriteIfChanged(art / (path + "a.webp"), packed[i].upper);
    WriteIfChanged(art / (path + "b.webp"), packed[i].lower);
    bytes += packed[i].upper.size() + packed[i].lower.size();
    JsonText spots;
    spots.text = packed[i].spots;
    levels.push_back({{"level", i + 1},
                      {"levelName", Settings()[i].name},
                      {"spotInfos", spots},
                      {"imageA", path + "a"},
                      {"imageB", path + "b"}});
  }
  // For forty levels this allows 100,000 bytes a picture on average. The pictures are written by
  // now, the configuration is not.
  if (bytes > mostBytes)
    throw std::runtime_error("the pairs of pictures take " + std::to_string(bytes) + " bytes");
  WriteIfChanged(art / "SpotTheDifference_LevelsConfig.json", Configuration(levels).text);
}
