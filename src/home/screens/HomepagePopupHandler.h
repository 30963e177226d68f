#pragma once

#include <string>

#include "ads/screens/PromotionCarouselManager.h"
#include "base/Request.h"
#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "home/screens/SignInPopup.h"
#include "home/screens/UpdateAlertPopup.h"
#include "home/screens/WelcomeScreen.h"
#include "home/screens/WhatsNewPopup.h"
#include "ui/popups/ProgressFoundPopup.h"

// Greets the player on the home screen, one popup after the other; `Greet` tells their order.
class HomepagePopupHandler final : public Component {
 public:
  // The home screen is about to be opened again, in another language.
  static bool onLanguageChanged;
  static int homePageOpenedCount;

  Ref<Node> popupParent, checkingForProgressObject;
  Ref<CanvasGroup> dusk;
  Ref<PromotionCarouselManager> promotionCarousel;
  FIELDS(popupParent, checkingForProgressObject, dusk, promotionCarousel, StopCheckingForSavedProgress,
         openUpsellPopup)

  void InitHomepage();
  // A visit without a new scene: the player comes back from a small game.
  void IncrementHomePageCount();
  void CheckHomepageCount();
  void SetActiveCheckingForSavedProgress(bool active) { checkingForProgressObject->SetActive(active); }
  // The player doesn't wait any longer.
  void StopCheckingForSavedProgress();
  // The floating button: one of the offers, whichever.
  void openUpsellPopup();
  // True: the key was for one of the popups.
  bool OnBackButtonHandler();

  bool IsWelcomeScreenActive() const { return static_cast<bool>(welcomeScreen_); }
  bool IsUpdatePanelActive() const { return updatePanel_ && updatePanel_->node().active(); }

 protected:
  void OnCreate() override;

 private:
  Routine Greet();

  // ---- Its steps. Each ends when its popups have closed, and at once when it has nothing to show
  Routine ShowConsent();
  Routine ShowRestoreCloudDataPopup();
  Routine HandleWelcomeScreen();
  void EndFirstRun();
  Routine OfferSignIn();
  Routine AwaitCloudData(std::string source);
  Routine ShowProgressFoundPopup(std::string source);
  Routine LetHerChoose(std::string source);
  Routine TellOfRestore(Request<bool> restored);
  void OnRestoreCloudDataCall();
  Routine ShowUpdatePopup();
  Routine AskForAdConsent();
  Routine TellOfPurchases();
  Routine WatchForPurchases();
  Routine CheckRecSetsDownloaded();
  Routine ShowRecommendation();
  // Nobody waits for it.
  void OpenDailyRewards();
  Routine CheckDailyRewards();
  Routine ShowSpecialOffer();
  Routine CheckVotingResult();
  static void CheckNewDiamondsIntro();
  Routine ShowWhatsNewPopup();
  Routine ShowWhatsNewPopupMiniGame();
  bool IsFree() const;
  Routine UntilUncovered();
  Routine UntilQuietFor(double seconds);

  template <class Popup>
  Popup& Open(Ref<Popup>& popup, std::string_view path);
  Routine BrightenAfter(Ref<Node> popup);
  Routine Brighten();

  bool isNewUser_ = false, languageWasChanged_ = false;
  Request<bool> cloudData_;  // whether a copy has come
  Running choice_, dailyCheck_, recommendation_, watch_;
  Ref<SignInPopup> signInPopup_;
  Ref<ProgressFoundPopup> progressFoundPopup_;
  Ref<ProgressRestoredPopup> progressRestoredPopup_;
  Ref<WelcomeScreen> welcomeScreen_;
  Ref<UpdateAlertPopup> updatePanel_;
  Ref<WhatsNewPopup> whatsNewpopup_;
};
