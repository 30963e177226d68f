#include "Phone.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"

namespace {

// A list of 3000 units in a window of 1000.
class ScrollViewTest : public Phone {
 protected:
  ScrollViewTest()
      : view(Place(screen, {0, 500, 1000, 1000}, "view").Add<ScrollView>()),
        list(view.node().AddChild("list")) {
    list.SetAnchors({0, 1}, {1, 1});
    list.SetPivot({0.5f, 1});
    list.SetSizeDelta({0, 3000});
    view.content = list;
  }
  float place() const { return list.anchoredPosition().y; }

  ScrollView& view;
  Node& list;
};

TEST_F(ScrollViewTest, GoesOnWithTheFingersSpeedAndComesToRest) {
  Drag({500, 700}, {500, 1000}, 6);
  EXPECT_GT(place(), 240);
  const float lifted = place();
  Lift({500, 1000});
  Frames(30);
  EXPECT_GT(place(), lifted + 200);
  Frames(600);
  EXPECT_EQ(view.velocity().y, 0);
  EXPECT_LE(place(), 2000);
}

TEST_F(ScrollViewTest, SpringsBackFromBeyondItsEnd) {
  Drag({500, 1300}, {500, 700}, 20);
  EXPECT_LT(place(), -100);
  EXPECT_GT(place(), -500);  // it resists
  Lift({500, 700});
  Frames(90);
  EXPECT_NEAR(place(), 0, 0.01);
  view.edges = ScrollEdges::Hard;
  Drag({500, 1300}, {500, 700}, 20);
  EXPECT_NEAR(place(), 0, 0.01);
  Lift({500, 700});
}

TEST_F(ScrollViewTest, APressOnTheMovingListOnlyStopsIt) {
  int taps = 0;
  auto& button = Place(list, {0, 0, 1000, 3000}).Add<Button>();
  button.tap.Add(screen, [&] { ++taps; });
  Drag({500, 700}, {500, 1200}, 5);
  Lift({500, 1200});
  Frames(3);
  Tap({500, 1000});
  EXPECT_EQ(taps, 0);
  const float stopped = place();
  Frames(10);
  EXPECT_EQ(place(), stopped);
  Tap({500, 1000});
  EXPECT_EQ(taps, 1);
}

TEST_F(ScrollViewTest, PressesNothingThatItMovesAway) {
  int taps = 0;
  Place(list, {0, 0, 1000, 3000}).Add<Button>().tap.Add(screen, [&] { ++taps; });
  Input::FingerDown(0, {500, 700});  // a flick within a frame
  Input::FingerMove(0, {500, 900});
  Input::FingerUp(0, {500, 1000});
  Frames(3);
  EXPECT_EQ(taps, 0);

  Drag({300, 700}, {400, 780});  // at a slant
  EXPECT_GT(place(), 40);
  Frames(1);
  Input::FingerDown(1, {700, 900});  // another finger goes along
  Frames(2);
  Input::FingerMove(0, {400, 830});
  Frames(1);
  Lift({700, 900}, 1);
  EXPECT_EQ(taps, 0);
  Input::FingerMove(0, {400, 831});
  Input::FingerDown(1, {700, 900});  // or taps while the first one only rests there, and trembles
  Frames(2);
  Lift({700, 900}, 1);
  EXPECT_EQ(std::exchange(taps, 0), 1);
  Frames(20);
  const float rested = place();
  Drag({700, 900}, {700, 1000}, 10, 1);  // or scrolls
  EXPECT_GT(place(), rested + 50);
  Frames(20);
  const float scrolled = place();
  for (int step = 1; step <= 10; ++step) Input::FingerMove(0, {400, 831.0f + 10 * step}), Frames(1);
  EXPECT_GT(place(), scrolled + 50) << "and the first one goes on";
  Lift({700, 1000}, 1);
  Lift({400, 931});
  Look();

  Input::FingerDown(1, {700, 900});  // or was there before
  Frames(2);
  Drag({300, 700}, {300, 900});
  Lift({300, 900});
  Lift({700, 900}, 1);
  EXPECT_EQ(taps, 0);
}

TEST_F(ScrollViewTest, FollowsTheFingerFromWhereItIsPut) {
  Drag({500, 700}, {500, 900});
  view.SetVerticalPosition(0.5f);
  Input::FingerMove(0, {500, 910});
  Frames(1);
  EXPECT_NEAR(place(), 1010, 1);
  Lift({500, 910});
}

TEST_F(ScrollViewTest, LeavesDragsAlongTheOtherWayToTheViewAround) {
  auto& row = Place(list, {0, 2500, 1000, 400}, "row").Add<ScrollView>();
  row.horizontal = true, row.vertical = false;
  Node& cards = Place(row.node(), {0, 0, 3000, 400});
  row.content = cards;
  const float before = cards.anchoredPosition().x;
  Drag({800, 1200}, {300, 1210});
  EXPECT_LT(cards.anchoredPosition().x, before - 400);
  EXPECT_EQ(place(), 0);
  Lift({300, 1210});
  Frames(200);
  Drag({500, 1100}, {510, 1400});
  EXPECT_GT(place(), 250);
  Lift({510, 1400});
}

TEST_F(ScrollViewTest, ShowsWhatIsAskedForAndSaysWhereItIs) {
  Frames(1);
  EXPECT_EQ(view.NormalisedPosition().y, 1);
  view.SetVerticalPosition(0.25f);
  EXPECT_NEAR(place(), 1500, 0.1);
  view.Show(Place(list, {0, 2800, 100, 100}));
  EXPECT_NEAR(place(), 100, 0.1);
}

}  // namespace
