#include "engine/ui/ScrollView.h"

#include <algorithm>
#include <cmath>

#include "base/Clock.h"
#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "engine/input/Touches.h"
#include "engine/ui/OnScreen.h"

namespace {

const ComponentType<ScrollView> type;

constexpr float slowing = 0.135f;    // what is left of the speed after a second
constexpr float springTime = 0.12f;  // roughly how long the content takes to come back
constexpr float catchSpeed = 250;    // a press on a faster list only stops it
constexpr float wheelStep = 120;

// The further the content is pulled beyond its end, the harder it gets.
float Stretched(float beyond, float view) {
  if (view <= 0) return 0;
  return std::copysign((1 - 1 / (std::abs(beyond) * 0.55f / view + 1)) * view, beyond);
}

// A critically damped spring.
float Spring(float from, float to, float& velocity, float seconds) {
  const float rate = 2 / springTime, x = rate * seconds;
  const float left = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
  const float distance = from - to, pull = (velocity + rate * distance) * seconds;
  velocity = (velocity - rate * pull) * left;
  return to + (distance + pull) * left;
}

float& Part(Vec2& vector, bool vertically) { return vertically ? vector.y : vector.x; }

}  // namespace

// ---- Where the content is

float ScrollView::Extent::Missing() const {
  if (contentLow > viewLow) return viewLow - contentLow;
  if (contentHigh < viewHigh) return viewHigh - contentHigh;
  return 0;
}

ScrollView::Extent ScrollView::Along(bool vertically) const {
  const Rect view = content->parent()->rect(), inside = content->rect();
  Vec2 origin = Flat(content->localPosition()), scale = Flat(content->scale()), pivot = content->pivot();
  const float from = vertically ? inside.y : inside.x, length = vertically ? inside.height : inside.width;
  Extent extent;
  extent.viewLow = vertically ? view.y : view.x;
  extent.viewHigh = vertically ? view.top() : view.right();
  extent.contentLow = Part(origin, vertically) + from * Part(scale, vertically);
  extent.contentHigh = extent.contentLow + length * Part(scale, vertically);
  // Short content stays at the side that it hangs from.
  if (const float spare = -extent.room(); spare > 0) {
    extent.contentLow -= spare * Part(pivot, vertically);
    extent.contentHigh = extent.contentLow + (extent.viewHigh - extent.viewLow);
  }
  return extent;
}

Vec2 ScrollView::NormalisedPosition() const {
  if (!content) return {};
  const auto along = [this](bool vertically) {
    const Extent extent = Along(vertically);
    return extent.room() > 0.01f ? (extent.viewLow - extent.contentLow) / extent.room()
                                 : (vertically ? 1.0f : 0.0f);
  };
  return {along(false), along(true)};
}

void ScrollView::SetNormalisedPosition(Vec2 position) {
  if (!content) return;
  const auto distance = [this](bool vertically, float to) {
    const Extent extent = Along(vertically);
    return extent.room() > 0 ? extent.viewLow - to * extent.room() - extent.contentLow : 0;
  };
  velocity_ = {};
  const Vec2 way{horizontal ? distance(false, position.x) : 0, vertical ? distance(true, position.y) : 0};
  contentStart_ += way;  // a finger that holds it goes on from there
  MoveContent(way);
}

void ScrollView::Show(const Node& shown) {
  if (!content || !shown.IsBelow(*content)) return;
  const Placement toView = content->parent()->world().Inverse() * shown.world();
  const Rect area = shown.rect();
  const Vec3 low = toView.Apply({area.x, area.y, 0}), high = toView.Apply({area.right(), area.top(), 0});
  const auto distance = [this](bool vertically, float from, float to) {
    const Extent extent = Along(vertically);
    if (from < extent.viewLow) return extent.viewLow - from;
    if (to > extent.viewHigh) return std::max(extent.viewHigh - to, extent.viewLow - from);
    return 0.0f;
  };
  velocity_ = {};
  MoveContent(
      {horizontal ? distance(false, low.x, high.x) : 0, vertical ? distance(true, low.y, high.y) : 0});
}

void ScrollView::MoveContent(Vec2 by) { content->SetAnchoredPosition(content->anchoredPosition() + by); }

// ---- Fingers

bool ScrollView::CatchesPress() const {
  const bool hasJustGlided = glidedAt_ >= 0 && Clock::RealTime() - glidedAt_ < Presses::aGlance;
  return finger_ == nobody && (hasJustGlided || Length(velocity_) > catchSpeed);
}

void ScrollView::OnTouchDown(const Finger&) {
  if (finger_ == nobody) velocity_ = {};
}

