#include "Phone.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Toggle.h"

namespace {

class FieldsTest : public Phone {
 protected:
  FieldsTest() : node(Place(screen, {100, 1000, 600, 100})) { node.SetActive(false); }
  Node& node;
};

class InputFieldTest : public FieldsTest {
 protected:
  InputFieldTest() : field(node.Add<InputField>()) {
    field.label = Place(node, {0, 0, 600, 100}).Add<Text>();
    field.label->align = Align::Left;
    field.changed.Add(screen, [this](const std::string& text) { story.push_back(text); });
    field.ended.Add(screen, [this](const std::string& text) { story.push_back("ended " + text); });
    node.SetActive(true);
  }
  static void Type(std::string_view text) {
    Input::TextTyped(text);
    Frames(1);
  }
  static void Press(std::string_view key) {
    Input::KeyDown(key), Frames(1);
    Input::KeyUp(key);
  }
  InputField& field;
  Story story;
};

TEST_F(InputFieldTest, TakesWhatIsTypedWhereTheCaretIs) {
  Type("lost");
  Tap({650, 1050});
  Type("Zoé");
  Press("Backspace");
  Press("Home");
  Type("ü");
  Press("Delete");
  Press("Return");
  Type("lost");
  EXPECT_EQ(field.text, "üo");
  EXPECT_EQ(story, (Story{"Zoé", "Zo", "üZo", "üo", "ended üo"}));
}

// A phone's keyboard corrects a word all at once.
TEST_F(InputFieldTest, TakesTextsAndKeysInTheirOrder) {
  Tap({650, 1050});
  Type("teh");
  for (int i = 0; i < 2; ++i) Input::KeyDown("Backspace"), Input::KeyUp("Backspace");
  Type("he");
  EXPECT_EQ(field.text, "the");
}

TEST_F(InputFieldTest, FiltersLimitsAndEndsWithATapElsewhere) {
  field.longest = 4;
  field.filter = [](const std::string&, size_t, char32_t typed) {
    return typed >= '0' && typed <= '9' ? typed : U'\0';
  };
  Tap({400, 1050});
  Type("1a2b345");
  EXPECT_EQ(field.text, "1234");
  Tap({400, 300});
  EXPECT_FALSE(field.typing());
  EXPECT_EQ(story, (Story{"1234", "ended 1234"}));
}

TEST_F(InputFieldTest, WithManyLinesReturnBeginsANewOne) {
  field.manyLines = true;
  Tap({400, 1050});
  Type("Dear");
  Press("Return");
  Type("team");
  EXPECT_EQ(field.text, "Dear\nteam");
  EXPECT_TRUE(field.typing());
}

TEST_F(InputFieldTest, ALongTextMovesNoFurtherThanItMust) {
  field.manyLines = field.label->wrap = true;
  field.label->verticalAlign = VerticalAlign::Top;
  const auto place = [&] { return field.label->node().anchoredPosition(); };
  Tap({400, 1050});
  for (int i = 0; i < 200; ++i) {
    Type(i % 4 == 3 ? " " : "m");
    ASSERT_EQ(place().x, 0) << "its lines would be cut off at the left";
  }
  EXPECT_GT(place().y, 0);
  Tap({400, 300});
  Tap({400, 1020});
  EXPECT_EQ(place(), Vec2{}) << "it leaps away under the finger";
  Press("End");
  for (int i = 0; i < 190; ++i) Press("Backspace");
  EXPECT_EQ(place(), Vec2{}) << "its beginning stays hidden above";
}

TEST_F(FieldsTest, ADropdownOpensItsListAndTakesOneOption) {
  auto& dropdown = node.Add<Dropdown>();
  Node& list = Place(node, {0, -300, 600, 300}, "list");
  Node& item = Place(list, {0, 200, 600, 100}, "item");
  item.AddChild("words").Add<Text>();
  dropdown.list = list;
  dropdown.item = item.Add<Toggle>();
  dropdown.options = {"Hair", "Shoes"};
  dropdown.AddOption("Bags");
  std::vector<int> chosen;
  dropdown.changed.Add(screen, [&](int value) { chosen.push_back(value); });
  node.SetActive(true);
  EXPECT_FALSE(list.active());

  Tap({400, 1050});
  ASSERT_TRUE(list.active());
  Node* shoes = list.Find("item1");
  ASSERT_TRUE(shoes);
  EXPECT_EQ(shoes->GetBelow<Text>()->text, "Shoes");
  Tap({400, 100});  // beside it
  EXPECT_FALSE(list.active());

  Tap({400, 1050});
  Tap({400, 950});
  EXPECT_EQ(chosen, std::vector{2});  // the last one lies on top
  EXPECT_FALSE(dropdown.isOpen());
  dropdown.SetValue(7);
  EXPECT_EQ(dropdown.value, 2);
}

}  // namespace
