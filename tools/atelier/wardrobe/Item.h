#pragma once

#include <string>

#include "garments/Part.h"

// The places of a figure's pictures, from the lowest to the highest.
enum class Slot {
  GroundShadow,
  Behind,
  Wheelchair,
  HairBehind,
  Body,
  UnderwearBottom,
  UnderwearTop,
  Shoes,
  TuckedTop,
  Bottom,
  Top,
  Dress,
  Bag,
  Necklace,
  Bracelet,
  Blush,
  Eyes,
  Lips,
  Hair,
  Earrings,
  Glasses,
  Hat,
  Hijab,
  Turban,
  Crown
};

const char* NameOf(Slot slot);

// Something to wear: one or more parts that make one picture.
struct Item {
  std::string name;
  Slot slot;
  std::vector<Part> parts;

  Drawing DrawOn(const ::Body& body) const { return DrawAll(parts, body); }
};

std::vector<Item> Dresses();
std::vector<Item> Tops();
std::vector<Item> Bottoms();
std::vector<Item> Shoes();
std::vector<Item> Bags();
std::vector<Item> Jewellery();
std::vector<Item> Headwear();
std::vector<Item> Wheelchairs();

// Everything that can be worn.
const std::vector<Item>& Wardrobe();
const Item& ItemNamed(const std::string& name);
