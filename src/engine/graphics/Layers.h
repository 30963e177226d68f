#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "base/Fields.h"

// Which cameras see a node is said by its layer, which goes by a name: "DuplicateModel", "bgs". There are up
// to 32, made when they are first named; the first is "Default".
namespace Layers {
int Named(std::string_view name);
}  // namespace Layers

// A choice of layers; in scene files "all", "none" or names with blanks between them.
struct LayerMask {
  uint32_t bits = ~0u;

  static LayerMask Only(std::string_view name) { return {1u << Layers::Named(name)}; }
  bool Has(int layer) const { return bits >> layer & 1; }
};
const ValueType& TypeOf(Tag<LayerMask>);

// Sprites and the like are drawn in the order of their sorting layers, and within one in their sorting order.
struct SortingLayer {
  int index = 0;

  SortingLayer() = default;
  // Made when it is first named, over those that there are; the first is "Default".
  explicit SortingLayer(std::string_view name);
  const std::string& name() const;
  friend bool operator==(const SortingLayer&, const SortingLayer&) = default;
};
const ValueType& TypeOf(Tag<SortingLayer>);
