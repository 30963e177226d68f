#include "Phone.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/OnScreen.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"

namespace {

class ControlsTest : public Phone {
 protected:
  Button& AddButton(const Rect& area, const std::string& name) {
    auto& button = Place(screen, area, name).Add<Button>();
    button.tap.Add(screen, [this, name] { story.push_back(name); });
    return button;
  }
  Story story;
};

TEST_F(ControlsTest, ATapReachesTheFrontmostControlThatCanBeUsed) {
  AddButton({100, 100, 300, 100}, "behind");
  Button& before = AddButton({300, 100, 300, 100}, "before");
  Tap({350, 150});
  Tap({150, 150});
  EXPECT_EQ(story, (Story{"before", "behind"}));
  EXPECT_EQ(OnScreen::WhatStopsATap(before.node()), "");

  auto& group = before.node().Add<CanvasGroup>();
  group.interactable = false;  // still in the way
  Tap({350, 150});
  EXPECT_EQ(story.size(), 2u);
  EXPECT_EQ(OnScreen::WhatStopsATap(before.node()), "screen/before is switched off");
  group.blocksTouches = false;
  Look();
  Tap({350, 150});
  EXPECT_EQ(story, (Story{"before", "behind", "behind"}));

  Place(screen, {0, 0, 1000, 2000}, "veil").Add<Image>();
  Tap({350, 150});
  EXPECT_EQ(story.size(), 3u);
  EXPECT_EQ(OnScreen::WhatStopsATap(before.node()), "it is behind screen/veil");
}

TEST_F(ControlsTest, AFingerThatSlidesOffDoesNotTap) {
  AddButton({100, 100, 100, 100}, "button");
  Drag({150, 150}, {600, 150});
  Lift({600, 150});
  EXPECT_TRUE(story.empty());
  Drag({150, 150}, {180, 150});
  Lift({180, 150});
  EXPECT_EQ(story.size(), 1u);
}

TEST_F(ControlsTest, AControlThatMovesAwayUnderAStillFingerIsTapped) {
  Button& button = AddButton({100, 100, 100, 100}, "button");
  const auto pressAndMove = [&] {
    Input::FingerDown(0, {150, 150});
    Frames(2);
    button.node().SetAnchoredPosition(button.node().anchoredPosition() + Vec2{200, 0});
    Frames(2);
  };
  pressAndMove();
  Lift({150, 150});
  EXPECT_EQ(story.size(), 1u);

  button.node().SetAnchoredPosition(button.node().anchoredPosition() - Vec2{200, 0});
  pressAndMove();
  Place(screen, {0, 0, 1000, 2000}, "veil").Add<Image>();
  Lift({150, 150});
  EXPECT_EQ(story.size(), 1u) << "something has come over it";
}

TEST_F(ControlsTest, AControlThatIsHiddenUnderAFingerComesBackReleased) {
  Button& button = AddButton({100, 100, 100, 100}, "button");
  Input::FingerDown(0, {150, 150});
  Frames(2);
  EXPECT_TRUE(button.pressed());
  button.node().SetActive(false);
  Lift({150, 150});
  button.node().SetActive(true);
  EXPECT_FALSE(button.pressed());
  EXPECT_TRUE(story.empty());
}

TEST_F(ControlsTest, TwoFingersWorkTwoControlsAtOnce) {
  AddButton({100, 100, 100, 100}, "left");
  AddButton({500, 100, 100, 100}, "right");
  Input::FingerDown(0, {150, 150});
  Input::FingerDown(1, {550, 150});
  Frames(2);
  Lift({550, 150}, 1);
  Lift({150, 150}, 0);
  EXPECT_EQ(story, (Story{"right", "left"}));
}

TEST_F(ControlsTest, OfTogglesInAGroupOneIsOnAndReportsLast) {
  screen.Add<ToggleGroup>();
  std::vector<Toggle*> toggles;
  for (int i = 0; i < 3; ++i) {
    auto& toggle = Place(screen, {static_cast<float>(i) * 200, 0, 100, 100}).Add<Toggle>();
    toggle.changed.Add(screen,
                       [this, i](bool on) { story.push_back(std::to_string(i) + (on ? " on" : " off")); });
    toggles.push_back(&toggle);
  }
  Tap({250, 50});
  Tap({50, 50});  // one before it among the siblings
  Tap({50, 50});  // one has to stay on
  EXPECT_EQ(story, (Story{"1 on", "1 off", "0 on"}));
  toggles[2]->SetOnQuietly(true);
  EXPECT_EQ(story.size(), 3u);
  EXPECT_EQ(screen.Get<ToggleGroup>()->On(), toggles[2]);
}

TEST_F(ControlsTest, ASliderFollowsTheFingerWithinItsRange) {
  Node& way = Place(screen, {100, 100, 800, 60});
  auto& slider = way.Add<Slider>();
  slider.handle = way.AddChild("handle");
  slider.wholeNumbers = true;
  slider.SetRange(10, 20);
  Tap({500, 130});
  EXPECT_EQ(slider.value, 15);
  Drag({500, 130}, {990, 400});
  EXPECT_EQ(slider.value, 20);
  Lift({990, 400});
  slider.SetValue(std::nanf(""));
  EXPECT_EQ(slider.value, 10);
}

TEST_F(ControlsTest, AFillIsAtLeastAsLongAsHigh) {
  auto& bar = Place(screen, {100, 100, 800, 40}).Add<Slider>();
  bar.fill = bar.node().AddChild("fill");
  const auto length = [&](float value) {
    bar.SetValue(value);
    return bar.fill->size().x;
  };
  EXPECT_EQ(length(0), 0);
  EXPECT_EQ(length(0.01f), 40);
  EXPECT_EQ(length(0.5f), 400);
}

}  // namespace
