#pragma once

#include <functional>
#include <string>

#include "base/Event.h"
#include "core/data/Strings.h"
#include "ui/popups/PanelScene.h"

class Text;

// The scene "NoInternet": what the player has to know about the connection, and what a video has brought.
// The scene is opened like "PopUp", and both can be open at once.
class NoInternetAlert final : public PanelScene {
 public:
  NoInternetAlert() : PanelScene(Strings::SCENE_NO_INTERNET) {}
  static Ref<NoInternetAlert> Instance;

  // ---- Questions: true is to try again, false to give up
  static Event<bool> OnNoInternetActionClicked, OnRestoreNoInternetActionClicked;
  static void OpenNoInternetWithCallback(const Object& owner, std::function<void(bool)> callback);
  static void OpenRestoreNoInternetWithCallback(const Object& owner, std::function<void(bool)> callback);
  bool IsNoInternetWithCallback() const;
  void OnClickRetryButton() { Answer(true); }
  void OnClickCancelButton();
  void OnClickYesButton() { Answer(false); }
  void OnClickNoButton() { Answer(true); }

  void OnBackButtonHandler();
  void onOkCLick() { OnBackButtonHandler(); }
  void OnNoInternetOkCLick();
  void OnOtherNoInternetOkCLick();

  // ---- The search for a video
  // The ad that is looked for may also be skipped, and a listener to "InterstitialLoaded" waits for it.
  static bool isCheckingForRewardedInterestital;
  void SetLookingForAd(const std::string& sPlacement, const std::string& loc);
  void StartLookingForAd();
  void OnCancelButton();
  void OnNoButton();
  void OnYesButton();
  void ClosePopup();

  // ---- Going on needs the connection
  void ShowPopupNoInternetForce();
  void OnClickForceInternetOkayBtn();

  FIELDS(onOkCLick, OnNoInternetOkCLick, OnOtherNoInternetOkCLick, OnClickRetryButton, OnClickCancelButton,
         OnClickYesButton, OnClickNoButton, OnCancelButton, OnNoButton, OnYesButton,
         OnClickForceInternetOkayBtn)

 protected:
  void OnCreate() override;
  void OnDestroy() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void activatePanel(std::string_view panelName);
  void ShowItemAdded();
  Event<bool>& Question() const;
  void Answer(bool tryAgain);

  Routine Search();
  // True: the search is over.
  bool FoundAd();
  void OnTimeUp();
  void GiveUp();

  void TogglePopupNoInternetForce(bool show);
  Routine Reconnect();

  // Parts of the panel that shows, by their names.
  void Toggle(std::string_view part, bool active) const;
  Text& Label(std::string_view name) const;

  std::string placement_, location_;
  int TryCount_ = 0;
  Running running_;
  bool awaitsAnswer_ = false;
};
