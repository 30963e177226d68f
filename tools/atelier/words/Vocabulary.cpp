#include "words/Vocabulary.h"

#include <algorithm>
#include <sstream>

#include "work/Files.h"

namespace {

using Words = std::set<std::string>;

const std::filesystem::path dictionaries = "/usr/share/dict/scowl", notice = "/usr/share/doc/scowl/copyright",
                            ownLists = LISTS_FOLDER;

Words ReadList(const std::filesystem::path& file) {
  Words words;
  std::istringstream lines(ReadWhole(file));
  for (std::string line; std::getline(lines, line);) {
    if (line.starts_with('#')) continue;
    std::istringstream inLine(line);
    for (std::string word; inLine >> word;) words.insert(word);
  }
  return words;
}

bool Names(const Words& list, const std::string& word) {
  if (list.contains(word) || (word.ends_with('s') && list.contains(word.substr(0, word.size() - 1))))
    return true;
  for (size_t length = 1; length <= word.size(); ++length) {
    if (list.contains(word.substr(0, length) + '*')) return true;
  }
  return false;
}

// The greater its size, the rarer a list's words.
Words OfSizes(std::initializer_list<int> sizes) {
  const Words unfit = ReadList(ownLists / "unfit.txt");
  const auto isSmallLetter = [](char each) { return each >= 'a' && each <= 'z'; };
  Words words;
  for (const std::string list : {"english-words.", "american-words."}) {
    for (const int size : sizes) {
      for (const std::string& word : ReadList(dictionaries / (list + std::to_string(size)))) {
        if (word.size() >= 3 && word.size() <= 7 && std::ranges::all_of(word, isSmallLetter) &&
            !Names(unfit, word))
          words.insert(word);
      }
    }
  }
  return words;
}

bool IsPlural(const std::string& word, const Words& known) {
  const auto without = [&](size_t letters) { return word.substr(0, word.size() - letters); };
  if (!word.ends_with('s') || word.ends_with("ss")) return false;
  return known.contains(without(1)) || (word.ends_with("es") && known.contains(without(2))) ||
         (word.ends_with("ies") && known.contains(without(3) + 'y'));
}

}  // namespace

Vocabulary Vocabulary::Read() {
  Vocabulary words{.known = OfSizes({10, 20, 35, 40, 50, 55, 60}),
                   .favourites = ReadList(ownLists / "favourites.txt"),
                   .notice = ReadWhole(::notice)};
  const Words odd = ReadList(ownLists / "not-on-boards.txt");
  for (const std::string& word : OfSizes({10, 20})) {
    if (!Names(odd, word) && !IsPlural(word, words.known)) words.common.push_back(word);
  }
  return words;
}

bool CanBeDrawn(const std::string& word, std::string letters) {
  for (const char each : word) {
    const size_t place = letters.find(each);
    if (place == std::string::npos) return false;
    letters[place] = ' ';
  }
  return true;
}
