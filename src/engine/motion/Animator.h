#pragma once

#include <memory>
#include <string>
#include <vector>

#include "base/Event.h"
#include "engine/Component.h"
#include "engine/SceneEvents.h"
#include "engine/motion/AnimationClip.h"

// Plays clips, by their names, on its node and what lies below. Switched off, it stands still where it is.
class Animator : public Component {
 public:
  std::string clips;                // the file that they are in: "animations/GiftBox"
  std::string atStart;              // plays whenever the node appears; empty: none
  Event<const std::string&> ended;  // with the name of the clip; one that repeats never ends
  FIELDS(clips, atStart, ended, Play)

  // From its beginning, which shows at once; what has played before stops where it is.
  void Play(const std::string& clip);
  // While it is on, the clip of that name plays; then everything stands as at the clip's beginning.
  void SetBool(const std::string& clip, bool on);
  void Stop();

  bool playing() const { return clip_ != nullptr; }

 protected:
  void OnEnable() override;
  void OnFrame() override;

 private:
  struct Bound {
    const AnimationClip::Track* track;
    Ref<Node> node;
    Ref<Component> component;
    FoundField field;
    std::shared_ptr<void> value;
    const AnimationClip::Key* held = nullptr;  // shown last, and left alone until something changes
  };
  struct Shift {
    Ref<Node> node;
    Vec2 home, by;
  };

  std::vector<Bound> Bind(const AnimationClip& clip);
  void Show(float time);
  void Set(const Bound& bound);
  void ShiftTo(Node& node, Vec2 by);
  // What the clip calls behind one moment and up to another. False: it plays something else now.
  bool CallUpTo(float from, float to);

  std::shared_ptr<const AnimationClip> clip_;
  std::vector<Bound> bound_;
  std::vector<Shift> shifts_;
  float time_ = 0;
  int plays_ = 0;  // how often something began or was stopped
};
