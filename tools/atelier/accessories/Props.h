#pragma once

#include "cloth/Cloth.h"
#include "garments/Part.h"

// What a figure holds in the hand that carries bags, or has standing at that side.
struct Prop {
  std::string kind;
  Colour colour = "#e98aa0";
  Colour other = white;

  Drawing operator()(const Body& body) const;
};

bool IsProp(std::string_view kind);
