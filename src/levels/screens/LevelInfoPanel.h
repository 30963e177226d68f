#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ScrollView.h"
#include "levels/screens/LevelHeader.h"
#include "levels/screens/LevelInfoRewardPatch.h"
#include "levels/screens/ThemeTagHandler.h"

// The brief: tells what the selected level asks for, when it begins and whenever the player wants to read it
// again. Its template of the same name serves every mode, and belongs last into a screen's canvas:
//
//   brief->InitCustomerRequest();
//   brief->ShowTipPanel(false, true);
class LevelInfoPanel final : public Component {
 public:
  // The shade behind it.
  Ref<Image> m_tipBachPatch;
  Ref<CanvasGroup> view;
  Ref<LevelHeader> header;
  Ref<ThemeTagHandler> themeTagHandler;
  Ref<Text> m_levelNo, txtEventName, txtDetails, m_mustHaveText, m_tipPanelTimeDetails;
  Ref<Node> rivals;
  Ref<Image> botImage;
  Ref<Text> botName;
  Ref<ScrollView> customerRequestScrollRect;
  int minCR_CountInScroll = 3;
  Ref<Node> rewardRows, m_startButton, m_coolButton, m_levelsButton;
  FIELDS(m_tipBachPatch, view, header, themeTagHandler, m_levelNo, txtEventName, txtDetails, m_mustHaveText,
         m_tipPanelTimeDetails, rivals, botImage, botName, customerRequestScrollRect, minCR_CountInScroll,
         rewardRows, m_startButton, m_coolButton, m_levelsButton, OnClickCloseButton, OnScreenClick,
         OnClickStartButton, ShowLevelSelect)

  // ---- Filling it
  // All of it, once the level is selected.
  void InitCustomerRequest();
  // Names, texts and pictures alone: again when the opponent is known.
  void InitLevelInfo();
  // For a vote: what each band of scores wins.
  void InitRewardsPanel(const std::vector<Zelq::Voting::RewardsPack>& packs);

  // ---- Showing it
  // At the start of a duel only its shade comes; the search for an opponent tells what the level asks for.
  void ShowTipPanel(bool triggerEvent, bool isAtLevelStart);
  bool IsActive() const { return view->node().activeSelf(); }
  void HandleDeviceBackButton() { HideTipPanel(); }
  // When it has gone, with whether the level began with it.
  Event<bool> OnHidden;

  // ---- A duel
  // The shade is black until the duel begins, and nothing of the level shows through.
  void InitTipBatchColor();
  void StartOnlineTimer();
  void ShowTimeDescription(int seconds);

  // ---- Its buttons
  void OnClickCloseButton() { CloseBy("close"); }
  void OnClickStartButton() { CloseBy(m_startButton->activeSelf() ? "start" : "lets_style"); }
  void OnScreenClick();
  void ShowLevelSelect();

 protected:
  void OnCreate() override { shadeColor_ = m_tipBachPatch->color; }

 private:
  void ChooseButton();
  void Appear();
  void CloseBy(std::string_view buttonName);
  void HideTipPanel();
  Routine Leave();
  void SetAtLevelStart(bool atLevelStart);
  bool TakesPresses() const { return IsActive() && leaving_.ended(); }

  Color shadeColor_;
  bool isShowingAtLevelStart_ = false;
  Running leaving_;
};
