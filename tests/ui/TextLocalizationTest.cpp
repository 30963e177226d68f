#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "../engine/scenes/TestAssets.h"
#include "ui/CSVReader.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"

namespace {

TEST(CSVReader, ReadsWhatSpreadsheetsWrite) {
  CSVReader reader(
      "\xEF\xBB\xBF"
      "KEY,English\r\n"
      "\r\n"
      "a,\"one, two\",three\n"
      "b,\"first\r\nsecond \"\"quoted\"\"\"\n"
      "c,up\\ndown,\n"
      "d,,last\n"
      "e,\"open");
  const std::vector<std::vector<std::string>> expected = {
      {"KEY", "English"}, {"a", "one, two", "three"}, {"b", "first\nsecond \"quoted\""},
      {"c", "up\ndown"},  {"d", "", "last"},
  };
  std::vector<std::string> fields;
  for (const auto& each : expected) {
    ASSERT_TRUE(reader.Read(fields));
    EXPECT_EQ(fields, each);
  }
  EXPECT_FALSE(reader.Read(fields));
}

TEST(TextLocalization, FindsTextsInTheSelectedLanguage) {
  ASSERT_TRUE(
      TextLocalization::Load("KEY,English,French\nhello,Hello\nbye,Bye,Salut\nbye,Later,Plus tard\n"));
  EXPECT_EQ(TextLocalization::Get("bye"), "bye") << "no language is selected yet";
  Node& node = World::Root().AddChild("label");
  auto& label = node.Add<Text>();
  label.SetText("bye");
  auto& localize = node.Add<TextLocalize>();

  ASSERT_TRUE(TextLocalization::SelectLanguage("French"));
  EXPECT_EQ(label.text, "Salut");
  EXPECT_EQ(TextLocalization::GetText("hello", &label), "hello");
  EXPECT_EQ(label.text, "Salut") << "without a text the label stays";
  EXPECT_EQ(localize.key, "bye");
  EXPECT_EQ(TextLocalization::GetTextInEnglish("bye"), "Bye");

  EXPECT_FALSE(TextLocalization::Load("KEY,English\nnew,New\n")) << "other languages than the first file";
  EXPECT_FALSE(TextLocalization::Exists("new"));
  EXPECT_TRUE(TextLocalization::Load("KEY,English,French\ntitle,One,Un\n", 12));
  EXPECT_TRUE(TextLocalization::Load("KEY,English,French\ntitle,Two,Deux\n", 12));
  EXPECT_EQ(TextLocalization::Get("12_title"), "Deux");

  EXPECT_FALSE(TextLocalization::SelectLanguage("Latin"));
  EXPECT_EQ(TextLocalization::CurrentLanguage(), "");
  World::Root().DestroyChildren();
  World::EndFrame();
}

TEST(TextLocalization, ReadsWhatEachLanguageHasInAFileOfItsOwn) {
  TestAssets assets;
  assets.Write("Localization.json", R"({"files": ["all"], "languageFolder": "own"})");
  assets.Write("all.csv", "KEY,English,French,Danish\nbye,Bye,Salut,Farvel\n");
  assets.Write("own/English.csv", "KEY,English\nstory,\"Once, long ago\"\n");
  assets.Write("own/French.csv", "KEY,French\nstory,Il y a longtemps\n");
  TextLocalization::Init();
  TextLocalization::SelectLanguage("French");
  EXPECT_EQ(TextLocalization::Get("story"), "Il y a longtemps");
  EXPECT_EQ(TextLocalization::GetTextInEnglish("story"), "Once, long ago");
  EXPECT_TRUE(assets.log.empty());

  TextLocalization::SelectLanguage("Danish");
  EXPECT_EQ(TextLocalization::Get("story"), "Once, long ago") << "its file is missing";
  EXPECT_EQ(TextLocalization::Get("bye"), "Farvel");
  EXPECT_TRUE(assets.Logged("own/Danish"));
}

}  // namespace
