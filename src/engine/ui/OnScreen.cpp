#include "engine/ui/OnScreen.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "engine/input/Touches.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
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

}  // namespace

Node* OnScreen::At(Vec2 point) {
  const std::vector<Canvas*>& canvases = Canvases::All();
  for (size_t i = canvases.size(); i-- > 0;) {
    if (canvases[i]->sortingOrder == 0 && canvases[i]->Outer()) continue;
    if (Node* found = canvases[i]->Touched(point)) return found;
  }
  return nullptr;
}

Vec2 OnScreen::ToLocal(const Node& node, Vec2 point) {
  const Placement toLocal = node.world().Inverse();
  const Camera* camera = SeenThrough(node);
  if (!camera) return Flat(toLocal.Apply({point.x, point.y, 0}));
  // Where the line of sight meets the node's plane.
  const Vec3 near = toLocal.Apply(camera->ToWorld(point, 1)), far = toLocal.Apply(camera->ToWorld(point, 2));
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
  if (!Input::TouchesReachControls()) return "touches are switched off at present";
  if (Presses::AreHeld()) return "presses are held: something still comes or goes";
  const Node* front = At(area.center());
  if (!front) return "nothing there takes touches";
  if (const Node* catcher = Touches::Catcher(*front)) return Path(*catcher) + " is still moving";
  const Node* pressed = Touches::PressedBy(*front);
  const Node* wanted = Touches::PressedBy(node);
  if (!pressed) pressed = front;
  if (pressed != wanted && pressed != &node && !pressed->IsBelow(node)) return "it is behind " + Path(*front);
  const auto* control = pressed->Get<Selectable>();
  return control && !control->Interactable() ? Path(*pressed) + " is switched off" : "";
}
