#pragma once

#include <string_view>

#include "engine/Node.h"
#include "engine/ui/Graphic.h"

// Sets one part of a node's place or of a graphic's colour, and hands the thing back.
class ExtensionsUtility {
 public:
  static Node& AnchoredPositionX(Node& node, float x);
  static Node& AnchoredPositionY(Node& node, float y);
  static Node& SizeDeltaX(Node& node, float x);
  static Node& SizeDeltaY(Node& node, float y);
  static Node& LocalPositionX(Node& node, float x);
  static Node& LocalPositionY(Node& node, float y);
  static Node& LocalEulerAnglesX(Node& node, float x);
  static Node& LocalScaleX(Node& node, float x);
  static Graphic& ChangeColorAlpha(Graphic& graphic, float alpha);
  // Text that names no colour changes nothing.
  static Graphic& ColorFromHexString(Graphic& graphic, std::string_view hex);

  enum class AnchorPoint {
    None,
    TopLeft,
    TopCenter,
    TopRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
    StretchLeft,
    StretchCenter,
    StretchRight,
    TopStretch,
    MiddleStretch,
    BottomStretch,
    StretchStretch,
  };
  // None: it hangs in none of the usual ways.
  static AnchorPoint GetAnchorPoint(const Node& node);
  static Vec2 GetAnchorVector(AnchorPoint point, bool anchorMin);
};
