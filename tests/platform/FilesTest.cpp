#include <csignal>
#include <future>

#include <sys/resource.h>

#include "PlatformTest.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"
#include "platform/SavedTogether.h"

using FilesTest = PlatformTest;
using PreferencesTest = PlatformTest;

TEST_F(FilesTest, AFailedWriteLeavesTheOldFile) {
  const Folder& data = Files::Data();
  ASSERT_TRUE(data.Write("PlayerState.bin", "old"));

  // The disk takes 10 kB and no more.
  std::signal(SIGXFSZ, SIG_IGN);
  rlimit usual{};
  getrlimit(RLIMIT_FSIZE, &usual);
  const rlimit tight{10'000, usual.rlim_max};
  setrlimit(RLIMIT_FSIZE, &tight);
  const bool written = data.Write("PlayerState.bin", std::string(100'000, 'x'));
  setrlimit(RLIMIT_FSIZE, &usual);

  EXPECT_FALSE(written);
  EXPECT_EQ(data.Read("PlayerState.bin"), "old");
  EXPECT_EQ(data.List(), std::vector<std::string>{"PlayerState.bin"});
  Set("disk.free", "0");
  EXPECT_EQ(Files::FreeMegabytes(), 0);
  EXPECT_FALSE(data.Write("PlayerState.bin", "new"));
}

TEST_F(FilesTest, NamesNeverLeadOutOfTheFolder) {
  const Folder& data = Files::Data();
  for (const char* name :
       {"", "..", "../x", "a/../../x", "/etc/../x", "a//b", "a\\b", "./x", "a/", "line\nbreak"}) {
    EXPECT_EQ(data.PathOf(name), "") << name;
    EXPECT_FALSE(data.Write(name, "x")) << name;
    EXPECT_FALSE(data.Delete(name)) << name;
  }
  for (const char* name : {"x", "/x", "Profile/look 3.png", "..x", "имя.png"})
    EXPECT_NE(data.PathOf(name), "") << name;
  EXPECT_EQ(data.PathOf(data.path() + "/Profile/a.png"), data.path() + "/Profile/a.png");
}

TEST_F(FilesTest, ReadingFindsWhatIsStillBeingWritten) {
  const Folder& data = Files::Data();
  for (int i = 0; i < 20; ++i) data.WriteLater("a/b.txt", std::to_string(i));
  EXPECT_EQ(data.Read("a/b.txt"), "19");
  data.WriteLater("a/b.txt", "late");
  EXPECT_FALSE(data.Delete("a")) << "a folder goes only when it is meant";
  EXPECT_TRUE(data.DeleteAll("a"));
  EXPECT_FALSE(data.Has("a/b.txt"));
}

TEST_F(FilesTest, NobodyWaitsForTheDiskToLearnWhatIsThere) {
  const Folder& data = Files::Data();
  data.Write("looks/a.png", "old");
  // The disk is busy until the answers are there.
  std::promise<void> answered;
  bool inTime = false;
  Jobs::RunInOrder([&] {
    inTime = answered.get_future().wait_for(std::chrono::seconds(10)) == std::future_status::ready;
  });
  data.WriteLater("looks/b.png", [] { return std::string("new"); });
  data.WriteLater("looks/b.txt", "new");
  EXPECT_TRUE(data.Has("looks/b.png") && data.HasFile("looks/b.png"));
  EXPECT_EQ(data.List("looks", ".png"), (std::vector<std::string>{"a.png", "b.png"}));
  EXPECT_EQ(data.Read("looks/b.txt"), "new");
  answered.set_value();
  EXPECT_EQ(data.Read("looks/b.png"), "new");
  EXPECT_TRUE(inTime);
}

TEST_F(FilesTest, WhatBelongsTogetherIsNewTogether) {
  const Folder& data = Files::Data();
  const auto save = [&](const std::string& text) {
    Preferences::SetText("text", text);
    Preferences::SaveWith({{"record", [text] { return text; }}});
  };
  save("old");
  StartApp();
  // The game ends before all is whole, and then with one of them in its place.
  data.Write("record~", "ne");
  StartApp();
  EXPECT_EQ(data.Read("record"), "old");
  data.Write("record", "new");
  data.Write("preferences.json~", R"({"text": "new"})");
  data.Write("settling.txt", "record\npreferences.json\n../x");
  StartApp();
  EXPECT_EQ(data.Read("record"), "new");
  EXPECT_EQ(Preferences::Text("text"), "new");

  save("newer");
  StartApp();
  EXPECT_EQ(data.Read("record"), "newer");
  EXPECT_EQ(Preferences::Text("text"), "newer");
  EXPECT_FALSE(data.Has("settling.txt"));
}

TEST_F(FilesTest, PacksTextsAsOtherDevicesDo) {
  using namespace std::string_literals;
  EXPECT_EQ(PackText("{}"), "\0\1\0\0\0\xFF\xFF\xFF\xFF\1\0\0\0\0\0\0\0\6\1\0\0\0\2{}\x0B"s);
  for (const size_t length : {0u, 127u, 128u, 20'000u}) {
    const std::string text(length, 'x');
    EXPECT_EQ(UnpackText(PackText(text) + "left over"), text);
    EXPECT_FALSE(UnpackText(PackText(text).substr(0, 22 + length)));
  }
  EXPECT_FALSE(UnpackText("{}"));
}

TEST_F(PreferencesTest, ComeBackAfterARestart) {
  Preferences::SetInt("int", -3);
  Preferences::SetFloat("float", 2);
  Preferences::SetText("text", "\"ü\"\n");
  Preferences::SetInt("gone", 1);
  Preferences::Delete("gone");
  Platform::KeepEverything();
  Preferences::SetInt("unsaved", 1);
  StartApp();
  EXPECT_EQ(Preferences::Int("int"), -3);
  EXPECT_EQ(Preferences::Float("float"), 2);
  EXPECT_EQ(Preferences::Text("text"), "\"ü\"\n");
  EXPECT_FALSE(Preferences::Has("gone"));
  EXPECT_FALSE(Preferences::Has("unsaved"));
  // Kept as another type.
  EXPECT_EQ(Preferences::Int("float", 7), 7);
  EXPECT_EQ(Preferences::Text("int", "default"), "");
}

TEST_F(PreferencesTest, AFolderInTheirPlaceIsSetAside) {
  Files::Data().Write("preferences.json/kept", "x");
  Preferences::Load();
  Preferences::SetInt("sound", 1);
  Preferences::Save();
  Preferences::Load();
  EXPECT_EQ(Preferences::Int("sound"), 1);
  EXPECT_TRUE(Files::Data().Has("preferences.json.damaged/kept"));
}

TEST_F(PreferencesTest, ADamagedFileIsSetAside) {
  Files::Data().Write("preferences.json", R"({"coins": 1)");
  StartApp();
  EXPECT_EQ(Preferences::Int("coins", 5), 5);
  EXPECT_TRUE(Files::Data().Has("preferences.json.damaged"));
}

TEST_F(PreferencesTest, AFullDiskOnlyDelaysThem) {
  Preferences::SetInt("level", 4);
  Set("disk.free", "0");
  Preferences::Save();
  NextFrame();
  Set("disk.free", "100");
  Platform::KeepEverything();
  StartApp();
  EXPECT_EQ(Preferences::Int("level"), 4);
}
