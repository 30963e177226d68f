#include "ContentGame.h"
#include "base/AppSettings.h"
#include "content/AssetBundleDownloader.h"
#include "content/EventHeadersDownloader.h"
#include "content/PreGameScript.h"
#include "core/LevelLoader.h"
#include "engine/Scenes.h"
#include "levels/Mode.h"
#include "platform/BuiltInServer.h"
#include "platform/Device.h"

namespace {

using Downloader = AssetBundleDownloader;
using EventHeaders::EventHeadersDownloader;
using EventHeaders::EventHeadersHandler;

// The levels have the ids 7, 3 and 5; each needs one archive and has a header, and all of it is on a server
// that counts what it is asked for.
class Downloads : public ContentGame, public Object {
 protected:
  Downloads() {
    Json::Items levels, headers;
    for (const int id : {7, 3, 5}) {
      const std::string number = std::to_string(id), header = "event_header_" + number;
      levels.push_back(
          Json::Members{{"level", id + 1}, {"assetBundleList", Json::Items{"skintone_" + number}}});
      files["skintone_" + number] = PackedWith({"skintone_1"});
      files["eventheaders/" + header] = PackedWith({header});
      headers.push_back(Json::Members{{"level", id}, {"name", header}});
    }
    assets.Write("AssetBundleLevelInfo/OfflineAssetBundleLevelInfoJSON.json", Json(levels).Write());
    assets.Write("EventHeaderConfigs/EventHeadersConfig_SP.json",
                 Json(Json::Members{{"eventHeaderInfos", headers}}).Write());
    AssetBundleLevelInfo();
    EventHeadersHandler::Init();
    ArchiveStore::address = "https://counted.example/";
    BuiltInServer::Serve("content", ArchiveStore::address, [this](const WebQuestion& question) -> WebReply {
      ++asked[question.path];
      return files.contains(question.path) ? WebReply{200, files[question.path]} : WebReply{404, ""};
    });
    Mode::Of(GameMode::SinglePlayer).Select(0);
  }

  static void Download(int level) {
    Downloader::Instance().DownloadCurrentLevel(level, GameMode::SinglePlayer);
  }
  static SpritePointer Header(const std::string& name) {
    SpritePointer found;
    EventHeadersHandler::LoadEventHeader(name, GameMode::SinglePlayer,
                                         [&](const auto&, SpritePointer picture) { found = picture; });
    RunSeconds(0.5f);
    return found;
  }

