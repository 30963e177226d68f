#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// What a locked item costs.
struct LockedItemCategory {
  std::string itemName;
  int itemId = 0;
  std::string currencyTypeString;
  MyGame::CurrencyType currencyType = MyGame::CurrencyType::Coin;
  int currencyValue = 0;
  FIELDS(itemName, itemId, currencyTypeString, currencyType, currencyValue)

  LockedItemCategory() = default;
  LockedItemCategory(std::string_view itemName, MyGame::CurrencyType type, int value);
  void Update(MyGame::CurrencyType type, int value);

  bool IsCoin() const { return currencyType == MyGame::CurrencyType::Coin; }
  bool IsDiamond() const { return currencyType == MyGame::CurrencyType::Diamond; }
  bool IsTicket() const { return currencyType == MyGame::CurrencyType::Ticket; }
  // For the wording beside it, in any currency.
  bool IsSingularDiamond() const { return currencyValue < 2; }

  // By the number alone.
  friend bool operator==(const LockedItemCategory& a, const LockedItemCategory& b) {
    return a.itemId == b.itemId;
  }
  friend auto operator<=>(const LockedItemCategory& a, const LockedItemCategory& b) {
    return a.itemId <=> b.itemId;
  }
};

// The prices of one category.
struct LockedItemCurrency {
  std::string categoryString;
  MyGame::Category category = MyGame::Category::Dress;
  std::vector<LockedItemCategory> lockedItemCategoryList;
  FIELDS(categoryString, category, lockedItemCategoryList)

  LockedItemCurrency() = default;
  explicit LockedItemCurrency(MyGame::Category category);
  const LockedItemCategory* Find(std::string_view itemName) const;
  void AddUpdate(std::string_view itemName, MyGame::CurrencyType type, int value);
};

struct LockedItemCurrecyData {
  float version = 0;
  std::vector<LockedItemCurrency> lockedItemCurrencyList;
  FIELDS(version, lockedItemCurrencyList)

  const LockedItemCurrency* Find(MyGame::Category category) const;
};

// What the locked items of the wardrobe are sold for. An item without a price is free.
class ItemPriceConfig {
 public:
  static constexpr std::string_view REMOTE_FILE_NAME = "updated_locked_item_data";
  static constexpr std::string_view PERSISTENT_FILE_NAME = "itemPriceRemoteData.bin";

  // The app's own prices, with those changed that the device keeps others for.
  void InitConfig();
  const LockedItemCurrecyData& ItemCurrecyData() const { return lockedItemCurrecyData_; }

  // Null: it has no price.
  const LockedItemCategory* GetItemCost(MyGame::Category category, std::string_view itemName) const;
  // For the rest of the run.
  void SetItemCost(MyGame::Category category, std::string_view itemName, MyGame::CurrencyType type,
                   int value);
  // There are prices for its category, but none for the item: it belongs to an event.
  bool isExlusiveItem(MyGame::Category category, std::string_view itemName) const;

  // JSON of single prices, in place of those that were set before. What isn't JSON changes nothing.
  void OverrideJsonData(std::string_view data);
  void SaveRemoteData(std::string_view data) const;
  // Keeps prices from the remote configuration, for this start and later ones. Nothing calls it: today prices
  // change only with the app.
  void OnRemoteConfigLoaded();

 private:
  LockedItemCurrecyData lockedItemCurrecyData_;
};
