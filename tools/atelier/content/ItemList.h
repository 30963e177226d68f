#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "content/Catalogue.h"

// Players own things by their ids, and games that are in use look for them in the archives that they know.
// The list items.txt has a line for each thing, with the tag of its archive and the words that it was made
// from:
//   dress_101 a pencil wool navy boat short belt cognac

struct PublishedItem {
  int pack;
  std::string words;
};
using ItemList = std::map<std::string, PublishedItem>;  // by their ids
const ItemList& PublishedItems();
void PublishItems();

// Which of its shelf's packs (GameItem::pack) holds an item that has been published.
std::optional<int> PublishedPackOf(const std::string& id);

// Words may be mended. But throws when a published thing is gone, or lies under another number.
void ExpectAll(const ItemList& published, const std::vector<GameItem>& items);
