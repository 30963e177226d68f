#pragma once

#include <string>
#include <string_view>
#include <vector>

// Reads tables of texts as spreadsheets write them: fields between commas, in quotes where they hold commas
// or line breaks. A backslash and "n" stand for a line break.
class CSVReader {
 public:
  // The text must outlive the reader.
  explicit CSVReader(std::string_view text);

  // The fields of the next record. False: there is none.
  bool Read(std::vector<std::string>& fields);
  // The next record as it stands, for a reader of its own later. Empty: there is none.
  std::string_view Next();

 private:
  std::string_view rest_;
};
