#include <zip.h>

#include "PlatformTest.h"
#include "platform/Archive.h"
#include "platform/Pictures.h"

using ArchiveTest = PlatformTest;
using namespace std::string_view_literals;

namespace {

// An archive with "a/hello.txt" and an empty folder.
std::string MakeArchive(const std::string& path, const std::string& content) {
  zip_t* archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  zip_dir_add(archive, "empty", 0);
  zip_file_add(archive, "a/hello.txt", zip_source_buffer(archive, content.data(), content.size(), 0), 0);
  zip_close(archive);
  return *Folder(std::filesystem::path(path).parent_path()).Read("content.zip");
}

}  // namespace

TEST_F(ArchiveTest, ReadsFilesAndRecognisesDamage) {
  const std::string path = Files::Data().PathOf("content.zip");
  const std::string text = "hello, hello, hello, hello";
  const std::string bytes = MakeArchive(path, text);

  const auto fromFile = Archive::OpenFile(path), fromBytes = Archive::OpenBytes(bytes);
  ASSERT_TRUE(fromFile && fromBytes) << fromFile.error() << fromBytes.error();
  for (const auto& archive : {*fromFile, *fromBytes}) {
    EXPECT_EQ(archive->names(), std::vector<std::string>{"a/hello.txt"});
    EXPECT_EQ(*archive->Read("a/hello.txt"), text);
    EXPECT_FALSE(archive->Read("missing.txt"));
  }

  EXPECT_FALSE(Archive::OpenFile(Files::Data().PathOf("missing.zip")));
  EXPECT_FALSE(Archive::OpenBytes("no archive"));
  EXPECT_FALSE(Archive::OpenBytes(bytes.substr(0, bytes.size() / 2)));

  std::string flipped = bytes;
  flipped[flipped.find("hello.txt") + 12] ^= 0x55;
  const auto damaged = Archive::OpenBytes(flipped);
  EXPECT_TRUE(!damaged || !(*damaged)->Read("a/hello.txt"));

  // Claims to unfold into four gigabytes.
  std::string bomb = bytes;
  const size_t entry = bomb.rfind("PK\1\2");
  bomb.replace(entry + 24, 4, "\xF0\xFF\xFF\xFF");
  EXPECT_FALSE(Archive::OpenBytes(bomb));
}

TEST(Pictures, ComeBackFromPng) {
  // Opaque, half transparent and invisible; the colours are multiplied with the alpha.
  const Pixels pixels{3, 1, {200, 100, 0, 255, 100, 50, 0, 128, 0, 0, 0, 0}};
  EXPECT_EQ(Pictures::Decode(Pictures::EncodePng(pixels, Pictures::PngKind::Transparent))->bytes,
            pixels.bytes);
  const std::vector<uint8_t> opaque{200, 100, 0, 255, 100, 50, 0, 255, 0, 0, 0, 255};
  EXPECT_EQ(Pictures::Decode(Pictures::EncodePng(pixels, Pictures::PngKind::Opaque))->bytes, opaque);
}

TEST(Pictures, DeepColoursAreAsStrongAsOthers) {
  // One pixel of 16 bits a colour: 5555, 8080, FFFF.
  constexpr std::string_view png =
      "\x89PNG\r\n\x1A\n\0\0\0\x0DIHDR\0\0\0\x01\0\0\0\x01\x10\x02\0\0\0\xC0\xE7\x8F\x9D\0\0\0\x0FIDAT"
      "\x78\x9C\x63\x08\x0D\x6D\x68\xF8\xFF\x1F\0\x0A\x2B\x03\xA9\x16\xB6\xB4\x5E\0\0\0\0IEND\xAE\x42\x60\x82"sv;
  EXPECT_EQ(Pictures::Decode(png)->bytes, (std::vector<uint8_t>{0x55, 0x80, 0xFF, 0xFF}));
}

TEST(Pictures, DamageIsAnError) {
  const Pixels pixels{64, 64, std::vector<uint8_t>(64 * 64 * 4, 255)};
  const std::string png = Pictures::EncodePng(pixels, Pictures::PngKind::Opaque);
  std::string huge = png;
  huge.replace(16, 8, std::string(8, '\x7F'));
  // A picture whose pixels are said to go on far behind its end.
  std::string endless = png;
  endless.replace(png.find("IDAT") - 4, 4, "\x7F\xFF\xFF\xFF");
  // Another kind of picture, that would unfold into gigabytes.
  const std::string disguised = std::string("\xFF\xD8\xFF\xC0\0\x11\x08\1\1\1\1\3", 12) +
                                R"(<svg xmlns="http://www.w3.org/2000/svg" width="20000" height="20000"/>)" +
                                "\xFF\xD9";
  for (const std::string& file :
       {std::string(), std::string(100, 'x'), png.substr(0, 50), huge, endless, disguised})
    EXPECT_FALSE(Pictures::Decode(file));
}
