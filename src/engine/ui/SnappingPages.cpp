#include "engine/ui/SnappingPages.h"

#include <algorithm>
#include <cmath>

#include "base/Clock.h"
#include "engine/ui/OnScreen.h"

namespace {

const ComponentType<SnappingPages> type;

constexpr float nearEnough = 0.5f;   // units
constexpr float mostStretch = 0.4f;  // of a page

// The further the pages are pulled beyond their end, the harder it gets.
float Stretched(float beyond) { return beyond * mostStretch / (std::abs(beyond) + 2 * mostStretch); }

}  // namespace

// ---- Places

int SnappingPages::Allowed(int place) const {
  return Loops() ? place : std::clamp(place, 0, std::max(0, PageCount() - 1));
}

int SnappingPages::PageIn(int place) const {
  const int count = PageCount();
  return Loops() ? (place % count + count) % count : Allowed(place);
}

int SnappingPages::NearestPlace() const { return Allowed(static_cast<int>(std::ceil(shown_ - 0.5f))); }

void SnappingPages::Arrange() {
  const int count = PageCount();
  for (int i = 0; i < count; ++i) {
    float away = static_cast<float>(i) - shown_;
    if (Loops()) away = std::remainder(away, static_cast<float>(count));
    Node& page = *content->child(static_cast<size_t>(i));
    const Vec2 now = page.anchoredPosition();
    const Vec2 wanted = horizontal ? Vec2{away * PageLength(), now.y} : Vec2{now.x, -away * PageLength()};
    if (wanted != now) page.SetAnchoredPosition(wanted);
  }
  if (std::exchange(nearest_, NearestPage()) != NearestPage()) nearestChanged.Raise(nearest_);
}

// ---- Turning

void SnappingPages::GoToPage(int page) {
  const int count = PageCount();
  if (count == 0) return;
  int way = std::clamp(page, 0, count - 1) - CurrentPage();
  if (way == 0) return;
  if (Loops() && std::abs(way) * 2 > count) way += way > 0 ? -count : count;
  TurnTo(goal_ + way);
}

void SnappingPages::TurnTo(int place) {
  if (drag_.finger != nobody || Allowed(place) == goal_) return;
  changeStarted.Raise();
  const int before = CurrentPage();
  goal_ = Allowed(place);
  settling_ = true;
  if (!running()) RestOn(CurrentPage());
  if (CurrentPage() != before) pageChanged.Raise(CurrentPage());
  if (!running()) changeEnded.Raise(CurrentPage());
}

void SnappingPages::RestOn(int page) {
  goal_ = std::clamp(page, 0, std::max(0, PageCount() - 1));
  shown_ = static_cast<float>(goal_);
  settling_ = false;
  drag_ = {};
  Arrange();
}

void SnappingPages::Settle() {
  const auto goal = static_cast<float>(goal_);
  shown_ = Lerp(shown_, goal, std::min(1.f, decelerationRate * Clock::UnscaledDeltaTime()));
  if (std::abs(shown_ - goal) * PageLength() >= nearEnough) return;
  RestOn(CurrentPage());
  changeEnded.Raise(CurrentPage());
}

void SnappingPages::OnLateFrame() {
  if (settling_) Settle();
  Arrange();
}

void SnappingPages::OnDisable() {
  if (content) RestOn(CurrentPage());
}

// ---- Pages come and go

void SnappingPages::AddPage(Node& page) {
  // A drag or a turn goes on; but laps that it has made would count differently with one more page.
  const int laps = goal_ - CurrentPage();
  goal_ -= laps;
  shown_ -= static_cast<float>(laps);
  drag_.shownFrom -= static_cast<float>(laps);
  page.SetParent(*content, Node::Keep::LocalPlace);
  Arrange();
  page.SetActive(true);
}

Node& SnappingPages::TakeOut(Node& page) {
  page.SetActive(false);
  page.SetParent(node(), Node::Keep::LocalPlace);
  return page;
}

Node* SnappingPages::RemovePage(int page) {
  if (page < 0 || page >= PageCount()) return nullptr;
  const int current = CurrentPage();
  const bool wasTurning = settling_ || drag_.finger != nobody;
  Node& removed = TakeOut(*content->child(static_cast<size_t>(page)));
  RestOn(page < current ? current - 1 : current);
  if (page <= current && PageCount() > 0) pageChanged.Raise(CurrentPage());
  if (wasTurning) changeEnded.Raise(CurrentPage());
  return &removed;
}

std::vector<Node*> SnappingPages::RemoveAllPages() {
  std::vector<Node*> removed;
  while (Node* page = content->child(0)) removed.push_back(&TakeOut(*page));
  RestOn(0);
  return removed;
}

// ---- Fingers

float SnappingPages::PlaceOf(const Finger& finger) const {
  const Vec2 point = OnScreen::ToLocal(node(), finger.position);
  return horizontal ? point.x : -point.y;
}

bool SnappingPages::TakesDrag(Vec2 direction) const {
  if (!draggable || drag_.finger != nobody || PageCount() == 0 || PageLength() <= 0) return false;
  return (std::abs(direction.x) >= std::abs(direction.y)) == horizontal;
}

void SnappingPages::OnDragBegin(const Finger& finger) {
  settling_ = false;
  drag_ = {finger.number, PlaceOf(finger), shown_, Clock::RealTime()};
  changeStarted.Raise();
}

void SnappingPages::OnDrag(const Finger& finger) {
  if (finger.number != drag_.finger) return;
  shown_ = drag_.shownFrom + (drag_.fingerFrom - PlaceOf(finger)) / PageLength();
  if (Loops()) return;
  // Pages that are caught while they spring back give from where they are.
  const float within = std::clamp(shown_, std::min(0.f, drag_.shownFrom),
                                  std::max(static_cast<float>(PageCount() - 1), drag_.shownFrom));
  shown_ = within + Stretched(shown_ - within);
}

void SnappingPages::OnDragEnd(const Finger& finger) {
  if (finger.number != drag_.finger) return;
  const float travel = drag_.fingerFrom - PlaceOf(finger);
  const bool isFlick = Clock::RealTime() - drag_.since < fastSwipeThresholdTime &&
                       std::abs(travel) > fastSwipeThresholdDistance && std::abs(travel) < PageLength();
  const int before = CurrentPage();
  goal_ = isFlick ? Allowed(goal_ + (travel > 0 ? 1 : -1)) : NearestPlace();
  drag_ = {};
  settling_ = true;
  if (CurrentPage() == before) return;
  swiped.Raise();
  pageChanged.Raise(CurrentPage());
}
