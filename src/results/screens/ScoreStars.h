#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// A score as ten stars that light up one by one, each a note higher, while its number counts along.
class ScoreStars final : public Component {
 public:
  Ref<CanvasGroup> m_canvasGroup;
  std::vector<Ref<Image>> m_starFill;
  std::vector<Ref<Node>> m_starEffects;
  Ref<Text> m_scoreText;
  float m_delay = 0.5f;
  FIELDS(m_canvasGroup, m_starFill, m_starEffects, m_scoreText, m_delay)

  // The score is on a scale to 10; 7.4 fills seven stars and a part of the eighth.
  Routine StarAnimation(float score, bool skipAnimation);

 private:
  void Light(size_t star, float total);
};
