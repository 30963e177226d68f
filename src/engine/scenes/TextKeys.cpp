#include "engine/scenes/TextKeys.h"

namespace {
TextKeys::Source& Present() {
  static TextKeys::Source source;
  return source;
}
}  // namespace

void TextKeys::SetSource(Source source) { Present() = std::move(source); }

std::string TextKeys::Text(const std::string& key, Node& label) {
  return Present() ? Present()(key, label) : key;
}
