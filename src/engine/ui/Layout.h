#pragma once

#include "engine/Component.h"

struct Padding {
  float left = 0, right = 0, top = 0, bottom = 0;
  FIELDS(left, right, top, bottom)
  friend bool operator==(const Padding&, const Padding&) = default;
};
// "20": the same on all sides; "20 40": sides, then above and below; or all four in the order of the fields.
const ValueType& TypeOf(Tag<Padding>);

enum class ChildAlign {
  TopLeft,
  Top,
  TopRight,
  Left,
  Center,
  Right,
  BottomLeft,
  Bottom,
  BottomRight,
};
const ValueType& TypeOf(Tag<ChildAlign>);

// Overrides what layouts take a node for. Negative: as the node itself would like it.
class LayoutElement : public Component {
 public:
  Vec2 minSize{-1, -1}, preferredSize{-1, -1};
  // Its share of the room that is left over.
  Vec2 flexible{-1, -1};
  bool ignored = false;
  FIELDS(minSize, preferredSize, flexible, ignored)
};

// Places the children of its node.
class Layout : public Component {
 public:
  Padding padding;
  ChildAlign childAlign = ChildAlign::TopLeft;
  FIELDS(padding, childAlign)
};

// One beside the other, or one below the other.
class LineLayout : public Layout {
 public:
  float spacing = 0;
  // Whether it sets the children's sizes, and whether they share the room that is left over.
  bool controlsWidth = false, controlsHeight = false;
  bool expandsWidth = false, expandsHeight = false;
  bool reversed = false;
  FIELDS(spacing, controlsWidth, controlsHeight, expandsWidth, expandsHeight, reversed)
};
class HorizontalLayout : public LineLayout {};
class VerticalLayout : public LineLayout {};

class GridLayout : public Layout {
 public:
  Vec2 cell{100, 100}, spacing;
  // Fixed numbers; with neither, as many columns as fit.
  int columns = 0, rows = 0;
  // Fills column after column.
  bool downwardsFirst = false;
  FIELDS(cell, spacing, columns, rows, downwardsFirst)
};

// Makes its node as large as what is in it.
class SizeFitter : public Component {
 public:
  bool width = false, height = false;
  FIELDS(width, height)
};

namespace Layouts {

// Lays out everything at and below the node at once, for code that needs the sizes now.
void Rebuild(Node& node);

}  // namespace Layouts
