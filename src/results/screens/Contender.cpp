#include "results/screens/Contender.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"

static const ComponentType<Contender> type;

void Contender::Introduce(const Opponent& opponent) {
  nameText->SetText(opponent.name);
  picture->SetPicture(opponent.profile);
  picture->node().SetActive(opponent.profile != nullptr);
}

void Contender::Withdraw() {
  constexpr float margin = 300;
  const float away = node().size().x + margin;
  panel->node().SetAnchoredPosition({isPlayer ? -away : away, 0});
  panel->color = loseColor;
  profile->SetScale(profileScaleSmall);
  glow->SetActive(false);
}

Tween Contender::Enter(float seconds) { return MoveX(panel->node(), 0, seconds, Ease::OutCubic); }

void Contender::Highlight(float seconds) {
  glow->SetActive(true);
  Tint(*panel, winColor, seconds);
  Scale(*profile, profileScaleBig, seconds, Ease::OutBack);
}
