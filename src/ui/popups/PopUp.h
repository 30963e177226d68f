#pragma once

#include <functional>
#include <string_view>
#include <utility>

#include "base/Event.h"
#include "core/data/Strings.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/popups/PanelScene.h"

// The scene "PopUp": one small panel over whatever the player sees. Whoever opens it names the panel:
// `LevelLoader::LoadLevelAdditive("PopUp", "StorageFull")`.
class PopUp final : public PanelScene {
 public:
  PopUp() : PanelScene(Strings::SCENE_POPUP) {}

  // The uppermost.
  static Ref<PopUp> instance;

  // The player's answer to whether a download shall stop.
  static Event<> OnClickYesEvent, OnClickNoEvent;
  // The back key was pressed, whatever the panel makes of it.
  static Event<> OnBackButtonEvent;
  // The back key has closed a panel with its motion.
  static Event<> OnBackButtonCloseEvent;

  // Also under the uppermost panel.
  static bool IsShowing(std::string_view panelName);

  // While there is one, OK on "NotEnoughSpace" leaves the veil, and it dismisses that when there is room.
  static Ref<Component> waitsForSpace;

  Ref<Node> confettiBlastFX;
  Ref<HeaderCoinHandler> headerCoinHandler;

  void OnBackButtonHandler(const std::function<void()>& callback = {});

  // ---- Waits that cover everything
  static bool IsLoadingPatchActive();
  void SetActiveLoadingPatch(bool active) { SetPatch(m_loadingPatch_, "NewLoadingPatch", active); }
  void SetActiveRestoreLoadingPatch(bool active) { SetPatch(m_restoreLoading_, "RestoreLoading", active); }

  // ---- What the panels' buttons do
  void Close();
  void closeBonus() { Leave(); }
  void closeMultiPlayerUnlockedPopup() { Leave(); }
  void onGracePlayPanelClick() { Leave(); }
  void CloseStoragePopup() { Leave(); }
  void notEnoughSpaceOkCLick();
  void HijabCloseClick();
  void HijabOkClick();
  void OnHairFeatureCoolClick();
  void OnRestoreSuccessOkCancelClick();
  void OnStorageOkCloseClick();
  void onLeaveClick();
  // To the list of duels.
  void onclickPlayNow();
  void onClickSTYLEEVENT();
  // To the list of single player: by way of a new home screen, or from the one that is open.
  void onClickPlayNowSTYLEDIARY();
  void onClickSTYLEDIARY();
  // The menu of the home screen comes back; the panel stays.
  void closeUnlockPopup() { SetActiveMainmenuPanel.Raise(true); }
  // An open home screen listens.
  static Event<const std::string&> onClickStyleDiary;
  static Event<bool> SetActiveMainmenuPanel;
  // The same as the device's back key.
  void goBack();
  void NoContestPanelOkClick() { goBack(); }
  void onContinueClick() { goBack(); }
  // Out of the result below.
  void ShowMainmenu();
  void HIDELOADING();
  void openStore();
  void feedbackCloseClick();
  void closeMultiplayerPopup();
  // What the player's contests have won.
  void getReward();
  // Either way the look that waited for the answer is handed in.
  void signIn();
  void onSignInContinueClick();
  static Event<> uploadPicOnServer;
  void RestorePurchaseAndroid();
  void AllowMessages();
  void PutMessagesOff();
  void onDownloadYesClick();
  void onDownloadNoClick();
  void stopDownload();

  FIELDS(confettiBlastFX, headerCoinHandler, Close, closeBonus, closeMultiPlayerUnlockedPopup,
         onGracePlayPanelClick, CloseStoragePopup, notEnoughSpaceOkCLick, HijabCloseClick, HijabOkClick,
         OnHairFeatureCoolClick, OnRestoreSuccessOkCancelClick, OnStorageOkCloseClick, onLeaveClick,
         onclickPlayNow, onClickSTYLEEVENT, onClickPlayNowSTYLEDIARY, onClickSTYLEDIARY, closeUnlockPopup,
         goBack, NoContestPanelOkClick, onContinueClick, ShowMainmenu, HIDELOADING, openStore,
         feedbackCloseClick, closeMultiplayerPopup, getReward, AllowMessages, PutMessagesOff,
         RestorePurchaseAndroid, signIn, onSignInContinueClick, onDownloadYesClick, onDownloadNoClick,
         stopDownload)

 protected:
  void OnCreate() override;
  void OnDestroy() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void activatePanel(std::string_view panelName);
  Routine WaitForSpace();
  void SetPatch(Ref<Node>& patch, std::string_view name, bool active);

  Ref<Node> m_loadingPatch_, m_restoreLoading_;
};
