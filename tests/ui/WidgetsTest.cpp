#include "../engine/ui/Phone.h"
#include "base/AppSettings.h"
#include "engine/Resources.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/sequences/AnimationSequenceHandler.h"
#include "ui/sound/SoundScript.h"
#include "ui/widgets/SwipeManager.h"
#include "ui/widgets/Ticker.h"

namespace {

using namespace ZelqPlugin::AnimTween;
using namespace ZelqPlugin::Gesture;

class Steps : public Phone {
 protected:
  Steps() {
    AnimationSequenceHandler::OnCompleteSequenceEvent.Add(
        handler, [this](AnimationSequence& target) { story.push_back(target.node().name()); });
    AnimationSequenceHandler::OnCompleteAllSequence.Add(handler, [this] { story.push_back("all"); });
  }
  AnimationSequence& Target(const char* name) { return screen.AddChild(name).Add<AnimationSequence>(); }
  // Grows for a second.
  template <class Kind = SequenceData>
  Kind& Step(const char* name) {
    auto& step = handler.node().Add<Kind>();
    step.animation = Target(name);
    step.animationType = AnimationType::Scale;
    step.scaleTo = {1, 1};
    step.duration = 1;
    return step;
  }
  float Size(const char* name) const { return screen.Find(name)->scale().x; }

