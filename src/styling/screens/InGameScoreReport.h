#pragma once

#include <string_view>
#include <vector>

#include "engine/References.h"
#include "engine/Tween.h"
#include "ui/TextLocalize.h"

class ScoreReportPrefab;

// The score card: it rises in the preview and lists the level's categories, first those that nothing is worn
// of. It is filled anew whenever it comes to be seen.
class InGameScoreReport final : public Component {
 public:
  Ref<Node> m_movePanel, m_content;
  // The tab that stays in sight when the card is down.
  Ref<Node> m_itemAddedPatch, m_arrowImage, m_blipIcon, m_tickIcon;
  Ref<TextLocalize> m_scoreCardTitle;
  float m_moveEndValueUp = 0, m_moveEndValueDown = -145;
  float m_slideHoldDelay = 0.8f, m_duration = 1;
  Ease animEase = Ease::OutBack;
  FIELDS(m_movePanel, m_content, m_itemAddedPatch, m_arrowImage, m_blipIcon, m_tickIcon, m_scoreCardTitle,
         m_moveEndValueUp, m_moveEndValueDown, m_slideHoldDelay, m_duration, animEase, OnClickToggleSlide)

  void OnClickToggleSlide();
  // With all that it lists; nothing before it was first shown.
  void TriggerFirebaseEvent(std::string_view action, std::string_view buttonType) const;

 protected:
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override { sliding_.Stop(); }

 private:
  void CreateEntries();
  void InitScoreReport();
  void PlaceHeader();
  void Slide(bool up, float delay);

  std::vector<Ref<ScoreReportPrefab>> scoreReportPrefabPool_;
  Tween sliding_;
  bool isSlideUp_ = false;
};
