#pragma once

#include <string_view>

#include "wardrobe/ItemPriceConfig.h"

// What the lock panels say, by currency, price and the makers' switches.
namespace LockTexts {

struct Locked {
  LockedItemCategory listed;
  int videosWatched = 0;
  bool isHairColor = false;
};

// A text's key, and the number for its placeholder.
struct Title {
  std::string_view key;
  int amount = 0;
  friend bool operator==(const Title&, const Title&) = default;
};

Title Sufficient(const Locked& locked);
// `hasVideoOffer`: one of the packs beside it is a video.
Title NotEnough(const Locked& locked, bool hasVideoOffer);
// On the screen that sells somebody else's look.
Title OfALook(const Locked& locked, bool isSufficient);
std::string_view UseButton(const LockedItemCategory& listed);

}  // namespace LockTexts
