#include "minigames/wordconnect/Dictionary.h"

#include <algorithm>
#include <fstream>
#include <iterator>

#include "base/Jobs.h"
#include "base/Text.h"
#include "engine/Resources.h"

namespace ZelqPlugin::WordConnect {

Dictionary::Words Dictionary::WordsOf(std::string_view wordFileContents) {
  Words words = Split(wordFileContents, "\n");
  for (std::string& word : words) word = ToLower(Trim(word));
  std::erase(words, "");
  if (!std::ranges::is_sorted(words)) std::ranges::sort(words);
  return words;
}

void Dictionary::Load(std::string_view wordFile) {
  const auto read = std::make_shared<Words>();
  Jobs::Run(
      [read, path = Resources::File(wordFile, {".txt"})] {
        std::ifstream file(path);
        *read = WordsOf(std::string(std::istreambuf_iterator<char>(file), {}));
      },
      [read, wanted = std::weak_ptr(allWords_)] {
        if (const auto words = wanted.lock()) *words = std::move(*read);
      });
}

bool Dictionary::IsValidWord(std::string_view word) const {
  return std::ranges::binary_search(*allWords_, ToLower(word));
}

}  // namespace ZelqPlugin::WordConnect
