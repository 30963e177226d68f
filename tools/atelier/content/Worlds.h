#pragma once

#include <string>
#include <string_view>
#include <vector>

// A theme as the levels know it: who is dressed for it, and how she or he may wear the hair.
struct World {
  std::string theme;
  int number;  // the theme's own, in the game
  std::string model;
  std::string defaultPlace;
  int beginsAt;                        // how many levels come before its first one
  bool isFestive = false;              // bold make-up suits it
  std::vector<std::string> hair = {};  // from hair.txt, a line a theme; new styles come behind by themselves
};

// The numbers of a world's items follow from its place here: new ones go to the end.
const std::vector<World>& Worlds();
void PublishHair();
const World& WorldOf(std::string_view theme);
int PlaceOf(const World& world);
// The archive that holds only its default place.
std::string DefaultPlaceArchive(const World& world);

// The game's number for a model.
int NumberOfModel(std::string_view model);
