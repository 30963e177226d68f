#pragma once

#include <vector>

namespace Zelq::Item {

class IItemManager {
 public:
  virtual void AddItem(int itemId, int count) = 0;
  virtual void RemoveItem(int itemId, int count) = 0;
  virtual int GetItemCount(int itemId) = 0;

 protected:
  ~IItemManager() = default;
};

}  // namespace Zelq::Item

// Hands an item to the first manager whose range of ids holds it. Currencies have none: they are the
// wallet's.
class ItemManager final : public Zelq::Item::IItemManager {
 public:
  static ItemManager& Instance();
  // Both ends belong to the range. The manager must live for the rest of the run.
  void AddManager(IItemManager& manager, int low, int high) { ranges_.push_back({low, high, &manager}); }

  void AddItem(int itemId, int count) override;
  void RemoveItem(int itemId, int count) override;
  int GetItemCount(int itemId) override;

 private:
  struct ItemIDRange {
    int low, high;
    IItemManager* manager;
  };
  IItemManager* ManagerOf(int itemId) const;

  std::vector<ItemIDRange> ranges_;
};
