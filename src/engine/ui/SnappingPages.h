#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "engine/input/FingerListeners.h"
#include "engine/ui/Clip.h"

// A window on a row of pages, each as long as the window. They follow the finger, turn on a flick and come to
// rest on a whole page. A drag across them is left to whatever they lie in.
class SnappingPages : public Clip, public DragListener {
 public:
  static constexpr bool makesNode = true;

  // Fills the window; its children are the pages.
  Ref<Node> content;
  bool horizontal = true;
  // After the last page comes the first.
  bool wraps = true;
  bool draggable = true;
  // A drag that is over sooner than this, and longer than so many units, turns the page.
  float fastSwipeThresholdTime = 0.3f, fastSwipeThresholdDistance = 100;
  // How quickly the pages settle.
  float decelerationRate = 10;
  Event<> changeStarted;
  // Another page is the one to come to rest on; and they have come to rest.
  Event<int> pageChanged, changeEnded;
  // A finger has turned the page.
  Event<> swiped;
  // The page that fills most of the window, also while a finger holds them.
  Event<int> nearestChanged;

  void NextScreen() { TurnTo(goal_ + 1); }
  void PreviousScreen() { TurnTo(goal_ - 1); }
  // The shorter way round; beyond the ends, the first or the last. At once while nobody sees it.
  void GoToPage(int page);
  FIELDS(content, horizontal, wraps, draggable, fastSwipeThresholdTime, fastSwipeThresholdDistance,
         decelerationRate, changeStarted, pageChanged, changeEnded, swiped, nearestChanged, NextScreen,
         PreviousScreen, GoToPage)

  int PageCount() const { return static_cast<int>(content->children().size()); }
  int CurrentPage() const { return PageIn(goal_); }
  int NearestPage() const { return PageIn(NearestPlace()); }

  // At once, and nobody is told of a turn.
  void RestOn(int page);
  void AddPage(Node& page);
  // Pages that are taken out are hidden, and the caller's to destroy or to add again. Null: no such page.
  Node* RemovePage(int page);
  std::vector<Node*> RemoveAllPages();

  bool TakesTouches() const override { return true; }
  bool TakesDrag(Vec2 direction) const override;
  void OnDragBegin(const Finger& finger) override;
  void OnDrag(const Finger& finger) override;
  void OnDragEnd(const Finger& finger) override;

 protected:
  void OnDisable() override;
  void OnLateFrame() override;

 private:
  // A place is counted in pages from the first; where they wrap, places go on without end to both sides.
  bool Loops() const { return wraps && PageCount() > 1; }
  int Allowed(int place) const;
  int PageIn(int place) const;
  int NearestPlace() const;
  void TurnTo(int place);
  void Settle();
  void Arrange();
  Node& TakeOut(Node& page);
  float PageLength() const { return horizontal ? node().size().x : node().size().y; }
  // In units; it grows towards the earlier pages.
  float PlaceOf(const Finger& finger) const;

  static constexpr int nobody = -1;
  struct Drag {
    int finger = nobody;
    float fingerFrom = 0, shownFrom = 0;
    double since = 0;
  };
  Drag drag_;
  float shown_ = 0;
  int goal_ = 0, nearest_ = 0;
  bool settling_ = false;
};
