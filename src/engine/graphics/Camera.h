#pragma once

#include "engine/Component.h"
#include "engine/graphics/Layers.h"
#include "engine/graphics/Painter.h"
#include "platform/Pictures.h"

// Shows what lies before it: along its node's z axis, with y up. Each draws over those of less depth.
class Camera : public Component {
 public:
  bool orthographic = false;
  float fieldOfView = 60;      // from the lower to the upper edge, in degrees
  float orthographicSize = 5;  // half the height that it shows
  float depth = 0;
  Rect viewport{0, 0, 1, 1};  // its part of the screen, in fractions of it
  Color background{0, 0, 0, 0};
  LayerMask sees;
  // Into which it draws instead of the screen; that can then be shown like any other picture.
  TexturePointer target;
  FIELDS(orthographic, fieldOfView, orthographicSize, depth, viewport, background, sees)

  // Pixels from the lower left corner of the screen, or of the target.
  Vec2 ToScreen(Vec3 worldPoint) const;
  // The point that far before the camera.
  Vec3 ToWorld(Vec2 screenPoint, float distance) const;
  // The same, straight ahead.
  Vec3 Ahead(float distance) const;
  // How far a point lies before the camera.
  float DistanceOf(Vec3 worldPoint) const;
  // How large things there are seen.
  float PixelsPerUnit(Vec3 worldPoint) const;
  // The size of its part of the screen, or of the target, in pixels.
  Vec2 ViewSize() const { return TargetSize() * Vec2{viewport.width, viewport.height}; }

  // A picture of what it sees now, at that size; whether it is switched on doesn't matter.
  Pixels Photograph(int width, int height);

  // The running cameras, in the order in which they draw.
  static const std::vector<Camera*>& All();

  // What it sees, into the pass that has been begun.
  void Draw(Painter& painter) const;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  // The target's, or the screen's, without regard to the viewport.
  Vec2 TargetSize() const;
  // Half the height of what it shows at that distance, in units of the world.
  float HalfHeightAt(float distance) const;
  Projection Look(Vec2 targetSize) const;
  void DrawInto(Painter& painter, Vec2 targetSize, const Rect& part) const;
};
