#pragma once

#include "base/Fields.h"

namespace Zelq::Voting {

// What a look's items don't tell: the skin and underwear that were drawn for the model. It is kept with an
// entry, so that its result shows the same figure.
struct Complexion {
  int skintone = 0, innerwear = 0;
  FIELDS(skintone, innerwear)

  // ---- By a level's id
  // That of the model in hand.
  static void Keep(int level);
  // For the next figure. A look that was entered on another device has none, and keeps what was drawn.
  static void Restore(int level);
};

}  // namespace Zelq::Voting
