#pragma once

#include "work/Look.h"

// From a line as the wardrobe has them, after the name of its kind: "top: easy silk yellow".
Item Sew(const std::string& line);
// Clothes are sewn for the occasion, from lines as the wardrobe has them. Hair and make-up go by their names.
Look In(const std::string& model, const std::vector<std::string>& lines);

// Who is on the posters, and among the opponents.
struct Cast {
  Look gala, princess, midnight, garden, paris, twin, office, modest, velvet, picnic, weekend, boho, city;
};

const Cast& People();
// Those who are only seen as the faces of opponents.
const std::vector<Look>& Rivals();
