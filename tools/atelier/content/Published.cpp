#include "content/Published.h"

#include <fstream>

#include "content/ItemList.h"
#include "content/LevelOrder.h"
#include "content/Places.h"
#include "content/Prices.h"
#include "content/Worlds.h"
#include "work/Files.h"

static std::string PathOf(const std::string& list) { return PUBLISHED_FOLDER "/" + list + ".txt"; }

std::vector<std::string> PublishedLines(const std::string& list) {
  std::vector<std::string> lines;
  std::ifstream file(PathOf(list));
  for (std::string line; std::getline(file, line);)
    if (!line.empty()) lines.push_back(line);
  return lines;
}

void WritePublished(const std::string& list, const std::string& text) { WriteIfChanged(PathOf(list), text); }

void Publish(const Order& order) {
  constexpr struct {
    const char* name;
    void (*publish)();
  } lists[] = {{"hair", PublishHair},
               {"items", PublishItems},
               {"levels", PublishLevels},
               {"places", PublishPlaces},
               {"prices", PublishPrices}};
  for (const auto& list : lists)
    if (order.Wants(list.name)) list.publish();
}
