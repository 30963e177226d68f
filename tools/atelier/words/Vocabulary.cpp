#include "words/Vocabulary.h"

#include <algorithm>
#include <sstream>

#include "work/Files.h"

namespace {

using Words = std::set<std::string>;

const std::filesystem::path dictionaries = "/usr/share/dict/scowl", notice = "/usr/share/doc/scowl/copyright",
                            ownLists = LISTS_FOLDER;

// The puzzle's letters have no accents: "café" is drawn as "cafe".
std::string WithoutAccents(std::string text) {
  constexpr std::pair<char, std::string_view> letters[] = {
      {'a', "áàâäå"}, {'c', "ç"}, {'e', "éèêë"}, {'i', "íìîï"}, {'n', "ñ"}, {'o', "óòôö"}, {'u', "úùûü"}};
  constexpr size_t bytes = std::string_view("é").size();
  for (const auto& [plain, accented] : letters) {
    for (size_t i = 0; i < accented.size(); i += bytes) {
      for (size_t at; (at = text.find(accented.substr(i, bytes))) != text.npos;)
        text.replace(at, bytes, 1, plain);
    }
  }
  return text;
}

Words ReadList(const std::filesystem::path& file) {
  Words words;
  std::istringstream lines(WithoutAccents(ReadWhole(file)));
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

// "english" has the words that are spelled alike everywhere. The greater its size, the rarer a list's words.
Words ReadDictionary(const std::string& spelling, int greatestSize) {
  Words words;
  for (const int size : {10, 20, 35, 40, 50, 55, 60}) {
    if (size <= greatestSize)
      words.merge(ReadList(dictionaries / (spelling + "-words." + std::to_string(size))));
  }
  return words;
}

bool CanBePlayed(const std::string& word) {
  return word.size() >= 3 && word.size() <= 7 &&
         std::ranges::all_of(word, [](char each) { return each >= 'a' && each <= 'z'; });
}

bool IsPlural(const std::string& word, const Words& known) {
  const auto without = [&](size_t letters) { return word.substr(0, word.size() - letters); };
  if (!word.ends_with('s') || word.ends_with("ss")) return false;
  return known.contains(without(1)) || (word.ends_with("es") && known.contains(without(2))) ||
         (word.ends_with("ies") && known.contains(without(3) + 'y'));
}

}  // namespace

Vocabulary Vocabulary::Read() {
  Vocabulary words{.favourites = ReadList(ownLists / "favourites.txt"), .notice = ReadWhole(::notice)};
  const Words unfit = ReadList(ownLists / "unfit.txt"), odd = ReadList(ownLists / "not-on-boards.txt");
  for (const std::string& word : unfit) words.unfit.insert(word.substr(0, word.find('*')));

  const Words everywhere = ReadDictionary("english", 60);
  words.known = everywhere;
  for (Words more :
       {ReadDictionary("american", 60), ReadDictionary("british", 60), ReadList(ownLists / "also-known.txt")})
    words.known.merge(more);
  std::erase_if(words.known,
                [&](const std::string& word) { return !CanBePlayed(word) || Names(unfit, word); });

  Words common = ReadDictionary("english", 20);
  common.insert(words.favourites.begin(), words.favourites.end());
  for (const std::string& word : common) {
    if (everywhere.contains(word) && words.known.contains(word) && !Names(odd, word) &&
        !IsPlural(word, words.known))
      words.common.push_back(word);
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
