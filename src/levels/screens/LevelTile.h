#pragma once

#include "engine/References.h"
#include "levels/LevelList.h"
#include "levels/screens/LevelHeader.h"
#include "levels/screens/ThemeTagHandler.h"

// One level in a list: its number, picture, name and story, the best score, and whether it is open. A list
// has only a few, and fills them anew as it scrolls.
class LevelTile final : public Component {
 public:
  Ref<LevelHeader> header;
  Ref<ThemeTagHandler> themeTagHandler;
  Ref<Image> frame, medal;
  Ref<Text> levelNo, txtEvent, txtDescription, txtScore;
  Ref<Node> scorePatch, inActivePanel, letsPlay;
  Maybe<Node> m_tapToStyle;
  std::string openFrame = "ui/frame-level", dueFrame = "ui/frame-level-next",
              doneFrame = "ui/frame-level-done", lockedFrame = "ui/frame-level-locked";
  // The colour of the words on the frame of the level that is due.
  Color dueInk;
  FIELDS(header, themeTagHandler, frame, medal, levelNo, txtEvent, txtDescription, txtScore, scorePatch,
         inActivePanel, letsPlay, m_tapToStyle, openFrame, dueFrame, doneFrame, lockedFrame, dueInk,
         clickedButton)

  void initObject(GameMode gameMode, int position);
  // Out of sight, and without its picture.
  void PutAway();
  // -1 while it is put away.
  int position() const { return position_; }

  void clickedButton() { OnTap.Raise(position_); }
  Event<int> OnTap;

 private:
  void ShowState(const LevelList& list);
  void ShowFtueFingerClick(const LevelList& list);

  int position_ = -1;
};
