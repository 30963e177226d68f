#pragma once

#include <string_view>

#include "engine/Node.h"
#include "engine/ui/Text.h"

// The tools' lists hold one hidden row, of which all others are copies.
namespace Rows {

inline Node& Add(const Node& pattern) {
  Node& row = pattern.Clone(*pattern.parent());
  row.SetActive(true);
  return row;
}

inline void Clear(const Node& pattern) {
  for (const auto& row : pattern.parent()->children()) {
    if (row.get() == &pattern) continue;
    row->SetActive(false);
    row->Destroy();
  }
}

inline void Write(const Node& row, std::string_view label, std::string_view text) {
  row.FindBelow(label)->Get<Text>()->SetText(text);
}

}  // namespace Rows
