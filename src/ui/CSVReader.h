#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Reads tables of texts as spreadsheets write them: fields between commas, in quotes where they hold commas
// or line breaks. A backslash and "n" stand for a line break.
class CSVReader {
 public:
  // The text must outlive the reader.
  explicit CSVReader(std::string_view text);

  // The fields of the next record; the list's memory is used again. False: there is none.
  bool Read(std::vector<std::string>& fields);

 private:
  std::optional<std::string> ReadLine();

  std::string_view rest_;
};
