/*
 * Plays a clip by binding its tracks to nodes and component fields, then showing the clip's values
 * frame by frame and making the calls that lie between two frames. Play binds, shows the beginning
 * and makes the calls at zero; OnFrame carries on from there. A call can run anything, even start
 * another clip on this animator, so plays_ counts starts and stops, and CallUpTo compares it after
 * a call.
 */
#include "engine/motion/Animator.h"

#include <algorithm>
#include <cmath>

#include "base/Clock.h"
#include "engine/scenes/Blueprint.h"
#include "engine/ui/Decoration.h"

namespace {

const ComponentType<Animator> type;

// A clip names what it calls as scene files do.
struct ClipCall {
  Event<> raised;
  FIELDS(raised)
};

void CarryOut(const AnimationClip::Call& call, Node& node) {
  ClipCall made;
  const Blueprint::Setting setting{
      Blueprint::Setting::Kind::Event, 0, &made.Fields().fields[0], call.to, call.place, {}};
  const std::string mistake = setting.Apply(&made.raised, node);
  // A mistake is noted but doesn't stop the clip.
  if (!mistake.empty()) Mistakes().Add(call.place, mistake);
  made.raised.Raise();
}

Component* FindComponent(const Node& node, const ComponentKind* kind) {
  for (const auto& each : node.components()) {
    if (ComponentKind::Of(*each) == kind) return each.get();
  }
  return nullptr;
}

}  // namespace

void Animator::OnEnable() {
  if (!atStart.empty()) Play(atStart);
}

void Animator::Play(const std::string& clip) {
  // If there is no such clip, clip_ becomes null, and what has played stops without raising ended.
  clip_ = AnimationClip::Find(clips, clip);
  time_ = 0;
  ++plays_;
  if (!clip_) return;
  bound_ = Bind(*clip_);
  Show(0);
  // CallUpTo leaves out its lower bound; starting from 0 would miss the calls at 0.
  CallUpTo(-1, 0);
}

void Animator::SetBool(const std::string& clip, bool on) {
  // Switching on what plays already doesn't start it anew, and switching off a clip that isn't
  // playing leaves the current one alone.
  const bool plays = clip_ && clip_->name == clip;
  if (on && !plays) Play(clip);
  if (on || !plays) return;
  // Must come before Stop: the bound tracks point into the clip, which clip_ keeps alive.
  Show(0);
  Stop();
}

void Animator::Stop() {
  clip_ = nullptr;
  ++plays_;
}

std::vector<Animator::Bound> Animator::Bind(const AnimationClip& clip) {
  std::vector<Bound> all;
  for (const AnimationClip::Track& track : clip.tracks) {
    Node* target = track.of.empty() ? &node() : node().Find(track.of);
    // A plain name without a slash may also be found by FindBelow when it isn't a path from here.
    if (!target && track.of.find('/') == track.of.npos) target = node().FindBelow(track.of);
    Bound bound{&track, target, {}, {}, track.type->Make()};
    if (target && track.kind) {
      bound.component = FindComponent(*target, track.kind);
      if (bound.component) bound.field = FindField(*bound.component, track.field);
    }
    if (!target || (track.kind && !bound.field))
      Mistakes().Add(track.place, "below " + node().name() + " there is no \"" + track.of + "\"" +
                                      (track.kind ? " with " + track.kind->name : ""));
    else
      all.push_back(std::move(bound));
  }
  return all;
}

void Animator::OnFrame() {
  // A resting clip keeps its time and goes on from there. One with calls runs on, since others may
  // depend on them.
  if (!clip_ || (clip_->repeats && clip_->calls.empty() && Decoration::Rests(node()))) return;
  const float before = time_, length = clip_->seconds;
  time_ += Clock::DeltaTime();
  if (time_ < length) {
    Show(time_);
    CallUpTo(before, time_);
    return;
  }
  const bool repeats = clip_->repeats && length > 0;
  // With 0.8 seconds, going from 0.75 by 0.1 shows 0.05. The calls up to 0.8 come first, then
  // those from the beginning up to 0.05.
  if (repeats) time_ = std::fmod(time_, length);
  Show(repeats ? time_ : length);
  if (!CallUpTo(before, length)) return;
  if (repeats) {
    CallUpTo(-1, time_);
    return;
  }
  // Copied, as Stop lets go of the clip. Stopping before raising lets a listener play the next
  // clip without having it stopped here.
  const std::string name = clip_->name;
  Stop();
  ended.Raise(name);
}

bool Animator::CallUpTo(float from, float to) {
  // A call may replace clip_; this copy keeps the list alive while the loop runs over it.
  const std::shared_ptr<const AnimationClip> clip = clip_;
  const int play = plays_;
  for (const AnimationClip::Call& call : clip->calls) {
    if (call.at <= from || call.at > to) continue;
    CarryOut(call, node());
    if (gone() || plays_ != play) return false;
  }
  return true;
}

void Animator::Show(float time) {
  for (Bound& bound : bound_) {
    if (!bound.node || (bound.track->kind && !bound.component)) continue;
    const AnimationClip::Key* held = bound.track->ValueAt(time, bound.value.get());
    // Between two keys the value is set anew; a held key is set once, so others may change the
    // value while it holds.
    if (!held || held != bound.held) Set(bound);
    bound.held = held;
  }
}

void Animator::Set(const Bound& bound) {
  using Part = AnimationClip::NodePart;
  const void* value = bound.value.get();
  if (bound.component) {
    bound.track->type->Copy(bound.field.value(), value);
    return bound.component->FieldsSet();
  }
  Node& node = *bound.node;
  switch (bound.track->part) {
    case Part::Shift: return ShiftTo(node, *static_cast<const Vec2*>(value));
    case Part::Scale: return node.SetScale(*static_cast<const Vec3*>(value));
    // Turns the node in the plane; its other two angles become zero.
    case Part::Angle: return node.SetAngles({0, 0, *static_cast<const float*>(value)});
    case Part::Size: return node.SetSize(*static_cast<const Vec2*>(value));
    case Part::Active: return node.SetActive(*static_cast<const bool*>(value));
    case Part::None: return;
  }
}

// A node's own place is where it would be without this animator: whoever moves it meanwhile moves that.
void Animator::ShiftTo(Node& node, Vec2 by) {
  auto shift = std::ranges::find(shifts_, &node, [](const Shift& each) { return each.node.get(); });
  // Entries outlast their clip, so the next clip doesn't take a shifted place for the node's own.
  if (shift == shifts_.end()) shift = shifts_.insert(shift, {node, node.anchoredPosition(), {}});
  // With home 100 and shift 10 the node stands at 110. If it is found at 150, its home has become
  // 140, and a new shift of 20 puts it at 160.
  if (node.anchoredPosition() != shift->home + shift->by) shift->home = node.anchoredPosition() - shift->by;
  shift->by = by;
  node.SetAnchoredPosition(shift->home + by);
}
