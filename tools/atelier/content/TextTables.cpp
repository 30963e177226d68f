#include <algorithm>
#include <fstream>
#include <set>
#include <stdexcept>

#include "content/Levels.h"
#include "content/Tables.h"

namespace {

using Fields = std::vector<std::string>;

// The fields of a row as they stand there, in their quotes.
Fields Split(const std::string& row) {
  Fields fields(1);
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

std::string Quoted(const std::string& text) {
  if (text.find_first_of(",\"") == std::string::npos) return text;
  std::string quoted = "\"";
  for (char c : text) quoted += c == '"' ? "\"\"" : std::string(1, c);
  return quoted + '"';
}

// One table of all texts. The game wants a text in every language: what isn't translated is in English.
class TextTable {
 public:
  explicit TextTable(const std::filesystem::path& file) : csv_(file) {}

  void AddFile(const std::filesystem::path& file) {
    std::ifstream rows(file);
    std::string row;
    std::getline(rows, row);
    if (columns_ == 0) csv_ << row << '\n';
    const size_t columns = Split(row).size();
    if (columns_ != 0 && columns != columns_)
      throw std::invalid_argument(file.string() + " has other languages");
    columns_ = columns;
    while (std::getline(rows, row))
      if (!row.empty()) Add(Split(row));
  }

  void Add(Fields fields) {
    if (fields.size() < 2 || fields.size() > columns_) throw std::invalid_argument("text " + fields[0]);
    if (!keys_.insert(fields[0]).second) throw std::invalid_argument("there are two texts " + fields[0]);
    fields.resize(columns_);
    for (std::string& field : fields)
      if (field.empty()) field = fields[1];
    csv_ << fields[0];
    for (size_t i = 1; i < fields.size(); ++i) csv_ << ',' << fields[i];
    csv_ << '\n';
  }

 private:
  std::ofstream csv_;
  size_t columns_ = 0;
  std::set<std::string> keys_;
};

}  // namespace

void WriteTexts(const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder / "texts");
  TextTable texts(folder / "texts/all.csv");
  std::vector<std::filesystem::path> files;
  for (const auto& file : std::filesystem::directory_iterator(TEXTS_FOLDER)) files.push_back(file.path());
  std::ranges::sort(files);
  for (const auto& file : files) texts.AddFile(file);

  for (Mode mode : modes) {
    const std::string prefix = TextPrefixOf(mode);
    for (const GameLevel& level : Levels(mode)) {
      const std::string id = std::to_string(level.id);
      texts.Add({prefix + "eventname_" + id, Quoted(level.line->title)});
      texts.Add({prefix + "eventdescription_" + id, Quoted(level.line->description)});
      texts.Add({prefix + "wish_" + id, Quoted(level.line->wish)});
    }
  }
}
