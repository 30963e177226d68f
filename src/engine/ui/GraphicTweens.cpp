/*
 * Turns values of controls into tweens and builds entrances from them. The plain ones hand their
 * tween back, so that the caller can still adjust it. Present and GrowIn set the starting state at
 * once, start tweens towards full size and shield the node from presses meanwhile.
 */
#include "engine/ui/GraphicTweens.h"

#include <algorithm>

#include "engine/input/Presses.h"
#include "engine/ui/SeenFirst.h"

Tween Fade(Graphic& graphic, float alpha, float seconds, Ease ease) {
  // The alpha is a part of color, which a pointer to a member of Graphic can't reach, hence the
  // two functions.
  return detail::ChangeValue(
      graphic, [&graphic] { return graphic.color.a; }, [&graphic](float value) { graphic.color.a = value; },
      alpha, seconds, ease);
}
Tween Fade(CanvasGroup& group, float alpha, float seconds, Ease ease) {
  return Change(group, &CanvasGroup::alpha, alpha, seconds, ease);
}
Tween Tint(Graphic& graphic, Color color, float seconds, Ease ease) {
  return Change(graphic, &Graphic::color, color, seconds, ease);
}
Tween Fill(Image& image, float fill, float seconds, Ease ease) {
  return Change(image, &Image::fill, fill, seconds, ease);
}
Tween Slide(Slider& slider, float value, float seconds, Ease ease) {
  return detail::ChangeValue(
      slider, [&slider] { return slider.value; }, [&slider](float now) { slider.SetValue(now); }, value,
      seconds, ease);
}
Tween Scroll(ScrollView& view, Vec2 normalisedPosition, float seconds, Ease ease) {
  return Change(view, &ScrollView::NormalisedPosition, &ScrollView::SetNormalisedPosition, normalisedPosition,
                seconds, ease);
}

void Present(Node& entry, float seconds, float delay) {
  auto& group = entry.GetOrAdd<CanvasGroup>();
  // Set before the delay runs, or the entry would show at full strength until its tweens begin.
  group.alpha = 0;
  entry.SetScale(0.86f);
  SeenFirst::Shield(entry, delay + Presses::aGlance);
  Fade(group, 1, seconds).After(delay).InRealTime();
  Scale(entry, 1, seconds, Ease::OutBack).After(delay).InRealTime();
}
void PresentChildren(const Node& list, float seconds, float pause) {
  float delay = 0;
  for (const auto& entry : list.children()) {
    Present(*entry, seconds, delay);
    // With a pause of 0.05 the third entry starts after 0.1 seconds.
    delay += pause;
  }
}

void GrowIn(Node& part, float from, float seconds) {
  part.SetScale(from);
  Scale(part, 1, seconds, Ease::OutBack);
  SeenFirst::Shield(part, std::max<double>(seconds, Presses::aGlance));
}

void Pop(Node& mark, bool isShown, float from) {
  if (isShown == mark.activeSelf()) return;
  // A leap still under way would go on changing the scale that is set below.
  Tweens::StopOf(mark);
  mark.SetActive(isShown);
  if (!isShown) return;
  mark.SetScale(from);
  Scale(mark, 1, 0.25f, Ease::OutBack);
}
