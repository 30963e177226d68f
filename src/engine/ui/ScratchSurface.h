#pragma once

#include <cstdint>
#include <vector>

#include "base/Event.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"
#include "engine/input/FingerListeners.h"
#include "engine/ui/Graphic.h"
#include "platform/Pictures.h"

// A foil that comes off under the finger and shows what lies behind it. It is kept in tiles, so that a stroke
// only costs what it touches.
class ScratchSurface final : public Graphic, public DragListener {
 public:
  SpritePointer picture;
  // In units; the soft edge lies within the radius.
  float brushRadius = 64, softEdge = 14;
  bool interactable = true;
  // For each piece of a stroke, with the part of the foil that is gone: 0 to 1.
  Event<float> scratched;
  FIELDS(picture, brushRadius, softEdge, interactable)

  // Makes it whole again.
  void Renew();
  float Progress() const;
  bool IsBareAt(Vec3 worldPoint) const;

  void Draw(Painter& painter, Color tint) override;
  void OnTouchDown(const Finger& finger) override { Stroke(finger.position, finger.position); }
  void OnDragBegin(const Finger& finger) override {
    Stroke(finger.pressedAt, finger.position - finger.moved);
  }
  void OnDrag(const Finger& finger) override { Stroke(finger.position - finger.moved, finger.position); }

 protected:
  void OnCreate() override;
  void OnLateFrame() override;

 private:
  // In the picture's pixels, rows from the top.
  struct Tile {
    int x, y, width, height;
    TexturePointer texture = nullptr;  // none: it is whole, and drawn from the picture
    bool changed = false;
  };
  void ReadPixels();
  Vec2 ToPixels(Vec2 local) const;
  void Stroke(Vec2 fromOnScreen, Vec2 toOnScreen);
  void Erase(Tile& tile, Vec2 from, Vec2 to);
  Pixels PixelsOf(const Tile& tile) const;
  size_t IndexOf(int x, int y) const { return static_cast<size_t>(y) * width_ + x; }

  int width_ = 0, height_ = 0;
  std::vector<uint8_t> cover_;  // how much foil each pixel has left
  int64_t erased_ = 0;          // the sum of what they have lost
  std::vector<Tile> tiles_;
  Pixels foil_;
};
