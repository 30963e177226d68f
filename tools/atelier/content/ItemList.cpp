#include "content/ItemList.h"

#include <set>
#include <sstream>
#include <stdexcept>

#include "content/Published.h"

static std::string WordsOf(const GameItem& item) {
  std::string words;
  for (const std::string& tag : item.tags) words += (words.empty() ? "" : " ") + tag;
  return words;
}

const ItemList& PublishedItems() {
  static const auto items = [] {
    ItemList all;
    for (const std::string& line : PublishedLines("items")) {
      std::istringstream text(line);
      std::string id, words;
      char tag = 'a';
      text >> id >> tag >> std::ws;
      std::getline(text, words);
      all[id] = {tag - 'a', words};
    }
    return all;
  }();
  return items;
}

std::optional<int> PublishedPackOf(const std::string& id) {
  const auto found = PublishedItems().find(id);
  return found == PublishedItems().end() ? std::nullopt : std::optional(found->second.pack);
}

void ExpectAll(const ItemList& published, const std::vector<GameItem>& items) {
  std::set<std::string> ids;
  for (const GameItem& item : items) ids.insert(item.Id());
  const auto wasOf = [&](const GameItem& item, const std::string& words) {
    const auto found = published.find(item.Id());
    return found != published.end() && found->second.words == words;
  };
  for (const GameItem& item : items) {
    const auto found = published.find(item.Id());
    if (found == published.end() || found->second.words == WordsOf(item)) continue;
    const std::string& words = found->second.words;
    const std::string owned = item.theme + ": players own \"" + words + "\" as " + item.Id();
    const GameItem* twin = nullptr;
    for (const GameItem& other : items) {
      if (other.category != item.category) continue;
      const bool isOnShelf = other.theme == item.theme && other.model == item.model;
      if (isOnShelf && WordsOf(other) == words && !wasOf(other, words))
        throw std::invalid_argument(owned + ", and now it is " + other.Id() +
                                    ": new lines go to the end of their kind, and none may go");
      const bool isForSame = other.FittedTo() == item.FittedTo() && other.exclusiveIn == item.exclusiveIn;
      if (isForSame && wasOf(other, words) && WordsOf(other) == words) twin = &other;
    }
    if (twin) throw std::invalid_argument(owned + " and as " + twin->Id() + ": mend both");
  }
  for (const auto& [id, item] : published)
    if (!ids.contains(id))
      throw std::invalid_argument("players own " + id + ", \"" + item.words + "\", and it is gone");
}

void PublishItems() {
  std::string text;
  for (const GameItem& item : Catalogue()) text += item.Id() + ' ' + item.Tag() + ' ' + WordsOf(item) + '\n';
  WritePublished("items", text);
}
