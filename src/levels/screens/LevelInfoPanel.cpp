#include "levels/screens/LevelInfoPanel.h"

#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Layout.h"
#include "levels/BriefReports.h"
#include "levels/LevelTexts.h"
#include "levels/Mode.h"
#include "levels/screens/CRPatchUI.h"
#include "state/facades/PlayerFlags.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<LevelInfoPanel> type;

constexpr float motionSeconds = 0.3f, smallest = 0.25f;

bool IsDuel() { return Mode::Played().HasOpponent(PlayerLooks::SelectedEventID); }
bool IsVote() { return GameDatas::instance.GameMode == GameMode::Voting; }
constexpr ByMode<bool> leadsBack{true, true, true, false, false, false};

// The panel comes out of the upper corner in which its button is, and goes back there.
Vec2 Corner() {
  constexpr Vec2 right{400, 640};
  return PlayerFlags::ToggleCanvasPanelShift ? Vec2{-right.x, right.y} : right;
}

}  // namespace

// ---- Filling it

void LevelInfoPanel::InitCustomerRequest() {
  // So much of a third row shows that the player sees there is more. The last one has room for its shadow.
  constexpr float mostRows = 2.6f, rowPitch = 108, shadow = 12;
  InitLevelInfo();
  ScrollView& list = *customerRequestScrollRect;
  const int requests = CRPatchUI::ListRequests(*list.content);
  const auto rows = static_cast<float>(list.content->children().size());
  list.draggable = requests > minCR_CountInScroll || rows > mostRows;
  list.Get<LayoutElement>()->preferredSize.y = std::min(rows, mostRows) * rowPitch + shadow;
}

void LevelInfoPanel::InitLevelInfo() {
  const Mode& mode = Mode::Played();
  const int level = PlayerLooks::SelectedEventID;
  m_levelNo->SetText(LevelTexts::Number(GameDatas::instance.contestId));
  TextLocalization::GetText(LevelTexts::NameKey(mode.id, level), txtEventName.get());
  TextLocalization::GetText(LevelTexts::DescriptionKey(mode.id, level), txtDetails.get());
  themeTagHandler->HandleThemeTag(mode.id, level);
  if (themeTagHandler->IsNewTheme()) BriefReports::NewTheme();
  header->Show(level, mode.id);

  rivals->SetActive(IsDuel());
  if (!IsDuel()) return;
  const MatchState& match = Zelq::GameManager::Instance();
  botName->SetText(match.opponentName);
  botImage->SetPicture(match.opponentProfile);
  botImage->node().SetActive(match.opponentProfile != nullptr);
}

void LevelInfoPanel::InitRewardsPanel(const std::vector<Zelq::Voting::RewardsPack>& packs) {
  constexpr size_t mostRows = 4;
  while (Node* former = rewardRows->child(0)) former->DestroyNow();
  rewardRows->SetActive(!packs.empty());
  for (size_t i = 0; i < std::min(packs.size(), mostRows); ++i) {
    Node& row = Resources::Instantiate("LevelInfoRewardPatch", *rewardRows);
    row.Get<LevelInfoRewardPatch>()->InitRewardData(packs[i].packType, packs[i].awards);
  }
}

// ---- Showing it

void LevelInfoPanel::ShowTipPanel(bool triggerEvent, bool isAtLevelStart) {
  constexpr ByMode<const char*> heading{"must_have_text", "must_have_text", "customer_request",
                                        "must_have_text", "must_have_text", "must_have_text"};
  if (TakesPresses()) return;
  leaving_.Stop();
  ZelqAdHelper::ToggleBanner(false);
  SetAtLevelStart(isAtLevelStart);
  TextLocalization::GetText(heading[GameDatas::instance.GameMode], m_mustHaveText.get());
  Tweens::StopOf(*m_tipBachPatch);
  m_tipBachPatch->node().SetActive(true);
  m_tipPanelTimeDetails->node().SetActive(false);
  ChooseButton();
  if (triggerEvent || !IsDuel()) Appear();
  BriefReports::Shown(isAtLevelStart);
}

void LevelInfoPanel::ChooseButton() {
  const bool starts = IsDuel() && !PlayerFlags::IsLevelStarted(GameDatas::instance.contestId);
  m_startButton->SetActive(starts);
  m_coolButton->SetActive(!starts);
  // Later a look would be lost by a tap on it; then the pause leads there.
  m_levelsButton->SetActive(isShowingAtLevelStart_ && leadsBack[GameDatas::instance.GameMode]);
  const bool votes = IsVote() && !StylingState::Current();
  TextLocalization::GetText(votes ? "lets_vote" : "letsstyle", m_coolButton->GetBelow<Text>(true));
}