  std::map<std::string, std::string> files;
  std::map<std::string, int> asked;
};

TEST_F(Downloads, TheWalkGoesOnToLaterLevelsAndNobodyFetchesAnArchiveTwice) {
  AppSettings::Set("web.content", "late:1");
  Download(1);
  EventHeadersDownloader::Instance().StartDownloadBundles(GameMode::SinglePlayer);
  const auto opening = loader->Open("skintone_7");
  RunSeconds(0.5f);
  Download(1);  // the level in hand, as the popup asks for it
  RunSeconds(10);

  EXPECT_TRUE(opening.done());
  EXPECT_EQ(asked.size(), files.size());
  for (const auto& [name, times] : asked) EXPECT_EQ(times, 1) << name;
  EXPECT_TRUE(Downloader::Instance().IsLevelDownloaded(3, GameMode::SinglePlayer));
  EXPECT_FALSE(Device::StaysAwake());
}

TEST_F(Downloads, ALevelIsCompleteWithoutItsHeaderButNotWithoutItsArchive) {
  files.erase("eventheaders/event_header_7");
  files["skintone_3"].resize(40);
  int complete = 0, timeouts = 0;
  Downloader::DownloadProgressEvent.Add(*this, [&](int current, int total) { complete += current == total; });
  Downloader::DownloadTimeout.Add(*this, [&] { ++timeouts; });
  Download(1);
  RunSeconds(60);

  EXPECT_EQ(complete, 1);
  EXPECT_EQ(asked["eventheaders/event_header_7"], 1);
  EXPECT_EQ(timeouts, 1);
  EXPECT_EQ(asked["skintone_3"], 5);
  EXPECT_FALSE(ArchiveStore::Has("skintone_3"));
}

TEST_F(Downloads, SilenceEndsAfterTwentySecondsThatWereNotPaused) {
  Files::Data().Write("eventheaders/event_header_7", files["eventheaders/event_header_7"]);
  EventHeadersHandler::Init();
  AppSettings::Set("web.content", "never");
  int timeouts = 0;
  Downloader::DownloadTimeout.Add(*this, [&] { ++timeouts; });
  Download(1);
  Downloader::Instance().PauseDownloading = true;
  RunSeconds(5);
  Downloader::Instance().PauseDownloading = false;
  RunSeconds(19.5f);
  EXPECT_EQ(timeouts, 0);
  RunSeconds(1);
  EXPECT_EQ(timeouts, 1);
}

TEST_F(Downloads, NothingIsFetchedBeyondTheBudgetOrAfterThePlayersStop) {
  int full = 0;
  Downloader::DeviceMemoryFullEvent.Add(*this, [&] { ++full; });
  AppSettings::Set("disk.free", "5");
  Download(1);
  RunSeconds(10);
  EXPECT_EQ(full, 1);
  EXPECT_FALSE(ArchiveStore::Has("skintone_7"));

  AppSettings::Set("disk.free", "6");
  Downloader::Instance().CancelDownload(true);
  Downloader::Instance().DownloadNextLevel();
  RunSeconds(2);
  EXPECT_FALSE(ArchiveStore::Has("skintone_3"));
  Downloader::AllowDownloads();
  Downloader::Instance().DownloadNextLevel();
  RunSeconds(2);
  EXPECT_TRUE(ArchiveStore::Has("skintone_3"));
}

TEST_F(Downloads, ABrokenHeaderIsFetchedAgainAndOneThatFailsHoldsNoOtherUp) {
  Files::Data().Write("eventheaders/event_header_3", "half of it");
  files.erase("eventheaders/event_header_7");
  EventHeadersHandler::Init();
  EXPECT_FALSE(Header("event_header_3"));

  EventHeadersDownloader::Instance().StartDownloadBundles(GameMode::SinglePlayer);
  RunSeconds(2);
  EXPECT_TRUE(Header("event_header_3"));
  EXPECT_TRUE(Header("event_header_5"));
}

class LevelStart : public Downloads {
 protected:
  LevelStart() {
    for (const std::string scene : {"Ingame", "AssetDownloader"})
      assets.Write("scenes/" + scene + ".xml", "<Scene name=\"" + scene + "\"/>");
    Scenes::Loaded().Add(*this, [this](const std::string& scene) { ++loaded[scene]; });
  }
  void Start() {
    Zelq::GameManager::Instance().StartLevel([this](bool ready) { answers.push_back(ready); });
  }

  std::map<std::string, int> loaded;
  std::vector<bool> answers;
};

TEST_F(LevelStart, EveryStartIsAnsweredOnceAndASecondOneIsIgnored) {
  const auto startTwice = [this] { Start(), RunFrames(1), Start(), RunSeconds(1); };
  AppSettings::Set("disk.free", "19");
  Start(), RunSeconds(1);
  EXPECT_EQ(answers, std::vector{false});

  AppSettings::Set("disk.free", "20");
  startTwice();
  EXPECT_EQ(loaded["AssetDownloader"], 1);
  LevelLoader::UnloadAdditive("AssetDownloader");
  RunSeconds(1);
  EXPECT_EQ(answers, (std::vector{false, false}));

  OnDevice("skintone_7", {"skintone_1"});
  startTwice();
  EXPECT_EQ(loaded["Ingame"], 1);
  EXPECT_EQ(answers, (std::vector{false, false, true}));
  EXPECT_TRUE(loader->IsAssetBundleCached(ItemCanvas::Skintone, "skintone_7"));
  EXPECT_TRUE(ArchiveStore::Has("skintone_3"));
}

TEST_F(LevelStart, ALevelWhoseArchiveCannotBeHadDoesNotBegin) {
  Files::Data().Write("skintone_7", "half of it");
  files.clear();
  Start(), RunSeconds(10);
  EXPECT_EQ(answers, std::vector{false});
  EXPECT_EQ(loaded["Ingame"], 0);
  EXPECT_FALSE(Zelq::GameManager::IsStartingLevel());
}

}  // namespace
