#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "wardrobe/Item.h"

// An item as the game's tables name it, whatever it is drawn from. The packer of the archives and the tables
// both go by this list.
struct GameItem {
  std::string category;  // the first part of its id: "swim"
  int number = 0;
  std::string theme;        // "Beauty" for what suits all
  std::string exclusiveIn;  // of an exclusive collection's item: the theme that the game takes it for
  std::string model;        // "none" for places
  int pack = 0;             // which of its category's archives holds it

  // What is drawn: a thing of the wardrobe, or else the place, skin or underwear of this name.
  const Item* item = nullptr;
  std::string drawing;

  std::vector<std::string> tags, colours;  // as those of Item
  std::string madeFrom;                    // the id of the old thing that it was sewn from
  bool isCutUp = false;                    // and of that old thing: another was sewn from it
  std::string sameAs;  // the first id of the very thing that other themes have too; empty: none has it

  // The model whom it has to fit. Bags, pets and what is held are for everybody.
  std::string FittedTo() const;
  std::string Id() const { return category + "_" + std::to_string(number); }
  std::string Tag() const { return std::string(1, char('a' + pack)); }
  std::string Archive() const;
};

const std::vector<GameItem>& Catalogue();
const GameItem* FindItem(std::string_view id);
// Who stands beside the model until the player picks another.
const GameItem& DefaultCompanion();

// All categories in the game's own order, which is that of their numbers.
struct GameCategory {
  const char* name;   // of the enumeration, and of the inventory's file: "Beach"
  const char* table;  // of the layout's file: "innerwearTop"
  const char* word;   // in ids
};
std::span<const GameCategory> GameCategories();
std::string Lower(std::string text);

constexpr bool IsGarment(std::string_view category) {
  return category == "dress" || category == "top" || category == "bottom" || category == "swim";
}

// How many items of a category a level must offer: more of the clothes that make a look than of the rest.
int LeastOffered(std::string_view category);

// A level opens two neighbouring packs of those that there are.
constexpr int packsInLevel = 2;
int PacksOf(const std::string& theme, const std::string& category);
