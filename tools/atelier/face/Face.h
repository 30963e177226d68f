#pragma once

#include <string>
#include <vector>

#include "body/Skin.h"
#include "face/Features.h"

// Make-up is drawn for one face and suits every skin: it never asks for its tones.

struct EyeLook {
  std::string name;
  // Over the whole lid, on its moving part, and a glimmer in its middle.
  std::optional<Colour> shadow = {};
  std::optional<Colour> lid = {};
  std::optional<Colour> glitter = {};
  double strength = 1;
  // The line on the lid, its wing, and the lashes.
  double liner = 1;
  double wing = 1;
  double lashes = 1;
  Colour line = "#1d1016";
  // Lenses.
  std::optional<Colour> iris = {};
  // Colour under the eye, a bright line drawn over the fold, small stones along the wing.
  std::optional<Colour> under = {};
  std::optional<Colour> floating = {};
  std::optional<Colour> stones = {};
};

struct LipLook {
  std::string name;
  Colour colour = "#d2596a";
  double gloss = .8;
  double strength = 1;
  // Towards the middle, and around the edge.
  std::optional<Colour> heart = {};
  std::optional<Colour> rim = {};
  bool glitters = false;
};

enum class BlushShape { Apples, Lifted, Sunkissed, Contour, Hearts };

struct BlushLook {
  std::string name;
  Colour colour = "#e8746c";
  double strength = .36;
  BlushShape shape = BlushShape::Lifted;
};

// What is painted on the face or laid on it.
enum class FacePaint {
  None,
  Stars,
  Hearts,
  Flowers,
  Gems,
  Butterfly,
  Cat,
  Snow,
  Tears,
  Moon,
  Stripes,
  Vine,
  Glitter
};

// Make-up for the whole face, from one hand.
struct FaceLook {
  std::string name;
  std::string eyes, lips, blush;
  FacePaint paint = FacePaint::None;
  Colour colour = white, otherColour = "#f0c24a";
};

const std::vector<EyeLook>& EyeLooks();
const std::vector<LipLook>& LipLooks();
const std::vector<BlushLook>& BlushLooks();
const std::vector<FaceLook>& FaceLooks();

// The bare head, without eyes and lips.
Drawing DrawHead(const Features& face, const Skin& skin);
// What is seen of an ear that hair is tucked behind.
Path EarBelowHair(const Features& face, int side);
// Where an earring is worn.
Point EarLobe(const Features& face, int side);
Drawing DrawEyes(const Features& face, const EyeLook& look);
Drawing DrawLips(const Features& face, const LipLook& look);
Drawing DrawBlush(const Features& face, const BlushLook& look);
Drawing DrawFaceLook(const Features& face, const FaceLook& look);
// Without the make-up around it.
Drawing DrawFacePaint(const Features& face, const FaceLook& look);
