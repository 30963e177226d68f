#pragma once

#include <optional>

#include "cloth/Grain.h"
#include "cloth/Patterns.h"

// How a cloth takes light: the depth of its shade, the strength of its lights, how crisp its folds are,
// whether it gleams like silk, and how much shows through.
struct Fabric {
  double shade, light, crispness;
  double sheen = 0;
  double opacity = 1;
  Pattern (*weave)(Colour, double) = nullptr;
  double weaveSize = 1;
  double weaveOpacity = 1;
  bool glitters = false;
};

inline constexpr Fabric cotton{.30, .20, .5};
inline constexpr Fabric linen{.26, .20, .6};
inline constexpr Fabric wool{.34, .14, .3};
inline constexpr Fabric satin{.42, .60, .35, 1};
inline constexpr Fabric velvet{.55, .32, .25, .5};
inline constexpr Fabric leather{.55, .75, 1, 1};
inline constexpr Fabric chiffon{.26, .40, .3, .4, .9};
inline constexpr Fabric denim{.34, .22, .8, 0, 1, Twill};
inline constexpr Fabric knit{.30, .18, .3, 0, 1, Rib};
inline constexpr Fabric jersey{.26, .2, .3};
inline constexpr Fabric silk{.34, .5, .3, .8};
inline constexpr Fabric organza{.3, .5, .5, .5, .62};
inline constexpr Fabric mesh{.2, .2, .3, 0, .34};
inline constexpr Fabric brocade{.4, .34, .5, .5};
inline constexpr Fabric suede{.36, .1, .5};
inline constexpr Fabric patent{.6, .95, .9, 1};
inline constexpr Fabric metallic{.55, .9, .5, 1};
inline constexpr Fabric corduroy{.34, .2, .4, 0, 1, Rib, 1.3};
inline constexpr Fabric sequin{.45, .45, .4, .6, 1, Scales, .62, .55, true};

// What a garment is made of.
struct Cloth {
  Colour colour;
  Fabric fabric = cotton;
  std::optional<Pattern> pattern = {};

  Cloth In(Colour other) const { return {other, fabric, pattern}; }
  Cloth Plain() const { return {colour, fabric, {}}; }
};

// A soft shade, a light beside it and a crisp tapered line. Few long folds carry a shape, short ones break
// its rhythm.
struct Fold {
  Points line;
  double width;
  double depth = 1;
  double crispness = 1;
  double light = 1;
  // 0 lets the fold die out inside the cloth.
  double atHem = .8;
};

using Folds = std::vector<Fold>;

struct Sewn {
  Folds folds = {};
  // The cloth's pattern as it hangs. Without it the pattern lies flat: on belts, bows and bags.
  Drawing print = {};
  // Painted on the cloth under its outline.
  Drawing inside = {};
  double outline = 2.6;
  double volume = 1;
};

// The pattern of a cloth, if it has one, on a piece that hangs like this.
Drawing PrintOf(const Cloth& cloth, const Grain& grain);

// Paints any closed shape as a piece of cloth: colour, pattern, roundness, folds and outline.
Drawing DrawCloth(const Path& shape, const Cloth& cloth, const Sewn& sewn = {});
