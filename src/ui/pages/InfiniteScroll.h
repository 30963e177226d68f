#pragma once

#include <vector>

#include "engine/ui/ScrollView.h"

namespace ZelqControls::Extensions {

// Makes the scroll view that it is on endless: an item that has left at one end comes back at the other. The
// items are evenly spaced, and together at least two of them longer than the view.
class InfiniteScroll final : public Component {
 public:
  // The owner calls `Init` when the items are there.
  bool InitByUser = false;
  // So much further an item goes to the right or upwards before it is moved.
  float threshold = 100;
  FIELDS(InitByUser, threshold)

  void Init();
  bool HasInitialized() const { return static_cast<bool>(view_); }
  // In place of those that it has.
  void SetNewItems(const std::vector<Node*>& items);
  // Gives the items back to their layout; they are measured anew when they next move.
  void Reset();

 protected:
  void OnCreate() override;

 private:
  void OnScroll(Vec2);
  void Freeze();
  void SetLayoutsEnabled(bool enabled);
  // Along one axis: how often the item has to move by the strip's length, and which way.
  float Laps(float fromMiddle, float length) const;

  Ref<ScrollView> view_;
  Vec2 length_;  // of the whole strip, where it scrolls
  bool frozen_ = false;
};

}  // namespace ZelqControls::Extensions
