#include <algorithm>

#include "content/Customers.h"
#include "content/LevelLines.h"
#include "content/Tables.h"
#include "content/TextTable.h"
#include "work/Files.h"

// Customers' texts take most of the room, and the game reads them only in the player's language.
static std::string CustomersIn(const std::string& language, Interpreter& interpreter) {
  TextTable texts;
  texts.SetLanguages({"KEY", language});
  for (Mode mode : modes) {
    const std::string prefix = TextPrefixOf(mode);
    int id = 0;
    for (const LevelLine& level : LevelLines(mode)) {
      const auto [title, story] = interpreter.Speak(language, {level.title, Told(level)});
      texts.Add({prefix + "eventname_" + std::to_string(id), TextTable::Quoted(title)});
      texts.Add({prefix + "eventdescription_" + std::to_string(id++), TextTable::Quoted(story)});
    }
  }
  return texts.Csv();
}

void WriteTexts(const std::filesystem::path& folder) {
  TextTable texts;
  std::vector<std::filesystem::path> files;
  for (const auto& file : std::filesystem::directory_iterator(TEXTS_FOLDER))
    if (file.path().extension() == ".csv") files.push_back(file.path());
  std::ranges::sort(files);
  for (const auto& file : files) texts.AddFile(file);
  WriteIfChanged(folder / "texts/all.csv", texts.Csv());

  Interpreter interpreter;
  for (const std::string& language : texts.head())
    if (language != "KEY")
      WriteIfChanged(folder / "customers" / (language + ".csv"), CustomersIn(language, interpreter));
  interpreter.TellWhatIsMissing();
  WriteIfChanged(folder / "texts/occasions.txt", interpreter.Unspoken());
}
