#include "content/TextTable.h"

#include <algorithm>
#include <fstream>
#include <stdexcept>

namespace {

TextTable::Fields Split(const std::string& row) {
  TextTable::Fields fields(1);
  bool isQuoted = false;
  for (char c : row) {
    if (c == '"') isQuoted = !isQuoted;
    if (c == ',' && !isQuoted)
      fields.emplace_back();
    else
      fields.back() += c;
  }
  return fields;
}

}  // namespace

std::vector<TextTable::Fields> TextTable::RowsOf(const std::filesystem::path& file) {
  std::ifstream lines(file);
  std::vector<Fields> rows;
  for (std::string line; std::getline(lines, line);)
    if (!line.empty()) rows.push_back(Split(line));
  if (rows.empty()) throw std::invalid_argument(file.string() + " names no languages");
  return rows;
}

std::string TextTable::Quoted(const std::string& text) {
  if (text.find_first_of(",\"") == std::string::npos) return text;
  std::string quoted = "\"";
  for (char c : text) quoted += c == '"' ? "\"\"" : std::string(1, c);
  return quoted + '"';
}

void TextTable::SetLanguages(const Fields& head) {
  head_ = head;
  Write(head);
}

void TextTable::AddFile(const std::filesystem::path& file) {
  const std::vector<Fields> rows = RowsOf(file);
  if (head_.empty()) SetLanguages(rows.front());
  if (rows.front().size() != head_.size())
    throw std::invalid_argument(file.string() + " has other languages");
  for (size_t i = 1; i < rows.size(); ++i) {
    if (rows[i].size() != head_.size() || std::ranges::count(rows[i], "") > 0)
      throw std::invalid_argument("the text " + rows[i][0] + " in " + file.string() + " lacks a language");
    Add(rows[i]);
  }
}

void TextTable::Add(Fields fields) {
  if (fields.size() < 2 || fields.size() > head_.size()) throw std::invalid_argument("text " + fields[0]);
  if (!keys_.insert(fields[0]).second) throw std::invalid_argument("there are two texts " + fields[0]);
  fields.resize(head_.size());
  for (std::string& field : fields)
    if (field.empty()) field = fields[1];
  Write(fields);
}

void TextTable::Write(const Fields& fields) {
  for (const std::string& field : fields) csv_ += field + (&field == &fields.back() ? '\n' : ',');
}
