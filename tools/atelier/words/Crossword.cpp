#include "words/Crossword.h"

#include <algorithm>
#include <map>
#include <set>

namespace {

using Place = std::pair<int, int>;  // row, column
using Letters = std::map<Place, char>;

Place Along(const PlacedWord& word, int steps, int aside = 0) {
  return word.vertical ? Place{word.row + steps, word.column + aside}
                       : Place{word.row + aside, word.column + steps};
}
int LengthOf(const PlacedWord& word) { return static_cast<int>(word.text.size()); }

Letters LettersOf(const Crossword& board) {
  Letters letters;
  for (const PlacedWord& word : board.words) {
    for (int i = 0; i < LengthOf(word); ++i) letters[Along(word, i)] = word.text[i];
  }
  return letters;
}

// How many words it would cross there; 0 also when it would touch or cover one.
int Crossings(const PlacedWord& word, const Letters& letters) {
  if (letters.contains(Along(word, -1)) || letters.contains(Along(word, LengthOf(word)))) return 0;
  int crossings = 0;
  for (int i = 0; i < LengthOf(word); ++i) {
    if (const auto there = letters.find(Along(word, i)); there != letters.end()) {
      if (there->second != word.text[i] || letters.contains(Along(word, i + 1))) return 0;
      ++crossings;
    } else if (letters.contains(Along(word, i, -1)) || letters.contains(Along(word, i, 1))) {
      return 0;
    }
  }
  return crossings;
}

Crossword With(Crossword board, const PlacedWord& added) {
  const int down = std::max(0, -added.row), right = std::max(0, -added.column);
  board.words.push_back(added);
  for (PlacedWord& word : board.words) {
    word.row += down;
    word.column += right;
    const auto [row, column] = Along(word, LengthOf(word) - 1);
    board.rows = std::max(board.rows, row + 1);
    board.columns = std::max(board.columns, column + 1);
  }
  return board;
}

// Lower for boards whose cells can be larger, and that have fewer gaps. The screen has more room across.
int Sprawl(const Crossword& board) {
  return 3 * std::max(board.rows * 8, board.columns * 7) + board.rows * board.columns +
         4 * static_cast<int>(LettersOf(board).size());
}

void AddEveryWay(const Crossword& board, const std::string& text, std::vector<Crossword>& ways) {
  const Letters letters = LettersOf(board);
  for (const auto& [place, letter] : letters) {
    for (int i = 0; i < std::ssize(text); ++i) {
      if (text[i] != letter) continue;
      for (const PlacedWord& word : {PlacedWord{text, place.first - i, place.second, true},
                                     PlacedWord{text, place.first, place.second - i, false}}) {
        if (Crossings(word, letters) == 0) continue;
        Crossword way = With(board, word);
        if (std::max(way.rows, way.columns) <= Crossword::longestSide) ways.push_back(std::move(way));
      }
    }
  }
}

void KeepTheBest(std::vector<Crossword>& boards) {
  constexpr size_t most = 24;
  std::multimap<int, Crossword> ranked;
  for (Crossword& each : boards) ranked.emplace(Sprawl(each), std::move(each));
  boards.clear();
  for (auto& [sprawl, each] : ranked) {
    if (boards.size() < most) boards.push_back(std::move(each));
  }
}

std::multiset<std::string> RunsOf(const Letters& letters) {
  std::multiset<std::string> runs;
  for (const auto& [place, letter] : letters) {
    for (const bool vertical : {false, true}) {
      PlacedWord run{"", place.first, place.second, vertical};
      if (letters.contains(Along(run, -1))) continue;
      while (letters.contains(Along(run, LengthOf(run)))) run.text += letters.at(Along(run, LengthOf(run)));
      if (run.text.size() > 1) runs.insert(run.text);
    }
  }
  return runs;
}

void RemovePiece(Letters& letters, Place from) {
  if (letters.erase(from) == 0) return;
  for (const auto& [down, right] : {Place{0, 1}, {1, 0}, {0, -1}, {-1, 0}})
    RemovePiece(letters, {from.first + down, from.second + right});
}

}  // namespace

std::optional<Crossword> Crossword::Weave(const std::vector<std::string>& choice, size_t count) {
  std::vector<Crossword> boards{With({}, {choice[0]}), With({}, {.text = choice[0], .vertical = true})};
  for (size_t next = 1; next < choice.size() && boards[0].words.size() < count; ++next) {
    std::vector<Crossword> ways;
    for (const Crossword& each : boards) AddEveryWay(each, choice[next], ways);
    KeepTheBest(ways);
    if (!ways.empty()) boards = std::move(ways);
  }
  return boards[0].words.size() == count ? std::optional(boards[0]) : std::nullopt;
}

bool Crossword::IsSound() const {
  std::multiset<std::string> texts;
  for (const PlacedWord& word : words) texts.insert(word.text);
  Letters letters = LettersOf(*this);
  const bool isWithin = std::ranges::all_of(letters, [&](const auto& each) {
    const auto [row, column] = each.first;
    return row >= 0 && row < rows && column >= 0 && column < columns;
  });
  if (!isWithin || std::max(rows, columns) > longestSide || RunsOf(letters) != texts) return false;
  RemovePiece(letters, letters.begin()->first);
  return letters.empty();
}
