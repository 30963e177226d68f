#pragma once

#include "body/Build.h"
#include "face/Face.h"
#include "hair/Hair.h"

// A person who is dressed in the game, with the hair and make-up that she or he begins with.
struct Model {
  std::string name;
  Build build;
  Stance stance;
  Features face;
  std::string skin;
  std::string hair, hairColour;
  std::string eyes = "natural", lips = "rose";  // in pictures; in the game a woman has her own
  std::optional<Colour> polish = "#e58f8a";

  Figure In(const Stance& other) const;
};

const std::vector<Model>& Models();
const Model& ModelNamed(const std::string& name);
