#pragma once

#include <array>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "base/Request.h"
#include "engine/Component.h"
#include "levels/EventInfo.h"
#include "voting/ServerRecords.h"
#include "voting/VotingConfig.h"
#include "voting/VotingUtils.h"

enum class VotingLevelSelectTab { NONE = -1, EVENTS, VOTING, RESULTS };

namespace Zelq::Voting {

// One level of voting: its position among them, and its id in Divorevar Aravov.
struct VotingEventData {
  int indexLevel = 0, actualLevel = 0;
  std::string mode = "SSS";

  static VotingEventData CreateNewEventData(int indexLevel, int actualLevel) {
    return {indexLevel, actualLevel};
  }
  static VotingEventData At(int position);
};

// The player meets each level of voting three times: she enters a look, she votes on pairs of others, and she
// comes back for her result. This keeps the level in hand, and makes the looks ready for the last two.
class VotingEventHandler final : public Component {
 public:
  using Callback = std::function<void(bool ready)>;
  using Names = std::vector<std::string>;
  static constexpr int votesPerLevel = 5;

  // Begins one when there is none; it lives for the run.
  static VotingEventHandler& Instance();

  // ---- Its levels
  static const VotingConfig& config();
  static const VotingDefaultValues& GetDefaultValues() { return config().defaultValues; }
  static int GetVotingEventUnlockLevel() { return config().m_votingUnlockData.unlockLevel; }
  static int MaxLevel() { return static_cast<int>(config().GetLevelOrder().size()); }
  // The id of the one in hand, else of the one whose result is shown, else 0.
  static int GetLevelOrder();
  static std::string GetEventName(int levelId);
  static std::string MoldelId(int levelId);
  // After the last, the first.
  static VotingEventData GetNextVotingEventData(const VotingEventData& currentData);
  static bool HasLooksToVoteOn(int levelId);

  enum class Step { NONE, VOTING_EVENTS, VOTING_VOTE };
  Step votingMode = Step::NONE;
  std::optional<VotingEventData> currentEventData, currentResultData;
  std::optional<Pack> lastCurrencyDeductedforEvent;

  // ---- The list
  VotingLevelSelectTab defaultTabLevelSelect = VotingLevelSelectTab::EVENTS;
  // Through "Loading", from wherever the player is.
  static void LoadLevelSelect(VotingLevelSelectTab tab);
  // The id of the locked level that was tapped last, or -1.
  static inline int oopsPopupEventDataLevelClicked = -1;

  // ---- The player's look
  // There is one record, which is never saved.
  static EventInfo& GetEventInfo(int eventId);
  // Takes the place of the level's earlier look. If that has its result already, its prize is paid in the
  // same step.
  void SubmitVotingEvents(int actualLevel, int score, Names looksApplied);
  // In seconds on the game's clock.
  static bool IsTimerEnded(int64_t timer);

  // ---- Preparing a screen. Each answers once, and a new one ends the older. After a yes "Loading" is open,
  // and the screen removes it; after a no nothing is left.
  void StartVotingScreen(const VotingEventData& eventData, Callback onProcessComplete,
                         bool refreshBundleCache);
  void ShowResultScreen(const VotingEventData& resultData, Callback onLoadingFinished);
  void OnBackButtonHandler() { Stop(); }
  // The run is in voting, and there at a vote or a result.
  static bool IsShowingLooks();
  bool IsPreparing() const { return answer_ != nullptr; }
  // "Loading" only covers the screen, and leads nowhere.
  static inline bool IsLoadingVotingScreen = false;

  Names assetBundleToDownload;
  // What the download screen is told, and what it tells.
  int levelDownloading = 0;
  bool IsDownloadingComplete = false;

  // ---- The vote screen's visit
  int totalVotingDone = 0;
  bool IsLoadingNextVotingScreen = false;
  std::vector<std::array<AutoLooksData, 2>> currentVotingEventDatasList;
  Names GetCategoriesForTheVoteLevel() const;
  // None comes again before all have.
  static std::string GetUserNameForAutoLook();

  // ---- Prizes from the time when votes were counted by the server
  // One entry for each currency; empty when there is nothing to pay.
  std::vector<Pack> updatedUserRewardPacks;
  void CheckForServerResult();
  void ClearUpdatedUserRewardPacks() { updatedUserRewardPacks.clear(); }
  Running ClaimAllResultFromServer();

 protected:
  void OnCreate() override;

 private:
  // Looks may have been entered while the phone's date was ahead.
  void BringResultsToThePresent();
  void Begin(const VotingEventData& level, Callback callback);
  void DrawPairs(int level);
  Routine PrepareVote(VotingEventData level, bool isNewVisit);
  Routine PrepareResult(VotingEventData level, Names look);
  // False: without them there is nothing to show.
  RoutineFor<bool> Fetch(int level, Names items);
  Routine ShowOverlay();
  RoutineFor<bool> OpenArchives(bool refreshBundleCache);
  const std::array<AutoLooksData, 2>& CurrentPair() const;
  void Finish(bool ready);
  void Stop();

  void UpdateEventsResult(APIHandler::EventResult results);
  Routine ClaimOneByOne();

  Running preparation_, precaching_;
  Callback answer_;
  APIHandler::EventResult eventResult_;
};

}  // namespace Zelq::Voting
