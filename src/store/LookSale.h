#pragma once

#include <string>

// The sale of a look that somebody else wore. The screen "AssetPurchase" stands on it, so that what lies
// below the screens can ask for it here.
class LookSale {
 public:
  // Null while the screen isn't open.
  static const LookSale* Current() { return current_; }

  // The locked one that was tapped last: "dress_12".
  std::string currentItem;

 protected:
  LookSale() { current_ = this; }
  ~LookSale() {
    if (current_ == this) current_ = nullptr;
  }

 private:
  static inline LookSale* current_ = nullptr;
};
