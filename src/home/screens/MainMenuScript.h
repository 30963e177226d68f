#pragma once

#include <string>

#include "challenge/screens/ChapterSelectUI.h"
#include "engine/References.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/screens/SpecialEventChapterSelect.h"
#include "home/screens/HomepagePopupHandler.h"
#include "levels/screens/SuperStarStudioLock.h"
#include "ui/popups/ScreenPopup.h"
#include "voting/screens/VotingEventsPatch.h"

// The home screen: a card for every mode, in the order that the makers set, and the way to everything else.
class MainMenuScript final : public Component {
 public:
  // Empty while another screen is open.
  static Ref<MainMenuScript> instance;

  Ref<ScrollView> mainMenuPanel;
  Ref<Node> place, entries;
  Ref<Node> btnOffline, btnOnline, btnSpecialEvent, btnSpecialChallenge, btnSuperStarStudio, btnVoting,
      btnWordConnect, btnFreeRewards, btnMoreGames;
  Ref<Node> offlineLockpatch, offlineUnlockpatch, onlineLockpatch, m_tapToStyle;
  Ref<Text> MultiplayerMessage;
  Ref<SuperStarStudioLock> m_superStarStudioLock;
  Ref<VotingEventsPatch> m_votingPatch;
  Ref<SpecialEventChapterSelect> specialEventChapterSelect;
  Ref<Zelq::SpecialChallenge::ChapterSelectUI> specialChallengeChapterSelectUI;
  Ref<SetLoadingPopup> specialEventLoadingScreen, specialChallengeLoading;
  Ref<HomepagePopupHandler> homepagePopupHandler;
  Ref<ScreenPopup> updatePanel;

  // ---- What others ask of it
  void checkForUnlock();
  void checkModePosition();
  void HandleTapToStyleButton();
  void HandleSpecialEventsLayout() { specialEventChapterSelect->HandleLayout(); }
  void HandleSpecialChallengeLayout() { specialChallengeChapterSelectUI->InitChapterSelect(); }
  // Once a new player's welcome is over.
  static void LogHomeScreenFirebaseEvent();
  void ManageHomePageCounter();
  void SetActiveMainmenuPanel(bool active) { mainMenuPanel->node().SetActive(active); }
  void getToMainMenuFromOnlinePlay() { SetActiveMainmenuPanel(true); }
  static bool CheckActivePopupForAdsBanner() { return instance && instance->welcomeScreenIsActive(); }
  bool welcomeScreenIsActive() const { return homepagePopupHandler->IsWelcomeScreenActive(); }
  bool IsUpdatePanelActive() const { return homepagePopupHandler->IsUpdatePanelActive(); }
  void OnBackButtonHandler();
  // Tells of a newer version in the screen's own panel, for whoever doesn't wait for the greeting's.
  void CheckUpdateAlert();

  // ---- The cards
  void onClickStyleDiary(const std::string& source);
  void onClickOnlineEvents(const std::string& source);
  void onClickSuperStarStudio();
  void onClickSpecialEvent();
  void StartVotingMode();
  // The room behind the cards follows them a little.
  void FollowCards(const Vec2& position);

  // ---- Everything else
  void onbackPressed() { OnBackButtonHandler(); }
  void onClickSettingBtn();
  void openProfile();
  void openStore();
  void openFeedBack();
  void openPrivacy();
  void onMoreGamesClick();
  void OpenMoreGames();
  void onRateUsClick();
  void showAchievements();
  void OnClickDailyRewards();
  void onUpdateButtonClick();
  void HideUpdatePanel() { updatePanel->Hide(); }

  FIELDS(mainMenuPanel, place, entries, btnOffline, btnOnline, btnSpecialEvent, btnSpecialChallenge,
         btnSuperStarStudio, btnVoting, btnWordConnect, btnFreeRewards, btnMoreGames, offlineLockpatch,
         offlineUnlockpatch, onlineLockpatch, m_tapToStyle, MultiplayerMessage, m_superStarStudioLock,
         m_votingPatch, specialEventChapterSelect, specialChallengeChapterSelectUI, specialEventLoadingScreen,
         specialChallengeLoading, homepagePopupHandler, updatePanel, CheckUpdateAlert, onClickStyleDiary,
         onClickOnlineEvents, onClickSuperStarStudio, onClickSpecialEvent, StartVotingMode, FollowCards,
         onbackPressed, onClickSettingBtn, openProfile, openStore, openFeedBack, openPrivacy,
         onMoreGamesClick, OpenMoreGames, onRateUsClick, showAchievements, OnClickDailyRewards,
         onUpdateButtonClick, HideUpdatePanel)

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void TakeHintAway();
  void OpenWhatWasAskedFor();
  static bool IsOnline(const char* button);
};
