#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/Fields.h"
#include "base/Ref.h"
#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/TimedCalls.h"

// Gives a node its looks or its behaviour; the only place where game code runs.
//
// Its steps, in this order: created (once, when its node is first active), enabled, started (once, before its
// first frame), frames, disabled, destroyed. All components of a scene are created and enabled before any is
// started. An error in a step is logged and ends that step only.
class Component : public Object {
 public:
  Node& node() const { return *node_; }
  bool enabled() const { return enabled_; }
  void SetEnabled(bool enabled);
  // Enabled, and its node is active with all its parents.
  bool running() const { return running_; }
  // Removes the component and leaves its node.
  void Destroy();

  template <class T>
  T* Get() const {
    return node().Get<T>();
  }

  // To be called by whoever has set listed fields by their names.
  void FieldsSet() {
    node().AskForLayout();
    if (created_) OnFieldsSet();
  }

  // ---- Routines: they end with the component, and when its node is deactivated
  // Runs the routine up to its first wait before returning.
  Running Start(Routine routine) { return Routines::Start(*this, std::move(routine)); }
  void StopRoutines() { Routines::StopAll(*this); }

  // ---- Timed calls: they go on while the node is inactive and end with the component
  template <class T>
  void After(float seconds, void (T::*operation)()) {
    TimedCalls::Add(*this, Bind(operation), seconds, 0);
  }
  template <class T>
  void Every(float firstSeconds, float period, void (T::*operation)()) {
    TimedCalls::Add(*this, Bind(operation), firstSeconds, period);
  }
  template <class T>
  void CancelCalls(void (T::*operation)()) {
    TimedCalls::Cancel(*this, Bind(operation));
  }
  void CancelCalls() { TimedCalls::CancelAll(*this); }

 protected:
  virtual void OnCreate() {}
  virtual void OnEnable() {}
  virtual void OnStart() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}

  // Listed fields were set from outside while it was in use: by a scene file that was saved, an animation,
  // the developer console.
  virtual void OnFieldsSet() {}

  // What a component doesn't override isn't called again; an override must not call these.
  virtual void OnFrame() { wants_ &= ~Frames; }
  virtual void OnLateFrame() { wants_ &= ~LateFrames; }
  virtual void OnFixedStep() { wants_ &= ~FixedSteps; }

  virtual void OnPause(bool /*paused*/) {}
  virtual void OnFocus(bool /*focused*/) {}
  virtual void OnQuit() {}

 private:
  friend class Node;
  friend class World;

  enum Wants : unsigned char { Frames = 1, LateFrames = 2, FixedSteps = 4 };

  template <class T>
  static Operation Bind(void (T::*operation)()) {
    return {std::bit_cast<Operation::Method>(operation), [](Component& component, Operation::Method method) {
              (static_cast<T&>(component).*std::bit_cast<void (T::*)()>(method))();
            }};
  }

  void UpdateRunning();

  Node* node_ = nullptr;
  const ComponentKind* kind_ = nullptr;
  bool enabled_ = true, running_ = false, created_ = false, started_ = false;
  unsigned char wants_ = Frames | LateFrames | FixedSteps;
};
