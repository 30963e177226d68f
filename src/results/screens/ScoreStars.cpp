#include "results/screens/ScoreStars.h"

#include <algorithm>
#include <cstdio>
#include <string>

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/sound/SoundManager.h"

static const ComponentType<ScoreStars> type;

Routine ScoreStars::StarAnimation(float score, bool skipAnimation) {
  co_await Fade(*m_canvasGroup, 1, skipAnimation ? 0 : 0.25f, Ease::Linear);
  for (size_t star = 0; star < m_starFill.size() && static_cast<float>(star) < score; ++star) {
    Light(star, std::min(static_cast<float>(star + 1), score));
    if (skipAnimation) continue;
    SoundManager::PlayOneShot("sounds/score_" + std::to_string(star + 1));
    co_await Seconds(m_delay);
  }
}

void ScoreStars::Light(size_t star, float total) {
  Image& picture = *m_starFill[star];
  picture.fill = total - static_cast<float>(star);
  picture.node().SetActive(true);
  picture.node().SetScale(2.4f);
  Scale(picture.node(), 1, 0.3f, Ease::OutBack);
  m_starEffects[star]->SetActive(true);

  char number[16];
  std::snprintf(number, sizeof number, "%g", total);
  m_scoreText->SetText(number);
  m_scoreText->node().SetScale(1.35f);
  Scale(m_scoreText->node(), 1, 0.25f, Ease::OutQuad);
}
