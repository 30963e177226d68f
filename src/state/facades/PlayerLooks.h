#pragma once

#include "state/facades/Saved.h"

// The looks that the player has given the models, level by level. Those of each mode are told apart by their
// levels' ids.
struct PlayerLooks {
 private:
  using State = PlayerStateScriptObj;

 public:
  static constexpr Saved<&State::SinglePlayerEventInfos> SinglePlayerEventInfoList;
  static constexpr Saved<&State::MultiPlayerEventInfos> MultiPlayerEventInfoList;
  static constexpr Saved<&State::SuperStarEventInfos> SuperStarStudioEventInfoList;
  // The looks of opponents that the game makes up; they are never saved.
  static EventInfos BotEventInfoList;

  // The catalogue's id of the level that is being played.
  static inline int SelectedEventID = 0;
  static MyGame::LevelType GetLevelType();

  // A new look when there is none yet; with `returnNull` nothing.
  static EventInfo* GetEventInfo(MyGame::EventCategory type, int eventID, bool returnNull);
  // Each mode's in the order of its levels, so that an update that brings another order knows the former.
  static void SortEventInfoOrder();
};
