#include "home/SavedLooks.h"

#include <algorithm>
#include <cmath>

#include "base/Format.h"
#include "base/Text.h"
#include "core/data/ByMode.h"
#include "levels/LevelTexts.h"
#include "levels/Mode.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

using Game = ZelqGameConstants;

static int WholeOr0(std::string_view text) {
  const int64_t number = ParseWhole(text).value_or(0);
  return number == static_cast<int>(number) ? static_cast<int>(number) : 0;
}

std::optional<ProfileFile> ProfileFile::Parse(const std::string& filePath, GameMode gameMode) {
  const std::vector<std::string> parts = Split(Split(filePath, "/").back(), "_");
  if (parts.size() < 4) return {};
  const float score = ParseFloat(parts[2]).value_or(0);
  const bool hasLevel = ParseWhole(parts[1]).has_value();
  return ProfileFile{.gameMode = gameMode,
                     .filePath = filePath,
                     .sequence = WholeOr0(Split(parts[3], ".").front()),
                     .level = hasLevel ? Mode::Of(gameMode).PositionOf(WholeOr0(parts[1])) : 0,
                     .score = std::isfinite(score) ? score : 0};
}

std::vector<ProfileFile> ProfileFile::List(GameMode gameMode) {
  const std::string folder(Mode::Of(gameMode).photographs);
  std::vector<ProfileFile> files;
  for (const std::string& name : Files::Data().List(folder, ".bytes"))
    if (auto file = Parse(folder + "/" + name, gameMode)) files.push_back(*std::move(file));
  std::ranges::stable_sort(files, {}, &ProfileFile::sequence);
  return files;
}

int ProfileFile::LevelId() const { return Mode::Of(gameMode).LevelAt(level); }

std::string ProfileFile::Name() const {
  constexpr ByMode<const char*> modeKeys{"my_looks_sp", "my_looks_mp",     "my_looks_sss",
                                         "home_events", "vote_n_win_text", "home_challenge"};
  // The looks of an event outlast it, and the next one has other levels by the same ids: so none goes by its
  // event's own name for it.
  const std::string key = gameMode == GameMode::SpecialEvents ? Format("se_eventname_{0}", LevelId())
                                                              : LevelTexts::NameKey(gameMode, LevelId());
  return TextLocalization::Get(TextLocalization::Exists(key) ? key : modeKeys[gameMode]);
}

std::string ProfileFile::ScoreText() const {
  const bool isArabic = Contains(TextLocalization::CurrentLanguage(), "Arabic");
  const auto thousandths = static_cast<float>(std::nearbyint(score * 1000.0) / 1000);
  return Format(isArabic ? "{1}/10 {0}" : "{0} {1}/10",
                TextLocalization::Get(Game::ScoreVisibility ? "scoretext" : "startext"),
                LevelTexts::Score(thousandths));
}

Pixels ProfileFile::Read() const {
  constexpr int64_t leastSide = 9, longestSide = 4096;
  const std::string file = Files::Data().Read(filePath).value_or("");
  const auto [width, height] = Pictures::SizeOf(file);
  if (std::min(width, height) < leastSide || std::max(width, height) > longestSide) return {};
  Result<Pixels> picture = Pictures::Decode(file);
  return picture ? std::move(*picture) : Pixels{};
}

Pixels ProfileFile::Halved(const Pixels& picture) {
  constexpr size_t channels = 4;
  Pixels half{picture.width / 2, picture.height / 2, {}};
  const auto width = static_cast<size_t>(half.width), height = static_cast<size_t>(half.height);
  const size_t row = static_cast<size_t>(picture.width) * channels;
  half.bytes.resize(width * height * channels);
  uint8_t* to = half.bytes.data();
  for (size_t y = 0; y < height; ++y) {
    const uint8_t* from = picture.bytes.data() + 2 * y * row;
    for (size_t x = 0; x < width; ++x, from += channels)
      for (size_t c = 0; c < channels; ++c, ++from)
        *to++ = static_cast<uint8_t>((from[0] + from[channels] + from[row] + from[row + channels] + 2) / 4);
  }
  return half;
}
