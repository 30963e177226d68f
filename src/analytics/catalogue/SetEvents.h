#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// Special events and challenges: the way to them, their downloads, lists, gifts and packs.
namespace ZelqFireBaseEvents {

// In English, by the index in the set; outside it, the name of the chosen one.
std::string GetSpecialEventName(int index);
std::string GetSpecialChallengeName(int index);

// ---- Locked and opened
// `isOffline`: the player has played enough levels, but there is no event to announce.
void SpecialEventUnlock(bool isOffline);
void LogSpecialEventLockPopup(GameAction action, std::string_view state, std::string_view source,
                              std::string_view buttonName, std::string_view specialEventName);

// ---- Downloads. `contentState`: "start", "finish", "error"
void LogSpecialEventContentDownload(GameAction action, std::string_view contentState,
                                    std::string_view bundleId, std::string_view specialEventName);
void LogSpecialChallengeContentDownload(GameAction action, std::string_view contentState,
                                        std::string_view bundleId, std::string_view challengeName);
void DownloadFFOBundleEvent(GameAction action, std::string_view status, std::string_view buttonname);

// ---- Choosing one of the set. `status`: "complete", "incomplete"
// Only the first time in a player's life.
void TapFtueChapterOfSet(GameMode gameMode, std::string_view source);
void DisplayFTUESpecialEventSelectScreen(std::string_view source);
// Without a button it has come up.
void DisplaySpecialEventSelectScreen(std::string_view status, std::string_view buttonName);
void DisplaySpecialChallengeSelectScreen(std::string_view status, std::string_view buttonName);
void TapSpecialEventSelectScreen(int index, std::string_view status);
void TapVuzezozIvarAreSelectScreen(int index, std::string_view status);
void SpecialEventCarouselEvent(GameAction action, int index);
void TriggerLevelSelectBackSelectSpecialevnt(std::string_view source, bool isButton);
void TriggerLevelSelectBackSelectSpecialChallenge(std::string_view source, bool isButton);
void TapPlayMoreSpecialEvent();
void DisplayInstaFollowPopup(std::string_view source, std::string_view placement);
// The theme of the level in hand.
std::string getTheme();

// ---- Its list of levels
void LogSpecialEventLevelSelect(GameAction action, std::string_view buttonName, float totalStar,
                                float collectedStar, std::string_view specialEventName);
void LogSpecialChallengeLevelSelect(GameAction action, std::string_view buttonName, int levelWon,
                                    int levelPlayed, std::string_view challengeName);
// One of the two, for the entry that is being played.
void LogSetLevelSelect(GameAction action, std::string_view buttonName);
void EventInfoPopup(std::string_view source, std::string_view action, std::string_view buttonname);
void LogHowToPlayInterimPrize(bool isFTUE, GameAction action, std::string_view buttonName,
                              std::string_view specialEventName, std::string_view prizeName,
                              GameScreen source);
inline void LogHowToPlay(bool isFTUE, GameAction action, std::string_view buttonName,
                         std::string_view specialEventName, GameScreen source) {
  LogHowToPlayInterimPrize(isFTUE, action, buttonName, specialEventName, SE_REWARD_NAME, source);
}
void LogHowToPlay_MPC(bool isFTUE, GameAction action, std::string_view buttonName,
                      std::string_view challengeName, std::string_view source);

// ---- Its gifts
void LogDisplaySpecialEventReward(GameAction action, std::string_view buttonName, int coins, int diamonds,
                                  std::string_view prizeName);
void LogDisplayFaceOffBonusReward(GameAction action, std::string_view buttonName, int coins, int diamonds,
                                  std::string_view prizeName);

// ---- Its packs. With "Combine" the popup sells two; the second is the level's.
void SESplOfferIapPopup(std::string_view eventName, GameAction action, std::string_view source,
                        std::string_view iapPrice, std::string_view iapName, std::string_view productId,
                        std::string_view buttonName);
void SESplOfferIapPopupCombine(std::string_view eventName, GameAction action, std::string_view source,
                               std::string_view iapPrice, std::string_view iapPrice2,
                               std::string_view iapName, std::string_view productId,
                               std::string_view productId2, std::string_view buttonName);
void MPCIapPopup(std::string_view eventName, GameAction action, std::string_view source,
                 std::string_view iapPrice, std::string_view iapName, std::string_view productId,
                 std::string_view buttonName);
void MPCIapPopupCombine(std::string_view eventName, GameAction action, std::string_view source,
                        std::string_view iapPrice, std::string_view iapPrice2, std::string_view iapName,
                        std::string_view productId, std::string_view productId2, std::string_view buttonName);

}  // namespace ZelqFireBaseEvents
