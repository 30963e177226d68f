/*
 * Turns the short texts that say where an element stands into anchors, pivot, size and position,
 * and puts these on a node. Read goes back to the defaults first and then takes one of three ways:
 * plain anchors and offsets, filling the parent, or hanging from an edge or the middle. The first
 * two end in the same stretch step, while the third gathers both axes in a Place and works each
 * out by one formula. Reading stops at the first mistake and hands it back as text, and by then
 * some fields may be set already.
 */
#include "engine/scenes/Hanging.h"

#include <array>
#include <optional>
#include <vector>

#include "engine/ui/Layout.h"

namespace {

using Numbers = std::vector<float>;

bool ParseNumber(std::string_view text, float& number) { return TypeOf(Tag<float>{}).Parse(&number, text); }

// Empty parts are dropped, so a run of separators counts as one and an empty text gives no parts.
// The parts are views into the text, which has to outlive them.
std::vector<std::string_view> Split(std::string_view text, char separator) {
  std::vector<std::string_view> parts;
  while (true) {
    const size_t end = text.find(separator);
    std::string_view part = text.substr(0, end);
    while (part.starts_with(' ')) part.remove_prefix(1);
    while (part.ends_with(' ')) part.remove_suffix(1);
    if (!part.empty()) parts.push_back(part);
    if (end == text.npos) return parts;
    text.remove_prefix(end + 1);
  }
}

// An edge of the parent, or its middle: where on which axis, and which way is inwards.
struct Edge {
  std::string_view name;
  int axis;  // 0 across, 1 upwards
  // place is the point on the axis, from 0 at the low end to 1 at the high end. inwards is the
  // sign that turns a distance into a direction: 24 from the right is -24 across.
  float place, inwards;
};
constexpr Edge edges[] = {{"left", 0, 0, 1}, {"right", 0, 1, -1}, {"bottom", 1, 0, 1}, {"top", 1, 1, -1}};

const Edge* FindEdge(std::string_view name) {
  for (const Edge& each : edges) {
    if (each.name == name) return &each;
  }
  return nullptr;
}

// One axis of a node: which point of the parent it hangs from, how far away, and how long it is.
struct AxisPlace {
  // An axis that no edge is named for hangs from the middle, and its distance then counts to the
  // right or upwards.
  float edge = 0.5f, inwards = 1, distance = 0;
  bool named = false;
  // The two add up: "100%-48" gives a share of 1 and a length of -48.
  float share = 0, length = 0;
  // Stays true when no size is given, so that a node with only a place takes its size from its
  // content.
  bool fits = true;
};

struct Place {
  std::array<AxisPlace, 2> axes;
  float z = 0;
};

// "top right", "left 24 center", "top 0 60"
std::string ReadAt(std::string_view text, Place& place) {
  struct Word {
    const Edge* edge;  // null: the middle
    Numbers numbers;
  };
  // Each number joins the word before it: "left 24 center" becomes left with 24, then the middle
  // with none. Numbers at the very start belong to the middle.
  std::vector<Word> words;
  for (const std::string_view part : Split(text, ' ')) {
    float number = 0;
    const Edge* edge = FindEdge(part);
    if (edge || part == "center")
      words.push_back({edge, {}});
    else if (!ParseNumber(part, number))
      return "\"" + std::string(part) +
             "\" is neither an edge (left, right, top, bottom, center, fill) nor a number";
    else if (words.empty())
      words.push_back({nullptr, {number}});
    else
      words.back().numbers.push_back(number);
  }

  // A number before the last word shows that each edge brings its own distance, as in "left 24
  // center". Otherwise the numbers stand at the end and are shared out below, as in "top right 24
  // 40".
  bool eachHasItsOwn = false;
  for (size_t i = 0; i + 1 < words.size(); ++i) eachHasItsOwn |= !words[i].numbers.empty();
  for (const Word& word : words) {
    // The middle belongs to no axis and needs nothing set, as 0.5 is the default there.
    if (!word.edge) continue;
    AxisPlace& axis = place.axes[word.edge->axis];
    if (axis.named) return "at names two edges that lie opposite";
    axis.edge = word.edge->place, axis.inwards = word.edge->inwards, axis.named = true;
    if (!eachHasItsOwn) continue;
    if (word.numbers.size() > 1) return "at takes one distance for each edge";
    if (!word.numbers.empty()) axis.distance = word.numbers[0];
  }
  if (eachHasItsOwn || words.empty()) return {};

  const Numbers& numbers = words.back().numbers;
  // "top 24" moves the node down by 24 and leaves the other axis alone; "top right 24" moves it
  // inwards by 24 on both.
  if (numbers.size() == 1) {  // inwards from the edge, or from both
    if (!place.axes[0].named && !place.axes[1].named) return "from the middle, at takes two distances";
    for (AxisPlace& axis : place.axes) {
      if (axis.named) axis.distance = numbers[0];
    }
  }
  // Two numbers mean across, then upwards, in whatever order the edges are named: "top right 24
  // 40" is 24 from the right and 40 from the top. A third one is the depth.
  if (numbers.size() > 1) place.axes[0].distance = numbers[0], place.axes[1].distance = numbers[1];
  if (numbers.size() > 2) place.z = numbers[2];
  return numbers.size() > 3 ? "at has too many numbers" : "";
}

// "320", "50%", "100%-48", "fit"
bool ReadLength(std::string_view text, AxisPlace& axis) {
  axis.fits = text == "fit";
  if (axis.fits) return true;
  // What follows the percent sign is a length with its own sign, so "50%" leaves the length at 0
  // and "100%-48" makes it -48.
  const size_t percent = text.find('%');
  if (percent == text.npos) return ParseNumber(text, axis.length);
  if (!ParseNumber(text.substr(0, percent), axis.share)) return false;
  axis.share /= 100;
  text.remove_prefix(percent + 1);
  return text.empty() || ParseNumber(text, axis.length);
}

std::string ReadSize(std::string_view text, Place& place) {
  const std::vector<std::string_view> lengths = Split(text, 'x');
  // A single length is both the first and the last one, so "96" means 96 by 96.
  const bool understood = !lengths.empty() && lengths.size() <= 2 &&
                          ReadLength(lengths.front(), place.axes[0]) &&
                          ReadLength(lengths.back(), place.axes[1]);
  return understood ? "" : "a size reads like 320x96, 100%-48x96 or 600xfit";
}

// "fill", "fill 24", "fill 24 60" (sides, above and below), "fill top 160 bottom 300"
std::string ReadFill(std::string_view text, Vec2& lower, Vec2& upper) {
  std::vector<std::string_view> words = Split(text, ' ');
  // The first word is "fill" itself; Read has looked at it before it calls this.
  words.erase(words.begin());
  float margins[2][2] = {};  // axis, then low and high end
  float number = 0;
  if (!words.empty() && ParseNumber(words[0], number)) {
    if (words.size() > 2) return "fill takes one margin, two (sides, above and below) or named ones";
    margins[0][0] = margins[0][1] = margins[1][0] = margins[1][1] = number;
    if (words.size() == 2) {
      if (!ParseNumber(words[1], number)) return "\"" + std::string(words[1]) + "\" is no number";
      margins[1][0] = margins[1][1] = number;
    }
  } else {
    for (size_t i = 0; i < words.size(); i += 2) {
      const Edge* edge = FindEdge(words[i]);
      if (!edge || i + 1 == words.size() || !ParseNumber(words[i + 1], number))
        return "margins read like fill top 160 bottom 300";
      // An edge with a place above 0 is the high end of its axis: "top 160 bottom 300" sets the
      // high end upwards to 160 and the low end to 300. Edges that aren't named keep a margin of
      // 0.
      margins[edge->axis][edge->place > 0] = number;
    }
  }
  lower = {margins[0][0], margins[1][0]};
  // Offsets count from the parent's corners along the axes, so inwards from the upper corner is
  // negative: "fill 24" gives 24 24 and -24 -24.
  upper = {-margins[0][1], -margins[1][1]};
  return {};
}

bool ReadPivot(std::string_view text, Vec2& pivot) {
  // Two numbers are tried first, then the words that ReadAt knows: "top left" gives 0 1.
  if (TypeOf(Tag<Vec2>{}).Parse(&pivot, text)) return true;
  Place place;
  if (!ReadAt(text, place).empty()) return false;
  pivot = {place.axes[0].edge, place.axes[1].edge};
  return true;
}

bool ReadCorners(std::string_view text, Vec2& min, Vec2& max) {
  const std::vector<std::string_view> numbers = Split(text, ' ');
  return numbers.size() == 4 && ParseNumber(numbers[0], min.x) && ParseNumber(numbers[1], min.y) &&
         ParseNumber(numbers[2], max.x) && ParseNumber(numbers[3], max.y);
}

}  // namespace

