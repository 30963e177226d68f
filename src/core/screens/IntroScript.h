#pragma once

#include "engine/Component.h"
#include "engine/ui/Slider.h"

// The title. The first time it moves on by itself; when the player comes back from the home screen it waits
// for a tap. On the way it makes sure of a network, and of the player's choice about ads where one is needed.
class IntroScript final : public Component {
 public:
  static Ref<IntroScript> instance;

  Ref<Node> exitPanel, NoInternetUI, connectionTest, cmpLoadingScreen, tapToContinue;
  Ref<Slider> progressBar;  // up to 100

  void OnClickTapToContinue();
  void retryClicked();
  // Asks whether to leave the game, or doesn't any more.
  void noExit();
  void yesExit();
  // Another of the makers' games, for whoever has had enough of this one.
  void GameOnExit();
  FIELDS(exitPanel, NoInternetUI, connectionTest, cmpLoadingScreen, tapToContinue, progressBar,
         OnClickTapToContinue, retryClicked, noExit, yesExit, GameOnExit)

 protected:
  void OnCreate() override { instance = *this; }
  void OnStart() override;
  void OnFrame() override;

 private:
  Routine FillProgressBar();
  void checkInternetAndProceed();
  void onTapped();
  void SendCMPRequest();
  Routine HandlePleaseWaitUI(bool wait);
  void CallMainMenu();

  int triesWithoutNetwork_ = 0;
  bool calledTapButton_ = false;
};
