#pragma once

#include "base/Fields.h"

// The standard easing curves; data made by designers names them by these numbers.
enum class Ease {
  Unset,  // the default ease
  Linear,
  InSine,
  OutSine,
  InOutSine,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InQuart,
  OutQuart,
  InOutQuart,
  InQuint,
  OutQuint,
  InOutQuint,
  InExpo,
  OutExpo,
  InOutExpo,
  InCirc,
  OutCirc,
  InOutCirc,
  InElastic,
  OutElastic,
  InOutElastic,
  InBack,
  OutBack,
  InOutBack,
  InBounce,
  OutBounce,
  InOutBounce,
  Flash,
  InFlash,
  OutFlash,
  InOutFlash,
};

// In scene files "OutBack"; its number does too.
const ValueType& TypeOf(Tag<Ease>);

// What some curves can be told beside their name. Zero stands for the usual value.
struct EaseShape {
  float strength = 0;  // Back: how far it overshoots; Elastic: how far it swings; Flash: how often it flashes
  float period = 0;    // Elastic: the part of the whole time that one swing takes
};

// Where the curve stands when a share of the time (0 to 1) has passed: 0 at the start, 1 at the end.
float Curve(Ease ease, float share, EaseShape shape = {});

// What Ease::Unset stands for.
constexpr Ease defaultEase = Ease::OutQuad;
