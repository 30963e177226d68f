#include "ui/loading/LoadingAnim.h"

#include <algorithm>

#include "base/Clock.h"
#include "base/Random.h"
#include "engine/ComponentKind.h"

static const ComponentType<LoadingAnim> type;

void LoadingAnim::OnEnable() {
  if (m_loadingImage) m_loadingImage->SetEnabled(m_type == LoadingType::Filled);
  if (m_rotateImage) m_rotateImage->SetEnabled(m_type == LoadingType::Rotate);
  if (m_type == LoadingType::Filled) Start(Fill());
  if (m_type == LoadingType::Rotate) Start(Spin());
}

Routine LoadingAnim::Fill() {
  Image& ring = *m_loadingImage;
  ring.fillWay = FillWay::Clockwise;
  co_await Seconds(Random::Between(0.1f, 0.5f));
  while (true) {
    const float way = ring.fillWay == FillWay::Clockwise ? 1.f : -1.f;
    ring.fill = std::clamp(ring.fill + way * Clock::DeltaTime() * m_speed, 0.f, 1.f);
    if (ring.fill >= 1) ring.fillWay = FillWay::AntiClockwise;
    if (ring.fill <= 0) ring.fillWay = FillWay::Clockwise;
    co_await NextFrame();
  }
}

Routine LoadingAnim::Spin() {
  Node& ring = m_rotateImage->node();
  while (true) {
    ring.SetAngles(ring.angles() - Vec3{0, 0, Clock::DeltaTime() * m_rotSpeed});
    co_await NextFrame();
  }
}
