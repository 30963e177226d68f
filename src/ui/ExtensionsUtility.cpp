#include "ui/ExtensionsUtility.h"

namespace {

struct Anchors {
  Vec2 min, max;
};

// In the order of the anchor points.
constexpr float half = 0.5f;
const Anchors presets[] = {
    {{0, 0}, {0, 0}},       {{0, 1}, {0, 1}},       {{half, 1}, {half, 1}},
    {{1, 1}, {1, 1}},       {{0, half}, {0, half}}, {{half, half}, {half, half}},
    {{1, half}, {1, half}}, {{0, 0}, {0, 0}},       {{half, 0}, {half, 0}},
    {{1, 0}, {1, 0}},       {{0, 0}, {0, 1}},       {{half, 0}, {half, 1}},
    {{1, 0}, {1, 1}},       {{0, 1}, {1, 1}},       {{0, half}, {1, half}},
    {{0, 0}, {1, 0}},       {{0, 0}, {1, 1}},
};

bool Same(Vec2 a, Vec2 b) { return Length(a - b) < 1e-5f; }

}  // namespace

Node& ExtensionsUtility::AnchoredPositionX(Node& node, float x) {
  node.SetAnchoredPosition({x, node.anchoredPosition().y});
  return node;
}
Node& ExtensionsUtility::AnchoredPositionY(Node& node, float y) {
  node.SetAnchoredPosition({node.anchoredPosition().x, y});
  return node;
}
Node& ExtensionsUtility::SizeDeltaX(Node& node, float x) {
  node.SetSizeDelta({x, node.sizeDelta().y});
  return node;
}
Node& ExtensionsUtility::SizeDeltaY(Node& node, float y) {
  node.SetSizeDelta({node.sizeDelta().x, y});
  return node;
}
Node& ExtensionsUtility::LocalPositionX(Node& node, float x) {
  const Vec3 place = node.localPosition();
  node.SetLocalPosition({x, place.y, place.z});
  return node;
}
Node& ExtensionsUtility::LocalPositionY(Node& node, float y) {
  const Vec3 place = node.localPosition();
  node.SetLocalPosition({place.x, y, place.z});
  return node;
}
Node& ExtensionsUtility::LocalEulerAnglesX(Node& node, float x) {
  node.SetAngles({x, node.angles().y, node.angles().z});
  return node;
}
Node& ExtensionsUtility::LocalScaleX(Node& node, float x) {
  node.SetScale({x, node.scale().y, node.scale().z});
  return node;
}

Graphic& ExtensionsUtility::ChangeColorAlpha(Graphic& graphic, float alpha) {
  graphic.color.a = alpha;
  return graphic;
}
Graphic& ExtensionsUtility::ColorFromHexString(Graphic& graphic, std::string_view hex) {
  ParseColor(hex, graphic.color);
  return graphic;
}

ExtensionsUtility::AnchorPoint ExtensionsUtility::GetAnchorPoint(const Node& node) {
  for (size_t i = 1; i < std::size(presets); ++i) {
    if (Same(presets[i].min, node.anchorMin()) && Same(presets[i].max, node.anchorMax()))
      return static_cast<AnchorPoint>(i);
  }
  return AnchorPoint::None;
}

Vec2 ExtensionsUtility::GetAnchorVector(AnchorPoint point, bool anchorMin) {
  const auto index = static_cast<size_t>(point);
  if (index >= std::size(presets)) return {};
  return anchorMin ? presets[index].min : presets[index].max;
}
