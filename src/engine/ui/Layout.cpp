#include "engine/ui/Layout.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "engine/ComponentKind.h"
#include "engine/World.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextLines.h"

namespace {

const ComponentType<LayoutElement> elementType;
const ComponentType<Layout> layoutType;
const ComponentType<LineLayout, Layout> lineType;
const ComponentType<HorizontalLayout, LineLayout> horizontalType;
const ComponentType<VerticalLayout, LineLayout> verticalType;
const ComponentType<GridLayout, Layout> gridType;
const ComponentType<SizeFitter> fitterType;

float Along(Vec2 vector, Axis axis) { return axis == Axis::Width ? vector.x : vector.y; }

template <class T>
T* RunningPart(const Node& node) {
  T* part = node.Get<T>();
  return part && part->running() ? part : nullptr;
}

bool FitsItself(const Node& node, Axis axis) {
  const auto* fitter = RunningPart<SizeFitter>(node);
  return fitter && (axis == Axis::Width ? fitter->width : fitter->height);
}

class PaddingType : public detail::RecordType<Padding> {
 public:
  bool Parse(void* value, std::string_view text) const override {
    std::istringstream numbers{std::string(text)};
    std::vector<float> read;
    for (float each; numbers >> each;) read.push_back(each);
    if (!numbers.eof()) return false;
    Padding& padding = *static_cast<Padding*>(value);
    switch (read.size()) {
      case 1: padding = {read[0], read[0], read[0], read[0]}; return true;
      case 2: padding = {read[0], read[0], read[1], read[1]}; return true;
      case 4: padding = {read[0], read[1], read[2], read[3]}; return true;
      default: return false;
    }
  }
};

}  // namespace

const ValueType& TypeOf(Tag<Padding>) {
  static const PaddingType type;
  return type;
}

// ---- What all layouts share

std::vector<Node*> Layout::Children() const {
  std::vector<Node*> children;
  for (const auto& child : node().children()) {
    const auto* element = child->Get<LayoutElement>();
    if (child->active() && !(element && element->running() && element->ignored))
      children.push_back(child.get());
  }
  return children;
}

float Layout::PaddingAlong(Axis axis) const {
  return axis == Axis::Width ? padding.left + padding.right : padding.top + padding.bottom;
}

float Layout::AlignmentAlong(Axis axis) const {
  const int place = static_cast<int>(childAlign);
  return 0.5f * static_cast<float>(axis == Axis::Width ? place % 3 : place / 3);
}

void Layout::Place(Node& child, Axis axis, float distance) {
  const Vec2 size = child.size(), pivot = child.pivot();
  child.SetAnchors({0, 1}, {0, 1});
  child.SetSizeDelta(size);
  Vec2 position = child.anchoredPosition();
  if (axis == Axis::Width)
    position.x = distance + size.x * pivot.x;
  else
    position.y = -distance - size.y * (1 - pivot.y);
  child.SetAnchoredPosition(position);
}

void Layout::Place(Node& child, Axis axis, float distance, float size) {
  const Vec2 before = child.size();
  child.SetSize(axis == Axis::Width ? Vec2{size, before.y} : Vec2{before.x, size});
  Place(child, axis, distance);
}

// ---- Lines

WantedSize LineLayout::WantedBy(const Node& child, Axis axis) const {
  WantedSize wanted;
  if (Controls(axis)) {
    wanted = Layouts::Wanted(child, axis);
  } else {
    const float size =
        FitsItself(child, axis) ? Layouts::Wanted(child, axis).preferred : Along(child.size(), axis);
    wanted = {size, size, 0};
  }
  if (axis == Axis::Width ? expandsWidth : expandsHeight) wanted.share = std::max(wanted.share, 1.0f);
  return wanted;
}

WantedSize LineLayout::Wanted(Axis axis) const {
  WantedSize all;
  const std::vector<Node*> children = Children();
  for (const Node* child : children) {
    const WantedSize each = WantedBy(*child, axis);
    if (axis == direction_) {
      all.least += each.least, all.preferred += each.preferred, all.share += each.share;
    } else {
      all.least = std::max(all.least, each.least);
      all.preferred = std::max(all.preferred, each.preferred);
      all.share = std::max(all.share, each.share);
    }
  }
  float around = PaddingAlong(axis);
  if (axis == direction_ && !children.empty()) around += spacing * static_cast<float>(children.size() - 1);
  return {all.least + around, all.preferred + around, all.share};
}

void LineLayout::Arrange(Axis axis) {
  const float start = axis == Axis::Width ? padding.left : padding.top;
  const float room = Along(node().size(), axis) - PaddingAlong(axis);
  axis == direction_ ? ArrangeInLine(axis, start, room) : ArrangeAcross(axis, start, room);
}

// A centred row with an Arabic label is one phrase, that its icon begins and its number ends.
bool LineLayout::ReadsLeftwards(const std::vector<Node*>& children) const {
  return direction_ == Axis::Width && AlignmentAlong(Axis::Width) == 0.5f &&
         std::any_of(children.begin(), children.end(), [](const Node* child) {
           const Text* label = child->Get<Text>();
           return label && TextLines::ReadsLeftwards(label->text);
         });
}

