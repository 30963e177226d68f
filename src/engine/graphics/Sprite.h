#pragma once

#include <memory>
#include <string>

#include "engine/Geometry.h"

class Texture;

// A picture, or a part of one, that can be put on the screen. Sprites are shared and never change; the
// texture behind one may still be on its way, and shows nothing until it has come.
struct Sprite {
  std::string name;  // its file's, without folder and ending
  std::string path;  // by which Resources found it; empty when it comes from elsewhere
  std::shared_ptr<Texture> texture;
  Rect area;               // within the texture, in pixels
  Vec2 pivot{0.5f, 0.5f};  // within the area
  float pixelsPerUnit = 100;
  // How much of each edge keeps its size when the picture is stretched, in pixels.
  struct Border {
    float left = 0, bottom = 0, right = 0, top = 0;
    friend bool operator==(const Border&, const Border&) = default;
  } border;
  // How wide the room is that lies around the thing itself and holds its shadow, in pixels. Controls draw it
  // around their nodes.
  float shadow = 0;

  Vec2 size() const { return {area.width, area.height}; }
  Vec2 sizeWithoutShadow() const { return size() - Vec2{shadow, shadow} * 2; }
};
using SpritePointer = std::shared_ptr<const Sprite>;

// In scene files by its path: picture="ui/panel".
const ValueType& TypeOf(Tag<SpritePointer>);
