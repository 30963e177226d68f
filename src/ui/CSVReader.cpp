#include "ui/CSVReader.h"

#include <algorithm>

// Line breaks of every kind as one character.
static std::string WithPlainBreaks(std::string_view record) {
  std::string text;
  text.reserve(record.size());
  for (size_t i = 0; i < record.size(); ++i) {
    const std::string_view pair = record.substr(i, 2);
    if (pair == "\r\n" || pair == "\\n") ++i;
    text.push_back(pair == "\\n" || record[i] == '\r' ? '\n' : record[i]);
  }
  return text;
}

CSVReader::CSVReader(std::string_view text) : rest_(text) {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  if (rest_.starts_with(byteOrderMark)) rest_.remove_prefix(byteOrderMark.size());
}

std::string_view CSVReader::Next() {
  const auto isVisible = [](char each) { return static_cast<unsigned char>(each) >= 0x20; };
  rest_.remove_prefix(static_cast<size_t>(std::ranges::find_if(rest_, isVisible) - rest_.begin()));
  std::ptrdiff_t quotes = 0;
  for (size_t line = 0; line < rest_.size();) {
    const size_t lineFeed = std::min(rest_.find('\n', line), rest_.size());
    const size_t end = std::min(rest_.substr(0, lineFeed).find('\r', line), lineFeed);
    quotes += std::ranges::count(rest_.substr(line, end - line), '"');
    const bool isComplete = quotes % 2 == 0;
    if (isComplete) {
      const std::string_view record = rest_.substr(0, end);
      rest_.remove_prefix(end);
      return record;
    }
    line = end + 1;
  }
  // There is none, or quotes that nobody closed hold the rest of the file.
  return rest_ = {};
}

bool CSVReader::Read(std::vector<std::string>& fields) {
  fields.clear();
  const std::string text = WithPlainBreaks(Next());
  for (size_t at = 0; at < text.size(); ++at) {
    const size_t end = std::min(text.find_first_of(",\"", at), text.size());
    if (end == text.size() || text[end] == ',') {
      fields.push_back(text.substr(at, end - at));
      at = end;
      continue;
    }
    std::string& field = fields.emplace_back();
    for (at = end + 1; at < text.size(); ++at) {
      if (text[at] == '"' && text.compare(at++, 2, "\"\"") != 0) break;
      field.push_back(text[at]);
    }
    // Behind the closing quote, where a comma is passed over too.
    if (text.compare(std::min(at, text.size()), 1, ",") != 0) --at;
  }
  return !text.empty();
}
