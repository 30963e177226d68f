#pragma once

#include <stdexcept>

// A colour, written as in "#f0668a".
struct Colour {
  double red = 0, green = 0, blue = 0;

  constexpr Colour() = default;
  constexpr Colour(double r, double g, double b) : red(r), green(g), blue(b) {}
  constexpr Colour(const char* hex) : red(Part(hex + 1)), green(Part(hex + 3)), blue(Part(hex + 5)) {}

  constexpr bool operator==(const Colour&) const = default;

 private:
  static constexpr int Digit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    throw std::invalid_argument("a colour is written as #rrggbb");
  }
  static constexpr double Part(const char* two) { return (Digit(two[0]) * 16 + Digit(two[1])) / 255.0; }
};

constexpr Colour white{1, 1, 1};
constexpr Colour black{0, 0, 0};

Colour Mix(Colour a, Colour b, double t);
// How bright the eye finds a colour, from 0 to 1.
double Brightness(Colour colour);

// The colour in its own shadow and in the light, by the share t. Shadows keep the hue, gain saturation and
// lean to violet; lights lean to cream. Mixing with black and white would look dirty and like plastic.
Colour Dark(Colour colour, double t = 0.3);
Colour Light(Colour colour, double t = 0.3);
