#pragma once

#include "engine/Component.h"

// Shows what is below its node only where the picture on the node itself is opaque: for round corners.
class Mask : public Component {
 public:
  bool showsPicture = true;
  FIELDS(showsPicture)
};
