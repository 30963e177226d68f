#include "hair/Hair.h"

#include <stdexcept>

#include "face/Face.h"

const std::vector<HairColour>& HairColours() {
  static const std::vector<HairColour> colours{
      {"black", "#120d16", "#211a28", "#352b3d", "#594a60", "#94829c"},
      {"brown", "#2c1712", "#45261b", "#653a28", "#8f5a3d", "#c99468"},
      {"chestnut", "#421a12", "#64291a", "#8b3f26", "#b5613a", "#e39b68"},
      {"blonde", "#8a5f30", "#b3834a", "#d6aa69", "#ecca8e", "#fff0c8"},
      {"rose", "#8d4560", "#b7637f", "#db8aa0", "#f0b0bd", "#ffe0e2"},
      {"silver", "#5b6070", "#7c8292", "#a3a9b8", "#cdd2dc", "#ffffff"},
      {"sky", "#1d3f73", "#2f6aa8", "#5a9fd6", "#9fd0f0", "#e6f7ff"},
      {"mint", "#1f5a50", "#34897a", "#66b8a4", "#a6dfcd", "#e9fff6"},
      {"grey", "#2a2a2a", "#474747", "#6e6e6e", "#a0a0a0", "#e6e6e6"},
  };
  return colours;
}

const HairColour& HairColourNamed(const std::string& name) {
  for (const HairColour& colour : HairColours())
    if (colour.name == name) return colour;
  throw std::invalid_argument("No hair colour is called " + name);
}

const HairStyle& HairStyleNamed(const std::string& name) {
  for (const HairStyle& style : HairStyles())
    if (style.name == name) return style;
  throw std::invalid_argument("No hair style is called " + name);
}

Locks& Locks::operator+=(const Locks& above) {
  art += above.art;
  outline += above.outline;
  return *this;
}

Locks& Locks::operator+=(const Drawing& detail) {
  art += detail;
  return *this;
}

Drawing DrawHairBehind(const Body& body, const HairStyle& style, const HairColour& colour) {
  return style.draw(colour).behind.art.Placed(body.Head());
}

Drawing DrawHairInFront(const Body& body, const HairStyle& style, const HairColour& colour) {
  Locks front = style.draw(colour).front;
  if (body.IsInTray()) return front.art.Placed(body.Head());
  const Silhouette& skin = body.Outline();
  const Features& features = body.Table().face;
  Path face = Shape(body.Head()(OutlineOf(features)));
  // Earrings hang from an ear, not from hair: whatever falls over the ears is tucked behind them.
  Path ears = EarBelowHair(features, -1) + EarBelowHair(features, 1);
  Drawing shadow = Soft(front.outline, "#3a1418", 8, .4).Placed(Move({4, 8}) * body.Head());
  return shadow.Inside(skin.trunk + skin.arms[0] + skin.arms[1] + face) +
         front.art.Outside(ears, 1.5).Placed(body.Head());
}
