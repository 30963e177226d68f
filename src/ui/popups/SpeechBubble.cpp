#include "ui/popups/SpeechBubble.h"

#include "engine/Tween.h"

void SpeechBubble::Grow(Node& bubble, float seconds) {
  Tweens::StopOf(bubble);
  bubble.SetScale(0.5f);
  Scale(bubble, 1, seconds, Ease::OutBack);
}

Routine SpeechBubble::Shrink(Node& bubble, float growingSeconds) {
  Tweens::StopOf(bubble);
  bubble.SetScale(1);
  Scale(bubble, 0.1f, growingSeconds / 1.5f);
  co_await Until([&bubble] { return bubble.scale().x <= 0.5f; });
}
