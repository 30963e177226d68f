#include <algorithm>

#include "content/Levels.h"
#include "content/Tables.h"
#include "content/TextTable.h"
#include "work/Files.h"

void WriteTexts(const std::filesystem::path& folder) {
  TextTable texts;
  std::vector<std::filesystem::path> files;
  for (const auto& file : std::filesystem::directory_iterator(TEXTS_FOLDER)) files.push_back(file.path());
  std::ranges::sort(files);
  for (const auto& file : files) texts.AddFile(file);

  for (Mode mode : modes) {
    const std::string prefix = TextPrefixOf(mode);
    for (const GameLevel& level : Levels(mode)) {
      const std::string id = std::to_string(level.id);
      texts.AddEnglish(prefix + "eventname_" + id, level.line->title);
      texts.AddEnglish(prefix + "eventdescription_" + id, Told(*level.line));
    }
  }
  WriteIfChanged(folder / "texts/all.csv", texts.Csv());
}
