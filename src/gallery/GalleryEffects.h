#pragma once

#include <string>

#include "engine/References.h"
#include "engine/graphics/Camera.h"
#include "engine/motion/Animator.h"
#include "engine/ui/RawImage.h"

// The page with all that moves: a race of easings, a present that opens, particles, and sprites before a
// camera of their own.
class GalleryEffects : public Component {
 public:
  std::vector<Ref<Node>> racers;  // each has the name of its easing
  Ref<Animator> gift;
  Ref<RawImage> window;
  Ref<Node> stage, effects;

  void Race();
  void OpenGift();
  void Rest();
  // Shows the particles of that template over the whole screen.
  void Celebrate(const std::string& particles);

  FIELDS(racers, gift, window, stage, effects, Race, OpenGift, Rest, Celebrate)

 protected:
  void OnStart() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  Routine Show(std::string particles);
};
