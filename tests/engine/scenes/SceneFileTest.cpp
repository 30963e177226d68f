/*
 * Tests of the path from XML files to nodes. Styles, templates and scenes are written as assets, a
 * scene is loaded, and the tests look at the nodes and components that came of it and at the log.
 * They cover the binding of fields to named nodes, the messages for mistakes, reloading of changed
 * files while the scene lives, and the notation for places and sizes.
 */
#include <gtest/gtest.h>

#include "../Frames.h"
#include "TestAssets.h"
#include "base/AppSettings.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "engine/scenes/Hanging.h"
#include "engine/scenes/TextKeys.h"

namespace {

enum class Weight { Light, Bold };

class Label : public Component {
 public:
  // Gives a Label tag a node of its own. ShopScreen has no such mark and lands on the node around
  // it, here the scene itself.
  static constexpr bool makesNode = true;
  std::string text;
  float fontSize = 40;
  Color color;
  Weight weight = Weight::Light;
  FIELDS(text, fontSize, color, weight)
};
const ComponentType<Label> labelType;

class Tappable : public Component {
 public:
  bool interactable = true;
  Event<> tap;
  FIELDS(interactable, tap)
};
const ComponentType<Tappable> tappableType;

class ShopScreen : public Component {
 public:
  Ref<Label> title;
  std::vector<Ref<Label>> tabs;
  // May stay empty without a word in the log, unlike the Ref fields around it.
  Maybe<Node> banner;
  Ref<Node> other;
  std::string opened;
  void Open(const std::string& what) { opened = what; }
  void Close() { opened = "closed"; }
  // Open and Close are listed so that a tap can name them in a scene file.
  FIELDS(title, tabs, banner, other, Open, Close)
};
const ComponentType<ShopScreen> shopScreenType;

class SceneFileTest : public testing::Test {
 protected:
  void TearDown() override { World::Root().DestroyChildren(), World::EndFrame(); }
  Node& Open(const std::string& name = "Shop") {
    Scenes::Load(name);
    // The scene is looked up after a frame has run since its loading was asked for.
    RunFrames(1);
    return *Scenes::Find(name);
  }
  TestAssets assets;
};

TEST_F(SceneFileTest, StylesTemplatesSlotsAndRepeatsBecomeNodes) {
  // A style can build on another: heading takes weight and colour from loud and sets its own size
  // of 64, which beats the 30 meant for each Label. The colour is given by the name ink from
  // Values.
  assets.Write("styles.xml", R"(<Styles>
    <Values ink="#000000"/>
    <Style name="Label" fontSize="30"/>
    <Style name="loud" weight="bold" color="ink"/>
    <Style name="heading" style="loud" fontSize="64"/>
  </Styles>)");
  // Two components share the tab's node. The badge is made when the icon is not empty.
  assets.Write("templates/Tab.xml", R"(<Template text="?" icon="">
    <Label.Tappable text="{text}" size="200x80">
      <Label name="badge" text="{icon}" if="{icon}"/>
    </Label.Tappable>
  </Template>)");
  // The unnamed slot takes the children of a Card. The one named footer shows its own content
  // unless a child asks for that slot.
  assets.Write("templates/Card.xml", R"(<Template>
    <Node size="500x700">
      <Node name="body"><Slot/></Node>
      <Node name="footer"><Slot name="footer"><Label text="nothing more"/></Slot></Node>
    </Node>
  </Template>)");
  // The lists of Repeat are read side by side: Hair with comb as number 1, Shoes without an icon
  // as number 2. The empty "other" says that nothing is to be bound, which keeps the log empty.
  assets.Scene("Shop", R"(
    <Card at="top 0 60">
      <Repeat text="Hair, Shoes" icon="comb, ">
        <Tab name="tab{number}" text="{text}" icon="{icon}" style="heading" tap="Open {text}"/>
      </Repeat>
    </Card>
    <Card name="second">
      <Label slot="footer" key="sum"/>
    </Card>
    <ShopScreen title="tab1" tabs="tab1, tab2" other=""/>)");
  TextKeys::SetSource([](const std::string& key, Node&) { return "text of " + key; });
  Node& scene = Open();
  // The source is shared by all tests, so it is taken out again once the scene has been made.
  TextKeys::SetSource({});
  EXPECT_EQ(assets.log, std::vector<std::string>{});

  const Node& shoes = *scene.Find("Card/body/tab2");
  const Label& label = *shoes.Get<Label>();
  EXPECT_EQ(label.text, "Shoes");
  EXPECT_EQ(label.fontSize, 64);
  EXPECT_EQ(label.weight, Weight::Bold);
  EXPECT_EQ(label.color, (Color{0, 0, 0, 1}));
  EXPECT_EQ(shoes.size(), (Vec2{200, 80}));
  EXPECT_EQ(shoes.Find("badge"), nullptr) << "left out without an icon";
  EXPECT_EQ(scene.Find("Card/body/tab1/badge")->Get<Label>()->fontSize, 30) << "the style of all labels";
  EXPECT_EQ(scene.Find("Card/footer/Label")->Get<Label>()->text, "nothing more");
  EXPECT_EQ(scene.Find("second/footer/Label")->Get<Label>()->text, "text of sum");

  const ShopScreen& screen = *scene.Get<ShopScreen>();
  EXPECT_EQ(screen.tabs.size(), 2u);
  // The tap was written as "Open {text}", so it reaches the screen's Open with the text of this
  // very tab.
  shoes.Get<Tappable>()->tap.Raise();
  EXPECT_EQ(screen.opened, "Shoes");
}

TEST_F(SceneFileTest, FieldsAreBoundToTheNodesOfTheirNames) {
  assets.Scene("Shop", R"(
    <Node><Label name="title" text="far"/></Node>
    <Label name="title" text="near"/>
    <Node name="tabs"><Label/><Node/><Label/></Node>
    <ShopScreen/>)");
  Node& scene = Open();
  const ShopScreen& screen = *scene.Get<ShopScreen>();
  // The deeper title comes first in the file, yet the one closer to the screen wins.
  EXPECT_EQ(screen.title->text, "near");
  // Three children, of which the plain node in the middle has no Label.
  EXPECT_EQ(screen.tabs.size(), 2u) << "a list takes the children that fit";
  ASSERT_EQ(assets.log.size(), 1u) << "nobody misses a banner";
  EXPECT_TRUE(assets.Logged("scenes/Shop.xml:6: ShopScreen.other: there is no node \"other\" below it"));
}

TEST_F(SceneFileTest, MistakesAreNamedWithFileLineAndReasonAndTheRestStands) {
  assets.Write("styles.xml", R"(<Styles><Style name="heading"/></Styles>)");
  assets.Write("templates/Loop.xml", R"(<Template><Node><Loop2/></Node></Template>)");
  assets.Write("templates/Loop2.xml", R"(<Template><Loop/></Template>)");
  // Pairs of a mistake and a part of the message it must cause. The last goes through two
  // templates that use each other, which must end in a message and not in endless nesting.
  const std::pair<const char*, const char*> cases[] = {
      {R"(<Lable/>)", R"(nothing is called "Lable" (did you mean "Label"?))"},
      {R"(<Label fontsize="3"/>)", R"(Label has no attribute "fontsize" (did you mean "fontSize"?))"},
      {R"(<Label style="headng"/>)", R"(there is no style "headng" (did you mean "heading"?))"},
      {R"(<Label fontSize="big"/>)", R"(Label.fontSize: "big" makes no sense)"},
      {R"(<Label weight="heavy"/>)", R"(Label.weight: "heavy" makes no sense)"},
      {R"(<Label text="{who}"/>)", R"(nothing is called {who} here)"},
      {R"(<Label.Tappable tap="Opn 1"/>)", R"(lists an operation "Opn" (did you mean "Open"?))"},
      {R"(<Label.Tappable tap="Open"/>)", R"(Open needs an argument)"},
      {R"(<Label at="topp 3"/>)", R"("topp" is neither an edge)"},
      {R"(<Label>hello</Label>)", R"(a text stands in an attribute)"},
      {R"(<Use template="Nothing"/>)", R"(there is no template "Nothing")"},
      {R"(<Loop/>)", R"(uses itself)"},
  };
  int number = 0;
  for (const auto& [mistake, reason] : cases) {
    assets.log.clear();
    const std::string name = "Scene" + std::to_string(++number);
    // The nodes around the mistake give the ShopScreen what it needs, so the log can hold just the
    // one message. The mistake is on the third line here and on the fourth in the file, as the
    // scene's opening tag comes before it.
    assets.Scene(
        name, std::string("<Label name='title'/><Node name='tabs'><Label/></Node>\n<Label name='other'/>\n") +
                  mistake + "\n<ShopScreen/>");
    EXPECT_TRUE(Open(name).Get<ShopScreen>()) << mistake;
    EXPECT_EQ(assets.log.size(), 1u) << mistake;
    EXPECT_TRUE(assets.Logged(reason)) << mistake << "\n" << (assets.log.empty() ? "" : assets.log[0]);
    // The loop is left out because its line in the scene file is not what the test asks for.
    if (!std::string_view(mistake).starts_with("<Loop"))
      EXPECT_TRUE(assets.Logged(name + ".xml:4: ")) << mistake;
  }
}

TEST_F(SceneFileTest, SavedFilesReachTheNodesThatAreMadeOfThem) {
  AppSettings::Set("live.reload", "on");
  assets.Write("styles.xml", R"(<Styles><Style name="heading" fontSize="50"/></Styles>)");
  assets.Write("templates/Tab.xml", R"(<Template><Label style="heading" text="tab"/></Template>)");
  assets.Scene("Shop", R"(<Tab name="one"/><Label name="two" text="two" size="10x10"/>)");
  Node& scene = Open();
  auto& one = *scene.FindBelow("one")->Get<Label>();
  auto& two = *scene.FindBelow("two")->Get<Label>();
  // Cloned before the files change, so the reload has to find copies too, not just the nodes it
  // made itself.
  const auto& copy = *two.node().Clone(scene).Get<Label>();
  // The text in the file stays the same below. A reload applies what differs between the two
  // versions and so leaves this value alone.
  two.text = "set by code";

  assets.Write("styles.xml", R"(<Styles><Style name="heading" fontSize="60"/></Styles>)");
  assets.Write("templates/Tab.xml", R"(<Template><Label style="heading" text="Tab"/></Template>)");
  assets.Scene("Shop", R"(<Tab name="one"/><Label name="two" text="two" fontSize="7" size="20x10"/>)");
  // Leaves time for the changed files to be noticed.
  RunSeconds(0.5f);
  EXPECT_EQ(one.fontSize, 60);
  EXPECT_EQ(one.text, "Tab");
  EXPECT_EQ(copy.fontSize, 7);
  EXPECT_EQ(copy.node().size(), (Vec2{20, 10}));
  EXPECT_EQ(two.text, "set by code") << "the file says what it said before";

  // This version also lacks the first node and the text, but its bad value makes the whole file
  // void: the font size stays at 7.
  assets.Scene("Shop", R"(<Label name="two" fontSize="eight"/>)");
  RunSeconds(0.5f);
  EXPECT_EQ(two.fontSize, 7);
  EXPECT_TRUE(assets.Logged("the last good version of scenes/Shop stays"));
  // The setting outlives the test and would switch reloading on for those that follow.
  AppSettings::Set("live.reload", "");
}

TEST_F(SceneFileTest, PlacesReadAsDesignersSayThem) {
  Node parent("parent");
  parent.SetSizeDelta({1000, 2000});
  // Distances count inwards from the edge that is named: "top 0 60" with a height of 100 starts at
  // 2000 - 60 - 100 = 1840. Without an edge they count from the centre, right and up: "10 20"
  // gives 400 + 10 and 950 + 20. "fill 20 50" leaves 20 at each side and 50 above and below.
  // "100%-48" is 952 wide and, centred, starts at 24.
  struct {
    const char *at, *size;
    Rect expected;  // from the parent's lower left corner
  } const cases[] = {
      {"", "", {0, 0, 1000, 2000}},
      {"fill 20 50", "", {20, 50, 960, 1900}},
      {"fill top 160 left 10", "", {10, 0, 990, 1840}},
      {"", "200x100", {400, 950, 200, 100}},
      {"top 0 60", "200x100", {400, 1840, 200, 100}},
      {"top 60", "200x100", {400, 1840, 200, 100}},
      {"bottom right 24 40", "200x100", {776, 40, 200, 100}},
      {"left 24 center", "200x100", {24, 950, 200, 100}},
      {"center 0 -40", "200x100", {400, 910, 200, 100}},
      {"10 20", "200x100", {410, 970, 200, 100}},
      {"bottom", "100%-48x100", {24, 0, 952, 100}},
      {"right", "50%x100%", {500, 0, 500, 2000}},
  };
  for (const auto& each : cases) {
    Hanging hanging;
    // An empty answer means that the text was understood; otherwise it holds the reason.
    EXPECT_EQ(hanging.Read({each.at, each.size, "", "", ""}), "") << each.at;
    Node& node = parent.AddChild("node");
    hanging.Apply(node);
    Rect area = node.rect();
    const Vec3 place = node.localPosition();
    // The node's place counts from the middle of its parent. Half the parent's size, 500 and 1000,
    // moves the origin to the corner.
    area.x += place.x + 500, area.y += place.y + 1000;
    EXPECT_EQ(area, each.expected) << each.at << " / " << each.size;
  }
  Hanging hanging;
  // Opposite edges, one number where two are needed, an edge without its distance, and too many
  // numbers.
  for (const char* bad : {"top bottom", "center 3", "fill top", "fill 1 2 3", "left 1 top 2 3"})
    EXPECT_NE(hanging.Read({bad, "", "", "", ""}), "") << bad;
}

}  // namespace
