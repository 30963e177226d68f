#pragma once

#include <string_view>

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "levels/screens/LevelHeader.h"
#include "levels/screens/ThemeTagHandler.h"
#include "results/screens/OpponentReel.h"
#include "state/facades/RunGlobals.h"
#include "ui/BackKey.h"
#include "ui/sequences/AnimationSequenceHandler.h"

namespace Zelq::SpecialChallenge {

// Lies over the styling screen when a duel begins: tells what the level asks for, finds the opponent, and
// lets the player start.
class OpponentSearchChallenge : public Component {
 public:
  OpponentSearchChallenge() = default;

  Ref<CanvasGroup> view;
  Ref<LevelHeader> header;
  Ref<ThemeTagHandler> themeTagHandler;
  Ref<Text> m_levelNo, eventName, eventDescription, status;
  Ref<LayoutElement> customerRequestPanel;
  Ref<ScrollView> customerRequestScrollRect;
  Ref<OpponentReel> reel;
  Ref<Button> letStyleBtn;
  Ref<Node> closeBtn;
  Ref<ZelqPlugin::AnimTween::AnimationSequenceHandler> animSequencehandler;
  FIELDS(view, header, themeTagHandler, m_levelNo, eventName, eventDescription, status, customerRequestPanel,
         customerRequestScrollRect, reel, letStyleBtn, closeBtn, animSequencehandler, OnClickLetStyleButton,
         OnClickCloseButton)

  void OnClickLetStyleButton() { OpenGameplay("start"); }
  void OnClickCloseButton();
  void OnBackButtonHandler();

  void OpenGameplay(std::string_view buttonName);

 protected:
  explicit OpponentSearchChallenge(BackRank rank) : rank_(rank) {}
  // The level begins under it.
  virtual void StartLevel();
  virtual std::string_view ReportedSource() const { return RunGlobals::LEVELSTARTSOURCE; }

  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void ShowLevel();
  void InitCustomerRequest();
  Routine GetRandomOpponents();
  void CancelFindingOpponent();
  void SetOpponent(const Opponent& opponent);
  Routine Leave();

  BackRank rank_ = BackRank::OpponentSearchChallenge;
  bool onCompleteBotAnimation_ = false, setBotDetails_ = false;
};

}  // namespace Zelq::SpecialChallenge
