#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "levels/screens/LevelHeader.h"
#include "levels/screens/ThemeTagHandler.h"
#include "voting/EventResult.h"
#include "voting/VotingEventHandler.h"
#include "voting/screens/ResultCountdown.h"

// Shows the level's name, and its story and theme where there is a place for them.
void HandleEventsData(int selectedEventID, Text* txtEventName, Text* txtDetails = nullptr,
                      ThemeTagHandler* themeTagHandler = nullptr);

// One level in a tab of voting's list: its picture, number and story.
class VotingCell : public Component {
 public:
  Ref<LevelHeader> header;
  Ref<Text> levelNo, txtEvent, txtDescription;
  Ref<Node> inActivePanel, levelCompletedImage, highlight;
  int characterCount = 83;
  FIELDS(header, levelNo, txtEvent, txtDescription, inActivePanel, levelCompletedImage, highlight,
         characterCount)

 protected:
  // `reached` is the position of the next level to do in this tab.
  void Show(int position, int reached, ThemeTagHandler* themeTag = nullptr);
  bool IsLocked() const { return inActivePanel->activeSelf(); }

  Zelq::Voting::VotingEventData level_;
};

class VotingEventButtonCell final : public VotingCell {
 public:
  Ref<Node> playNowButton, scorePatch;
  Ref<Text> m_ticketAmount, txtScore;
  Ref<Image> playNowTypeIcon;
  std::vector<SpritePointer> currencyIcons;
  Ref<ThemeTagHandler> themeTagHandler;
  FIELDS(playNowButton, scorePatch, m_ticketAmount, txtScore, playNowTypeIcon, currencyIcons, themeTagHandler,
         OnClickButton)

  void ConfigureCell(int position);
  void OnClickButton();
};

class VotingPanelButtonCell final : public VotingCell {
 public:
  Ref<Node> voteBtn;
  FIELDS(voteBtn, OnClickButton)

  void ConfigureCell(int position);
  void OnClickButton();
};

class VotingResultCell final : public VotingCell {
 public:
  Ref<ResultCountdown> countdown;
  Ref<Node> handClickAnim;
  FIELDS(countdown, handClickAnim, OnClickShowResult)

  void ConfigureCell(const Zelq::Voting::EventResult::Look& look);
  void OnClickShowResult();

 private:
  Routine Wait(int64_t resultTime);
};
