#include <algorithm>
#include <array>
#include <cstdlib>

#include "OwnGame.h"
#include "platform/Files.h"
#include "platform/Pictures.h"

// What the game draws of a look, judged by its pixels.
namespace {

// The model is photographed as she comes; then she is dressed, compared and handed in from a close-up.
constexpr const char* script = R"(given previews-anything
do steps/open-a-level
tap PreviewButton
wait m_BeforeAfterAlert
back
sleep 3
shot bare
tap btnScreenshot
wait perfectSnapPanel
tap btnRestyle
do steps/dress
tap PreviewButton
sleep 3
shot compared
tap btnSendToClient
wait EndScreen
)";

// In fractions of a picture, from its upper left corner.
struct Area {
  double left, top, right, bottom;
};

double ShareThatDiffers(const Pixels& a, const Pixels& b, const Area& area) {
  int all = 0, different = 0;
  for (auto y = size_t(area.top * a.height); y < size_t(area.bottom * a.height); ++y) {
    for (auto x = size_t(area.left * a.width); x < size_t(area.right * a.width); ++x, ++all) {
      const size_t at = (y * size_t(a.width) + x) * 4;
      int distance = 0;
      for (size_t part = 0; part < 3; ++part)
        distance += std::abs(a.bytes.at(at + part) - b.bytes.at(at + part));
      different += distance > 24;
    }
  }
  return double(different) / all;
}

std::string OnlyFileIn(const Folder& folder, const std::string& below) {
  const std::vector<std::string> names = folder.List(below);
  EXPECT_EQ(names.size(), 1u) << below;
  return folder.Read(below + "/" + names.at(0)).value();
}

TEST(SavedLook, IsTheDressedFigureAndBeforeEndsAtTheLine) {
  const OwnGame game("saved-look");
  ASSERT_TRUE(game.Play(script));
  const Folder folder(game.folder);

  const std::string file = OnlyFileIn(folder, "data/Profile/SinglePlayer");
  constexpr size_t colourTypeAt = 25;
  EXPECT_EQ(file.at(colourTypeAt), 2) << "red, green and blue";
  const Pixels saved = *Pictures::Decode(file);
  const Pixels undressed = *Pictures::Decode(OnlyFileIn(folder, "data/Bruq_Gallery"));
  ASSERT_EQ(saved.width, 800);
  ASSERT_EQ(saved.height, 1420);
  EXPECT_GT(ShareThatDiffers(saved, undressed, {0.46, 0.36, 0.5, 0.48}), 0.7) << "dressed on the left";
  EXPECT_GT(ShareThatDiffers(saved, undressed, {0.5, 0.36, 0.54, 0.48}), 0.7) << "and on the right";
  EXPECT_EQ(ShareThatDiffers(saved, undressed, {0, 0, 0.08, 1}), 0) << "in the same place";
  EXPECT_EQ(ShareThatDiffers(saved, undressed, {0, 0.97, 1, 1}), 0) << "with nothing of the screen";

  const Pixels bare = *Pictures::Decode(*folder.Read("bare.png"));
  const Pixels compared = *Pictures::Decode(*folder.Read("compared.png"));
  // Sparkles drift over both halves.
  EXPECT_LT(ShareThatDiffers(bare, compared, {0.4, 0.1, 0.495, 0.5}), 0.3) << "before";
  EXPECT_GT(ShareThatDiffers(bare, compared, {0.505, 0.28, 0.52, 0.38}), 0.7) << "after";
}

// The fifth look is a small one; the first is broken, and the sixth has no proper name.
constexpr const char* inTheProfile = R"(given welcomed
open MainMenu
do steps/reach-home
tap profile
wait m_showMoreButton
sleep 0.3
gone look5 0.1
tap m_showMoreButton
wait look5
sleep 2
gone m_showMoreButton 0.1
gone look6 0.1
tap look5
sleep 1
tap shareLook
tap share/cancel
)";

Pixels Plain(int width, int height, std::array<uint8_t, 4> colour) {
  Pixels picture{width, height, {}};
  for (int i = 0; i < width * height; ++i)
    picture.bytes.insert(picture.bytes.end(), colour.begin(), colour.end());
  return picture;
}

TEST(SavedLook, ASmallOneIsSharedBeforeItsBackgroundWithoutControls) {
  const OwnGame game("saved-look");
  const Folder folder(game.folder);
  // Green but for its left quarter, which is clear.
  Pixels small = Plain(400, 710, {0, 255, 0, 255});
  for (size_t row = 0; row < 710; ++row) std::fill_n(&small.bytes[row * 400 * 4], 100 * 4, 0);
  const std::string looks = "data/Profile/SinglePlayer/";
  folder.Write(looks + "QMST_0_7_1.png.bytes", "broken");
  for (const char* name : {"QMST_32_7_2", "QMST_96_7_3", "QMST_64_7_4", "QMST_0_9_5", "QMST_6"})
    folder.Write(looks + name + ".png.bytes", Pictures::EncodePng(small, Pictures::PngKind::Transparent));
  ASSERT_TRUE(game.Play(inTheProfile));

  const Pixels shared = *Pictures::Decode(OnlyFileIn(folder, "data/Bruq_Gallery"));
  ASSERT_EQ(shared.width, 800);
  ASSERT_EQ(shared.height, 1420);
  EXPECT_EQ(ShareThatDiffers(shared, Plain(800, 1420, {0, 255, 0, 255}), {0.27, 0.01, 0.99, 0.99}), 0);
  EXPECT_GT(ShareThatDiffers(shared, Plain(800, 1420, {255, 227, 236, 255}), {0, 0, 0.23, 1}), 0.5);
}

// Only pictures near the window are loaded, however far down that is.
TEST(SavedLook, TheNewestIsSeenAtTheEndOfALongList) {
  const OwnGame game("saved-look");
  const Folder folder(game.folder);
  const std::string green =
      Pictures::EncodePng(Plain(800, 1420, {0, 255, 0, 255}), Pictures::PngKind::Opaque);
  for (int look = 1; look <= 24; ++look)
    folder.Write("data/Profile/SinglePlayer/QMST_0_7_" + std::to_string(look) + ".png.bytes", green);
  std::string pages = "given welcomed\nopen MainMenu\ndo steps/reach-home\ntap profile\n";
  for (int page = 1; page < 6; ++page) pages += "scroll m_showMoreButton\ntap m_showMoreButton\nsleep 2\n";
  ASSERT_TRUE(game.Play(pages + "wait look24 1\nshot newest\n"));
  const Pixels newest = *Pictures::Decode(*folder.Read("newest.png"));
  const Pixels all = Plain(newest.width, newest.height, {0, 255, 0, 255});
  EXPECT_LT(ShareThatDiffers(newest, all, {0, 0.5, 1, 1}), 0.8);
}

}  // namespace
