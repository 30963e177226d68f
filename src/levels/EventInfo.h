#pragma once

#include <array>
#include <list>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/Categories.h"
#include "core/data/GameTypes.h"

class Json;
struct Table;

// One level as the player has played it, and the look that is being put together: an item for each category,
// and several accessories and jewels at once, each on a place of its own. Only the first part is saved.
class EventInfo {
 public:
  int eventID = 0;
  int multiplayerOfflineID = 0;
  MyGame::EventCategory type = MyGame::EventCategory::StyleDiary;
  MyGame::Category currentCat = MyGame::Category::Dress;
  int Model_No = 0;
  bool isCracked = false;  // completed
  float score = 0;         // the best one
  // What is worn, oldest first.
  std::vector<int> AccessoryToBeCleared, JewelleryToBeCleared;
  FIELDS(eventID, multiplayerOfflineID, type, currentCat, Model_No, isCracked, score, AccessoryToBeCleared,
         JewelleryToBeCleared)

  // As versions before 6.0 kept it. Throws when something is missing.
  static EventInfo Deserialise(const Json& old);
  Json Serialise() const;

  // ---- The level
  void levelComplete(float newScore);
  void ResetLevel();
  int GetlevelOrderIndex(GameMode gameMode) const;

  // ---- The look. Items go by their numbers; -1 is none
  using Category = MyGame::Category;
  Category SelectedCategory() const { return selectedCategory_; }
  int SelectedItemIndex() const { return selectedItemIndex_; }
  void setValues(const Table& row);
  void setValues(Category category, int index);
  void SetCatValue(Category category, int index);
  int getDressIndex(Category category) const;
  void ResetItemId();
  // Undressed; the companion stays.
  void setBackToDefault();

  // ---- Accessories and jewellery, by the place where they are worn
  using Places = std::map<std::string, int, std::less<>>;
  const Places& GetAccList() const { return accessories_; }
  const Places& GetJwlList() const { return jewellery_; }
  void RemoveSpecificItem(Category category, std::string_view placement);
  // Takes off what the player only tried on.
  void RemoveLockedAsset(Category category);

  // ---- Hair colours: "color_12"; "none" for the hair's own
  void SetHairColorValue(std::string_view colorName);
  std::string GetHairColorValue() const { return hairColorName_.empty() ? "color_1" : hairColorName_; }

  // ---- Names of items: "hair_5", "hair/hair_5"
  std::string GetOutfitID(Category category) const;
  static std::string GetMultipleItemData(Category category, int index);
  std::string GetPath(Category category) const;

 private:
  // The places and the worn items of a category that can be worn several times.
  struct Worn {
    Places& places;
    std::vector<int>& items;
  };
  Worn WornOf(Category category);
  void TakeOff(Category category, std::string_view placement);

  std::array<int, Categories::count> items_{};
  std::string hairColorName_;
  Category selectedCategory_ = Category::Dress;
  int selectedItemIndex_ = 0;
  Places accessories_, jewellery_;
};

// A look stays where it is while others are added and sorted.
using EventInfos = std::list<EventInfo>;
