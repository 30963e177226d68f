#pragma once

#include <span>
#include <string>
#include <vector>

#include "wardrobe/Table.h"

// The order of a level's items in the tray.
namespace TrayOrder {

using Rows = std::vector<Table*>;

// Perfect items come first, then hot ones; each changes places with the row that stood there.
void SortHotPerfectItems(Rows& rows, std::span<const std::string> perfect, std::span<const std::string> hot);

}  // namespace TrayOrder
