#include "ui/sequences/AnimationSequenceHandler.h"

#include <algorithm>

#include "engine/ComponentKind.h"

namespace ZelqPlugin::AnimTween {

static const ComponentType<AnimationSequenceHandler> type;

Event<AnimationSequence&> AnimationSequenceHandler::OnCompleteSequenceEvent;
Event<> AnimationSequenceHandler::OnCompleteAllSequence;
Event<const std::string&> AnimationSequenceHandler::OnTriggerWaitCallback;

AnimationSequenceHandler::Steps& AnimationSequenceHandler::SequenceDatas() {
  if (std::exchange(gathered_, true)) return sequenceDatas_;
  for (const auto& component : node().components()) {
    if (auto* stepTemplate = dynamic_cast<RuntimeSequenceData*>(component.get())) {
      runtimeSequenceDatas_.emplace_back(stepTemplate);
    } else if (auto* step = dynamic_cast<SequenceData*>(component.get())) {
      step->position = static_cast<int>(sequenceDatas_.size());
      sequenceDatas_.emplace_back(step);
    }
  }
  return sequenceDatas_;
}

AnimationSequenceHandler::Steps::iterator AnimationSequenceHandler::At(int position) {
  Steps& steps = SequenceDatas();
  return std::find_if(steps.begin(), steps.end(),
                      [=](const auto& step) { return step->position == position; });
}

SequenceData* AnimationSequenceHandler::AddRuntimeSequence(AnimationSequence& target) {
  SequenceDatas();
  if (target.index < 0 || target.index >= std::ssize(runtimeSequenceDatas_)) return nullptr;
  const RuntimeSequenceData& stepTemplate = *runtimeSequenceDatas_[static_cast<size_t>(target.index)];
  SequenceData& step = stepTemplate.Duplicate();
  step.animation = target;
  step.Init();
  AddSequence(step, stepTemplate.sequencePosition);
  return &step;
}

void AnimationSequenceHandler::AddSequence(SequenceData& data, int position) {
  sequenceDatas_.emplace(At(position), data);
}

void AnimationSequenceHandler::AddAnimSequence(AnimationSequence& animSeq, int index) {
  if (const auto step = At(index); step != sequenceDatas_.end()) (*step)->animation = animSeq;
}

void AnimationSequenceHandler::InitSequenceObject() {
  for (const Ref<SequenceData>& step : SequenceDatas()) step->Init();
}

void AnimationSequenceHandler::SkipAnimation() {
  for (const Ref<SequenceData>& step : SequenceDatas()) step->SkipAnimation();
}

void AnimationSequenceHandler::KillSequenceTween() {
  for (const Ref<SequenceData>& step : SequenceDatas()) step->KillTween();
}

void AnimationSequenceHandler::StartTween() {
  StopRoutines();
  if (!SequenceDatas().empty()) Start(StartSequence());
}

void AnimationSequenceHandler::OnDisable() {
  StopRoutines();
  isSequencePlaying_ = false;
}

Routine AnimationSequenceHandler::StartSequence() {
  isSequencePlaying_ = true;
  for (const Ref<SequenceData>& step : sequenceDatas_) step->InitWaitCallback();
  Tween previous;
  for (size_t i = 0, count = sequenceDatas_.size(); i < count; ++i) {
    const Ref<SequenceData> step = sequenceDatas_[i];
    if (step->wait) co_await previous;
    if (step->WaitsForSignal()) co_await Until([step] { return !step->WaitsForSignal(); });
    if (step->delay > 0) co_await Seconds(step->delay);
    previous = step->OnStartSequence();
  }
  co_await previous;
  isSequencePlaying_ = false;
  OnCompleteAllSequence.Raise();
}

}  // namespace ZelqPlugin::AnimTween
