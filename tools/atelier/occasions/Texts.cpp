#include "content/Customers.h"
#include "content/TextTable.h"
#include "occasions/Makers.h"

std::string TextsOf(const Occasion& occasion, const OccasionLevels& levels) {
  TextTable texts;
  texts.SetLanguages(TextTable::RowsOf(TEXTS_FOLDER "/core.csv").front());
  Interpreter interpreter;
  const auto add = [&](const std::string& titleKey, const std::string& storyKey, const Customer& english) {
    TextTable::Fields titles{titleKey}, stories{storyKey};
    for (const std::string& language : texts.head()) {
      if (language == "KEY") continue;
      const auto [title, story] = interpreter.Speak(language, english);
      titles.push_back(TextTable::Quoted(title));
      stories.push_back(TextTable::Quoted(story));
    }
    texts.Add(titles);
    texts.Add(stories);
  };

  const std::string stem = occasion.IsEvent() ? "se_" : "mpc_";
  add(occasion.IsEvent() ? "specialevents" : "specialchallenges", stem + "description",
      {occasion.title, occasion.description});
  for (const OccasionLevel& each : levels) {
    const std::string id = std::to_string(each.level.id);
    add(stem + "eventname_" + id, stem + "eventdescription_" + id, {each.title, each.description});
  }
  interpreter.TellWhatIsMissing();
  return texts.Csv();
}
