#pragma once

#include <functional>

#include "body/Body.h"
#include "draw/Drawing.h"

// Anything that can be drawn on a body: a garment, a belt, a bow. Items are made of one or more of them.
using Part = std::function<Drawing(const Body&)>;

Drawing DrawAll(const std::vector<Part>& parts, const Body& body);
