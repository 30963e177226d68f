#pragma once

#include <string>
#include <vector>

// Whether something to carry makes sense in a place: nobody takes a surfboard to the office.
bool BelongsTo(const std::string& place, const std::vector<std::string>& tags);

// All places in the order of their numbers, counted from 1: first the published ones, as places.txt has them.
const std::vector<std::string>& PlacesByNumber();
void PublishPlaces();
