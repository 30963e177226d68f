#include "engine/graphics/Drawable.h"

#include <algorithm>

namespace {
std::vector<Drawable*> visible;
int made = 0;
}  // namespace

const std::vector<Drawable*>& Drawable::All() { return visible; }

void Drawable::Appear() {
  if (age_ == 0) age_ = ++made;
  visible.push_back(this);
}

void Drawable::Disappear() { std::erase(visible, this); }
