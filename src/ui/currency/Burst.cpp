#include "ui/currency/Burst.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "base/Log.h"
#include "base/Random.h"
#include "engine/Resources.h"

void Burst::MakeLight(Node& home) {
  Guarded("the light behind flying icons", [&] {
    light_ = Resources::Instantiate("SourceBlastEffect", home);
    light_->SetActive(false);
  });
}

void Burst::ShowLight(Vec3 from) {
  if (!light_) return;
  light_->SetActive(false);
  light_->SetPosition(from);
  light_->SetActive(true);
}

Image& Burst::TakeIcon(const Node& iconTemplate, Node& home, Vec3 from) {
  const auto idle =
      std::find_if(icons_.begin(), icons_.end(), [](const auto& icon) { return !icon->node().activeSelf(); });
  Image& icon =
      idle != icons_.end() ? **idle : *icons_.emplace_back(iconTemplate.Clone(home).GetBelow<Image>(true));
  icon.color.a = 1;
  Node& place = icon.node();
  place.SetPosition(from);
  place.SetScale(0.6f);
  place.SetActive(true);
  place.MoveToFront();
  return icon;
}

void Burst::HideIcons() {
  for (const Ref<Image>& icon : icons_) icon->node().SetActive(false);
}

Vec3 Burst::NextPoint(const Node& home, Vec3 from, int count, float most) {
  if (AnglesIndex_.empty()) {
    for (int i = 0; i < count; ++i) AnglesIndex_.push_back(i);
  }
  const auto chosen = AnglesIndex_.begin() + Random::Below(0, static_cast<int>(AnglesIndex_.size()));
  const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(*chosen) / static_cast<float>(count);
  AnglesIndex_.erase(chosen);
  const float distance = Random::Between(most / 2, most);
  return from + home.world().ApplyDirection({-std::sin(angle) * distance, std::cos(angle) * distance, 0});
}
