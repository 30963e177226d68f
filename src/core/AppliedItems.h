#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/data/GameTypes.h"

// What the player's last scored look was made of, sorted by how each item came to them. Scoring fills it; the
// reports of the result screen and a look's entry for voting read it.
class AppliedItems {
 public:
  using Names = std::vector<std::string>;
  struct List {
    Names ids;
    Names placements;  // only of accessories and jewellery
    int Count() const { return static_cast<int>(ids.size()); }
    // With commas between; "none" when there is nothing.
    std::string Ids() const;
    std::string Placements() const;
  };
  struct Family {
    // `closet` has a price, and was the player's before the level.
    List free, locked, hot, perfect, closet;
    int Total() const;
  };
  struct Kinds {
    // An accessory or jewel that is free, or was bought in this level, is among the general ones too.
    Family general, accessories, jewelleries, recycled;
    List relevant, irrelevant, relevantFree, irrelevantFree;
  };

  Kinds applied;
  Names AllAppliedItemsList;

  // ---- While a look is scored
  // What was bought stays known.
  void ResetModelAppliedItem();
  // Without an item: the model's own hair or skin.
  void InitModelAppliedItem(std::string_view applied_Item, MyGame::Category category);
  void UpdateAllItemsList();

  // ---- Bought in this level, or unlocked by videos
  void UpdatePurchasedItem(std::string_view applied_Item) { purchased_.emplace_back(applied_Item); }
  void ResetPurchaseList() { purchased_.clear(); }

 private:
  void AddToItsFamily(List Family::*kind, const std::string& item, MyGame::Category category);
  void SortByRelevance(const std::string& item, bool isFree);

  Names purchased_;
};
