#pragma once

#include "../content/ContentGame.h"
#include "base/Format.h"
#include "challenge/MainChallengeHandler.h"
#include "core/services/RemoteConfigManager.h"
#include "events/SetMode.h"
#include "events/SpecialEventHandler.h"
#include "platform/BuiltInServer.h"

// The small game with events or challenges, whose archives lie on a server that counts what it is asked for.
// Set 1 has the entries 1 and 2; the levels of each reuse single player's 7 and 5.
class SetsGame : public ContentGame, public testing::WithParamInterface<GameMode> {
 protected:
  struct Entry {
    int id = 1, version = 1, kind = 2;
    std::string archive = "levels" + std::to_string(id), endTime = "-1", next = "-1";
    std::string milestones = R"([
        {"starsRequired": 6, "milestoneRewards": [{"rewardType": 0, "reward": 300}, {"rewardType": 1, "reward": 1}]},
        {"starsRequired": 10, "milestoneRewards": [{"rewardType": 2, "reward": 9}]},
        {"starsRequired": 15, "isMegaReward": true, "milestoneRewards": [{"rewardType": 0, "reward": 1500}]}])";
  };

  SetsGame() {
    for (const char* scene :
         {"specialEventsLists", "SpecialChallengeLevelSelect", "MainMenu", "NoInternet", "PopUp"})
      assets.Scene(scene, "");
    assets.Write("templates/LevelsDownloadPanel.xml", "<Template><Node/></Template>");
    BuiltInServer::Serve("content", "https://sets.example/", [this](const WebQuestion& question) -> WebReply {
      ++asked[question.path];
      return files.contains(question.path) ? WebReply{200, files[question.path]} : WebReply{404, ""};
    });
    AddBaseLevels();
    Publish(1, {{.id = 1}, {.id = 2}});
    for (const int id : {1, 2}) files["levels" + std::to_string(id)] = Levels(id, 2);
    Configure(1);
    RemoteConfigManager::HasFetchCompleted = true;
    NewRun();
  }

  bool IsEvents() const { return GetParam() == GameMode::SpecialEvents; }
  SetMode& mode() const { return *SetMode::Of(GetParam()); }
  SetHandler& set() const { return *SetHandler::Of(GetParam()); }

  void NewRun() {
    Jobs::FinishOrdered();
    if (keeper_) keeper_->DestroyNow();
    GameDatas::instance.GameMode = GameMode::SinglePlayer;
    keeper_ = World::Root().AddChild("sets");
    Scenes::Keep(*keeper_);
    if (IsEvents())
      keeper_->Add<SpecialEventHandler>();
    else
      keeper_->Add<Zelq::SpecialChallenge::MainChallengeHandler>();
  }

  // As if the remote service said so.
  void Configure(std::string_view json) {
    assets.Write(IsEvents() ? "DefaultSpecialEventConfigSet.json" : "DefaultSpecialChallengeConfigSet.json",
                 json);
  }
  void Configure(int setId, int version = 1) {
    Configure(Json(Json::Members{{IsEvents() ? "specialEventSet" : "specialChallengeSet", setId},
                                 {"metaBundleName", "meta" + std::to_string(setId)},
                                 {"metaBundleVersion", version},
                                 {"bundleUrl", "https://sets.example/"},
                                 {"coinMultiplier", 60}})
                  .Write());
  }

  void Publish(int setId, const std::vector<Entry>& entries) {
    Json::Items list;
    for (const Entry& each : entries) {
      const Json::Members config{
          {"eventId", each.id},
          {"endTime", each.endTime},
          {"nextEventStartTime", each.next},
          {"levelsBundleName", each.archive},
          {"levelsBundleVersion", each.version},
          {"bundleUrl_Android", IsEvents() ? "https://sets.example/" : "https://sets.example"},
          {IsEvents() ? "specialEventType" : "specialChallengeType", each.kind},
          {"milestoneRewards", Json::Parse(each.milestones)}};
      list.push_back(Json::Members{{"config", config}});
    }
    const Json object = Json::Members{{IsEvents() ? "specialEvents" : "specialChallengeMetas", list}};
    files["meta" + std::to_string(setId)] =
        Zipped({{IsEvents() ? "SpecialEventSet.json" : "SpecialChallengeSet.json", object.Write()}});
  }

  // `more` is added to its object, and its files to the archive.
  std::string Levels(int id, int count, Json more = {},
                     std::map<std::string, std::string> moreFiles = {}) const {
    Json info, levels;
    for (int i = 0; i < count; ++i) {
      levels.Add(Json::Members{{"id", i}});
      info.Set(std::to_string(i + 1), Json::Members{{"Mode", "SP"}, {"ActualLevel", i % 2 ? 6 : 8}});
    }
    more.Set("levels", levels);
    more.Set("levlsInfo", "info.json");
    more.Set("specialEventLevelOrderFile", "order.json");
    moreFiles.insert(
        {{IsEvents() ? "SpecialEventLevelData.json" : Format("Leveldata{0:00}.json", id), more.Write()},
         {"info.json", info.Write()},
         {"order.json", R"({"event_no": [0, 1]})"}});
    return Zipped(moreFiles);
  }

  // The first two of each mode. Those of Divorevar Aravov offer a bag, the others a dress.
  static void AddBaseLevels() {
    for (const GameMode base : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio}) {
      EventsContestScriptableObject levels = Mode::Of(base).Catalogue();
      const bool isStudio = base == GameMode::SuperstarStudio;
      for (const int id : {0, 1})
        levels.m_eventDataList.push_back({.id = id,
                                          .type = "Casual",
                                          .model = isStudio ? "exotic_a" : "brd_a",
                                          .canvas = {isStudio ? "bag" : "dress"}});
      Mode::Of(base).Tables().catalogue = std::make_shared<EventsContestScriptableObject>(levels);
    }
  }

  static Ending Await(const Request<Nothing>& request) {
    for (int frame = 0; frame < 3600 && !request.ended(); ++frame) RunFrames(1);
    RunFrames(3);
    return request.ending();
  }
  Ending Load() const {
    Scenes::Load("MainMenu");
    RunFrames(1);
    return Await(set().LoadValuesForOffline());
  }
  Ending Enter(int index) const {
    set().Select(index);
    return Await(set().Enter());
  }

  std::map<std::string, std::string> files;
  std::map<std::string, int> asked;

 private:
  Ref<Node> keeper_;
};

inline const auto bothTwins = testing::Values(GameMode::SpecialEvents, GameMode::SpecialChallenge);
