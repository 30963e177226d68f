#pragma once

#include "work/Order.h"

// Also in the app, but made by the program "occasions": the first set of events, and that of challenges.
constexpr const char* packedSets[] = {"specialeventset1", "specialchallengeset1"};

// The content archives: those of the first levels go into the app ("packed"), all others onto the content
// server ("content"). With them come the levels' headers, and the lists by which the game knows them.
void PackArchives(const Order& order);

// What the figures wear before anything has been chosen, and the colours that hair can have.
void MakeFigures(const Order& order);
