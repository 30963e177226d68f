#include "ui/sequences/SequenceData.h"

#include "engine/ComponentKind.h"
#include "ui/sequences/AnimationSequenceHandler.h"

namespace ZelqPlugin::AnimTween {

namespace {
const ComponentType<SequenceData> type;
const ComponentType<RuntimeSequenceData, SequenceData> templateType;
}  // namespace

SequenceData& SequenceData::Duplicate() const {
  auto& copy = node().Add<SequenceData>();
  for (const Field& field : Fields().fields) field.type->Copy(field.In(&copy), field.In(this));
  return copy;
}

void SequenceData::Init() {
  InitWaitCallback();
  Set(scaleFrom, alphaFrom, moveFrom);
}

void SequenceData::InitWaitCallback() {
  if (!WaitsForSignal() || std::exchange(isCallbackInit_, true)) return;
  AnimationSequenceHandler::OnTriggerWaitCallback.Add(*this, [this](const std::string& signal) {
    if (signal == waitCallbackId) waitCallback_ = true;
  });
}

void SequenceData::Set(Vec2 scale, float alpha, Vec2 place) {
  if (!animation || !canInit) return;
  switch (animationType) {
    case AnimationType::Scale: return animation->InitScale(scale);
    case AnimationType::Alpha: return animation->InitFade(alpha);
    case AnimationType::Move: return animation->InitMove(place);
    case AnimationType::None: return;
  }
}

Tween SequenceData::OnStartSequence() {
  switch (animation ? animationType : AnimationType::None) {
    case AnimationType::Scale: return animation->DoScale(scaleTo, duration, easeType);
    case AnimationType::Alpha: return animation->DoFade(alphaTo, duration, easeType);
    case AnimationType::Move: return animation->DoMove(moveFrom, moveTo, duration, easeType);
    case AnimationType::None: break;
  }
  return {};
}

void SequenceData::KillTween() {
  if (animation) animation->Kill();
}

}  // namespace ZelqPlugin::AnimTween
