#include "words/Levels.h"

#include <algorithm>
#include <cstdint>
#include <map>
#include <sstream>
#include <stdexcept>

namespace {

struct Stage {
  int from;
  size_t letters, words;
};
constexpr Stage stages[] = {{1, 3, 2},  {4, 4, 3},   {11, 4, 4},  {21, 5, 4},  {31, 5, 5},  {55, 5, 6},
                            {79, 6, 6}, {115, 6, 7}, {157, 6, 8}, {193, 7, 7}, {229, 7, 8}, {277, 7, 9}};

Stage StageOf(int number) {
  return *std::ranges::find_if(std::rbegin(stages), std::rend(stages),
                               [&](const Stage& each) { return each.from <= number; });
}

// Stands in for chance, and is the same with every compiler.
uint32_t Lot(const std::string& text, int draw) {
  uint32_t hash = 2166136261U;
  for (const char each : std::to_string(draw) + text + '.')
    hash = (hash ^ static_cast<uint8_t>(each)) * 16777619U;
  return hash >> 8;
}

void SortBy(std::vector<std::string>& words, auto rank) {
  std::ranges::sort(words, {}, [&](const std::string& word) { return std::pair(rank(word), word); });
}

std::string Sorted(std::string letters) {
  std::ranges::sort(letters);
  return letters;
}

std::string Capitals(std::string text) {
  for (char& each : text) each = static_cast<char>(each - 'a' + 'A');
  return text;
}

// In either direction.
bool CanBeReadAround(const std::string& letters, const std::string& word) {
  const std::string round = letters + letters, back(round.rbegin(), round.rend());
  return round.find(word) != std::string::npos || back.find(word) != std::string::npos;
}

bool IsFit(const std::string& letters, const std::vector<std::string>& unfit) {
  return std::ranges::none_of(unfit, [&](const std::string& word) { return CanBeReadAround(letters, word); });
}

// So that neither the longest word nor an unfit one can be read off the wheel.
std::string Mixed(const std::string& word, const std::vector<std::string>& unfit) {
  std::string letters = word;
  for (int draw = 0; draw < 100; ++draw) {
    for (size_t i = letters.size(); i > 1; --i) std::swap(letters[i - 1], letters[Lot(letters, draw) % i]);
    if (!CanBeReadAround(letters, word) && IsFit(letters, unfit)) break;
  }
  return letters;
}

class Composer {
 public:
  Composer(const Vocabulary& words, int levels) : words_(words), last_(levels) {}

  WordLevel Compose(int number) {
    const Stage stage = StageOf(number);
    for (const std::string& longest : WheelWords(number, stage.letters)) {
      const std::vector<std::string> choice = WordsWithin(longest, number);
      if (choice.size() < stage.words) continue;
      const std::vector<std::string> unfit = UnfitWithin(longest);
      const std::string letters = Mixed(longest, unfit);
      if (!IsFit(letters, unfit)) continue;
      const std::optional<Crossword> board = Crossword::Weave(choice, stage.words);
      if (!board) continue;
      usedLetters_.insert(Sorted(longest));
      for (const PlacedWord& word : board->words) uses_[word.text].push_back(number);
      return {number, letters, unfit, *board};
    }
    throw std::runtime_error("no words are left for level " + std::to_string(number));
  }

 private:
  std::vector<std::string> UnfitWithin(const std::string& letters) const {
    std::vector<std::string> found;
    std::ranges::copy_if(words_.unfit, std::back_inserter(found),
                         [&](const std::string& word) { return CanBeDrawn(word, letters); });
    return found;
  }

  // Favourites first, or in every second of the later levels last, so that there are some to the end. Forms
  // such as "walked" come after other words.
  std::vector<std::string> WheelWords(int number, size_t letters) {
    constexpr const char* finale = "glamour";
    if (number == last_) return {finale};
    const int favourite = letters < 5 || number % 2 == 0 ? 0 : 3;
    std::vector<std::string> found;
    for (const std::string& word : words_.common) {
      if (word.size() == letters && word != finale && !usedLetters_.contains(Sorted(word)))
        found.push_back(word);
    }
    SortBy(found, [&](const std::string& word) {
      const bool isForm = word.ends_with("ed") || word.ends_with("ing") || word.ends_with("est");
      return std::pair(words_.favourites.contains(word) ? favourite : isForm ? 2 : 1, Lot(word, number));
    });
    return found;
  }