// A thumb that only rests there leaves the list to the other hand.
bool ScrollView::IsHeld() const {
  constexpr double rest = 0.1;
  return finger_ != nobody && Clock::RealTime() - draggedAt_ < rest;
}

bool ScrollView::TakesDrag(Vec2 direction) const {
  if (!draggable || !content || IsHeld()) return false;
  return std::abs(direction.y) > std::abs(direction.x) ? vertical : horizontal;
}

void ScrollView::OnDragBegin(const Finger& finger) {
  finger_ = finger.number;
  draggedAt_ = Clock::RealTime();
  fingerStart_ = OnScreen::ToLocal(*content->parent(), finger.position);
  contentStart_ = content->anchoredPosition();
}

void ScrollView::OnDrag(const Finger& finger) {
  if (!content || !draggable) return;
  const bool isMoving = Touches::IsMoving(finger), isGliding = finger_ == nobody && velocity_ != Vec2{};
  // One that had the list before the other hand goes on.
  if (finger.number != finger_ && isMoving && !IsHeld() && !isGliding) OnDragBegin(finger);
  if (finger.number != finger_) return;
  if (isMoving) draggedAt_ = Clock::RealTime();
  const Vec2 moved = OnScreen::ToLocal(*content->parent(), finger.position) - fingerStart_;
  const Vec2 now = content->anchoredPosition();
  const Vec2 wanted{horizontal ? contentStart_.x + moved.x : now.x,
                    vertical ? contentStart_.y + moved.y : now.y};
  MoveContent(wanted - now);
  if (edges == ScrollEdges::None) return;
  const auto back = [this](bool vertically) {
    const Extent extent = Along(vertically);
    const float missing = extent.Missing();
    return edges == ScrollEdges::Hard ? missing
                                      : missing - Stretched(missing, extent.viewHigh - extent.viewLow);
  };
  MoveContent({horizontal ? back(false) : 0, vertical ? back(true) : 0});
}

void ScrollView::OnDragEnd(const Finger& finger) {
  if (finger.number == finger_) finger_ = nobody;
}

void ScrollView::OnDisable() {
  finger_ = nobody;
  velocity_ = {};
}

// ---- Momentum

void ScrollView::OnLateFrame() {
  if (!content) return;
  const float seconds = Clock::UnscaledDeltaTime();
  if (seconds <= 0) return;
  NoticeGliding();
  if (Input::WheelMoved() != 0) FollowWheel();
  if (finger_ == nobody) {
    Glide(seconds);
  } else if (momentum) {
    const Vec2 speed = (content->anchoredPosition() - lastPosition_) * (1 / seconds);
    velocity_ = Lerp(velocity_, speed, std::min(1.0f, seconds * 15));
  }
  if (content->anchoredPosition() == lastPosition_) return;
  lastPosition_ = content->anchoredPosition();
  if (!changed.empty()) changed.Raise(NormalisedPosition());
}

// What jumps to its place, as a tray that opens on what is worn, has not been seen elsewhere.
void ScrollView::NoticeGliding() {
  const float way = Length(content->anchoredPosition() - lastPosition_);
  const bool isMoved = finger_ == nobody && way > catchSpeed * Clock::UnscaledDeltaTime();
  if (isMoved && wasMoved_) glidedAt_ = Clock::RealTime();
  wasMoved_ = isMoved;
}

void ScrollView::Glide(float seconds) {
  Vec2 position = content->anchoredPosition();
  if (horizontal) GlideAlong(false, seconds, position.x, velocity_.x);
  if (vertical) GlideAlong(true, seconds, position.y, velocity_.y);
  content->SetAnchoredPosition(position);
}

void ScrollView::GlideAlong(bool vertically, float seconds, float& position, float& velocity) const {
  const float missing = edges == ScrollEdges::None ? 0 : Along(vertically).Missing();
  if (std::abs(missing) > 0.01f) {
    if (edges == ScrollEdges::Hard) {
      position += missing, velocity = 0;
      return;
    }
    const float home = position + missing;
    position = Spring(position, home, velocity, seconds);
    if (std::abs(position - home) < 0.1f && std::abs(velocity) < 10) position = home, velocity = 0;
    return;
  }
  velocity *= momentum ? std::pow(slowing, seconds) : 0;
  if (std::abs(velocity) < 5) velocity = 0;
  position += velocity * seconds;
}

void ScrollView::FollowWheel() {
  const Node* under = OnScreen::At(Input::Pointer());
  if (!draggable || !under || (under != &node() && !under->IsBelow(node()))) return;
  const float way = -Input::WheelMoved() * wheelStep;
  MoveContent(vertical ? Vec2{0, way} : Vec2{-way, 0});
}
