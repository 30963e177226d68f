/*
 * Answers what a script can see: which node a name means, where it is on the screen, whether it
 * shows and what is written on it. Find collects the active nodes that match a path and prefers
 * one that Sees accepts. Sees in turn relies on AreaOf, which measures nodes on a canvas through
 * OnScreen and others through a camera. Describe prints the same findings as an indented tree.
 */
#include "engine/app/Sight.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <utility>

#include "engine/ComponentKind.h"
#include "engine/World.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/SpriteCorners.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/OnScreen.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextLines.h"

namespace {

// "thumbnail[3]"
struct NamePart {
  std::string_view name;
  std::optional<size_t> index;

  explicit NamePart(std::string_view text) : name(text) {
    // "row[2]" becomes the name "row" and the index 2, counted from 0. In "row[x]" the brackets
    // hold no number, so the whole text stays the name. The name is a view into the caller's text
    // and must not outlive it.
    const size_t open = text.rfind('[');
    if (open == text.npos || !text.ends_with(']')) return;
    size_t number = 0;
    const char* end = text.data() + text.size() - 1;
    if (std::from_chars(text.data() + open + 1, end, number).ptr != end) return;
    name = text.substr(0, open);
    index = number;
  }
};

using Nodes = std::vector<Node*>;

void CollectNamed(const Node& above, std::string_view name, Nodes& found) {
  for (const auto& each : above.children()) {
    // An inactive node hides everything below it too.
    if (!each->active()) continue;
    if (each->name() == name) found.push_back(each.get());
    // A node comes before what lies below it, and siblings in their order; an index in a name
    // counts in this order. The search also goes on below a match.
    CollectNamed(*each, name, found);
  }
}

Nodes FindAll(std::string_view path) {
  // An empty path leaves the root as the only result.
  Nodes found{&World::Root()};
  while (!path.empty() && !found.empty()) {
    const size_t end = std::min(path.find('/'), path.size());
    const NamePart part(path.substr(0, end));
    path.remove_prefix(std::min(end + 1, path.size()));
    Nodes next;
    // A part may lie at any depth below the one before. For "row[1]/price" all rows are collected
    // first, the second one is kept, and then the prices below it are looked for. An index past
    // the end empties the list, and the search stops.
    for (const Node* each : found) CollectNamed(*each, part.name, next);
    if (part.index) next = *part.index < next.size() ? Nodes{next[*part.index]} : Nodes{};
    found = std::move(next);
  }
  return found;
}

bool IsFadedOut(const Node& node) {
  // One group at 0 anywhere above is enough to hide the node, whatever the alpha of its own.
  for (const Node* each = &node; each; each = each->parent()) {
    const auto* group = each->Get<CanvasGroup>();
    if (group && group->running() && group->alpha <= 0) return true;
  }
  return false;
}

// Through the camera that draws last of those that see it.
Rect AreaInWorld(const Node& node) {
  const std::vector<Camera*>& cameras = Camera::All();
  // Searched from the back, for the last one. Cameras with a target are left out, as are those
  // that don't show the layer or have the node behind them. If none remains the area is empty,
  // which counts as not seen.
  const auto camera = std::find_if(cameras.rbegin(), cameras.rend(), [&](const Camera* each) {
    return !each->target && each->sees.Has(node.layer()) && each->DistanceOf(node.position()) > 0;
  });
  if (camera == cameras.rend()) return {};
  const Vec2 middle = (*camera)->ToScreen(node.position());
  // Starts with one pixel at the node's position, so that a node without a sprite is still seen
  // while that point is on the screen. The corners of a sprite then widen it.
  Vec2 low = middle, high = middle + Vec2{1, 1};
  const auto* renderer = node.Get<SpriteRenderer>();
  if (renderer && renderer->running() && renderer->sprite) {
    for (const Painter::Corner& corner : CornersOf(*renderer->sprite, node.world())) {
      const Vec2 point = (*camera)->ToScreen(corner.place);
      low = {std::min(low.x, point.x), std::min(low.y, point.y)};
      high = {std::max(high.x, point.x), std::max(high.y, point.y)};
    }
  }
  return Intersection({low.x, low.y, high.x - low.x, high.y - low.y},
                      {0, 0, Screen::Size().x, Screen::Size().y});
}

std::string KindsOf(const Node& node) {
  std::string kinds;
  for (const auto& component : node.components()) {
    // Components that don't run are left out, as are those without a known kind.
    const ComponentKind* kind = component->running() ? ComponentKind::Of(*component) : nullptr;
    if (kind) kinds += " " + kind->name;
  }
  return kinds;
}

void Describe(const Node& node, size_t depth, std::string& lines) {
  if (!node.active() || !Sight::Sees(node)) return;
  const Rect area = Sight::AreaOf(node);
  const auto whole = [](float number) { return std::to_string(std::lround(number)); };
  lines += std::string(2 * depth, ' ') + node.name() + KindsOf(node);
  if (const auto* text = node.Get<Text>()) lines += " \"" + TextLines(*text).plain() + "\"";
  // The top edge is turned to count from above, as scripts do: on a screen 800 high, a top at 650
  // is printed as 150. The numbers can be copied into a `tap`.
  lines += " " + whole(area.x) + " " + whole(Screen::Size().y - area.top()) + " " + whole(area.width) + "x" +
           whole(area.height) + "\n";
  for (const auto& each : node.children()) Describe(*each, depth + 1, lines);
}

}  // namespace

Node* Sight::Find(std::string_view name) {
  const Nodes found = FindAll(name);
  const auto seen = std::find_if(found.begin(), found.end(), [](const Node* each) { return Sees(*each); });
  if (seen != found.end()) return *seen;
  // Falls back on a match that isn't seen, so that callers can tell it from null, which means
  // there is none.
  return found.empty() ? nullptr : found.front();
}

Rect Sight::AreaOf(const Node& node) {
  return node.GetAbove<Canvas>() ? OnScreen::VisibleArea(node) : AreaInWorld(node);
}

bool Sight::Sees(const Node& node) {
  if (!node.active() || IsFadedOut(node)) return false;
  const Rect area = AreaOf(node);
  if (area.width > 0 && area.height > 0) return true;
  // A node that only groups others may have no area itself; it counts as seen when something below
  // it is.
  return std::any_of(node.children().begin(), node.children().end(),
                     [](const auto& each) { return Sees(*each); });
}

std::string Sight::TextOn(const Node& node) {
  std::vector<Text*> labels;
  node.Collect(labels);
  std::string all;
  // Labels that read "Gold" and "12" give two lines, so an exact `expect` has to name the node of
  // the one label.
  for (const Text* label : labels) all += (all.empty() ? "" : "\n") + TextLines(*label).plain();
  return all;
}

// The call needs its leading colons to reach the helper above, as the member of the same name
// would hide it.
std::string Sight::Describe(const Node& top) {
  std::string lines;
  ::Describe(top, 0, lines);
  return lines;
}
