#pragma once

#include <optional>

#include "body/Skin.h"

// Faces are drawn in head units: x 0 is the middle of the face, y 0 the crown, y 340 the chin.
constexpr double eyeHeight = 190, noseHeight = 249, lipHeight = 282;

struct EyeLook {
  std::string name;
  Colour iris = "#6a4326";
  Colour shadow = "#b9776a";
  std::optional<Colour> lid;
  std::optional<Colour> glitter;
  double liner = 1;
  double lashes = 1;
  double wing = 1;
  double openness = 1;
  Colour brows = "#5a3a2c";
  double browWeight = 1;
};

struct LipLook {
  std::string name;
  Colour colour = "#d2596a";
  double gloss = .8;
  double smile = 2.2;
  double fullness = 1;
};

const std::vector<EyeLook>& EyeLooks();
const std::vector<LipLook>& LipLooks();

// The whole outline of a face of which half is given.
Points FaceOutline(const Points& half);

Drawing DrawHead(const Skin& skin, const Points& faceHalf);
Drawing DrawNose(const Skin& skin);
Drawing DrawEyes(const Skin& skin, const EyeLook& look);
Drawing DrawLips(const Skin& skin, const LipLook& look);
Drawing DrawBlush(const Skin& skin, double strength = .5);

// Points given for the right half, on either half.
inline Points OnSide(Points points, int side) { return side > 0 ? points : Mirrored(std::move(points)); }
