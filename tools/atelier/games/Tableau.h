#pragma once

#include <functional>
#include <string>
#include <vector>

#include "draw/Drawing.h"

constexpr int tableauWidth = 1080, tableauHeight = 810;

// What may be different about a thing in one of the two pictures.
struct Change {
  enum class Kind { Missing, Added, Recoloured, Turned, Patterned };
  Kind kind;
  // What it concerns: the line without its colours.
  std::string line;
  // About how many pixels it concerns.
  double area;
  // The thing as it is then: in the upper picture for what is added, else in the lower one.
  std::function<Drawing()> draw;
  // Others are chosen first.
  bool rests = false;
};

struct Thing {
  Drawing drawing;
  std::vector<Change> changes = {};
  // A tap anywhere on it finds its difference; not so on a model or on furniture.
  bool countsAsOne = false;
};

// The one description from which both pictures of a level are drawn.
struct Tableau {
  std::string name;
  // In the measures of the backgrounds.
  Drawing place;
  // From far to near.
  std::vector<Thing> things;
};

// ---- What tableaux are arranged from

// Lines are those of the wardrobe, or begin with "decor: ". In them $ stands for a colour, % for a print.
using Lines = std::vector<std::string>;

// Who and what belongs to a kind of place.
struct Company {
  std::vector<Lines> outfits;
  // One of them for each model.
  Lines hats, inHand;
  Lines onFloor, onBoards, inAir, onGarland, pets;
};

struct Setting {
  const char* name;
  const char* place;
  const Company& company;
};

// One for each level, in their order.
const std::vector<Setting>& Settings();
Tableau Arrange(const Setting& setting, int seed);

// Furniture and ornaments that the wardrobe doesn't have: "vase teal bigdots". At the scale of the figures,
// standing on 0 or hanging from it.
Drawing DrawDecor(const std::string& words);
// Where things stand on a table and on a stand, and hang from a rail.
constexpr double tableTop = -400, railTop = -1120, railBoard = -240, standBoards[] = {-60, -400, -740};
