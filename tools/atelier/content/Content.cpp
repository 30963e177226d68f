#include "content/Content.h"

#include "content/Tables.h"

void MakeContent(const Order& order) {
  for (auto* write : {WriteWardrobe, WriteLevels, WriteLevelTexts}) write(order.folder);
}
