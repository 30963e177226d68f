#pragma once

#include <functional>
#include <string>
#include <vector>

#include "base/Event.h"
#include "core/MatchState.h"
#include "core/services/GoogleCMPHandler.h"
#include "core/services/Social.h"
#include "engine/Component.h"

class FeedbackConfig;
class InternalAppRaterConfig;
class ItemPriceConfig;
class RestoreLostProgressHandler;
struct CustomerRequestConfig;
struct NewThemeLevelsSO;

namespace ZelqPlugin {
struct ItemReduction;
struct Scoring;
}  // namespace ZelqPlugin

namespace Zelq {

namespace Multiplayer {
class ChapterUnlockHandler;
}
namespace Voting {
class VotingUnlockHandler;
}

// Runs from the first scene to the end of the app. It brings in the game's tuning, signs the player in,
// fetches the progress kept in the cloud and settles the question of consent.
class GameManager final : public Component, public MatchState {
 public:
  // Begins one when there is none.
  static GameManager& Instance();

  // ---- The game's tuning
  static ItemPriceConfig m_itemPriceConfig;
  // How many items the tray keeps; all, when the app brings no tuning along.
  static ZelqPlugin::ItemReduction itemReduction;
  static ZelqPlugin::Scoring scoringSE, scoringSSS, scoringSP, scoringMP;
  static CustomerRequestConfig customerRequestConfig;
  static NewThemeLevelsSO m_newThemeLevelsSO;
  static FeedbackConfig feedbackConfig;
  static InternalAppRaterConfig internalAppRaterConfig;
  static void LoadConfigurations();
  static ZelqPlugin::Scoring& GetScoring(GameMode gameMode);
  static Multiplayer::ChapterUnlockHandler m_chapterUnlockHandler_MP;
  static Voting::VotingUnlockHandler m_votingUnlockHandler;
  // True until the tuning is complete.
  static bool IsLoading();

  // ---- Consent to advertisements
  // Asks, unless that was done before.
  void ManageCMPRequest();
  // The question is settled.
  void CMPCallBack();
  static Event<> CMPCallbackEvent;

  // ---- Who plays, and the progress kept elsewhere
  static Event<ZelqPlugin::Social::State> OnSocialInitProgressEvent;
  // With the service's own dialog; the event above tells how it ends.
  void Login();
  static void Logout();
  // Screens show the name and the picture of whoever has just signed in.
  static void UseAccount();
  static SpritePointer androidDefaultProfilePic();
  // Her own picture; without one the default.
  static SpritePointer GetProfileSprite();
  static void SetProfileImage(SpritePointer picture);
  static Event<> OnProfileImageChanged;
  // The answer to one request: whether a copy was taken.
  static Event<bool> OnCloudDataLoadedEvent;
  void InitCloudSave();
  // Of whoever is signed in now.
  bool HasCloudData() const;
  const std::string& GetCloudData() const { return cloudData_; }
  // Takes the copy over as soon as it is there; true when it was.
  void RestoreProgress(std::function<void(bool)> callback);
  static RestoreLostProgressHandler restoreLostProgressHandler;

  // ---- The way into a level
  // The gate for the level that `Mode::Select` has chosen: it sees that there is room, has missing archives
  // fetched, and loads the styling screen. The callback hears once whether the level begins. While one start
  // is under way a second is ignored, so ask before selecting another level.
  void StartLevel(std::function<void(bool ready)> onLevelAssetsReady = {});
  static bool IsStartingLevel();
  // False: the player has been told.
  static bool HasRoomForALevel();
  // Answers whoever has started the level, unless that was done.
  static void OnLevelAssetsReady(bool ready);

  // ---- What the screens of a level hand to each other
  // Which screen the home screen opens next.
  static inline bool doOpenStyleDiary = false, doOpenStyleEvent = false, doOpenSuperStarStudio = false,
                     doOpenSpecialEvents = false, doOpenVoting = false, doOpenSpecialChallenge = false;
  static inline bool doEnterSpecialEvent = false, doEnterSpecialChallenge = false;
  static void ResetAllDoOpenValue();
  static inline bool fromIngame = false, fromSECongratsPopup = false, fromVotingCongratsPopup = false;
  static inline bool styleEventClicked = false;
  static inline int MainMenuScreenNum = 1;
  // Counted from 1.
  static int GetCurrentLevel();
  // The background that a level begins with; null when it can't be had.
  void GetBGSprite(GameMode gameMode, int level, std::function<void(SpritePointer)> callback);
  // Whether the category's items can be taken off again.
  static bool CanShowClearButton(MyGame::Category category);
  // To the other side of the screen.
  static void ShiftPanel(Node& panel);

 protected:
  void OnCreate() override;

 private:
  Routine StartGame();
  void SignIn();
  void OnSocialInitProgress(ZelqPlugin::Social::State state);
  void OnCMPResult(CMP::ConsentResult result);
  void ShowCMPLoading();
  void FinishCMP();
  void OnCloudDataLoaded(const std::string& loadedData);
  void OnCloudDataFailed();
  void CheckForCloudData();

  std::string cloudData_;
  bool isFetchingCloudData_ = false;
  std::vector<std::function<void(bool)>> waitingForCloudData_;
};

}  // namespace Zelq
