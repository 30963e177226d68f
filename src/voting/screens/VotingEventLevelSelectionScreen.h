#pragma once

#include "analytics/Vocabulary.h"
#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/ScreenPopup.h"
#include "voting/VotingEventHandler.h"

// The home of voting, "VotingEventsLists": one tab to enter looks, one to vote on those of others, and one
// for the player's results.
class VotingEventLevelSelectionScreen final : public Component {
 public:
  using Level = Zelq::Voting::VotingEventData;
  static Ref<VotingEventLevelSelectionScreen> Instance;

  Ref<CanvasGroup> page, loadingPatch;
  Ref<Toggle> eventsToggle, votingToggle, resultsToggle;
  Ref<ScrollView> scroll;
  Ref<Node> resultTag, noResultsMessagePanel, howToPlayBtn, letsGoBtn, popups;
  Ref<ScreenPopup> oopsPanel;
  Ref<HeaderCoinHandler> currencyHeader;
  FIELDS(page, loadingPatch, eventsToggle, votingToggle, resultsToggle, scroll, resultTag,
         noResultsMessagePanel, howToPlayBtn, letsGoBtn, popups, oopsPanel, currencyHeader,
         OnValueChanged_Toggle, OnClickHowToPlay, OnClickPlayEvent, OnClickLetsGoBtn, OnHideOopsPanel,
         OnClickBackBtn)

  // ---- The tabs
  VotingLevelSelectTab CurrentLevelSelectTab = VotingLevelSelectTab::NONE;
  void ToggleVotingEventsPanel(VotingLevelSelectTab panelType);
  void OnValueChanged_Toggle();
  void CheckResultTag();
  void OnClickPlayEvent();
  void OnClickHowToPlay();
  Vec3 GetButtonPosition() const { return howToPlayBtn->position(); }

  // ---- What the cells ask for
  void Play(const Level& level);
  // False: it isn't being prepared.
  bool Vote(const Level& level);
  void CheckResult(const Level& resultData);
  // Tells that the level is locked.
  void DisplayOopsPanel(const Level& level);
  bool IsLoadingPatchActive() const { return loadingPatch->node().activeSelf(); }

  // ---- The result screen's figure is seen where the list was
  void GiveWay() { page->alpha = 0; }
  Tween ComeBack();

  // To the next level of this tab, if it has one.
  void OnClickLetsGoBtn();
  void OnHideOopsPanel();
  void OnClickBackBtn();
  void HandleBackButton();

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  template <class Cell>
  void ListLevels(std::string_view cellTemplate, int openAt);
  void AddNote(std::string_view key);
  Routine ScrollTo(int position);
  void RefreshResultContent();
  void ShowResults();
  void ReportResults() const;
  void OnSceneUnloaded(const std::string& scene);
  void Clear();
  void OpenLastPlayedLevel();
  void Choose(const Level& level);
  void StartLevel();
  void SetActiveLoadingPatch(bool active);
  GameScreen GetCurrentInternalScreen() const;
  void GoHome(std::string_view previousScene);
};
