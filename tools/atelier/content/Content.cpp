#include "content/Content.h"

#include "content/Tables.h"

void MakeContent(const Order& order) {
  for (auto* write : {WriteWardrobe, WriteLevels, WriteTexts}) write(order.folder);
}
