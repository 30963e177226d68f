#pragma once

#include <functional>

#include "draw/Picture.h"

// A sheet of equal pictures side by side, for looking at much at a glance. They are made on all cores.
Picture MakeSheet(int columns, size_t count, const std::function<Picture(size_t)>& make);
