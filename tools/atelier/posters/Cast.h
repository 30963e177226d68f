#pragma once

#include "work/Look.h"

// Who is on the posters, and among the opponents.
struct Cast {
  Look gala, princess, midnight, garden, paris, twin, office, modest, velvet, picnic, weekend, boho, city;
};

const Cast& People();
// Those who are only seen as the faces of opponents.
const std::vector<Look>& Rivals();
