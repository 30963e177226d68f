#include "Phone.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"

namespace {

class LayoutTest : public Phone {
 protected:
  LayoutTest() : box(Place(screen, {0, 0, 600, 300})) {}

  Node& AddChild(Vec2 size) {
    Node& child = box.AddChild("child");
    child.SetSize(size);
    return child;
  }
  // From the box's lower left corner, in whole units.
  std::string Places() {
    Frames(1);
    std::string places;
    for (const auto& child : box.children()) {
      Vec3 corners[4];
      child->WorldCorners(corners);
      for (const float each : {corners[0].x, corners[0].y, child->size().x, child->size().y})
        places += std::to_string(std::lround(each)) + " ";
      places.back() = '|';
    }
    return places;
  }
  Node& box;
};

TEST_F(LayoutTest, ARowPlacesItsChildrenOrSharesItsRoomAmongThem) {
  AddChild({100, 50}), AddChild({200, 100});
  auto& row = box.Add<HorizontalLayout>();
  row.spacing = 20;
  EXPECT_EQ(Places(), "0 250 100 50|120 200 200 100|");
  row.childAlign = ChildAlign::Center;
  row.reversed = true;
  row.FieldsSet();
  EXPECT_EQ(Places(), "360 125 100 50|140 100 200 100|");

  row.reversed = false;
  row.controlsWidth = row.controlsHeight = row.expandsWidth = row.expandsHeight = true;
  row.padding = {10, 10, 50, 50};
  box.child(1)->Add<LayoutElement>().minSize = {300, 0};
  EXPECT_EQ(Places(), "10 50 130 200|160 50 430 200|");
  box.child(0)->SetActive(false);
  EXPECT_EQ(Places().substr(Places().find('|') + 1), "10 50 580 200|");
}

TEST_F(LayoutTest, ACentredRowWithAnArabicLabelBeginsAtTheRight) {
  AddChild({100, 100});
  auto& label = AddChild({200, 100}).Add<Text>();
  box.Add<HorizontalLayout>().childAlign = ChildAlign::Center;
  label.SetText("Play");
  EXPECT_EQ(Places(), "150 100 100 100|250 100 200 100|");
  label.SetText("العب");
  EXPECT_EQ(Places(), "350 100 100 100|150 100 200 100|");
}

TEST_F(LayoutTest, ARowThatIsShortOfRoomStaysWithinIt) {
  auto& row = box.Add<HorizontalLayout>();
  row.controlsWidth = true;
  row.childAlign = ChildAlign::Center;
  for (int i = 0; i < 2; ++i) {
    auto& wanted = AddChild({0, 100}).Add<LayoutElement>();
    wanted.minSize = {100, 100}, wanted.preferredSize = {500, 100};
  }
  EXPECT_EQ(Places(), "0 100 300 100|300 100 300 100|");
}

TEST_F(LayoutTest, AColumnGrowsWithItsTexts) {
  auto& column = box.Add<VerticalLayout>();
  column.controlsWidth = column.controlsHeight = column.expandsWidth = true;
  box.Add<SizeFitter>().height = true;
  auto& label = AddChild({}).Add<Text>();
  label.SetText("short");
  Frames(1);
  const float line = box.size().y;
  EXPECT_GT(line, 30);
  label.SetText("This one is long enough to need a second line in there");
  Frames(1);
  EXPECT_NEAR(box.size().y, 2 * line, 1);
  label.node().SetActive(false);
  Frames(1);
  EXPECT_EQ(box.size().y, 0);
}

TEST_F(LayoutTest, AGridFillsAsManyColumnsAsFit) {
  for (int i = 0; i < 3; ++i) AddChild({});
  auto& grid = box.Add<GridLayout>();
  grid.cell = {250, 100}, grid.spacing = {10, 10};
  EXPECT_EQ(Places(), "0 200 250 100|260 200 250 100|0 90 250 100|");
  grid.rows = 1;
  grid.childAlign = ChildAlign::Bottom;
  grid.cell = {100, 100};
  grid.FieldsSet();
  EXPECT_EQ(Places(), "140 0 100 100|250 0 100 100|360 0 100 100|");
}

}  // namespace
