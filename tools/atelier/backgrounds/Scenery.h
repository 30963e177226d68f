#pragma once

#include "backgrounds/Camera.h"
#include "draw/Random.h"

// The parts from which scenes are built. Light comes from the upper left. Measures are those of the screen.

// Something together with the light that it gives.
struct Lit {
  Drawing things, lights;

  Lit& operator+=(const Lit& above) {
    things += above.things;
    lights += above.lights;
    return *this;
  }
};
inline Lit operator+(Lit below, const Lit& above) { return below += above; }
Depth At(double blur, const Lit& lit, double power = 8);

// ---- surfaces

Path Upright(double left, double top, double right, double bottom);
// The light on something round that stands upright.
LinearGradient Rounded(double left, double right, Colour colour);
// Colours from the top of the screen (or from further down) to a height; below that the last one goes on.
Drawing Wash(const std::vector<Colour>& colours, double top = -bleed, double bottom = 1920 + bleed);
Drawing Haze(Point centre, double radius, Colour colour, double opacity);
// Light from a high window or the sun, falling across the picture.
Drawing Beam(Point from, Point to, double width, Colour colour, double opacity);

// The floor as the eye sees it: `across` counts from the middle and `away` from 0 at the foot of the screen
// to 1, where the floor meets what stands behind it.
struct Perspective {
  double line = 1290, horizon = 1010;

  Point At(double across, double away) const;
  double ScaleAt(double away) const;
};
Path Patch(const Perspective& eye, double left, double right, double near, double far);
Drawing Floor(const Perspective& eye, Colour near, Colour far);
Drawing Planks(const Perspective& eye, Colour near, Colour far, int seed = 1);
Drawing Tiles(const Perspective& eye, Colour light, Colour dark, double size, double joint = 0);
Drawing Cobbles(const Perspective& eye, Colour near, Colour far, int seed = 1);
// Grass, sand, snow: no lines, but light and dark.
Drawing Meadow(const Perspective& eye, Colour near, Colour far, int seed = 1);
// Blades of grass, from `nearAside` of the middle outwards.
Drawing Grass(const Perspective& eye, double nearAside, const std::vector<Colour>& colours, int seed);
Drawing Footpath(const Perspective& eye, double half, Colour near, Colour far, int seed = 1);
// Where the figure stands the floor is a little brighter.
Drawing Spot(Colour colour, double opacity);
Drawing Rug(const Perspective& eye, double halfWidth, double near, double far, Colour colour, Colour border);

// ---- buildings

Path Arch(double middle, double top, double halfWidth, double foot);
Drawing Column(double middle, double halfWidth, double top, double foot, Colour colour);
Drawing Curtain(double left, double right, double top, double foot, Colour colour, int folds = 7);
Drawing Panelling(double top, double foot, double width, double gap, Colour light, Colour shade);
Lit Skyline(double foot, double lowest, double highest, Colour near, Colour far, Colour window, int seed);
Lit Facade(double left, double right, double top, double foot, Colour wall, Colour glass, double glow,
           int seed);
Drawing Awning(double left, double right, double top, double drop, Colour colour, Colour other = white);
Drawing Shelf(double left, double right, double top, double foot, int boards,
              const std::vector<Colour>& colours, int seed);

// ---- lamps

Lit Bulbs(Point from, Point to, double sag, int count, Colour colour, double size = 5);
Lit Chandelier(Point middle, double size, Colour colour);
Lit Lantern(Point foot, double size, Colour colour);
// Many lights far off: a town, an audience, sun on leaves or on water.
Drawing Glints(int count, const Box& where, double smallest, double largest,
               const std::vector<Colour>& colours, int seed);

// ---- nature

Drawing Clouds(int count, double top, double foot, Colour light, Colour shade, int seed);
Drawing Hills(double height, double swing, Colour colour, int seed);
Drawing Peaks(double height, double swing, Colour rock, Colour snow, int seed);
// Leaves, in as many balls as one likes, lit as one.
struct Clump {
  Point at;
  double radius;
};
Lit Foliage(const std::vector<Clump>& clumps, const std::vector<Colour>& fromDarkToLight, int seed,
            double density = 1);
Lit Crown(Point middle, double radius, const std::vector<Colour>& fromDarkToLight, int seed,
          double density = 1);
Lit Tree(Point foot, double height, double radius, Colour trunk, const std::vector<Colour>& leaves, int seed);
// Bushes along the place where the ground ends.
Lit Hedge(double height, double size, const std::vector<Colour>& leaves, int seed);
Lit Garland(const Points& along, int count, double size, const std::vector<Colour>& leaves, int seed);
// Branches that hang into the picture from above, at both sides.
Lit Canopy(const std::vector<Colour>& leaves, double size, int seed);
Drawing Fir(Point foot, double height, Colour colour, Colour snow, double cover);
Drawing Palm(Point foot, double height, double lean, Colour trunk, Colour leaf, int seed);
Drawing PottedPlant(Point foot, double size, Colour pot, Colour leaf, int seed);
Drawing Flowers(int count, const Perspective& eye, double nearAside, const std::vector<Colour>& colours,
                int seed);
Drawing Flakes(int count, double smallest, double largest, const std::vector<Colour>& colours, int seed);
Drawing Petals(int count, double smallest, double largest, const std::vector<Colour>& colours, int seed);
