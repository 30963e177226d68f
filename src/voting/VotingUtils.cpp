#include "voting/VotingUtils.h"

#include "base/Find.h"
#include "base/Format.h"
#include "base/Text.h"
#include "ui/TextLocalization.h"

namespace {

struct Unit {
  int64_t seconds;
  const char *one, *many;
};
constexpr Unit units[] = {{86'400, "day2_text", "days2_text"},
                          {3600, "hour_text", "hours_text"},
                          {60, "minute_text", "minutes_text"},
                          {1, "second_text", "seconds_text"}};

struct Band {
  std::string_view name, label;
  Zelq::Voting::VotingUtils::Range range;
};
constexpr Band bands[] = {{"pack_1", "<6", {1, 5}},
                          {"pack_2", "6-7", {6, 2}},
                          {"pack_3", "8-9", {8, 2}},
                          {"pack_4", "10", {10, 1}}};

std::string Parts(int64_t large, const char* largeUnit, int64_t small, const char* smallUnit) {
  std::string text = std::to_string(large) + largeUnit;
  if (small > 0) text += " " + std::to_string(small) + smallUnit;
  return text;
}

}  // namespace

namespace Zelq::Voting {

std::string VotingUtils::GetTimerText(int64_t seconds) {
  const Unit* unit = units;
  while (unit->seconds > 1 && seconds < unit->seconds) ++unit;
  const int64_t count = seconds / unit->seconds;
  return Format("{0} {1}", count, TextLocalization::Get(count == 1 ? unit->one : unit->many));
}

std::string VotingUtils::GetTimerInShortText(int64_t seconds) {
  if (seconds >= 3600) return Parts(seconds / 3600, "h", seconds / 60 % 60, "m");
  if (seconds >= 60) return Parts(seconds / 60, "m", seconds % 60, "s");
  return Parts(seconds > 0 ? seconds : 0, "s", 0, "");
}

size_t VotingUtils::BandOf(std::string_view packType) {
  const Band* band = FindBy(bands, packType, &Band::name);
  return band ? static_cast<size_t>(band - bands) : 0;
}

std::string_view VotingUtils::GetScoreRangeDisplayText(std::string_view packType) {
  return bands[BandOf(packType)].label;
}

VotingUtils::Range VotingUtils::GetScoreRangeByPackType(std::string_view packType) {
  return bands[BandOf(packType)].range;
}

MyGame::CurrencyType VotingUtils::GetCurrencyType(std::string_view text) {
  using enum MyGame::CurrencyType;
  std::string word = ToLower(text);
  if (word.ends_with('s')) word.pop_back();
  return word == "coin" ? Coin : word == "diamond" ? Diamond : word == "ticket" ? Ticket : None;
}

VotingUtils::LevelType VotingUtils::ConverAPIModeToLevelType(std::string_view mode) {
  if (mode == "MP" || mode == "mp") return LevelType::MP;
  return mode == "SS" || mode == "ss" || mode == "SSS" || mode == "sss" ? LevelType::SS : LevelType::SP;
}

}  // namespace Zelq::Voting
