#pragma once

#include <string>

#include "analytics/Vocabulary.h"
#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "levels/screens/LevelInfoPanel.h"
#include "results/screens/DuelStage.h"
#include "voting/VotingEventHandler.h"

// One half of the vote screen: whose look it is, and the heart that it may get.
class VotingSide final : public Component {
 public:
  Ref<Image> picture;
  Ref<Text> nameText;
  Ref<CanvasGroup> heartHighlight, semiTransparentImage;
  Ref<Node> selectBtn, heart;
  FIELDS(picture, nameText, heartHighlight, semiTransparentImage, selectBtn, heart)

  void Introduce();
  const std::string& user() const { return user_; }
  void ShowHeart();
  // Behind it one look gives way to the next.
  void Veil(bool isVeiled, float seconds);

 private:
  std::string user_;
};

// Five times the player says which of two looks she likes better; then she is rewarded.
class VotingScreen final : public Component {
 public:
  static Ref<VotingScreen> instance;
  // When its first pair has been prepared.
  static void Open(const Zelq::Voting::VotingEventData& level);

  Ref<CanvasGroup> mainCanvas;
  Ref<Node> fullViewCanvas;
  Ref<DuelStage> stage;
  Ref<VotingSide> leftSide, rightSide;
  Ref<Text> m_voteClaimText, m_eventName;
  std::vector<Ref<Node>> voteMarks;
  Ref<LevelInfoPanel> tipsPanel_Voting;
  float modelFadeDuration = 0.5f;
  FIELDS(mainCanvas, fullViewCanvas, stage, leftSide, rightSide, m_voteClaimText, m_eventName, voteMarks,
         tipsPanel_Voting, modelFadeDuration, VoteLeft, VoteRight, ViewLeft, ViewRight, CloseFullView,
         OnClickInfoButton, OnBackClick)

  void OnClickVotePlayerSelect(bool leftPlayer);
  void VoteLeft() { OnClickVotePlayerSelect(true); }
  void VoteRight() { OnClickVotePlayerSelect(false); }

  void GetFullViewOfModel(bool isPlayer);
  void ViewLeft() { GetFullViewOfModel(true); }
  void ViewRight() { GetFullViewOfModel(false); }
  void CloseFullView();

  void OnClickInfoButton() { tipsPanel_Voting->ShowTipPanel(true, false); }
  void OnBackClick();
  void HandleDeviceBackButton();

  // The level that is voted on, also while the next one is being prepared.
  const Zelq::Voting::VotingEventData& level() const { return level_; }
  // Belongs into the step that pays the award for the five votes.
  void CountAsVoted() const;
  // So many times the award has been paid, and whether the player has taken it; its popup may go and come
  // back.
  int timesAwarded = 0;
  bool isAwardTaken = false;
  bool submitPopupWasActive = false;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  VotingSide& SideOf(bool isLeft) const { return isLeft ? *leftSide : *rightSide; }
  Routine Begin();
  Routine SetUpPair();
  Routine FadeIn();
  Routine AfterVote();
  void ShowCount();
  void SetButtons(bool areShown);
  void ReportZoom(GameAction action) const;
  void FollowStore(const std::string& scene, bool hasOpened);

  Zelq::Voting::VotingEventData level_;
  bool isBetweenPairs_ = false, isPlayerZoomed_ = false;
};
