/*
 * Tests of events that are wired by the names of fields, as scene files do it. A knob's event is
 * connected to an operation of a lamp, with or without a fixed argument, then raised, and the lamp
 * shows what arrived. The second test clones the nodes to see which lamp a copied knob reaches.
 */
#include <gtest/gtest.h>

#include "engine/SceneEvents.h"
#include "engine/World.h"

namespace {

class Lamp : public Component {
 public:
  int brightness = 0, switched = 0;
  void Set(int value) { brightness = value; }
  void Switch() { ++switched; }
  FIELDS(brightness, Set, Switch)
};
const ComponentType<Lamp> lampType;

class Knob : public Component {
 public:
  Event<int> turned;
  FIELDS(turned)
};
const ComponentType<Knob> knobType;

class SceneEventsTest : public testing::Test {
 protected:
  void TearDown() override { scene.DestroyNow(); }
  // Finds the event and the operation by name and returns the reason for a refusal, or an empty
  // text when the connection was made.
  std::string Connect(std::string_view operation, std::string_view argument = {}) {
    const FoundField event = FindField(knob, "turned");
    return dynamic_cast<const EventType&>(*event.field->type)
        .Connect(event.value(), lamp, FindField(lamp, operation), argument);
  }
  Node& scene = World::Root().AddChild("scene");
  Lamp& lamp = scene.AddChild("lamp").Add<Lamp>();
  // Sits below the lamp, so that a clone of the lamp brings its knob along, while a clone of the
  // knob leaves the lamp behind.
  Knob& knob = lamp.node().AddChild("knob").Add<Knob>();
};

TEST_F(SceneEventsTest, PassTheirOwnArgumentOrTheOneGiven) {
  EXPECT_EQ(Connect("Set"), "");
  knob.turned.Raise(7);
  EXPECT_EQ(lamp.brightness, 7);
  // Connections add up: the next raise sets 7 first and then 3.
  EXPECT_EQ(Connect("Set", "3"), "") << "in place of the first";
  knob.turned.Raise(7);
  EXPECT_EQ(lamp.brightness, 3);
  // Not a number, and in the next line an argument for an operation that takes none. Both are
  // refused and leave the event as it was, so Switch runs once below.
  EXPECT_NE(Connect("Set", "bright"), "");
  EXPECT_NE(Connect("Switch", "3"), "");
  EXPECT_EQ(Connect("Switch"), "");
  knob.turned.Raise(9);
  EXPECT_EQ(lamp.brightness, 3);
  EXPECT_EQ(lamp.switched, 1);
}

TEST_F(SceneEventsTest, CopiesStayConnected) {
  Connect("Set");
  int heardByCode = 0;
  knob.turned.AddForever([&](int) { ++heardByCode; });

  knob.node().Clone(scene).Get<Knob>()->turned.Raise(1);
  EXPECT_EQ(lamp.brightness, 1) << "only the knob was copied";
  EXPECT_EQ(heardByCode, 0) << "what code has added belongs to the original";

  Node& copy = lamp.node().Clone(scene);
  copy.GetBelow<Knob>()->turned.Raise(2);
  EXPECT_EQ(lamp.brightness, 1);
  EXPECT_EQ(copy.Get<Lamp>()->brightness, 2) << "the lamp was copied too";
}

}  // namespace
