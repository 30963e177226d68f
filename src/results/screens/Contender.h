#pragma once

#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "results/Opponent.h"

// A panel with one side's face and name, which comes in from that side and lights up for it.
class Contender final : public Component {
 public:
  bool isPlayer = true;
  Color winColor, loseColor;
  float profileScaleSmall = 1, profileScaleBig = 1.18f;
  Ref<Image> panel, picture;
  Ref<Text> nameText;
  Ref<Node> profile, glow;
  Maybe<Slider> scoreSlider;
  Maybe<Text> scoreText;
  FIELDS(isPlayer, winColor, loseColor, profileScaleSmall, profileScaleBig, panel, picture, nameText, profile,
         glow, scoreSlider, scoreText)

  void Introduce(const Opponent& opponent);
  // Unlit, and beyond its edge of the screen.
  void Withdraw();
  Tween Enter(float seconds);
  void Highlight(float seconds);
};
