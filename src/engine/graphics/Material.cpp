#include "engine/graphics/Material.h"

#include <algorithm>

namespace {

// The number at the end of a name like "_Pos2"; 4 when it is another name.
size_t IndexOf(std::string_view name, std::string_view start) {
  if (!name.starts_with(start) || name.size() != start.size() + 1) return 4;
  return name.back() >= '0' && name.back() < '4' ? static_cast<size_t>(name.back() - '0') : 4;
}

class MaterialType final : public detail::TypeBase<Material> {
  using Kind = Tag<Material::Kind>;

  void WriteJson(const void* value, std::string& json) const override {
    TypeOf(Kind{}).WriteJson(&static_cast<const Material*>(value)->kind, json);
  }
  void ReadJson(void* value, const boost::json::value& json) const override {
    TypeOf(Kind{}).ReadJson(&static_cast<Material*>(value)->kind, json);
  }
  bool Parse(void* value, std::string_view text) const override {
    return TypeOf(Kind{}).Parse(&static_cast<Material*>(value)->kind, text);
  }
};

}  // namespace

const ValueType& TypeOf(Tag<Material>) {
  static const MaterialType type;
  return type;
}

void Material::SetFloat(std::string_view name, float value) {
  if (name == "_Blend") blend = value;
  if (const size_t index = IndexOf(name, "_Pos"); index < 4) positions[index] = value;
}

void Material::SetColor(std::string_view name, Color value) {
  if (const size_t index = IndexOf(name, "_Color"); index < 4) colors[index] = value;
}

void Material::SetRamp(const Gradient& gradient) {
  for (size_t i = 0; i < std::min(gradient.keys.size(), positions.size()); ++i) {
    positions[i] = gradient.keys[i].time;
    colors[i] = gradient.keys[i].color;
  }
}
