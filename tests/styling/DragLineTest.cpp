/*
 * Drags the dividing line with a finger and checks that it follows the finger's steps, not its
 * absolute place, when it is put back in the middle during a drag.
 */
#include "engine/ui/Image.h"
#include "engine/ui/Phone.h"
#include "styling/screens/DragLineController.h"

namespace {

class DragLine : public Phone {
 protected:
  DragLine() {
    line.handle.SetActive(false);  // until it has its parts
    line.handle.SetAnchors({0.5f, 0}, {0.5f, 0});
    line.handle.Add<Image>();
    auto& controller = line.handle.Add<DragLineController>();
    controller.beforeTextObj = line.before;
    controller.afterTextObj = line.after;
    controller.m_hand = line.hand;
    line.handle.SetActive(true);
    Look();
  }
  float X() const { return line.handle.anchoredPosition().x; }

  // Made before the constructor's body runs, so the nodes are there when the controller gets them.
  struct {
    Node &handle, &before, &after, &hand;
  } line{Place(screen, {450, 0, 100, 2000}), Place(screen, {0, 1900, 100, 50}),
         Place(screen, {900, 1900, 100, 50}), Place(screen, {0, 0, 10, 10})};
};

// A photograph puts it there, which another finger can take.
TEST_F(DragLine, GoesOnFromTheMiddleUnderAFingerThatHoldsIt) {
  Drag({500, 1000}, {700, 1000});
  EXPECT_NEAR(X(), 200, 1);
  line.handle.Get<DragLineController>()->BackToTheMiddle();
  // From 700 to 710 is a step of 10 from the new middle; counted from where the drag began it
  // would be 210.
  Input::FingerMove(0, {710, 1000});
  Frames(1);
  EXPECT_NEAR(X(), 10, 1);
}

}  // namespace
