#pragma once

#include "engine/Component.h"
#include "engine/ui/CanvasGroup.h"

// What lies over the game between the tap on a video button and the ad: it takes the touches and the back
// key, shows that this is a wait when it becomes one, and says so when no ad came.
class AdCurtain final : public Component {
 public:
  Ref<Node> touchGuard;
  Ref<CanvasGroup> videoWait, videoToast;
  FIELDS(touchGuard, videoWait, videoToast)

  void Hold();
  // An apology stays to be read, also when the screen that asked has closed over it.
  void Release();
  // With the apology.
  void Clear();
  void Apologise();

 private:
  Routine ShowWait();
  Routine ShowToast();

  Running wait_;
};