std::string Hanging::Read(const Words& words) {
  *this = {};
  std::optional<Vec2> givenPivot;
  if (!words.pivot.empty() && !ReadPivot(words.pivot, givenPivot.emplace()))
    return "a pivot reads like 0.5 0 or top left";
  // Takes the offsets of the lower and upper corner from their anchors. With 300 below, 160 above
  // and a pivot of 0.5, sizeDelta is -160 - 300 = -460 and position is 300 - 230 = 70. Another
  // pivot changes the position but not the rectangle.
  const auto stretch = [&](Vec2 lower, Vec2 upper) -> std::string {
    pivot = givenPivot.value_or(pivot);
    sizeDelta = upper - lower;
    position = lower + sizeDelta * pivot;
    return {};
  };

  // Anchors go before everything else: at and size aren't looked at when they are given.
  if (!words.anchors.empty()) {
    Vec2 lower, upper;
    if (!ReadCorners(words.anchors, anchorMin, anchorMax)) return "anchors are four numbers, like 0 0 1 1";
    if (!words.offsets.empty() && !ReadCorners(words.offsets, lower, upper))
      return "offsets are four numbers, like 24 24 -24 -24";
    return stretch(lower, upper);
  }

  // Without at, a size decides: with one the node hangs from the middle, with none it fills the
  // parent.
  const bool fills = words.at.empty() ? words.size.empty() : Split(words.at, ' ')[0] == "fill";
  if (fills) {
    Vec2 lower, upper;
    if (!words.size.empty()) return "what fills its parent takes no size";
    if (!words.at.empty()) {
      if (std::string mistake = ReadFill(words.at, lower, upper); !mistake.empty()) return mistake;
    }
    return stretch(lower, upper);
  }

  Place place;
  if (std::string mistake = ReadAt(words.at, place); !mistake.empty()) return mistake;
  if (!words.size.empty()) {
    if (std::string mistake = ReadSize(words.size, place); !mistake.empty()) return mistake;
  }
  z = place.z;
  fitsWidth = place.axes[0].fits, fitsHeight = place.axes[1].fits;
  const auto hang = [&](const AxisPlace& axis, float Vec2::*part) {
    // Lays the share against the edge: half of the parent spans 0.5 to 1 from the right, 0 to 0.5
    // from the left and 0.25 to 0.75 about the middle. Without a share both anchors fall on the
    // edge.
    anchorMin.*part = axis.edge - axis.share * axis.edge;
    anchorMax.*part = anchorMin.*part + axis.share;
    sizeDelta.*part = axis.length;
    // What sizes itself grows away from its edge; all else turns and grows about its middle.
    pivot.*part = givenPivot ? (*givenPivot).*part : axis.fits ? axis.edge : 0.5f;
    // The second term makes up for a pivot that isn't on the edge. For 320 wide, 24 from the
    // right, it is -24 + (0.5 - 1) * 320 = -184, which puts the right side 24 inwards.
    position.*part = axis.distance * axis.inwards + (pivot.*part - axis.edge) * axis.length;
  };
  hang(place.axes[0], &Vec2::x);
  hang(place.axes[1], &Vec2::y);
  return {};
}

void Hanging::Apply(Node& node) const {
  node.SetAnchors(anchorMin, anchorMax);
  node.SetPivot(pivot);
  node.SetSizeDelta(sizeDelta);
  node.SetAnchoredPosition(position);
  // Read after the anchored position is set, so that writing the depth keeps the x and y that came
  // of it.
  const Vec3 local = node.localPosition();
  if (z != 0) node.SetLocalPosition({local.x, local.y, z});
  if (!fitsWidth && !fitsHeight) return;
  auto& fitter = node.GetOrAdd<SizeFitter>();
  fitter.width = fitsWidth;
  fitter.height = fitsHeight;
}