  // The longest word, then long ones before short ones and fresh ones before those that were met already.
  std::vector<std::string> WordsWithin(const std::string& longest, int number) {
    constexpr int recentLevels = 8;
    std::vector<std::string> found;
    for (const std::string& word : words_.common) {
      if (word == longest || !CanBeDrawn(word, longest)) continue;
      const std::vector<int>& uses = uses_[word];
      if (uses.empty() || uses.back() < number - recentLevels) found.push_back(word);
    }
    SortBy(found, [&](const std::string& word) {
      return std::ssize(uses_[word]) - 2 * std::ssize(word) + Lot(word, number) % 5;
    });
    found.insert(found.begin(), longest);
    return found;
  }

  const Vocabulary& words_;
  int last_;
  std::set<std::string> usedLetters_;
  std::map<std::string, std::vector<int>> uses_;
};

void Check(const std::vector<WordLevel>& levels, const Vocabulary& words) {
  std::set<std::string> ids, wheels;
  for (const WordLevel& level : levels) {
    const auto demand = [&](bool holds, const std::string& otherwise) {
      if (!holds) throw std::runtime_error("word level " + std::to_string(level.number) + ": " + otherwise);
    };
    demand(ids.insert(level.Id()).second, "its id is taken");
    demand(wheels.insert(Sorted(level.letters)).second, "its letters come twice");
    demand(level.board.IsSound(), "its grid is no crossword");
    demand(Sorted(level.board.words[0].text) == Sorted(level.letters), "no word uses the whole wheel");
    std::set<std::string> texts;
    for (const PlacedWord& word : level.board.words) {
      demand(texts.insert(word.text).second, word.text + " comes twice");
      demand(words.known.contains(word.text) && CanBeDrawn(word.text, level.letters),
             word.text + " can't be drawn");
    }
  }
}

}  // namespace

std::string WordLevel::Id() const { return "level_" + std::to_string(1000 + number).substr(1); }

std::string WordLevel::Json() const {
  std::ostringstream json;
  json << std::boolalpha << R"({"id":")" << Id() << R"(","type":)" << (IsList() ? 1 : 0) << R"(,"letters":")"
       << Capitals(letters) << R"(","unfit":[)";
  for (const std::string& word : unfit) json << (&word == &unfit[0] ? "\"" : ",\"") << Capitals(word) << '"';
  json << ']';
  if (!IsList()) json << R"(,"rowCount":)" << board.rows << R"(,"colCount":)" << board.columns;
  json << R"(,"words":[)";
  for (size_t i = 0; i < board.words.size(); ++i) {
    const PlacedWord& word = board.words[i];
    const bool hasCoins = HasCoins() && i == 1;
    json << (i > 0 ? "," : "") << "\n"
         << R"({"word":")" << Capitals(word.text) << '"';
    if (IsList()) {
      json << R"(,"awardCoins":)" << hasCoins << '}';
      continue;
    }
    json << R"(,"vertical":)" << word.vertical << R"(,"rowIndex":)" << word.row << R"(,"colIndex":)"
         << word.column << R"(,"coinIndices":[)";
    for (size_t letter = 0; hasCoins && letter < word.text.size(); ++letter)
      json << (letter > 0 ? "," : "") << letter;
    json << "]}";
  }
  json << "]}\n";
  return json.str();
}

std::vector<WordLevel> MakeLevels(const Vocabulary& words, int count) {
  Composer composer(words, count);
  std::vector<WordLevel> levels;
  for (int number = 1; number <= count; ++number) levels.push_back(composer.Compose(number));
  Check(levels, words);
  return levels;
}
