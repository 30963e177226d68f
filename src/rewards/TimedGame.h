#pragma once

#include <string_view>

#include "base/Date.h"
#include "state/Wallet.h"

// The rules that the spin wheel and the scratch card share: a go brings a prize and starts a wait; one video
// doubles the prize, one brings another go once in a wait, one ends the wait.
class TimedGame {
 public:
  static TimedGame &Wheel(), &Card();

  // As the player's record numbers them.
  enum class State { None, X_1, X_2, Play_Again, Next };

  struct Names {
    std::string_view game, scene;
    std::string_view intervalKey;  // of the preference and of the remote value
    std::string_view stampKey;
    std::string_view doublePlacement, playAgainPlacement, skipPlacement;
  };
  const Names names;

  // ---- The wait, on the gift clock
  int Interval() const;  // seconds
  void SetInterval(int seconds) const;
  // When the last prize was won; the beginning of 1970 when that is unknown.
  Date GetUnlockedTime() const;
  Date WaitEnd() const { return WaitStart().PlusSeconds(Interval()); }
  bool IsAvailable() const;
  // For whoever has just learnt the hour: a wait that a wrong clock let begin later begins now.
  void BringWaitToThePresent();

  // ---- From one prize to the next. Each step is saved
  virtual State state() const = 0;
  // The prize is the player's from here on, whatever is tapped, closed or killed.
  void Win(const Wallet::Amount& prize);
  // `bonus` is what a video has added.
  void Claim(const Wallet::Amount& bonus = {});
  void LeaveUnclaimed();
  void GrantAnotherGo();
  void SkipWait();
  // For whoever finds the game available.
  void CloseWait();

 protected:
  explicit TimedGame(const Names& gameNames) : names(gameNames) {}
  ~TimedGame() = default;

  virtual void SetState(State state) = 0;
  virtual bool& PlayAgainClicked() const = 0;
  virtual Date WaitStart() const { return GetUnlockedTime(); }
  virtual void StoreWaitStart(const Date& start);
  virtual void OnWaitClosed() {}
  virtual void OnAnotherGo() {}

 private:
  bool HasAnotherGo() const { return state() == State::None && PlayAgainClicked(); }
  void Save(State state);
};

// The next place in a list that is gone through in order and round and round, also across restarts; -1 when
// it is empty. The preference remembers the last one.
int NextInTurn(std::string_view key, size_t count);
