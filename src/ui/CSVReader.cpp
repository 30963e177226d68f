#include "ui/CSVReader.h"

#include "base/Text.h"

CSVReader::CSVReader(std::string_view text) : rest_(text) {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  if (rest_.starts_with(byteOrderMark)) rest_.remove_prefix(byteOrderMark.size());
}

std::optional<std::string> CSVReader::ReadLine() {
  if (rest_.empty()) return std::nullopt;
  const size_t end = std::min(rest_.find_first_of("\r\n"), rest_.size());
  std::string line = Replace(rest_.substr(0, end), "\\n", "\n");
  const size_t ending = rest_.substr(end, 2) == "\r\n" ? 2 : 1;
  rest_.remove_prefix(std::min(end + ending, rest_.size()));
  return line;
}

bool CSVReader::Read(std::vector<std::string>& fields) {
  fields.clear();
  while (!rest_.empty() && static_cast<unsigned char>(rest_.front()) < 0x20) rest_.remove_prefix(1);
  std::optional<std::string> first = ReadLine();
  if (!first) return false;

  std::string line = std::move(*first);
  size_t start = 0;
  bool quoted = false;
  for (size_t i = 0;; ++i) {
    if (i == line.size()) {
      if (!quoted) break;
      const std::optional<std::string> more = ReadLine();
      if (!more) return fields.clear(), false;
      line += '\n' + *more;
    }
    if (quoted && line[i] == '"') {
      if (line.compare(i, 2, "\"\"") == 0) {
        ++i;
        continue;
      }
      fields.push_back(Replace(std::string_view(line).substr(start, i - start), "\"\"", "\""));
      quoted = false;
      if (line.compare(i + 1, 1, ",") == 0) ++i;
      start = i + 1;
    } else if (!quoted && line[i] == '"') {
      quoted = true;
      start = i + 1;
    } else if (!quoted && line[i] == ',') {
      fields.push_back(line.substr(start, i - start));
      start = i + 1;
    }
  }
  if (start < line.size()) fields.push_back(line.substr(start));
  return true;
}
