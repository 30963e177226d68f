#include "styling/screens/ScoreReportPrefab.h"

#include <algorithm>

#include "analytics/catalogue/StylingEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "state/facades/TunedValues.h"
#include "styling/CanvasIconSO.h"
#include "styling/MandatoryItems.h"
#include "styling/screens/CategoryTabs.h"
#include "styling/screens/InGameScript.h"

static const ComponentType<ScoreReportPrefab> type;

void ScoreReportPrefab::InitComponent(MyGame::Category category) {
  category_ = category;
  node().SetName(std::string(NameOf(category)));
  m_itemImage->SetPicture(CanvasIconSO::OfTheGame().GetIcon(category));
}

bool ScoreReportPrefab::IsStyled() const {
  return score_ >= 1 || (category_ == MyGame::Category::Hair &&
                         MandatoryItems::IsStyled(category_, InGameScript::myEvent()));
}

void ScoreReportPrefab::InitScoreReport(int score) {
  score_ = score;
  const bool showsPoints = score >= 1 && TunedValues::ShowScoreInScoreCard == 1;
  // A perfect piece has more points than that, which only its look needs.
  m_scoreText->SetText(showsPoints ? ToText(std::min(score, 10)) + "/10" : "");
  m_appliedIcon->SetActive(IsStyled() && !showsPoints);
  missingFrame->SetActive(!IsStyled());
  m_notAppliedIcon->SetActive(!IsStyled());
}

void ScoreReportPrefab::OnClickIconButton() {
  ZelqFireBaseEvents::DisplayStyleScore("tap", {{category_, score_}}, "category", NameOf(category_));
  InGameScript::StyleScoreEventTriggered = false;
  InGameScript::instance->tabs->OpenSelectedCanvas(category_);
}
