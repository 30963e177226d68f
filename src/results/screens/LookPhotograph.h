#pragma once

#include <string>

#include "engine/References.h"
#include "engine/ui/Image.h"

// The picture of the look that was just submitted. It develops when it has been written and read; where there
// was no room for it, the level's own picture stands in.
class LookPhotograph final : public Component {
 public:
  Ref<Image> print;
  FIELDS(print)

 protected:
  void OnStart() override;

 private:
  Routine Develop(std::string file);
};
