#pragma once

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// One category on the score card: its points, or whether something of it is worn. A tap opens it for styling.
class ScoreReportPrefab final : public Component {
 public:
  Ref<Image> m_itemImage;
  Ref<Node> missingFrame, m_notAppliedIcon, m_appliedIcon;
  Ref<Text> m_scoreText;
  FIELDS(m_itemImage, missingFrame, m_notAppliedIcon, m_appliedIcon, m_scoreText, OnClickIconButton)

  void InitComponent(MyGame::Category category);
  void InitScoreReport(int score);
  void OnClickIconButton();

  MyGame::Category category() const { return category_; }
  int score() const { return score_; }
  // Hair may bring no points and is styled all the same.
  bool IsStyled() const;

 private:
  MyGame::Category category_ = MyGame::Category::None;
  int score_ = 0;
};
