#pragma once

#include <functional>

#include "analytics/Vocabulary.h"
#include "engine/ui/Button.h"
#include "events/screens/SetViews.h"

// A set on the home screen: its first entry that runs, and between two sets the time until the next.
class SetHomeCard : public Component {
 public:
  Ref<Button> mainBtn;
  Ref<SetPoster> poster;
  Ref<Image> bannerTag;
  Ref<Text> m_titleText, m_actualTitleText, timerText, m_nextTimerText, m_unlocksAtText;
  Ref<Node> standIn, details, comingSoon, playBtn, lockedIcon, newTag;
  FIELDS(mainBtn, poster, bannerTag, m_titleText, m_actualTitleText, timerText, m_nextTimerText,
         m_unlocksAtText, standIn, details, comingSoon, playBtn, lockedIcon, newTag)

  // The card follows the set, the clock and the language by itself; a restored game has to ask.
  void HandleLayout();

 protected:
  explicit SetHomeCard(GameMode mode) : mode_(mode) {}
  void OnStart() override;

  SetHandler& set() const { return *SetHandler::Of(mode_); }
  virtual void OnLaidOut() = 0;
  virtual std::string TimeLeft(const EntryProgression& first) const = 0;
  virtual void ShowWords();

 private:
  void UpdateTimer();

  GameMode mode_;
  // The index of the entry that it shows.
  int index_ = 0;
};

// Keeps a tap on a card whose set isn't there yet. Closing it only puts the wait out of sight.
class SetLoadingPopup final : public Component {
 public:
  GameMode gameMode = GameMode::SpecialEvents;
  Ref<Node> screen;
  FIELDS(gameMode, screen, ClosePopup)

  // `open` follows when the set has come; otherwise the player is told why it hasn't.
  void Await(std::function<void()> open, bool isReported = true);
  bool IsActive() const { return screen->activeSelf(); }
  void ClosePopup();

 private:
  Routine Wait(std::function<void()> open, bool isReported);
  void Report(GameAction action, const char* status, const char* button = "") const;

  Running waiting_;
};
