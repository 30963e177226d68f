#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "events/SetEntry.h"
#include "levels/EventInfo.h"

// The player's progress in one entry of a set: an event, or a challenge. What changes through an operation is
// saved at once. Ask for it anew each time: a new set or a restored game replaces it.
struct EntryProgression {
  int eventID = -1;
  // On the game clock, in milliseconds; -1: it doesn't end.
  int64_t eventEndTime = -1;
  // Different levels; also the index of the next one.
  int levelsPlayed = 0;
  // The best of each level; none before it was first entered.
  std::vector<float> currentStars;
  std::vector<int> rewardsClaimed;
  bool hasUserEntered = false;
  int lastLevelPlayed = 0, totalLevelPlayed = 0;
  bool endPopupShown = false;
  std::vector<std::string> dressesUnlocked;
  bool useNewEventHeadersAndTitles = false;
  std::string bundleName;
  bool infoPopupSeen = false;
  // What the entry has promised, which is kept when its set has gone.
  std::vector<EventMilestoneRewards> gifts;

  // ---- What each kind saves under a name of its own
  virtual GameMode mode() const = 0;
  virtual EventInfos& Looks() = 0;
  // The pack's offer has opened by itself.
  virtual bool& OfferShown() = 0;
  virtual int& ItemTaps() = 0;
  // Its levels aren't borrowed from the other modes.
  virtual bool HasNewLevels() const = 0;
  virtual bool IsExclusive() const = 0;

  // Null while the set doesn't hold it.
  const EntryConfig* Config() const;
  static void Save();

  // ---- Levels and stars
  int TotalLevels() const;
  bool isAllLevelsPlayed() const { return levelsPlayed >= std::ssize(currentStars); }
  void SetLevelsPlayed(int count);
  // Makes room for so many levels; what was won stays.
  virtual void initStars(int levelCount);
  // False, and nothing changes: the level has had more.
  virtual bool AddStars(float count, int level, bool gameWon = false);
  // No more than the mega gift asks for.
  float TotatlStars() const;
  float TotatlStarsActual() const;
  // The sum as it would be with this result.
  float TotalStarsBeforeAdding(float count, int level) const;

  // ---- Milestones
  bool isRewardClaimedForIndex(int index) const;
  void claimReward(int index);
  // Reached and unclaimed: the highest ordinary one first, the mega gift last.
  std::vector<int> DueMilestones() const;
  // Else only after the last level.
  virtual bool GivesOnTheWay() const = 0;
  bool CanGiveNow() const { return GivesOnTheWay() || isAllLevelsPlayed(); }
  int GetMileStoneIndexToBeClaimed() const { return static_cast<int>(rewardsClaimed.size()); }

  // ---- Items unlocked in it
  void addUnlockedDress(std::string id);
  bool isDressUnlocked(std::string_view id) const;

  // ---- Time
  bool HasEnd() const { return eventEndTime != -1; }
  bool isCurrentEventRunning() const;
  bool isEventCompletedAndNewEventNotStartedYet() const;
  bool isEventCompletedAndNewEventStarted() const;
  // "ends in 02d:03h:…", and the time alone. Both are empty without an end.
  std::string getRemainingTime() const;
  std::string getRemainingTime1() const;
  std::string getRemainingTimeForNextEventStart() const;

 protected:
  ~EntryProgression() = default;
  // What stands for the number of levels until it is known.
  virtual int UsualLevelCount() const = 0;
  virtual void CountOverall() const = 0;

 private:
  int64_t UntilNextStart() const;
};

// The player's progress in the entries that run together.
struct SetProgression {
  // The name of the set's meta archive.
  std::string bundleName;
  bool helpShown = false, hasUserEntered = false;
  // -1: none was ever seen.
  int eventSetID = -1;
  bool unlockPopUpShown = false, endPopupShown = false;

  virtual std::vector<EntryProgression*> Records() = 0;
  // Null when there is none.
  EntryProgression* getEventProgression(int eventID);
  // With the replays, and without.
  int TotalLevelsPlayed();
  int TotalUniqueLevelsPlayed();

  void SetHelpShown(bool shown);
  void SetEndPopupShown(bool shown);

  // Follows a set: entries that have left lose their records and archives, new ones get a record. What a lost
  // record still has to pay is paid in the same save.
  void resetProgression(const std::vector<const EntryConfig*>& set, int eventSetId, std::string metaName);

 protected:
  ~SetProgression() = default;
  // `kind` is what brings the entry its levels.
  virtual EntryProgression& AddRecord(int kind) = 0;
  virtual void RemoveRecord(int eventID) = 0;
};
