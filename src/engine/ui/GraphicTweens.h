#pragma once

#include "engine/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"

// What of controls changes smoothly, beside the places and sizes of their nodes.

Tween Fade(Graphic& graphic, float alpha, float seconds, Ease ease = Ease::Unset);
Tween Fade(CanvasGroup& group, float alpha, float seconds, Ease ease = Ease::Unset);
Tween Tint(Graphic& graphic, Color color, float seconds, Ease ease = Ease::Unset);
Tween Fill(Image& image, float fill, float seconds, Ease ease = Ease::Unset);
// Listeners hear of every value on the way.
Tween Slide(Slider& slider, float value, float seconds, Ease ease = Ease::Unset);
Tween Scroll(ScrollView& view, Vec2 normalisedPosition, float seconds, Ease ease = Ease::Unset);

// An entry of a list comes forward, after so many seconds; also while the game stands still.
void Present(Node& entry, float seconds, float delay);
// All of them, one after the other.
void PresentChildren(const Node& list, float seconds, float pause);
// A part of a screen grows into its place, and takes no press before it is there.
void GrowIn(Node& part, float from, float seconds);
// A mark comes with a leap from that size, and goes at once. One that is there already stays still.
void Pop(Node& mark, bool isShown, float from);
