#pragma once

#include <vector>

#include "engine/Component.h"

struct Padding {
  float left = 0, right = 0, top = 0, bottom = 0;
  FIELDS(left, right, top, bottom)
  friend bool operator==(const Padding&, const Padding&) = default;
};
// "20" on all sides, "20 40" beside and above, or all four in the order of the fields.
const ValueType& TypeOf(Tag<Padding>);

enum class ChildAlign { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };

enum class Axis { Width, Height };

// How large something has to be, would like to be, and its share of the room that is left over.
struct WantedSize {
  float least = 0, preferred = 0, share = 0;
};

// Overrides what layouts take a node for. Below 0: as the node itself would like it.
class LayoutElement : public Component {
 public:
  Vec2 minSize{-1, -1}, preferredSize{-1, -1};
  // Its share of the room that is left over.
  Vec2 flexible{-1, -1};
  bool ignored = false;
  FIELDS(minSize, preferredSize, flexible, ignored)
};

// Places the children of its node, and tells how much room they need.
class Layout : public Component {
 public:
  Padding padding;
  ChildAlign childAlign = ChildAlign::TopLeft;
  FIELDS(padding, childAlign)

  virtual WantedSize Wanted(Axis axis) const = 0;
  virtual void Arrange(Axis axis) = 0;

 protected:
  void OnEnable() override { node().AskForLayout(); }

  std::vector<Node*> Children() const;
  float PaddingAlong(Axis axis) const;
  // 0: at the left or top, 0.5: in the middle, 1: at the right or bottom.
  float AlignmentAlong(Axis axis) const;
  // The distance is from the left or the top of the parent.
  static void Place(Node& child, Axis axis, float distance);
  static void Place(Node& child, Axis axis, float distance, float size);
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

  WantedSize Wanted(Axis axis) const override;
  void Arrange(Axis axis) override;

 protected:
  explicit LineLayout(Axis direction) : direction_(direction) {}

 private:
  bool Controls(Axis axis) const { return axis == Axis::Width ? controlsWidth : controlsHeight; }
  WantedSize WantedBy(const Node& child, Axis axis) const;
  bool ReadsLeftwards(const std::vector<Node*>& children) const;
  void ArrangeInLine(Axis axis, float start, float room);
  void ArrangeAcross(Axis axis, float start, float room);

  Axis direction_;
};

class HorizontalLayout : public LineLayout {
 public:
  HorizontalLayout() : LineLayout(Axis::Width) {}
};
class VerticalLayout : public LineLayout {
 public:
  VerticalLayout() : LineLayout(Axis::Height) {}
};

class GridLayout : public Layout {
 public:
  Vec2 cell{100, 100}, spacing;
  // Fixed numbers; with neither, as many columns as fit.
  int columns = 0, rows = 0;
  // Fills column after column.
  bool downwardsFirst = false;
  FIELDS(cell, spacing, columns, rows, downwardsFirst)

  WantedSize Wanted(Axis axis) const override;
  void Arrange(Axis axis) override;

 private:
  struct Cells {
    int columns, rows;
  };
  Cells CellsFor(int count) const;
};

// Makes its node as large as what is in it would like.
class SizeFitter : public Component {
 public:
  bool width = false, height = false;
  FIELDS(width, height)

 protected:
  void OnEnable() override { node().AskForLayout(); }
};

// Works out the sizes and places that depend on one another.
namespace Layouts {

// What a node would like by itself, its layout and its graphic.
WantedSize Wanted(const Node& node, Axis axis);

// At once, for code that needs the sizes now: everything at and below the node that has asked for it.
void Rebuild(Node& node);

// Called by the main loop before a frame is drawn.
void CarryOut();

}  // namespace Layouts
