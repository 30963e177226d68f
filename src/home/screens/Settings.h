#pragma once

#include <string_view>

#include "core/services/Social.h"
#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/ui/Text.h"
#include "home/screens/LanguageSelectionPanel.h"
#include "ui/popups/ScreenPopup.h"

// What the player can choose and look up, over the home screen, a result or a paused level.
class Settings final : public Component {
 public:
  static Ref<Settings> instance;

  Ref<ScreenPopup> m_panel;
  Ref<LanguageSelectionPanel> m_languageSelectionPanel;
  Ref<Node> btnSignIn, btnSignOut, invitation, loadingPanel, handClick, devConsoleRow;
  Ref<Text> m_playerNameText, m_userIDText;
  Ref<Toggle> leftBtn, rightBtn;

  void OnClickLanguageSelectionButton();
  void SignIn();
  void SignOut();
  // True: the categories stand on the right.
  void OnToggleCanvasShift(bool value);
  void OnClickLeft() { OnToggleCanvasShift(false); }
  void OnClickRight() { OnToggleCanvasShift(true); }
  void RestorePurchases();
  void CopyUserID();
  void openPrivacy();
  void OpenTermsOfServiceURL();
  void onClickStartTutorial();
  void onMoreGamesClick();
  void onRateUsClick();
  void showAchievements();
  void openFeedBack();
  void OnClickShowDevButton();
  void OnBackButtonHandler();
  void Close();

  FIELDS(m_panel, m_languageSelectionPanel, btnSignIn, btnSignOut, invitation, loadingPanel, handClick,
         devConsoleRow, m_playerNameText, m_userIDText, leftBtn, rightBtn, OnClickLanguageSelectionButton,
         SignIn, SignOut, OnClickLeft, OnClickRight, RestorePurchases, CopyUserID, openPrivacy,
         OpenTermsOfServiceURL, onClickStartTutorial, onMoreGamesClick, onRateUsClick, showAchievements,
         openFeedBack, OnClickShowDevButton, OnBackButtonHandler, Close)

 protected:
  void OnCreate() override;
  void OnDestroy() override;
  void OnFrame() override;

 private:
  void HandleButtons();
  void ShowPanelSide();
  Routine Leave();

  bool showsAccount_ = false;
  Tween signingOut_;
};
