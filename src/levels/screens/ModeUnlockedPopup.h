#pragma once

#include <string_view>

#include "analytics/Vocabulary.h"
#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/popups/PopupPanel.h"

// The congratulation on a mode, or on more of its levels, and the way there.
class ModeUnlockedPopup : public PopupPanel {
 public:
  Ref<Text> headingText, infoText, info2Text;
  // What it lies over.
  GameScreen sourceScreen = GameScreen::levelend;
  // More levels of a mode that was open already.
  bool levelUnLock = false;
  FIELDS(headingText, infoText, info2Text, sourceScreen, levelUnLock, OnClickPlayNow, OnClickClose)

  ModeUnlockedPopup() {
    back = Back::ClosesAtOnce;
    confetti = true;
  }

  void OnClickPlayNow();
  void OnClickClose();

 protected:
  virtual void Play() = 0;
  virtual void OnClosed() = 0;

  bool isAtLevelEnd() const { return sourceScreen == GameScreen::levelend; }
  // By the keys of its texts. `count` is for the {0} of `info`.
  void Say(const char* heading, const char* info, const char* invitation, int count = 0);
  // Offline the player is told so.
  static bool IsOnline(GameMode mode, std::string_view source, int position);

  // A button has acted, and no other does.
  bool onButtonClicked_ = false;
};
