#pragma once

#include <vector>

#include "engine/graphics/Layers.h"
#include "engine/graphics/Painter.h"

class Camera;
class Node;

// Something that stands in the world where cameras see it: a sprite, particles, a canvas. Its component lets
// it appear while it is enabled.
class Drawable {
 public:
  // What lies over what: first by layer, then by order, then by the distance from the camera.
  struct Order {
    SortingLayer layer;
    int order = 0;
    MaskInteraction maskInteraction = MaskInteraction::None;
  };
  virtual Order DrawingOrder() const = 0;
  virtual const Node& Stand() const = 0;
  virtual void Draw(Painter& painter, const Camera& camera) = 0;

  static const std::vector<Drawable*>& All();

 protected:
  ~Drawable() { Disappear(); }
  void Appear();
  void Disappear();

 private:
  friend class Camera;
  // What is equal in all else lies over what was made before it.
  int age_ = 0;
};
