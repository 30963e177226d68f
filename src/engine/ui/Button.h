#pragma once

#include "engine/graphics/Sprite.h"
#include "engine/ui/Selectable.h"

class Image;

// Does something when it is tapped.
class Button : public Selectable {
 public:
  // Take the place of its image's own one while it is pressed or can't be used; none: that stays. The image
  // is its node's or, where a finger may also touch beside it, the first thing in it.
  SpritePointer pressedPicture, disabledPicture;
  Event<> tap;
  FIELDS(pressedPicture, disabledPicture, tap)

  // As if a finger had tapped it, whether it is interactable or not.
  void Tap() { tap.Raise(); }

  void BeginDrawing(Painter& painter, const Surroundings& around) override;
  void EndDrawing(Painter& painter) override;

 protected:
  void Tapped(const Finger&) override { Tap(); }

 private:
  Image* Face() const;

  SpritePointer ownPicture_;  // while another one is drawn
};
