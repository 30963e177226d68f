#include <sstream>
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

}  // namespace
