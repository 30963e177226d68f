#pragma once

#include <optional>

#include "base/Request.h"
#include "content/AssetBundle.h"
#include "core/start/BaseManager.h"
#include "events/SetConfig.h"
#include "events/SetEntry.h"
#include "events/SetProgression.h"

class LevelsDownload;

// Keeps a set of events, or of challenges, for the whole run: it loads the set that is configured, brings the
// player's progress in line with it, and knows which entry the player has chosen. Entries go by their indexes
// in the set. The facts of their levels are asked of `Mode`, as everywhere.
class SetHandler : public BaseManager {
 public:
  // What differs between events and challenges, beyond their records.
  struct Twin {
    GameMode mode;
    // Where the player chooses one.
    std::string_view selectionScene;
    SetConfig::Names config;
    // Where the meta archive is, unless the configuration names another place.
    const char* metaAddress;
    const char* setObject;
    // Behind an entry's id: the key of its title, and the preference of the stars just won.
    const char *titleKey, *scoreKey;
    // What the keys of its levels' texts begin with.
    const char* levelKeys;
    // The app's own, for entries that bring none.
    const char *defaultBanner, *defaultColor;
  };

  // Null for the other modes, and before the game has started.
  static SetHandler* Of(GameMode mode);
  static SetHandler* Played();

  const Twin twin;
  SetConfig configSet;
  bool isLoadedConfigration = false;
  // A set has become available; it has made way for another configuration.
  Event<> OnSetReady, OnSetGone;

  // ---- The set
  bool IsAvailable() const { return !set_.entries.empty(); }
  // Tries again if it must, and ends once the set is available. Refused: none is configured.
  Request<Nothing> LoadValuesForOffline();
  // Tells the player why that request has brought no set.
  static void Explain(const Request<Nothing>& failed);
  // Brings what is saved in line with the set.
  void CheckAndReset(bool resetProgression);
  // The player has taken over another device's progress. If that is of another set, it is left alone until
  // the remote service has said anew which one runs.
  void OnRestored();

  int Count() const { return static_cast<int>(set_.entries.size()); }
  int MaxFeaturedEventCount() const { return set_.MaxFeaturedEventCount; }
  // Null outside the set.
  const SetEntry* Entry(int index) const;
  // -1 when the set doesn't hold it.
  int GetSpecialEventIndex(int eventID) const;

  virtual SetProgression& Progression() const = 0;
  // Null outside the set.
  EntryProgression* Progress(int index) const;
  // Stands for the set where only one is shown or asked; when none runs, it is the first of all.
  int FirstThatRuns() const;

  // ---- How an entry looks
  // "38_specialevents"; empty outside the set.
  std::string TitleKey(int index) const;
  // `Picture(0, &EntryFace::selection)`. A banner that the entry lacks is the app's own; a model fails.
  Request<SpritePointer> Picture(int index, std::string EntryFace::*which) const;
  Color BgColor(int index) const;
  Color FrontPatchColor(int index) const;
  static SpritePointer getRewardIcon(EventRewardType type);

  // ---- The chosen entry
  int selected() const { return selected_; }
  // Ignored while another is being entered.
  void Select(int index);
  const SetEntry* Selected() const { return Entry(selected_); }
  // An empty one while there is no set.
  const EntryConfig& Config() const;
  EntryProgression* Current() const { return Progress(selected_); }
  // Null until it has been entered in this run.
  SpecialEventLevelsData* LevelsData() const;

  // Fetches and reads its levels, and opens their list; else it tells the player why not. One at a time: who
  // asks meanwhile gets the same answer.
  Request<Nothing> Enter();
  bool IsEntering() const;

  bool CurrentEventInfoPanelShown() const;
  void SetCurrentEventInfoPanelShown(bool shown) const;
  // The stars just won, which the list is still to show; kept over a restart.
  int InGameScore() const;
  void SetInGameScore(int stars) const;

  // ---- Its gifts
  // Reached and unclaimed: the highest ordinary one first, the mega gift last.
  std::vector<int> DueMilestones() const;
  // Pays so many times over, marks and saves in one step. False, and nothing is paid: it was claimed before.
  bool Claim(int milestone, int times = 1) const;
  bool IsMegaRewardClaimed() const;
  virtual bool IsRewardAvailableToCollect() const = 0;

 protected:
  explicit SetHandler(const Twin& kind) : twin(kind), configSet(kind.config) {}
  void OnCreate() override;
  void OnStart() override;

  // On any thread.
  using SetReader = EntrySet (*)(std::string_view json);
  virtual SetReader Reader() const = 0;
  virtual std::string LevelsObject(int eventId) const = 0;
  virtual void ReportDownload(bool isCancelled, std::string_view state) const = 0;

 private:
  friend class LevelsDownload;

  Routine InitSpecialEventHandler();
  void ActivateValues();
  void TakeConfiguration();
  // Before the remote service has answered. A guess must not cost the player another set's progress.
  bool IsOnlyAGuess(const SetConfig& config) const;
  void LetGo();
  Routine AskWhichSetRuns();
  bool IsInUse() const;
  Routine RecallGifts(std::string runningSet);
  Routine checkAndDownloadMetaAssetBundle(SetConfig config, Request<Nothing> request);

  EntrySet set_;
  AssetBundlePointer meta_;
  // What the set was loaded for, or is being loaded for.
  std::optional<SetConfig> loaded_, wanted_;
  Request<Nothing> loading_;
  Running loader_;
  // The remote service's, in this run.
  bool haveValuesCome_ = false;
  bool isConfigStored_ = false;
  int selected_ = 0;
  // Of the one that was entered last: its list opens with it, also after a level.
  Request<SpritePointer> header_;
  Ref<LevelsDownload> download_;
};
