#include <algorithm>
#include <stdexcept>

#include "content/TextTable.h"
#include "occasions/Makers.h"

std::string TextsOf(const Occasion& occasion, const OccasionLevels& levels) {
  static const std::vector<TextTable::Fields> titles = TextTable::RowsOf(TITLES_FILE);
  const auto found = std::ranges::find(titles, occasion.Archive(), [](const auto& row) { return row.front(); });
  if (found == titles.end()) throw std::invalid_argument(occasion.Archive() + " has no title");
  TextTable::Fields title = *found;
  title.front() = occasion.IsEvent() ? "specialevents" : "specialchallenges";

  TextTable texts;
  texts.SetLanguages(titles.front());
  texts.Add(title);
  const std::string stem = occasion.IsEvent() ? "se_" : "mpc_";
  texts.AddEnglish(stem + "description", occasion.description);
  for (const OccasionLevel& each : levels) {
    const std::string id = std::to_string(each.level.id);
    texts.AddEnglish(stem + "eventname_" + id, each.title);
    texts.AddEnglish(stem + "eventdescription_" + id, each.description);
  }
  return texts.Csv();
}
