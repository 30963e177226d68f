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
  std::vector<std::string> items = {};
  // What isn't given stays as the model has it.
  std::string skin = {}, hair = {}, hairColour = {}, eyes = {}, lips = {};
};

// One picture of a dressed figure.
struct Layer {
  Slot slot;
  Drawing drawing;
};

// The look's pictures from the lowest to the highest.
std::vector<Layer> LayersOf(const Look& look, const Body& body);
// All of them on a ground of one colour, at a scale.
Picture Photograph(const std::vector<Layer>& layers, const Box& view, double scale, Colour ground = "#f5e9ee");
Picture Photograph(const Look& look, const Box& view, double scale);

const std::vector<Look>& Looks();
