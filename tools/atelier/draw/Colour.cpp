#include "draw/Colour.h"

#include <algorithm>
#include <cmath>

namespace {

struct Hsv {
  double hue, saturation, value;
};

Hsv ToHsv(Colour c) {
  double value = std::max({c.red, c.green, c.blue}), range = value - std::min({c.red, c.green, c.blue});
  if (range <= 0) return {0, 0, value};
  double sector = value == c.red     ? (c.green - c.blue) / range
                  : value == c.green ? 2 + (c.blue - c.red) / range
                                     : 4 + (c.red - c.green) / range;
  double hue = sector / 6;
  return {hue - std::floor(hue), range / value, value};
}

Colour FromHsv(Hsv c) {
  auto part = [&c](double offset) {
    double k = std::fmod(offset + c.hue * 6, 6);
    return c.value * (1 - c.saturation * std::clamp(std::min(k, 4 - k), 0.0, 1.0));
  };
  return {part(5), part(3), part(1)};
}

double Paleness(Colour colour) { return std::max(0.0, Brightness(colour) - 0.55) / 0.45; }

// Pale cloth has lighter shadows, greys have cool ones.
Colour ShadowOf(Colour colour) {
  Hsv c = ToHsv(colour);
  double pale = Paleness(colour);
  double value = c.value * (0.4 + 0.26 * pale);
  if (c.saturation < 0.05) return FromHsv({0.7, 0.15, value});
  return FromHsv({c.hue, std::min(1.0, c.saturation * 1.5 + 0.2 + 0.14 * pale), value});
}

}  // namespace

Colour Mix(Colour a, Colour b, double t) {
  return {a.red + (b.red - a.red) * t, a.green + (b.green - a.green) * t, a.blue + (b.blue - a.blue) * t};
}

double Brightness(Colour colour) { return 0.3 * colour.red + 0.59 * colour.green + 0.11 * colour.blue; }

Colour Dark(Colour colour, double t) {
  constexpr Colour violet = "#2a1038";
  return Mix(colour, Mix(ShadowOf(colour), violet, 0.32 - 0.2 * Paleness(colour)), t);
}

Colour Light(Colour colour, double t) {
  constexpr Colour cream = "#fff6ea";
  Hsv c = ToHsv(colour);
  Colour bright = FromHsv({c.hue, c.saturation * 0.42, std::min(1.0, c.value * 1.25 + 0.3)});
  return Mix(colour, Mix(bright, cream, 0.35), t);
}
