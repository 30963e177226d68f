#include "Phone.h"
#include "engine/input/Presses.h"
#include "engine/input/Touches.h"
#include "engine/ui/Button.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/SeenFirst.h"

namespace {

// A thumb that taps early, twice, with a neighbour, and beside what it means.
class ThumbTest : public Phone {
 protected:
  Button& AddButton(Node& parent, const Rect& area, const std::string& name) {
    auto& button = Place(parent, area, name).Add<Button>();
    button.tap.Add(screen, [this, name] { story.push_back(name); });
    return button;
  }
  Story TakeStory() { return std::exchange(story, {}); }
  Story story;
};

TEST_F(ThumbTest, GetsNothingThatItCantHaveSeen) {
  AddButton(screen, {100, 100, 300, 200}, "button");
  Look();
  Tap({250, 200});
  EXPECT_EQ(TakeStory(), Story{"button"});
  Tap({250, 200});
  EXPECT_EQ(TakeStory(), Story{"button"}) << "what stands there takes taps as quickly as they come";

  Presses::Changed();
  Tap({250, 200});
  EXPECT_EQ(TakeStory(), Story{}) << "something has come or gone";
  Look();

  Input::FingerDown(0, {250, 200});
  Frames(2);
  Presses::Changed();
  Lift({250, 200});
  EXPECT_EQ(TakeStory(), Story{}) << "it came under the finger";
}

TEST_F(ThumbTest, GetsNothingThatItHeldWhenThePlayerTurnedAway) {
  AddButton(screen, {100, 100, 300, 200}, "button");
  Look();
  Input::FingerDown(0, {250, 200});
  Frames(2);
  Touches::Break();
  Lift({250, 200});
  EXPECT_EQ(TakeStory(), Story{});
}

TEST_F(ThumbTest, GetsNothingUnderWhatItHasJustClosed) {
  AddButton(screen, {100, 100, 300, 200}, "beneath");
  Button& close = AddButton(screen, {150, 150, 100, 100}, "close");
  close.tap.Add(screen, [&] { close.node().SetActive(false); });
  Look();
  Tap({200, 200});
  for (const float x : {210.f, 205.f}) {
    Frames(15);
    Tap({x, 200});
  }
  EXPECT_EQ(TakeStory(), Story{"close"}) << "a tap isn't another one for being the third";
  Tap({350, 200});
  EXPECT_EQ(TakeStory(), Story{"beneath"}) << "that was aimed at";
}

TEST_F(ThumbTest, GetsNothingForThePriceThatItsTapHasChanged) {
  AddButton(screen, {100, 100, 300, 200}, "hint").tap.Add(screen, Presses::Changed);
  Look();
  Tap({200, 200});
  for (int i = 0; i < 2; ++i) {
    Frames(12);
    Tap({200, 200});
  }
  EXPECT_EQ(TakeStory(), Story{"hint"});
  Look();
  Tap({200, 200});
  EXPECT_EQ(TakeStory(), Story{"hint"});
}

TEST_F(ThumbTest, OfWhatComesUnaskedGetsOnlyTheWayOutAtFirst) {
  Node& offer = Place(screen, {0, 0, 1000, 1000}, "offer");
  AddButton(offer, {100, 100, 300, 200}, "buy");
  AddButton(offer, {500, 100, 300, 200}, "close").node().Add<WayOut>();
  offer.Add<SeenFirst>();
  Look();
  Tap({250, 200});
  Tap({650, 200});
  EXPECT_EQ(TakeStory(), Story{"close"});
  Look();
  Tap({250, 200});
  EXPECT_EQ(TakeStory(), Story{"buy"});
}

TEST_F(ThumbTest, GetsWhatTurnsOrGrowsOnlyWhereItShows) {
  Node& button = AddButton(screen, {100, 500, 300, 400}, "button").node();
  const auto takes = [&](Vec3 angles, float scale, float y) {
    button.SetAngles(angles);
    button.SetScale(scale);
    Look();
    Tap({250, y});
    return !TakeStory().empty();
  };
  EXPECT_FALSE(takes({90, 0, 0}, 1, 700) || takes({90, 0, 0}, 1, 1500)) << "only its edge shows";
  EXPECT_TRUE(takes({60, 0, 0}, 1, 790));
  EXPECT_FALSE(takes({60, 0, 0}, 1, 810)) << "it shows half its height";
  EXPECT_FALSE(takes({}, 0, 700));
}

TEST_F(ThumbTest, GetsNoEntryBeforeItCanBeSeen) {
  Node& entry = Place(screen, {0, 0, 1000, 1000}, "entry");
  AddButton(entry, {100, 100, 300, 200}, "play");
  Look();
  Present(entry, 0.3f, 0.5f);
  Look();
  Frames(12);
  Tap({250, 200});
  EXPECT_EQ(TakeStory(), Story{});
  Look();
  Tap({250, 200});
  EXPECT_EQ(TakeStory(), Story{"play"});
}

TEST_F(ThumbTest, GetsNothingOfAListThatGlidesByItself) {
  auto& view = Place(screen, {0, 500, 1000, 1000}, "view").Add<ScrollView>();
  Node& list = view.node().AddChild("list");
  view.content = list;
  list.SetSizeDelta({1000, 3000});
  Frames(2);
  AddButton(list, {0, 0, 1000, 3000}, "tile");
  Tap({500, 1000});
  EXPECT_EQ(TakeStory(), Story{"tile"}) << "a tray that fills itself anew is as quick as the finger";

  const auto move = [&](int frames, float step = 5) {
    for (int i = 0; i < frames; ++i) {
      list.SetAnchoredPosition(list.anchoredPosition() + Vec2{0, step});
      Frames(1);
    }
  };
  move(1);
  Frames(1);
  Tap({500, 1000});
  EXPECT_EQ(TakeStory(), Story{"tile"}) << "it was only put into its place";
  move(10, 2);
  Tap({500, 1000});
  EXPECT_EQ(TakeStory(), Story{"tile"}) << "it hardly moves any more";
  move(10);
  Tap({500, 1000});
  EXPECT_EQ(TakeStory(), Story{});
  Look();
  Tap({500, 1000});
  EXPECT_EQ(TakeStory(), Story{"tile"});
}

TEST_F(ThumbTest, GetsTheSmallControlBesideIt) {
  auto& paper = Place(screen, {0, 0, 1000, 2000}, "paper").Add<ScrollView>();
  paper.content = paper.node().AddChild("list");
  paper.content->SetSizeDelta({1000, 3000});
  AddButton(screen, {500, 500, 40, 40}, "small");
  AddButton(screen, {550, 400, 200, 200}, "neighbour");
  Look();
  Tap({460, 560});
  Tap({560, 520});
  EXPECT_EQ(TakeStory(), (Story{"small", "neighbour"}));
  Tap({440, 520});
  EXPECT_EQ(TakeStory(), Story{}) << "a fingertip isn't as wide as that";
  const float before = paper.content->anchoredPosition().y;
  Drag({460, 560}, {460, 800});
  EXPECT_NE(paper.content->anchoredPosition().y, before) << "what lies under the finger can still be dragged";
  Lift({460, 800});
  EXPECT_EQ(TakeStory(), Story{});

  Place(screen, {0, 0, 1000, 2000}, "veil").Add<Image>();
  Tap({460, 560});
  EXPECT_EQ(TakeStory(), Story{});
}

TEST_F(ThumbTest, TapsOnceWithTwoFingersOnOneControl) {
  AddButton(screen, {100, 100, 300, 200}, "button");
  Look();
  Input::FingerDown(0, {200, 200});
  Frames(1);
  Input::FingerDown(1, {300, 200});
  Frames(1);
  Lift({200, 200}, 0);
  Lift({300, 200}, 1);
  EXPECT_EQ(TakeStory(), Story{"button"});
}

TEST_F(ThumbTest, PressesAKeyHoweverShortly) {
  for (int press = 0; press < 2; ++press) {
    Input::KeyDown("Escape");
    Input::KeyUp("Escape");
    Frames(1);
    EXPECT_TRUE(Input::KeyWentDown("Escape"));
  }
  for (const bool isNew : {true, false}) {
    Input::KeyDown("Escape");
    Frames(1);
    EXPECT_EQ(Input::KeyWentDown("Escape"), isNew) << "a key that is held repeats itself";
  }
  Input::KeyUp("Escape");
}

}  // namespace
