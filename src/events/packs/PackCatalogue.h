#pragma once

#include "base/Event.h"
#include "core/data/GameTypes.h"
#include "events/packs/ItemPack.h"
#include "events/packs/RestoreTable.h"

// The packs that are sold in the levels of events, or of challenges: built in, saved, and replaced by what
// the makers publish. It also gives the player the items of those that are paid for.
class PackCatalogue {
 public:
  using Packs = std::vector<ItemPack>;

  virtual ~PackCatalogue() = default;
  // Null for the other modes.
  static PackCatalogue* Of(GameMode mode);
  // Null for a product that is no pack.
  static PackCatalogue* Selling(std::string_view sku);

  // A pack's items have become the player's, or have come back.
  static inline Event<> OnUnlocked;

  // ---- The catalogue
  virtual Packs& packs() = 0;
  // Takes a published one. False, and nothing changes: the text is none.
  bool Deserialize(std::string_view text);
  // With those of the phone's store.
  void OverwritePrices();
  static void TryOverwriteIAPPrice(ItemPack& whole);
  virtual void SaveData() = 0;

  // ---- Its packs. Null: there is none
  const ItemPack* GetIAPPackBySKU(std::string_view sku);
  const LevelIAPPack* GetLevelWiseIAPPackBySKU(std::string_view sku);
  // Also those whose time has run out.
  std::vector<const ItemPack*> Active();
  // For the event or challenge with this levels archive.
  const ItemPack* OnSaleWith(std::string_view bundleName);
  virtual std::string_view TitleKeyOf(const ItemPack& pack) const = 0;
  virtual std::string_view GetIAPTagKey(const ItemPack& pack) const = 0;

  // She hasn't bought it, and would pay more for what is left of it one by one, in the store's smallest packs
  // of coins, diamonds and tickets.
  bool IsWorthBuying(const LevelIAPPack& pack);

  // ---- What is paid for
  // For a pack that the makers have dropped meanwhile, what the app itself knows.
  std::vector<RewardStruct> GrantsOf(std::string_view sku);
  // All that can be unlocked of it, and saved.
  void UnlockItems(std::string_view sku) const;
  virtual const PackItems* ItemsOf(std::string_view name) const = 0;
  std::vector<MyGame::Category> GetCategoryList(std::string_view name) const;
  const CanvasItem::Names* GetItemListPerCanvas(std::string_view name, MyGame::Category canvas,
                                                bool isUnlockAll, int levelNo) const;

 protected:
  // Empty: it has no picture of that kind.
  std::string ImagePathOf(std::string_view sku, std::string_view urlKey, bool newExtension);
  virtual const Packs& BuiltIn() const = 0;
  virtual bool Replace(std::string_view text) = 0;
  virtual bool Matches(std::string_view iapName, std::string_view bundleName) const = 0;

 private:
  struct Shelf {
    MyGame::Category category;
    const CanvasItem::Names& names;
  };
  std::vector<Shelf> ShelvesOf(std::string_view sku) const;
  // The price of what is left of a pack, with the money that comes along. 0: no item is left.
  float PriceSingly(std::string_view sku);
};
