#pragma once

#include <string_view>

#include "engine/References.h"
#include "engine/ui/Image.h"

// A cell that shows the thumbnail of any item.
class UnlockOutfitScript final : public Component {
 public:
  Ref<Image> itemImage;
  FIELDS(itemImage)

  // An id without a number gets no picture.
  void initObject(std::string_view itemID);
};
