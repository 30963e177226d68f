#include <fstream>
#include <sstream>
#include <string>
#include <vector>

#include "OwnGame.h"

namespace {

struct Panels {
  std::vector<const char*> buttons;
  std::vector<const char*> names;
};
// By what closes them. The game itself closes "CMPLoading" and the two waits for the store.
const Panels panels[] = {
    {{"CloseButton"},
     {"AccessoryMaskPopup",
      "CanvasShiftPopup",
      "Chapter_Unlocked_MP",
      "ExoticFTUELevel",
      "FTUEVoteGameplay",
      "FeedBack",
      "HairMaskPopup",
      "HijabAlertAccessory",
      "HijabAlertHair",
      "HijabAlertJewellery",
      "InstaFollowPopup",
      "InstagramScreen",
      "MPCIAPSuccessPopup",
      "MoreGamesPopup",
      "Multiplayerlevellock",
      "Multiplayerlock",
      "Multiplayerunlock",
      "MultiplayerunlockHome",
      "MultiplayerunlockLevelEnd",
      "SEIAPSuccessPopup",
      "ShoesMaskPopup",
      "SpecialChallengeFTUE",
      "SpecialEventEnd",
      "SpecialEventEnter",
      "SpecialEventFTUE",
      "SpecialEventFTUE_Layout_2",
      "SpecialEventLocked",
      "SpecialEventUnLocked",
      "SpecialEventUnLockedComingSoon",
      "SuperstarStudioLevelUnlock",
      "SuperstarStudioLevelUnlockLevelSelect",
      "SuperstarStudioUnlock",
      "SuperstarStudiolevellocklevelend",
      "SuperstarStudiolevellocklevelselect",
      "SuperstarStudiolock",
      "Unlock_Chapter_MP",
      "Unlock_Chapter_MP_LevelEnd",
      "VotingDontGiveUpPopup",
      "VotingEventAlreadySubmittedPopup",
      "VotingHowToGetResult",
      "VotingHowToPlay",
      "VotingHowToVote",
      "VotingLockPopup",
      "VotingOutOfTicketPopup",
      "VotingResultArrivedPopup",
      "VotingSigninPopup",
      "VotingUnlockedPopup",
      "NoInternetPanelForceConnect"}},
    {{"ok"}, {"AdRemoved",        "AssignmentPending", "DownloadTimeout",    "GracePlayPanel",
              "HairColorFeature", "IAPResponsePopup",  "NeedNetwork",        "NoInternetDownloadContent",
              "NotEnoughSpace",   "NothingToRestore",  "PopUpThanks",        "RestoreFail",
              "RestoreSuccess",   "StorageFull",       "CoinAdded",          "DiamondAdded",
              "TicketAdded",      "CoinDiamondAdded",  "CoinTicketAdded",    "DiamondTicketAdded",
              "ComboAdded",       "RelayCoinsAdded",   "FeatureUnavailable", "HairColorAdded",
              "ItemAdded",        "MPPromotion",       "NoInternetPanel",    "OtherNoInternetPanel"}},
    {{"other"}, {"CancelDownload", "PNSAllowPopup", "RestorePurchase", "SignInPanel"}},
    {{"claim"}, {"NewDiamondUpdate"}},
    {{"claim", "exit"}, {"VotingSubmittedPopup"}},
    {{"cancel"}, {"NoVideoAvailable"}},
    {{"retry"}, {"NoInternetPanelWithCallback", "NoInternetRestorePanelWithCallback"}}};

// Also those that no screen of the game opens.
TEST(Panels, EachOpensAndClosesAtATouch) {
  const OwnGame game("panels");
  std::ostringstream script;
  script << "given thirty-levels\nopen MainMenu\nsleep 2\n";
  for (const auto& [buttons, names] : panels)
    for (const char* name : names) {
      // Anew each time, for some lead to another screen.
      script << "open PopupGallery\nsleep 0.2\ntap popups/" << name << "\nwait panels/" << name << "\n";
      for (const char* button : buttons) script << "tap panels/" << name << "/" << button << "\n";
      script << "gone panels\n";
    }
  EXPECT_TRUE(game.Play(script.str()));
}

// On a home screen with a button that asks for it, as nothing else does. The greeting has no word of its own
// then.
TEST(Panels, TheHomeScreenTellsOfANewerVersionOnceInARun) {
  const OwnGame game("newer-version");
  std::ostringstream scene;
  scene << std::ifstream(JOURNEYS "/../../assets/scenes/MainMenu.xml").rdbuf();
  std::string home = scene.str();
  home.insert(home.find("</Canvas>"),
              R"(<Button name="ask" text="News?" at="bottom" tap="CheckUpdateAlert"/>)");
  std::filesystem::create_directory(game.folder / "scenes");
  std::ofstream(game.folder / "scenes/MainMenu.xml") << home;
  EXPECT_TRUE(game.Play(R"(given long-away
wait SignInPopup
sleep 1
tap ask
wait updatePanel/window
sleep 1
shot panel
set device.network none
tap updatePanel/update
wait NoInternetPanel
back
gone NoInternet
set device.network wifi
tap updatePanel/update
wait link
tap link/back
saved UpdateAlertCount 1
saved GetGameUpdateReward 1
tap updatePanel/later
gone updatePanel
back
gone SignInPopup
sleep 2
gone UpdateAlertPopup 0.1
reported display_update 1 popup=shown
reported display_update 2 action=update_now
)"));
}

}  // namespace
