#include <boost/crc.hpp>
#include <sys/resource.h>

#include "ContentGame.h"
#include "base/AppVersion.h"
#include "content/ArchiveStore.h"
#include "content/MoveContent.h"
#include "content/ResourceLoader.h"
#include "platform/PackedText.h"

namespace {

using ContentLoader = ContentGame;

TEST_F(ContentLoader, AnItemIsFoundByItsWholeNameOnly) {
  OnDevice("fall_brd_a_innerweartop_a", {"innerweartop_7"});
  OnDevice("fall_brd_a_top_a", {"top_17", "top_7"});
  NeedArchives({"fall_brd_a_innerweartop_a", "fall_brd_a_top_a"});
  const auto top = loader->GetContentPiece(ItemCanvas::Top, "top_7");
  const auto missing = loader->GetContentPiece(ItemCanvas::Top, "top_1");
  const auto none = loader->GetContentPiece(ItemCanvas::Top, "top_0");
  RunFrames(5);
  ASSERT_TRUE(top.done());
  EXPECT_EQ(top.answer()->name, "top_7");
  EXPECT_EQ(missing.ending(), Ending::Failed) << "whoever waits is told";
  EXPECT_EQ(none.ending(), Ending::Failed);
}

TEST_F(ContentLoader, WhatIsMissingOrDamagedIsFetchedWithGrowingPausesAndAnEnd) {
  OnServer("fall_brd_a_bag_a", {"bag_1"});
  NeedArchives({"fall_brd_a_bag_a"});
  Set("web.content", "fail:503");
  const auto first = loader->GetContentPiece(ItemCanvas::Bag, "bag_1");
  RunSeconds(6);
  EXPECT_FALSE(first.ended());
  RunSeconds(3);
  EXPECT_EQ(first.ending(), Ending::Failed);

  Set("web.content", "");
  // A file that was cut off while it was written.
  Files::Data().Write("fall_brd_a_bag_a", PackedWith({"bag_1"}).substr(0, 60));
  const auto second = loader->GetContentPiece(ItemCanvas::Bag, "bag_1");
  RunSeconds(1);
  EXPECT_TRUE(second.done());
  EXPECT_EQ(Files::Data().Read("fall_brd_a_bag_a"), OnServer("fall_brd_a_bag_a"));
}

TEST_F(ContentLoader, AFlippedBitIsNeverKeptWhereverItLies) {
  const std::string name = "fall_brd_a_bag_a", sound = PackedWith({"bag_1"});
  std::string flipped = sound;
  flipped[flipped.find("bag_1.webp") + 30] ^= 4;
  NeedArchives({name});
  const auto load = [&] {
    loader->UnloadCachedAssetBundlesAsync();
    const auto picture = loader->GetContentPiece(ItemCanvas::Bag, "bag_1");
    RunSeconds(9);
    return picture.ending();
  };

  Content().Write(ContentFolder() + "/" + name, flipped);
  EXPECT_EQ(load(), Ending::Failed);
  EXPECT_FALSE(Files::Data().Has(name));

  OnServer(name, {"bag_1"});
  for (const bool alsoInTheApp : {false, true}) {
    Files::Data().Write(name, flipped);
    if (alsoInTheApp) Files::Packed().Write(name, flipped);
    EXPECT_EQ(load(), Ending::Done) << alsoInTheApp;
    EXPECT_EQ(Files::Data().Read(name), OnServer(name)) << alsoInTheApp;
  }
}

// The sanitizers' own checks open files too, and so can't do without.
#if !__has_feature(address_sanitizer)
TEST_F(ContentLoader, AnArchiveThatTheDeviceCantReadJustNowIsKept) {
  const std::string name = "fall_brd_a_bag_a";
  OnDevice(name, {"bag_1"});
  NeedArchives({name});
  const auto load = [&] {
    const auto picture = loader->GetContentPiece(ItemCanvas::Bag, "bag_1");
    RunSeconds(1);
    return picture.ending();
  };
  // All files that a phone allows are open.
  rlimit usual{};
  getrlimit(RLIMIT_NOFILE, &usual);
  const rlimit none{0, usual.rlim_max};
  setrlimit(RLIMIT_NOFILE, &none);
  const Ending meanwhile = load();
  setrlimit(RLIMIT_NOFILE, &usual);
  EXPECT_EQ(meanwhile, Ending::Failed);
  EXPECT_EQ(load(), Ending::Done);
}
#endif

// The server may have been given the content of a later version, with more in it.
TEST_F(ContentLoader, AnArchiveIsKeptWhenItHoldsAllThatTheAppPlacesInIt) {
  const std::string name = "casual_jewellery";
  const std::vector<std::string> own = {"jewellery_1",       "jewellery_2",       "jewellery_3",
                                        "jewellery_thumb_1", "jewellery_thumb_2", "jewellery_thumb_3"};
  std::vector<std::string> more = own, less = own, others = own;
  more.insert(more.end(), {"jewellery_4", "jewellery_thumb_4"});
  less.pop_back();
  others.front() = "jewellery_4";
  boost::crc_32_type sum;
  const std::string sound = PackedWith(own);
  sum.process_bytes(sound.data(), sound.size());
  assets.Write("BundleInfoJSON/BundleInfoJSON_Android.json",
               R"({"assetBundleInfoList": [{"Name": ")" + name + R"(", "CRC": )" +
                   std::to_string(sum.checksum()) + R"(, "Version": "1"}]})");
  NeedArchives({name});
  const std::string anEmptyZip = "PK\5\6" + std::string(18, '\0');
  const std::pair<std::string, bool> cases[] = {{PackedWith(less), false}, {PackedWith(others), false},
                                                {anEmptyZip, false},       {"", false},
                                                {PackedWith(own), true},   {PackedWith(more), true}};
  for (const auto& [served, isAsGood] : cases) {
    Files::Data().Delete(name);
    Content().Write(ContentFolder() + "/" + name, served);
    const auto fetch = loader->Fetch(name);
    RunSeconds(9);
    EXPECT_EQ(fetch.done(), isAsGood);
    EXPECT_EQ(Files::Data().Has(name), isAsGood);
  }
}

TEST_F(ContentLoader, ASilentDownloadEndsAsAFailureAndASlowOneGoesOn) {
  const std::string name = "fall_brd_a_dress_a";
  OnServer(name, {"dress_1"});
  Set("web.content", "never");
  const AssetBundleAPIBehaviour::LevelInfo level(
      Json::Parse(R"({"level": 1, "assetBundleList": ["fall_brd_a_dress_a"]})"));
  const Request<Nothing> loads[] = {loader->PreCacheBundles(level, ItemCanvas::Dress, false),
                                    loader->LoadBundleForCanvas(ItemCanvas::Dress),
                                    loader->LoadMyClosetBundle(ItemCanvas::Dress, name)};
  RunSeconds(50);
  for (const auto& load : loads) EXPECT_EQ(load.ending(), Ending::Failed);
  EXPECT_FALSE(loader->IsPreCachingDone);

  Set("web.content", "");
  Set("web.content.speed", "0.005");
  const auto slow = loader->PreCacheBundles(level, ItemCanvas::Dress, false);
  RunSeconds(20);
  EXPECT_FALSE(slow.ended());
  RunSeconds(40);
  EXPECT_TRUE(slow.done());
  EXPECT_TRUE(loader->IsPreCachingDone);
}

TEST_F(ContentLoader, ALevelThatWasLeftDoesNotAnswerForTheNext) {
  Set("web.content", "never");
  AssetBundleAPIBehaviour::LevelInfo left;
  left.assetBundleList = {"fall_brd_a_dress_a"};
  const auto slow = loader->PreCacheBundles(left, ItemCanvas::Dress, false);
  RunSeconds(1);
  loader->PreCacheBundles({}, ItemCanvas::Dress, false);
  RunSeconds(50);
  EXPECT_EQ(slow.ending(), Ending::Failed);
  EXPECT_TRUE(loader->IsPreCachingDone);
}

TEST_F(ContentLoader, NamesFromAfarNeverReachThePlayersOwnFiles) {
  Files::Data().Write("PlayerState.bin", "saved");
  for (const char* name : {"PlayerState.bin", "../outside", "Profile/look", ""}) {
    EXPECT_FALSE(AssetBundleAPIBehaviour::IsBundleIsAvailable(name)) << name;
    const auto opening = loader->Open(name);
    RunFrames(2);
    EXPECT_EQ(opening.ending(), Ending::Failed) << name;
  }
  EXPECT_EQ(Files::Data().Read("PlayerState.bin"), "saved");
}

TEST_F(ContentLoader, OnlyWhatALevelNeedsAtOnceIsOpenedBeforeIt) {
  OnDevice("fall_brd_a_dress_a", {"dress_1"});
  OnDevice("fall_brd_a_hair_a", {"hair_1"});
  const auto prepare = [&](bool all) {
    const AssetBundleAPIBehaviour::LevelInfo level(Json::Parse(
        R"({"level": 1, "assetBundleList": ["fall_brd_a_dress_a", "fall_brd_a_hair_a", "fall_default_bg"]})"));
    const auto canvases =
        static_cast<ItemCanvas>(static_cast<int>(ItemCanvas::Dress) | static_cast<int>(ItemCanvas::Hair));
    loader->PreCacheBundles(level, canvases, all);
    RunFrames(4);
    return loader->IsPreCachingDone;
  };
  EXPECT_TRUE(prepare(false));
  EXPECT_TRUE(loader->IsAssetBundleCached(ItemCanvas::Dress, "fall_brd_a_dress_a"));
  EXPECT_FALSE(loader->IsAssetBundleCached(ItemCanvas::Hair, "fall_brd_a_hair_a"));
  EXPECT_TRUE(prepare(true));
  EXPECT_TRUE(loader->IsAssetBundleCached(ItemCanvas::Hair, "fall_brd_a_hair_a"));

  const auto held = loader->GetContentPiece(ItemCanvas::Dress, "dress_1");
  RunFrames(2);
  loader->Start(loader->DelayedUnloadBundles());
  RunFrames(4);
  EXPECT_FALSE(loader->IsAssetBundleCached(ItemCanvas::Dress, "fall_brd_a_dress_a"));
  EXPECT_TRUE(held.answer()->texture) << "what is still shown stays";
}

TEST_F(ContentLoader, AnItemsOwnPictureIsCopiedOutOfTheAppOnce) {
  const std::string picture =
      Pictures::EncodePng({1, 1, std::vector<uint8_t>(4, 255)}, Pictures::PngKind::Opaque);
  ZelqGameConstants::CurrentModelName = "fma_d";
  Files::Packed().Write("Modern/fma_c/hair/hair_1.png.bytes", picture);
  Files::Packed().Write("Party/Dress/Dress_2.png.bytes", picture);
  EXPECT_TRUE(ResourceLoader::loadPersistantFile("Party/Hair/Hair_1"));
  EXPECT_EQ(ResourceLoader::loadPersistantFile("Party/Dress/Dress_2")->name, "Dress_2");
  EXPECT_EQ(Files::Data().Read("hair_1.png.bytes"), picture);
  Files::Packed().DeleteAll("Modern");
  EXPECT_TRUE(ResourceLoader::loadPersistantFile("Party/Hair/Hair_1"));
  for (const char* missing : {"Party/Dress/Dress_3", "Party/BG/BG_1", "Dress_2/..", ""})
    EXPECT_FALSE(ResourceLoader::loadPersistantFile(missing)) << missing;
}

std::string CheckSums(int ofDress) {
  return R"({"assetBundleInfoList": [{"Name": "dress_a", "CRC": )" + std::to_string(ofDress) +
         R"(, "Version": "1"}, {"Name": "top_a", "CRC": 5, "Version": "1"}]})";
}

TEST_F(ContentLoader, ANewVersionOfTheAppReplacesOnlyTheArchivesThatChanged) {
  const Folder packed = Files::Packed();
  packed.Write("dress_a", "new dresses");
  packed.Write("top_a", "new tops");
  Files::Data().Write("dress_a", "dresses");
  Files::Data().Write("top_a", "tops");
  Files::Data().Write("BundleInfoJSON_Android.bin", PackText(CheckSums(1)));
  assets.Write("BundleInfoJSON/BundleInfoJSON_Android.json", CheckSums(2));
  Files::Data().Write("eventheaders/dress_a", "a header");
  Files::Data().Write("EH_BundleInfoJSON_Android.bin", PackText(CheckSums(1)));
  assets.Write("BundleInfoJSON/EH_BundleInfoJSON_Android.json", CheckSums(2));
  assets.Write("AssetPackList.json", R"({"list_to_stream": ["dress_a", "top_a"]})");

  MoveContent& mover = World::Root().AddChild("MoveContent").Add<MoveContent>();
  EXPECT_FALSE(Files::Data().Has("dress_a"));
  EXPECT_FALSE(Files::Data().Has("eventheaders/dress_a"));
  EXPECT_EQ(MoveContent::GetAssetBundleMoveStatus(), MoveContent::NOT_DOWNLOADED);
  mover.Start(mover.MoveLocalBundles());
  RunFrames(10);
  EXPECT_EQ(MoveContent::GetAssetBundleMoveStatus(), MoveContent::IS_MOVED);
  EXPECT_EQ(Files::Data().Read("dress_a"), "new dresses");
  EXPECT_EQ(Files::Data().Read("top_a"), "tops");
  EXPECT_EQ(UnpackText(*Files::Data().Read("BundleInfoJSON_Android.bin")), CheckSums(2));
}

TEST_F(ContentLoader, UnpackingLeavesRoomAndStopsAtWhatItCannotRead) {
  Files::Packed().Write("dress_a", "dresses");
  Files::Packed().Write("shoes_a", "");
  Files::Packed().Write("top_a", "tops");
  assets.Write("AssetPackList.json", R"({"list_to_stream": ["dress_a", "shoes_a", "top_a"]})");
  MoveContent& mover = World::Root().AddChild("MoveContent").Add<MoveContent>();
  const auto unpackedWith = [&](const char* megabytesFree) {
    Set("disk.free", megabytesFree);
    mover.Start(mover.MoveLocalBundles());
    RunFrames(10);
    return Files::Data().List("", "_a");
  };
  EXPECT_TRUE(unpackedWith("50").empty());
  EXPECT_EQ(unpackedWith("500"), std::vector<std::string>{"dress_a"});
  EXPECT_EQ(MoveContent::GetAssetBundleMoveStatus(), MoveContent::NOT_DOWNLOADED);
}

TEST_F(ContentLoader, AFolderOfThePlayersIsNoArchive) {
  Files::Data().Write("Profile/look.png", "mine");
  EXPECT_FALSE(ArchiveStore::Has("Profile"));
  const auto opening = World::Root().AddChild("store").Add<ArchiveStore>().Open("Profile");
  RunSeconds(10);
  EXPECT_EQ(opening.ending(), Ending::Failed);
  EXPECT_EQ(Files::Data().Read("Profile/look.png"), "mine");
}

}  // namespace
