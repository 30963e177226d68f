#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// One level: whom to dress, for what, and with which kinds of items.
struct EventData {
  // One complete look, by the ids of its items.
  struct BestScore {
    std::vector<std::string> best;
    FIELDS(best)
  };

  int id = 0;  // by which the level orders name it
  std::string name, description;
  std::string type;      // the theme's name
  std::string occasion;  // "PreWedding", where the theme's name doesn't tell; empty: none in particular
  std::string model;     // "brd_a"
  bool isMakeUpLevel = false;
  std::string levelType = "None";
  std::string companion = "None";
  std::vector<std::string> canvas;  // the categories of items that it offers, in order
  std::vector<std::string> hotItems, perfectItems, relevantItems;
  std::vector<BestScore> bestScoreType;
  FIELDS(id, name, description, type, occasion, model, isMakeUpLevel, levelType, companion, canvas, hotItems,
         perfectItems, relevantItems, bestScoreType)
};

// All levels of one mode. It is asked by a level's id, which must be one of its own.
struct EventsContestScriptableObject {
  using Names = std::vector<std::string>;

  std::vector<EventData> m_eventDataList;
  FIELDS(m_eventDataList)

  bool CheckEventDataList() const { return !m_eventDataList.empty(); }
  int TotalLevel() const { return static_cast<int>(m_eventDataList.size()); }

  bool IsMakeUpLevel(int id) const { return Of(id).isMakeUpLevel; }
  std::string EventName(int id) const;
  const std::string& EventDescription(int id) const { return Of(id).description; }
  const std::string& EventType(int id) const { return Of(id).type; }
  const std::string& Occasion(int id) const { return Of(id).occasion; }
  const std::string& GetCompanionName(int id) const { return Of(id).companion; }
  const std::string& GetLevelTypeString(int id) const { return Of(id).levelType; }
  MyGame::LevelType GetLevelType(int id) const;
  MyGame::SubCategory SubCategory(int id) const;
  const std::string& ModelId(int id) const { return Of(id).model; }
  MyGame::CharacterPose CharacterPose(int id) const;
  const Names& Canvas(int id) const { return Of(id).canvas; }
  std::vector<MyGame::Category> Category(int id, std::span<const MyGame::Category> except = {}) const;
  // Only the type 1 has any.
  std::vector<Names> BestScoreList(int id, int type) const;
  // "Hot", "Perfect"; any other tag is for the relevant ones.
  const Names& GetHotPerfectData(int id, std::string_view tag) const;

 private:
  // Throws for an id that isn't there.
  const EventData& Of(int id) const;
};
