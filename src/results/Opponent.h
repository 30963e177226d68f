#pragma once

#include <string>

#include "engine/graphics/Sprite.h"

struct ColorOption;

// Whom the player meets in a duel: a name and a face that the game makes up.
struct Opponent {
  std::string name;
  SpritePointer profile;

  static Opponent Any();
  // No name and no face comes again before all have.
  static Opponent Next();
  // What the search has left open is made up.
  static Opponent OfTheDuel();
  void EnterTheDuel() const;

  // One of those in which that hair can be worn; null when there are none.
  static const ColorOption* AnyHairColor(std::string_view hairId);
};
