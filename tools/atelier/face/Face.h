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
  double liner = 1;
  double wing = 1;
  double lashes = 1;
  // A coloured line, and lenses.
  Colour line = "#1d1016";
  std::optional<Colour> iris = {};
};

struct LipLook {
  std::string name;
  Colour colour = "#d2596a";
  double gloss = .8;
  double strength = 1;
};

struct BlushLook {
  std::string name;
  Colour colour = "#e8746c";
  double strength = .5;
};

const std::vector<EyeLook>& EyeLooks();
const std::vector<LipLook>& LipLooks();
const std::vector<BlushLook>& BlushLooks();

// The bare head, without eyes and lips.
Drawing DrawHead(const Features& face, const Skin& skin);
Drawing DrawEyes(const Features& face, const EyeLook& look);
Drawing DrawLips(const Features& face, const LipLook& look);
Drawing DrawBlush(const Features& face, const BlushLook& look);
