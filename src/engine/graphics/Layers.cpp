#include "engine/graphics/Layers.h"

#include <algorithm>
#include <vector>

#include "base/Log.h"

namespace {

// Names by their number, from "Default" on.
class Names {
 public:
  explicit Names(size_t limit) : limit_(limit) { names_.reserve(limit); }

  int Find(std::string_view name) {
    auto found = std::ranges::find(names_, name);
    if (found == names_.end()) {
      if (names_.size() == limit_) {
        LogError("there are too many layers for " + std::string(name));
        return 0;
      }
      found = names_.emplace(found, name);
    }
    return static_cast<int>(found - names_.begin());
  }
  const std::string& At(int index) const { return names_.at(static_cast<size_t>(index)); }

 private:
  size_t limit_;
  std::vector<std::string> names_{"Default"};
};

Names& NodeLayers() {
  static Names names(32);
  return names;
}
Names& SortingLayers() {
  static Names names(1000);
  return names;
}

// Values that stand everywhere as texts.
template <class T>
class TextType : public detail::TypeBase<T> {
 public:
  virtual std::string Write(const T& value) const = 0;

  void WriteJson(const void* value, std::string& json) const override {
    const std::string text = Write(*static_cast<const T*>(value));
    TypeOf(Tag<std::string>{}).WriteJson(&text, json);
  }
  void ReadJson(void* value, const boost::json::value& json) const override {
    std::string text;
    TypeOf(Tag<std::string>{}).ReadJson(&text, json);
    if (!text.empty()) this->Parse(value, text);
  }
};

class MaskType final : public TextType<LayerMask> {
  std::string Write(const LayerMask& mask) const override {
    if (mask.bits == ~0u) return "all";
    std::string names;
    for (int layer = 0; layer < 32; ++layer) {
      if (mask.Has(layer)) names += (names.empty() ? "" : " ") + NodeLayers().At(layer);
    }
    return names.empty() ? "none" : names;
  }
  bool Parse(void* value, std::string_view text) const override {
    LayerMask mask{text == "all" ? ~0u : 0};
    if (text == "all" || text == "none") text = {};
    while (!text.empty()) {
      const size_t end = std::min(text.find(' '), text.size());
      if (end > 0) mask.bits |= 1u << Layers::Named(text.substr(0, end));
      text.remove_prefix(std::min(end + 1, text.size()));
    }
    *static_cast<LayerMask*>(value) = mask;
    return true;
  }
};

class SortingLayerType final : public TextType<SortingLayer> {
  std::string Write(const SortingLayer& layer) const override { return layer.name(); }
  bool Parse(void* value, std::string_view text) const override {
    *static_cast<SortingLayer*>(value) = SortingLayer(text);
    return true;
  }
};

}  // namespace

int Layers::Named(std::string_view name) { return NodeLayers().Find(name); }

SortingLayer::SortingLayer(std::string_view name) : index(SortingLayers().Find(name)) {}
const std::string& SortingLayer::name() const { return SortingLayers().At(index); }

const ValueType& TypeOf(Tag<LayerMask>) {
  static const MaskType type;
  return type;
}
const ValueType& TypeOf(Tag<SortingLayer>) {
  static const SortingLayerType type;
  return type;
}
