#pragma once

#include <string>

#include "occasions/Occasion.h"

// The pictures of an occasion.
enum class View {
  Card,        // room for words at the left; the model is laid over it by the screen
  Banner,      // the same for the top of the list
  FullBanner,  // with the model
  Soon,        // gifts in her place
  Stage,       // nothing but the festive place
  Portrait,    // she stands in the middle of it
  Pack,        // the same, for the popup that sells her wardrobe
  WidePack,
};

// These are the bytes of picture files.
std::string PictureOf(const Occasion& occasion, View which);
// From the head to the thighs, with nothing behind her.
std::string ModelOf(const Occasion& occasion);
std::string HeaderOf(const Occasion& occasion, const OccasionLevel& level);