void LevelInfoPanel::Appear() {
  Node& panel = view->node();
  Tweens::StopOf(panel);
  Tweens::StopOf(*view);
  panel.SetActive(true);
  StylingState::SetShown(StylingPanel::Brief, true);
  if (IsVote()) RunGlobals::tutorialVisible = true;

  panel.SetAnchoredPosition(Corner());
  panel.SetScale(smallest);
  view->alpha = 0;
  m_tipBachPatch->color = shadeColor_;
  if (!isShowingAtLevelStart_) m_tipBachPatch->color.a = 0;
  Fade(*m_tipBachPatch, shadeColor_.a, motionSeconds).InRealTime();
  Fade(*view, 1, motionSeconds / 2).InRealTime();
  Move(panel, {}, motionSeconds, Ease::OutCubic).InRealTime();
  Scale(panel, 1, motionSeconds, Ease::OutBack).InRealTime();
}

void LevelInfoPanel::HideTipPanel() {
  if (!TakesPresses()) return;
  if (isShowingAtLevelStart_) BriefReports::LevelBegins();
  leaving_ = Start(Leave());
}

Routine LevelInfoPanel::Leave() {
  Node& panel = view->node();
  Tweens::StopOf(panel);
  Tweens::StopOf(*view);
  Tweens::StopOf(*m_tipBachPatch);
  Fade(*m_tipBachPatch, 0, motionSeconds).InRealTime();
  Fade(*view, 0, motionSeconds, Ease::InCubic).InRealTime();
  Move(panel, Corner(), motionSeconds, Ease::InCubic).InRealTime();
  co_await Scale(panel, smallest, motionSeconds, Ease::InBack).InRealTime();

  const bool wasAtLevelStart = isShowingAtLevelStart_;
  panel.SetActive(false);
  m_tipBachPatch->node().SetActive(false);
  SetAtLevelStart(false);
  StylingState::SetShown(StylingPanel::Brief, false);
  if (IsVote()) RunGlobals::tutorialVisible = false;
  ZelqAdHelper::ToggleBanner(true);
  OnHidden.Raise(wasAtLevelStart);
}

void LevelInfoPanel::SetAtLevelStart(bool atLevelStart) {
  isShowingAtLevelStart_ = atLevelStart;
  if (StylingState* styling = StylingState::Current()) styling->isShowingAtLevelStart = atLevelStart;
}

// ---- A duel

void LevelInfoPanel::InitTipBatchColor() { m_tipBachPatch->color = {0, 0, 0, 1}; }

void LevelInfoPanel::StartOnlineTimer() {
  m_tipBachPatch->node().SetActive(false);
  m_tipBachPatch->color = shadeColor_;
  SetAtLevelStart(false);
}

void LevelInfoPanel::ShowTimeDescription(int seconds) {
  m_tipPanelTimeDetails->SetText(Format(TextLocalization::Get("time_left_seconds"), seconds));
  m_tipPanelTimeDetails->node().SetActive(true);
}

// ---- Its buttons

void LevelInfoPanel::CloseBy(std::string_view buttonName) {
  if (!TakesPresses()) return;
  BriefReports::Tapped(buttonName, isShowingAtLevelStart_);
  HideTipPanel();
}

// A new level's brief isn't wiped away by a stray finger.
void LevelInfoPanel::OnScreenClick() {
  if (!TakesPresses()) return;
  BriefReports::TappedBeside(isShowingAtLevelStart_);
  if (!isShowingAtLevelStart_) HideTipPanel();
}

void LevelInfoPanel::ShowLevelSelect() {
  if (!TakesPresses()) return;
  const Mode& mode = Mode::Played();
  RunGlobals::isFirstLevelFtue = false;
  if (!leadsBack[mode.id]) return;
  if (mode.id == GameMode::Multiplayer) RunGlobals::clickedOnStyleEvent = true;
  if (mode.id == GameMode::SinglePlayer) RunGlobals::clickedOnStyleDiary = true;
  LevelLoader::LoadLevel(mode.listScene, Strings::SCENE_MAIN_MENU);
}
