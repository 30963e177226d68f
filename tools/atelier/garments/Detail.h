#pragma once

#include <functional>
#include <type_traits>
#include <vector>

#include "garments/Cut.h"

// Something painted on a garment or sewn to it. It asks the body for places, or the garment's own cut.
class Detail {
 public:
  template <typename Draw>
    requires(!std::is_same_v<std::decay_t<Draw>, Detail>)
  Detail(Draw draw) {
    if constexpr (std::is_invocable_v<const Draw&, const Body&, const Piece&>)
      drawOn = std::move(draw);
    else
      drawOn = [draw = std::move(draw)](const Body& body, const Piece&) { return draw(body); };
  }

  Drawing operator()(const Body& body, const Piece& piece) const { return drawOn(body, piece); }

 private:
  std::function<Drawing(const Body&, const Piece&)> drawOn;
};

using Details = std::vector<Detail>;

inline Drawing DrawAll(const Details& details, const Body& body, const Piece& piece) {
  Drawing art;
  for (const Detail& detail : details) art += detail(body, piece);
  return art;
}
