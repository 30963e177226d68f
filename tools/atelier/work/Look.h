#pragma once

#include <string>
#include <vector>

#include "draw/Picture.h"
#include "models/Model.h"
#include "wardrobe/Item.h"

// A dressed model: who it is and what is worn, hair and make-up among it. What isn't given stays as the model
// has it.
struct Look {
  std::string model;
  std::vector<const Item*> items = {};
  std::string skin = {}, hairColour = {};

  bool Has(Category category) const;
  const Item* In(Slot slot) const;
};

// One picture of a dressed figure.
struct Layer {
  Slot slot;
  Drawing drawing;
};

// The look's pictures from the lowest to the highest.
std::vector<Layer> LayersOf(const Look& look, const Body& body);
// All of them on a ground of one colour, at a scale.
Picture Photograph(const std::vector<Layer>& layers, const Box& view, double scale,
                   Colour ground = "#f5e9ee");
Picture Photograph(const Look& look, const Box& view, double scale);

// A sensible look for a model, from the themes that she or he dresses for. There are as many as numbers.
Look Dressed(const Model& model, int number);
