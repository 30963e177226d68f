#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace ZelqPlugin::WordConnect {

// All words that count. It knows none until a worker has read its file.
class Dictionary {
 public:
  void Load(std::string_view wordFile);
  bool IsLoaded() const { return !allWords_->empty(); }
  bool IsValidWord(std::string_view word) const;

  // Sorted, in small letters.
  using Words = std::vector<std::string>;
  static Words WordsOf(std::string_view wordFileContents);

 private:
  std::shared_ptr<Words> allWords_ = std::make_shared<Words>();
};

}  // namespace ZelqPlugin::WordConnect
