#pragma once

#include "cloth/Cloth.h"
#include "garments/Cut.h"

struct Sleeve {
  // How far down the arm: .5 half the upper arm, 1 the elbow, 1.9 the wrist.
  double length;
  // Distance from the skin along the way: the shape of the sleeve.
  Profile ease;
  double cuff = 0;
  int gathers = 0;
  // Cloth of another kind than the garment's.
  std::optional<Cloth> cloth = {};
  // What coats have at the wrist.
  std::optional<Colour> buttons = {};
  std::optional<Colour> fur = {};
  int quilting = 0;
  // A stripe down the outside.
  std::optional<Colour> stripe = {};

  // Such a sleeve leaves only the hand bare.
  bool IsLong() const { return length > 1.9; }
};

Drawing DrawSleeves(const Body& body, const Sleeve& sleeve, const Cloth& cloth);
