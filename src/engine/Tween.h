#pragma once

#include <functional>
#include <memory>
#include <string_view>

#include "engine/Geometry.h"
#include "engine/Node.h"

// The standard easing curves; data made by designers names them by these numbers.
enum class Ease {
  Unset,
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

// Something that changes smoothly: a place, a size, a colour, a number. It starts by itself in this frame,
// ends with its target, and can be waited for: `co_await Move(panel, shownAt, 0.25f, Ease::OutBack)`.
class Tween {
 public:
  // ---- Said before it begins to move
  Tween& After(float seconds);
  Tween& Times(int count);         // -1: for ever
  Tween& ThereAndBack(int count);  // each way counts
  Tween& InRealTime();
  Tween& Called(std::string_view tag);
  Tween& OnStart(std::function<void()> action);
  Tween& OnStep(std::function<void()> action);
  Tween& OnLoop(std::function<void()> action);
  Tween& OnEnd(std::function<void()> action);  // not when it is stopped

  bool ended() const;
  float duration() const;
  void Stop();    // where it is, and nobody is told
  void Finish();  // jumps to its end
};

Tween Move(Node& node, Vec2 anchoredPosition, float seconds, Ease ease = Ease::OutQuad);
Tween Scale(Node& node, float to, float seconds, Ease ease = Ease::OutQuad);
Tween Number(Object& owner, float from, float to, float seconds, std::function<void(float)> step,
             Ease ease = Ease::OutQuad);

namespace Tweens {

float Curve(Ease ease, float t);
void StopCalled(std::string_view tag);
void StopOf(const Object& target);

// Called by the main loop.
void Advance();

}  // namespace Tweens
