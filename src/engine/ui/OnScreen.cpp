#include "engine/ui/OnScreen.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/input/Presses.h"
#include "engine/input/Touches.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "engine/ui/SeenFirst.h"
#include "engine/ui/Selectable.h"

namespace {

std::string Path(const Node& node) {
  const Node* parent = node.parent();
  const bool ends = node.Get<Canvas>() || !parent || !parent->parent();
  return ends ? node.name() : Path(*parent) + "/" + node.name();
}

Camera* SeenThrough(const Node& node) {
  const Canvas* canvas = node.GetAbove<Canvas>();
  return canvas ? canvas->SeenThrough() : nullptr;
}

Rect AreaOf(const Node& node) {
  Vec3 corners[4];
  node.WorldCorners(corners);
  if (const Camera* camera = SeenThrough(node)) {
    for (Vec3& corner : corners) {
      const Vec2 onScreen = camera->ToScreen(corner);
      corner = {onScreen.x, onScreen.y, 0};
    }
  }
  const auto [left, right] = std::minmax({corners[0].x, corners[1].x, corners[2].x, corners[3].x});
  const auto [low, high] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
  return {left, low, right - left, high - low};
}

// In units of a canvas: 44 of a phone's width of 360.
constexpr float fingertip = 132;

// From the control's edge to a finger within its reach; below 0: it has none there.
float WayFrom(const Rect& control, Vec2 finger, float reach) {
  const Vec2 off = finger - control.center();
  const float x = std::abs(off.x) - control.width / 2, y = std::abs(off.y) - control.height / 2;
  const bool isReached = std::abs(off.x) <= std::max(reach, control.width / 2) &&
                         std::abs(off.y) <= std::max(reach, control.height / 2);
  return isReached ? std::max(x, y) : -1;
}

bool TakesPress(const Selectable& control) {
  const Node* front = OnScreen::At(AreaOf(control.node()).center());
  return front && Touches::PressedBy(*front) == &control.node() && control.Interactable();
}

Node* SmallControlBeside(Vec2 finger) {
  Node* nearest = nullptr;
  float least = std::numeric_limits<float>::max();
  for (const Canvas* canvas : Canvases::All()) {
    const float width = canvas->node().size().x;
    if (canvas->Outer() || width <= 0) continue;
    const float reach = fingertip / 2 * AreaOf(canvas->node()).width / width;
    std::vector<Selectable*> controls;
    canvas->node().Collect(controls);
    for (const Selectable* control : controls) {
      const float way = WayFrom(AreaOf(control->node()), finger, reach);
      if (way >= 0 && way < least && TakesPress(*control)) least = way, nearest = &control->node();
    }
  }
  return nearest;
}

}  // namespace

Node* OnScreen::At(Vec2 point) {
  const std::vector<Canvas*>& canvases = Canvases::All();
  for (size_t i = canvases.size(); i-- > 0;) {
    if (canvases[i]->sortingOrder == 0 && canvases[i]->Outer()) continue;
    if (Node* found = canvases[i]->Touched(point)) return found;
  }
  return nullptr;
}

Node* OnScreen::MeantBy(Vec2 finger) {
  Node* front = At(finger);
  if (front && Touches::PressedBy(*front)) return front;
  Node* beside = SmallControlBeside(finger);
  return beside ? beside : front;
}

Vec2 OnScreen::ToLocal(const Node& node, Vec2 point) {
  const Placement toLocal = node.world().Inverse();
  const Camera* camera = SeenThrough(node);
  const auto at = [&](float depth) {
    return toLocal.Apply(camera ? camera->ToWorld(point, depth) : Vec3{point.x, point.y, depth});
  };
  // Where the line of sight meets the node's plane.
  const Vec3 near = at(1), far = at(2);
  const float way = near.z - far.z;
  return Flat(way == 0 ? near : Lerp(near, far, near.z / way));
}

Rect OnScreen::VisibleArea(const Node& node) {
  if (!node.active()) return {};
  Rect area = Intersection(AreaOf(node), {0, 0, Screen::Size().x, Screen::Size().y});
  for (const Node* each = node.parent(); each; each = each->parent()) {
    for (const auto& component : each->components()) {
      const auto* part = dynamic_cast<const CanvasPart*>(component.get());
      if (part && part->running() && part->Clips()) area = Intersection(area, AreaOf(*each));
    }
  }
  return area;
}

std::string OnScreen::WhatStopsATap(const Node& node) {
  if (!node.active()) return "it is not shown";
  const Rect area = VisibleArea(node);
  if (area.width <= 0 || area.height <= 0) return "it is off the screen";
  if (Presses::AreHeld()) return "presses are held: something still comes or goes";
  const Node* front = At(area.center());
  if (!front) return "nothing there takes touches";
  if (const Node* catcher = Touches::Catcher(*front)) return Path(*catcher) + " is still moving";
  const Node* pressed = Touches::PressedBy(*front);
  const Node* wanted = Touches::PressedBy(node);
  if (!pressed) pressed = front;
  if (pressed != wanted && pressed != &node && !pressed->IsBelow(node)) return "it is behind " + Path(*front);
  if (SeenFirst::Shields(*pressed)) return Path(*pressed) + " has only just come";
  const auto* control = pressed->Get<Selectable>();
  return control && !control->Interactable() ? Path(*pressed) + " is switched off" : "";
}
