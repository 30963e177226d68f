#include "styling/screens/InGameScoreReport.h"

#include <algorithm>

#include "analytics/catalogue/StylingEvents.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "platform/Preferences.h"
#include "results/ScoreCalculator.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/ScoreReportPrefab.h"

namespace {

const ComponentType<InGameScoreReport> type;

using enum MyGame::Category;
constexpr MyGame::Category originalCanvasSequence[] = {
    Dress, Top,  Beach, Bottom, Shoes, BG,   Hair,   Accessory,  Jewellery,
    Eyes,  Lips, Bag,   Prop,   Crown, Face, Addons, Wheelchair, Blush};

float ScaleFor(size_t entries) {
  constexpr size_t atFullSize = 7;
  constexpr float scales[] = {0.88f, 0.8f, 0.72f, 0.65f, 0.6f};
  return entries <= atFullSize ? 1 : scales[std::min(entries - atFullSize, std::size(scales)) - 1];
}

}  // namespace

void InGameScoreReport::OnEnable() {
  if (!ZelqGameConstants::ScoreCardVisibility) return;
  if (scoreReportPrefabPool_.empty()) CreateEntries();
  InitScoreReport();
  PlaceHeader();
  if (!std::exchange(InGameScript::StyleScoreEventTriggered, true)) TriggerFirebaseEvent("shown", "preview");
  m_movePanel->SetAnchoredPosition({0, m_moveEndValueDown});
  Slide(true, m_slideHoldDelay);
}

void InGameScoreReport::OnStart() {
  m_scoreCardTitle->key = ZelqGameConstants::ShowScoreInScoreCard == 1 ? "style_scorecard" : "items_added";
  m_scoreCardTitle->OnLocalize();
  node().SetActive(ZelqGameConstants::ScoreCardVisibility);
}

void InGameScoreReport::CreateEntries() {
  for (const MyGame::Category category : originalCanvasSequence) {
    if (std::ranges::count(InGameScript::ItemCategory(), category) == 0) continue;
    scoreReportPrefabPool_.emplace_back(
        Resources::Instantiate("ScoreReportPrefab", *m_content).Get<ScoreReportPrefab>());
    scoreReportPrefabPool_.back()->InitComponent(category);
  }
  m_content->SetScale(ScaleFor(scoreReportPrefabPool_.size()));
}

void InGameScoreReport::InitScoreReport() {
  ScoreCalculator::CalculateScoreV2(false);
  const MatchState::ByCategory& points = Zelq::GameManager::Instance().GetAllCanvasScore();
  size_t missing = 0;
  for (const Ref<ScoreReportPrefab>& entry : scoreReportPrefabPool_) {
    const auto found = points.find(entry->category());
    entry->InitScoreReport(found == points.end() ? 0 : found->second);
    entry->node().SetSiblingIndex(entry->IsStyled() ? SIZE_MAX : missing++);
  }
  m_blipIcon->SetActive(missing > 0);
  m_tickIcon->SetActive(missing == 0);
}

// On the side where the categories are.
void InGameScoreReport::PlaceHeader() {
  const bool isOnTheRight = m_itemAddedPatch->anchorMin().x > 0.5f;
  if (isOnTheRight != ZelqPlayerState::ToggleCanvasPanelShift)
    Zelq::GameManager::ShiftPanel(*m_itemAddedPatch);
}

void InGameScoreReport::Slide(bool up, float delay) {
  isSlideUp_ = up;
  sliding_ =
      MoveY(*m_movePanel, up ? m_moveEndValueUp : m_moveEndValueDown, m_duration, animEase).After(delay);
  m_arrowImage->SetAngles({0, 0, up ? -90.0f : 90.0f});
}

void InGameScoreReport::OnClickToggleSlide() {
  if (!sliding_.ended()) return;
  Preferences::SetInt("scorecard_userchoice", 1);
  Preferences::Save();
  ZelqFireBaseEvents::TapStyleScorecard("tap", isSlideUp_ ? "slidedown" : "slideup");
  Slide(!isSlideUp_, 0);
}

void InGameScoreReport::TriggerFirebaseEvent(std::string_view action, std::string_view buttonType) const {
  ZelqFireBaseEvents::ScoreBoard board;
  for (const Ref<ScoreReportPrefab>& entry : scoreReportPrefabPool_)
    board.emplace_back(entry->category(), entry->score());
  if (!board.empty()) ZelqFireBaseEvents::DisplayStyleScore(action, board, buttonType, "none");
}