  AnimationSequenceHandler& handler = screen.AddChild("handler").Add<AnimationSequenceHandler>();
  Story story;
};

TEST_F(Steps, OverlapOrWaitForTheOneBeforeOrForTheirSignal) {
  Step("a");
  Step("b").delay = 0.5f;
  Step("c").wait = true;
  SequenceData& last = Step("d");
  last.waitCallbackId = "ShowDescription";
  last.delay = 1;
  handler.InitSequenceObject();
  handler.StartTween();
  Frames(45);
  EXPECT_NEAR(Size("a"), 0.75, 0.04);
  EXPECT_NEAR(Size("b"), 0.25, 0.04);
  Frames(40);
  EXPECT_EQ(Size("c"), 0);
  AnimationSequenceHandler::OnTriggerWaitCallback.Raise("Another");
  Frames(300);
  EXPECT_EQ(story, (Story{"a", "b", "c"}));
  AnimationSequenceHandler::OnTriggerWaitCallback.Raise("ShowDescription");
  Frames(55);
  EXPECT_EQ(Size("d"), 0);
  EXPECT_TRUE(handler.IsPlaying());
  Frames(70);
  EXPECT_EQ(story, (Story{"a", "b", "c", "d", "all"}));
  EXPECT_FALSE(handler.IsPlaying());
}

TEST_F(Steps, MadeAtRunTimeGoBeforeTheStepOfTheirPosition) {
  Step("a");
  Step("b").wait = true;
  auto& stepTemplate = Step<RuntimeSequenceData>("template");
  stepTemplate.sequencePosition = 1;
  stepTemplate.wait = true;
  for (const char* name : {"x", "y"}) handler.AddRuntimeSequence(Target(name));
  handler.AddAnimSequence(Target("in place of b"), 1);
  EXPECT_EQ(Size("x"), 0);
  handler.StartTween();
  Frames(260);
  EXPECT_EQ(story, (Story{"a", "x", "y", "in place of b", "all"}));
}

TEST_F(Steps, NeverStayPlayingWithNothingToDo) {
  auto& empty = screen.Add<AnimationSequenceHandler>();
  empty.StartTween();
  EXPECT_FALSE(empty.IsPlaying());

  Step("none").animationType = AnimationType::None;
  Step("gone").animation->node().DestroyNow();
  Step("killed").wait = true;
  handler.InitSequenceObject();
  handler.StartTween();
  Frames(30);
  handler.KillSequenceTween();
  Frames(1);
  EXPECT_EQ(story, Story{"all"});
  EXPECT_NEAR(Size("killed"), 0.5, 0.04);

  handler.StartTween();
  handler.node().SetActive(false);
  EXPECT_FALSE(handler.IsPlaying());
}

using Widgets = Phone;

TEST_F(Widgets, ATickerRunsOnWithoutAGapAndAgainWhenShownAgain) {
  Resources::AddFolder(ASSETS);
  auto& ticker = *Resources::Instantiate("TickerStrip", Place(screen, {0, 0, 600, 60})).Get<Ticker>();
  const auto shown = [&] {
    std::vector<TickerItem*> items;
    ticker.node().Collect(items);
    return items;
  };
  ticker.itemDuration = 1;
  ticker.autoStart = true;
  ticker.Initialize();
  Frames(2);
  EXPECT_TRUE(shown().empty()) << "it has no keys";
  ticker.UpdateText({"first", "a much longer second message"});
  for (int i = 0; i < 300; ++i) {
    Frames(1);
    ASSERT_TRUE(shown().size() == 1 || shown().size() == 2) << i;
  }
  ticker.node().SetActive(false);
  ticker.node().SetActive(true);
  Frames(10);
  ASSERT_EQ(shown().size(), 1u);
  EXPECT_EQ(shown()[0]->messageText->text, "first");
  EXPECT_NEAR(shown()[0]->GetXPosition(), shown()[0]->EndPosition() / 6, 20);

  ticker.node().parent()->SetSize({900, 60});
  Frames(2);
  EXPECT_FLOAT_EQ(shown()[0]->EndPosition() + shown()[0]->GetWidth(), -900) << "it would vanish in view";
  ticker.node().parent()->SetSize({600, 60});

  ticker.useAnimation = false;
  ticker.Initialize();
  Frames(100);
  ASSERT_EQ(shown().size(), 1u);
  EXPECT_FLOAT_EQ(shown()[0]->GetXPosition() + shown()[0]->GetWidth() / 2, -300);
}

TEST_F(Widgets, EverySoundButtonInViewShowsTheState) {
  Resources::AddFolder(ASSETS);
  const auto make = [&] { return Resources::Instantiate("SoundButton", screen).Get<SoundScript>(); };
  SoundScript &behind = *make(), &tapped = *make();
  const bool wasOn = ZelqPlayerState::IsSoundOn;
  for (const bool isOn : {!wasOn, wasOn}) {
    tapped.ToggleSound();
    EXPECT_EQ(ZelqPlayerState::IsSoundOn, isOn);
    for (SoundScript* each : {&behind, &tapped})
      EXPECT_EQ(each->myImg->picture, isOn ? each->soundOn : each->soundOff);
  }
}

TEST_F(Widgets, ASwipeIsToldOnceWithItsDirection) {
  AppSettings::Set("device.dpi", "254");
  auto& manager = screen.Add<SwipeManager>();
  std::vector<Swipe> told;
  Vec2 velocity;
  SwipeManager::OnSwipeDetected.Add(manager,
                                    [&](Swipe way, Vec2 each) { told.push_back(way), velocity = each; });
  const Vec2 from{500, 1000};
  const struct {
    Vec2 way;
    bool eight;
    std::vector<Swipe> told;
  } cases[] = {{{40, 0}, false, {}},
               {{-60, 0}, false, {Swipe::Left}},
               {{100, 100}, false, {Swipe::Up}},
               {{100, 30}, true, {Swipe::Right}},
               {{100, 60}, true, {Swipe::UpRight}},
               {{0, -800}, false, {Swipe::Down}}};
  for (const auto& each : cases) {
    told.clear();
    manager.useEightDirections = each.eight;
    Drag(from, from + each.way, 29);
    Lift(from + each.way);
    EXPECT_EQ(SwipeManager::IsSwiping(), !each.told.empty());
    Frames(1);
    EXPECT_EQ(told, each.told) << each.way.x << " " << each.way.y;
  }
  EXPECT_NEAR(velocity.y, -400, 1);

  told.clear();
  manager.triggerSwipeAtMinLength = true;
  manager.fingerCount = 2;
  Drag(from, from + Vec2{300, 0});
  EXPECT_TRUE(told.empty());
  Drag({100, 100}, {100, 100}, 5, 1);
  EXPECT_EQ(told, std::vector{Swipe::Right});
}

}  // namespace
