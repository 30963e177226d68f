#pragma once

#include <string>
#include <vector>

#include "base/Event.h"
#include "ui/sequences/SequenceData.h"

namespace ZelqPlugin::AnimTween {

// Brings the parts of a screen in, one after the other. The steps stand beside it in the scene file:
//
//   <Node.AnimationSequenceHandler name="entrance">
//     <SequenceData animation="title" animationType="Scale" scaleTo="1 1" duration="0.3"/>
//     <SequenceData animation="note" animationType="Alpha" alphaTo="1" duration="0.2" wait="yes"/>
//     <RuntimeSequenceData sequencePosition="1" animationType="Scale" scaleTo="1 1" duration="0.2"/>
//   </Node.AnimationSequenceHandler>
class AnimationSequenceHandler final : public Component {
 public:
  // ---- Shared by all handlers
  // A target has got to its size or its place.
  static Event<AnimationSequence&> OnCompleteSequenceEvent;
  static Event<> OnCompleteAllSequence;
  // Screens raise it with the name of a signal.
  static Event<const std::string&> OnTriggerWaitCallback;

  // Puts every target where its step begins.
  void InitSequenceObject();
  // From the first step, also when a run is under way.
  void StartTween();
  // Puts every target where its step ends. What is moving goes on.
  void SkipAnimation();
  // Stops what is moving; those steps count as complete.
  void KillSequenceTween();
  FIELDS(InitSequenceObject, StartTween, SkipAnimation, KillSequenceTween)

  bool IsPlaying() const { return isSequencePlaying_; }

  // A prepared step for a node that was made while the game runs: a copy of the template of its index. Null:
  // there is no such template.
  SequenceData* AddRuntimeSequence(AnimationSequence& target);
  // Before the step of that position, or at the end.
  void AddSequence(SequenceData& data, int position);
  // Gives the step of that position another target.
  void AddAnimSequence(AnimationSequence& animSeq, int index);

 protected:
  void OnDisable() override;

 private:
  using Steps = std::vector<Ref<SequenceData>>;
  // Steps are gathered when first needed, which may be before the node was ever active.
  Steps& SequenceDatas();
  Steps::iterator At(int position);
  Routine StartSequence();

  Steps sequenceDatas_;
  std::vector<Ref<RuntimeSequenceData>> runtimeSequenceDatas_;
  bool gathered_ = false, isSequencePlaying_ = false;
};

}  // namespace ZelqPlugin::AnimTween
