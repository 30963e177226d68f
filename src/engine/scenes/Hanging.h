#pragma once

#include <string>
#include <string_view>

#include "engine/Node.h"

// How a node hangs in its parent, as scene files put it:
//
//   at="top right 24 40"  size="320x96"     distances inwards from the named edges
//   at="left 24 center"                     each edge with its own distance
//   at="fill top 160"  at="fill 24"         as large as the parent, but for these margins
//   size="100%-48x96"  size="600xfit"       a share of the parent; as much as the content needs
//
// With neither it fills its parent.
struct Hanging {
  Vec2 anchorMin, anchorMax{1, 1}, pivot{0.5f, 0.5f}, position, sizeDelta;
  float z = 0;
  bool fitsWidth = false, fitsHeight = false;
  friend bool operator==(const Hanging&, const Hanging&) = default;

  struct Words {
    std::string at, size, pivot;
    std::string anchors, offsets;  // four numbers each, for what the words above can't say
  };
  // Not empty: what can't be understood.
  std::string Read(const Words& words);
  void Apply(Node& node) const;
};