void LineLayout::ArrangeInLine(Axis axis, float start, float room) {
  std::vector<Node*> children = Children();
  if (children.empty()) return;
  if (reversed != ReadsLeftwards(children)) std::reverse(children.begin(), children.end());
  room -= spacing * static_cast<float>(children.size() - 1);
  const WantedSize all = Wanted(axis);
  const float around = Along(node().size(), axis) - room;
  const float least = all.least - around, preferred = all.preferred - around, left = room - preferred;
  // Short of room, all shrink by the same part of what they can.
  const float given = preferred > least ? std::clamp((room - least) / (preferred - least), 0.0f, 1.0f) : 1;
  const float perShare = left > 0 && all.share > 0 ? left / all.share : 0;
  if (perShare == 0) start += (room - Lerp(least, preferred, given)) * AlignmentAlong(axis);

  for (Node* child : children) {
    const WantedSize wanted = WantedBy(*child, axis);
    const float size = Lerp(wanted.least, wanted.preferred, given) + wanted.share * perShare;
    if (Controls(axis)) {
      Place(*child, axis, start, size);
    } else {
      const float own = wanted.preferred;
      Place(*child, axis, start + (size - own) * AlignmentAlong(axis), own);
    }
    start += size + spacing;
  }
}

void LineLayout::ArrangeAcross(Axis axis, float start, float room) {
  for (Node* child : Children()) {
    const WantedSize wanted = WantedBy(*child, axis);
    const float most = wanted.share > 0 ? room : wanted.preferred;
    const float size = Controls(axis) ? std::max(wanted.least, std::min(room, most)) : wanted.preferred;
    Place(*child, axis, start + (room - size) * AlignmentAlong(axis), size);
  }
}

// ---- Grids

GridLayout::Cells GridLayout::CellsFor(int count) const {
  const auto needed = [count](int others) { return (count + others - 1) / others; };
  if (columns > 0) return {columns, needed(columns)};
  if (rows > 0) return {needed(rows), rows};
  const float room = node().size().x - PaddingAlong(Axis::Width) + spacing.x + 0.001f;
  const int fitting = std::max(1, static_cast<int>(room / std::max(1.0f, cell.x + spacing.x)));
  return {fitting, needed(fitting)};
}

WantedSize GridLayout::Wanted(Axis axis) const {
  const int count = static_cast<int>(Children().size());
  const auto length = [&](int cells) {
    const float gaps = static_cast<float>(std::max(0, cells - 1));
    return PaddingAlong(axis) + static_cast<float>(cells) * Along(cell, axis) + gaps * Along(spacing, axis);
  };
  if (axis == Axis::Height) return {length(CellsFor(count).rows), length(CellsFor(count).rows), 0};
  if (columns > 0 || rows > 0) return {length(CellsFor(count).columns), length(CellsFor(count).columns), 0};
  const int square = static_cast<int>(std::ceil(std::sqrt(static_cast<float>(count))));
  return {length(1), length(square), 0};
}

void GridLayout::Arrange(Axis axis) {
  const std::vector<Node*> children = Children();
  const int count = static_cast<int>(children.size());
  if (count == 0) return;
  const Cells cells = CellsFor(count);
  // A line that isn't full must not push the others aside.
  const int used = axis == Axis::Width ? std::min(cells.columns, count) : std::min(cells.rows, count);
  const float step = Along(cell, axis) + Along(spacing, axis);
  const float length = static_cast<float>(used) * step - Along(spacing, axis);
  const float room = Along(node().size(), axis) - PaddingAlong(axis);
  const float start =
      (axis == Axis::Width ? padding.left : padding.top) + (room - length) * AlignmentAlong(axis);
  for (int i = 0; i < count; ++i) {
    const int column = downwardsFirst ? i / cells.rows : i % cells.columns;
    const int row = downwardsFirst ? i % cells.rows : i / cells.columns;
    const int index = axis == Axis::Width ? column : row;
    Place(*children[static_cast<size_t>(i)], axis, start + static_cast<float>(index) * step,
          Along(cell, axis));
  }
}

// ---- All together

namespace {

void Visit(Node& node, Axis axis) {
  if (FitsItself(node, axis)) {
    const float wanted = Layouts::Wanted(node, axis).preferred;
    node.SetSize(axis == Axis::Width ? Vec2{wanted, node.size().y} : Vec2{node.size().x, wanted});
  }
  if (auto* layout = RunningPart<Layout>(node)) layout->Arrange(axis);
  for (const auto& child : node.children()) {
    if (child->layoutAsked() && child->active()) Visit(*child, axis);
  }
  if (axis == Axis::Height) node.LayoutDone();
}

}  // namespace

WantedSize Layouts::Wanted(const Node& node, Axis axis) {
  WantedSize wanted;
  if (const auto* layout = RunningPart<Layout>(node)) wanted = layout->Wanted(axis);
  if (const auto* graphic = RunningPart<Graphic>(node)) {
    const float own =
        axis == Axis::Width ? graphic->PreferredSize().x : graphic->PreferredHeight(node.size().x);
    wanted.preferred = std::max(wanted.preferred, own);
  }
  if (const auto* element = RunningPart<LayoutElement>(node)) {
    const auto override = [&](Vec2 by, float& what) {
      if (Along(by, axis) >= 0) what = Along(by, axis);
    };
    override(element->minSize, wanted.least);
    override(element->preferredSize, wanted.preferred);
    override(element->flexible, wanted.share);
  }
  wanted.preferred = std::max(wanted.preferred, wanted.least);
  return wanted;
}

void Layouts::Rebuild(Node& node) {
  node.AskForLayout();
  Visit(node, Axis::Width);
  Visit(node, Axis::Height);
}

void Layouts::CarryOut() {
  if (World::Root().layoutAsked()) Rebuild(World::Root());
}
