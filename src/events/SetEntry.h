#pragma once

#include <memory>
#include <string>
#include <vector>

#include "base/Fields.h"
#include "engine/Geometry.h"
#include "state/Wallet.h"

// What a set's meta archive says of its entries, as far as events and challenges say the same.

enum class EventRewardType { Coins, Dimonds, Coins_Dimonds };

struct EventReward {
  EventRewardType rewardType = EventRewardType::Coins;
  int reward = 0;
  FIELDS(rewardType, reward)
};

// A gift on the way along the bar of stars.
struct EventMilestoneRewards {
  int starsRequired = 0;
  bool isMegaReward = false;
  std::vector<EventReward> milestoneRewards;
  FIELDS(starsRequired, isMegaReward, milestoneRewards)

  // The amount of the first reward of that type; 0 without one.
  int GetRewarValue(EventRewardType type) const;
  // What it pays, so many times over.
  std::vector<Wallet::Amount> Amounts(int times = 1) const;
};

// When an entry runs, where its levels lie, and what its stars win.
struct EntryConfig {
  int eventId = 0;
  // Milliseconds on the game clock, in decimal; "-1": never.
  std::string endTime = "-1", nextEventStartTime = "-1";
  std::string bundleUrl_Android, levelsBundleName;
  int levelsBundleVersion = 0;
  bool newHeadersAndTitles = false;
  std::vector<EventMilestoneRewards> milestoneRewards;

  // What brings it its levels, as its progress keeps that.
  virtual int Kind() const = 0;
  virtual std::string LevelsAddress() const = 0;

  int64_t EventEndTime() const;
  int64_t NextEventStartTime() const;

  // The first that is marked so; null, and 0, when none is.
  const EventMilestoneRewards* MegaReward() const;
  int MegaRewardIndex() const;
  // Where the bar of stars ends: at the mega gift, or else at the highest. At least 1.
  int StarsToWin() const;
  // How far the bar is filled, from 0 to 1. Thirds lie between the first three milestones; without those and
  // a mega gift the bar is linear.
  float LinearProgress(float stars) const;
  float ProgressInThirds(int stars) const;
  static float CalculateProgress(int collectibles, int milestone1, int milestone2, int milestone3);

 protected:
  ~EntryConfig() = default;
};

// An entry's pictures by what they are for, each the name of an asset in the meta archive, or empty.
struct EntryFace {
  std::string selection, homeTile, listHeader, next, model, modelInPopup, bgInPopup;
  Vec2 modelPos{-225, 25}, modelScale{0.73f, 0.73f};
  Vec2 thumbnailPos, thumbnailScale{1, 1};
};

class SpecialEventLevelsData;

// One event or challenge of a set.
struct SetEntry {
  // In the meta archive; its keys are loaded behind the entry's id.
  std::string localisationFile;
  // Until its levels are loaded.
  int numberOfLevels = 0;
  std::string levelSelectBgColor, levelSelectFrontPatchColor;
  Vec2 recommendationPopupImagePos, recommendationPopupImagePos_iPAD;

  // Null until it has been entered in this run.
  std::shared_ptr<SpecialEventLevelsData> levelsData;

  virtual const EntryConfig& Config() const = 0;
  virtual EntryFace Face() const = 0;
  Vec2 RecPopupPosition() const;

 protected:
  ~SetEntry() = default;
};

// A set as it was read from its meta archive.
struct EntrySet {
  int MaxFeaturedEventCount = 4;
  std::vector<std::shared_ptr<SetEntry>> entries;

  // A twin's own record of the set, whose `list` holds the entries.
  template <class Record, class Entry>
  static EntrySet Read(std::string_view json, std::vector<Entry> Record::*list) {
    Record record;
    FromJson(record, json);
    EntrySet set{record.MaxFeaturedEventCount, {}};
    for (Entry& entry : record.*list) set.entries.push_back(std::make_shared<Entry>(std::move(entry)));
    return set;
  }
};
