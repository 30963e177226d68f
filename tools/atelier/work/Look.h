#pragma once

#include <string>
#include <vector>

#include "body/Body.h"
#include "draw/Picture.h"
#include "wardrobe/Item.h"

// A dressed model: who it is, the make-up and hair, and the names of what is worn.
struct Look {
  std::string name;
  std::string model;
  std::string skin;
  std::string hair, hairColour;
  std::string eyes, lips;
  std::vector<std::string> items;
};

// One picture of a dressed figure.
struct Layer {
  Slot slot;
  Drawing drawing;
};

// The look's pictures from the lowest to the highest.
std::vector<Layer> LayersOf(const Look& look);
// All of them on a ground of one colour, at a scale.
Picture Photograph(const Look& look, const Box& view, double scale, Colour ground = "#f5e9ee");

const std::vector<Look>& Looks();
