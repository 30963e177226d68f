/*
 * Writes a list of which archive holds which item numbers, taken from the catalogue, and looks
 * packs up in it by item id. The list is parsed once, at the first question, so what
 * PublishArchives writes later in the same run does not change the answers.
 */
#include "content/ArchiveList.h"

#include <map>
#include <set>
#include <sstream>

#include "content/Catalogue.h"
#include "content/Published.h"

std::optional<int> PublishedPackOf(const std::string& id) {
  static const auto packs = [] {
    std::map<std::string, int> all;
    for (const std::string& line : PublishedLines("archives")) {
      std::istringstream words(line);
      std::string theme, category;
      char tag = 0;
      words >> theme >> category >> tag;
      // The key is an id without the theme: "BossLady dress b 101" makes dress_101 lie in pack 1.
      for (std::string number; words >> number;) all[category + "_" + number] = tag - 'a';
    }
    return all;
  }();
  const auto found = packs.find(id);
  return found == packs.end() ? std::nullopt : std::optional(found->second);
}

void PublishArchives() {
  std::map<std::string, std::set<int>> archives;
  for (const GameItem& item : Catalogue())
    archives[item.theme + " " + item.category + " " + item.Tag()].insert(item.number);
  std::ostringstream text;
  for (const auto& [archive, numbers] : archives) {
    text << archive;
    for (const int number : numbers) text << ' ' << number;
    text << '\n';
  }
  WritePublished("archives", text.str());
}
