#include "ui/CSVReader.h"

#include "base/Text.h"

CSVReader::CSVReader(std::string_view text) : rest_(text) {
  constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
  if (rest_.starts_with(byteOrderMark)) rest_.remove_prefix(byteOrderMark.size());
}

std::optional<std::string> CSVReader::ReadLine() {
  if (rest_.empty()) return std::nullopt;
  const size_t lineFeed = std::min(rest_.find('\n'), rest_.size());
  const size_t end = std::min(rest_.substr(0, lineFeed).find('\r'), lineFeed);
  std::string line = Replace(rest_.substr(0, end), "\\n", "\n");
  const size_t ending = rest_.substr(end, 2) == "\r\n" ? 2 : 1;
  rest_.remove_prefix(std::min(end + ending, rest_.size()));
  return line;
}

bool CSVReader::Read(std::vector<std::string>& fields) {
  // Fields that are there already keep their memory.
  size_t count = 0;
  const auto add = [&](std::string_view field) {
    if (count == fields.size()) fields.emplace_back();
    fields[count++] = field;
  };
  while (!rest_.empty() && static_cast<unsigned char>(rest_.front()) < 0x20) rest_.remove_prefix(1);
  std::optional<std::string> first = ReadLine();
  if (!first) return fields.clear(), false;

  std::string line = std::move(*first);
  size_t start = 0;
  bool quoted = false;
  for (size_t i = 0;; ++i) {
    while (!quoted && i < line.size() && line[i] != ',' && line[i] != '"') ++i;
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
      add(Replace(std::string_view(line).substr(start, i - start), "\"\"", "\""));
      quoted = false;
      if (line.compare(i + 1, 1, ",") == 0) ++i;
      start = i + 1;
    } else if (!quoted && line[i] == '"') {
      quoted = true;
      start = i + 1;
    } else if (!quoted && line[i] == ',') {
      add(std::string_view(line).substr(start, i - start));
      start = i + 1;
    }
  }
  if (start < line.size()) add(std::string_view(line).substr(start));
  fields.resize(count);
  return true;
}
