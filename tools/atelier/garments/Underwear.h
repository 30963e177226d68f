#pragma once

#include "garments/Part.h"

// What a figure wears when nothing else covers it: smooth and modest.
Drawing DrawUnderwearTop(const Body& body);
Drawing DrawUnderwearBottom(const Body& body);
