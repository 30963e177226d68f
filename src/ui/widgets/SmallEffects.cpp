#include "ui/widgets/SmallEffects.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/SeenFirst.h"
#include "ui/Devices.h"

namespace {
const ComponentType<AppearImageEffect> appearing;
const ComponentType<MatchLineForText> line;
const ComponentType<ChangeMaskInteraction> masking;
const ComponentType<HideBottomArt> hiding;
const ComponentType<AnimationEvents> telling;
}  // namespace

void AppearImageEffect::OnStart() {
  auto& group = image->node().GetOrAdd<CanvasGroup>();
  group.alpha = 0;
  group.blocksTouches = false;
  image->node().SetAnchoredPosition({image->node().anchoredPosition().x, -slideDistance});
}

void AppearImageEffect::ToggleUI(bool enabled) {
  if (enabled == isEnabled_) return;
  isEnabled_ = enabled;
  auto& group = *image->Get<CanvasGroup>();
  Tweens::StopOf(image->node());
  Tweens::StopOf(group);
  // Until it has gone, no tap on it reaches what lies below.
  group.blocksTouches = true;
  SeenFirst::Shield(image->node(), slideSpeed);
  Fade(group, enabled ? 1 : 0, slideSpeed).OnEnd([&group, enabled] { group.blocksTouches = enabled; });
  MoveY(image->node(), enabled ? curentPos : -slideDistance, slideSpeed, Ease::InOutQuad);
}

void MatchLineForText::InitLine() {
  constexpr float margin = 10;
  if (!m_text) return;
  const float width = m_text->PreferredSize().x + offsets + margin;
  m_imageLine->SetSize({width, m_imageLine->size().y});
  const Vec3 scale = m_imageLine->scale();
  m_imageLine->SetScale({1, scale.y, scale.z});
}

void ChangeMaskInteraction::UpdateMaskInteraction(Node& parent, MaskInteraction interaction) {
  for (const auto& child : parent.children()) {
    if (auto* sprite = child->Get<SpriteRenderer>()) sprite->maskInteraction = interaction;
    UpdateMaskInteraction(*child, interaction);
  }
}

void HideBottomArt::OnStart() {
  if (Devices::GetDeviceType() == Devices::DeviceType::IPAD) node().SetActive(false);
}

Event<const std::string&> AnimationEvents::OnTriggerEventString;
