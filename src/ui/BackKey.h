#pragma once

#include <functional>

class Component;

// Whatever can be open. Of those on one canvas the first has the key.
enum class BackRank {
  Held,  // by something that the player can't leave: the key does nothing
  ScreenPopup,
  AssetDownloader,
  AssetDownloaderV2,
  VotingAssetDownloader,
  PopUp,
  DailyRewards,
  NoInternet,
  RewardInterface,
  RewardInterfaceV2,
  Recommendation,
  AssetPurchase,
  Store,
  SpinWheel,
  ScratchCard,
  SpotTheDifference,
  WordConnect,
  MiniGameLevelSelect,
  CompareScreen,
  SpecialChallengeCompareScreen,
  Profile,
  Loading,
  Tutorial,
  Settings,
  SearchOpponent,
  OpponentSearchChallenge,
  SpecialEvents,
  SpecialChallenge,
  OnlineEventsLists,
  VotingResults,
  VotingEventsLists,
  OfflineEventsLists,
  SuperStarEventsLists,
  SpecialEventsLists,
  SpecialChallengeLevelSelect,
  MainMenu,
  VotingScreen,
  InGame,
  ScoreHandler,
  EndScreen,
};

// Hands each press of the device's back key to what lies on top: one popup or one screen. That is whatever
// the player sees above the others.
namespace BackKey {

// For as long as the screen lives. Of two on one canvas and with one rank the later gets the key.
void Take(BackRank rank, const Component& screen, std::function<void()> handler);
template <class Screen, class Class>
void Take(BackRank rank, Screen& screen, void (Class::*handler)()) {
  Take(rank, screen, [&screen, handler] { (screen.*handler)(); });
}
inline void Hold(const Component& holder) {
  Take(BackRank::Held, holder, [] {});
}
// Before the end of its life.
void Release(BackRank rank, const Component& screen);

// So also whether such a screen is open, for those below the screens.
bool IsTaken(BackRank rank);
bool IsTakenBefore(BackRank rank);
// The player sees nothing above it.
bool Reaches(const Component& screen);

void Press();

}  // namespace BackKey
