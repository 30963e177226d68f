#include "engine/World.h"

#include <algorithm>

#include "base/Clock.h"
#include "base/Log.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/TimedCalls.h"
#include "engine/Tween.h"
#include "engine/sound/Audio.h"

namespace {

constexpr double fixedStep = 0.02;

struct State {
  std::vector<Component*> components;  // every created one, in the order of creation; null where one has left
  std::vector<Ref<Node>> dyingNodes;
  std::vector<Ref<Component>> dyingComponents;
  std::vector<std::unique_ptr<Node>> buriedNodes;
  std::vector<std::unique_ptr<Component>> buriedComponents;
  double fixedTime = 0;
};

State& Now() {
  static State state;
  return state;
}

// What joins during the walk is walked too; what leaves is skipped.
template <class Step>
void ForEachComponent(Step step) {
  std::vector<Component*>& components = Now().components;
  for (size_t i = 0; i < components.size(); ++i) {
    if (components[i]) step(*components[i]);
  }
}

}  // namespace

Node& World::Root() {
  static Node root("World");
  root.active_ = true;
  return root;
}

void World::Join(Component& component) { Now().components.push_back(&component); }

void World::StartNew() {
  ForEachComponent([](Component& component) {
    if (component.started_ || !component.running_) return;
    component.started_ = true;
    Guarded(component.node().name(), [&] { component.OnStart(); });
  });
}

void World::Step() {
  const auto step = [](Component::Wants want, void (Component::*method)()) {
    ForEachComponent([&](Component& component) {
      if (!(component.wants_ & want) || !component.running_ || !component.started_) return;
      Guarded(component.node().name(), [&] { (component.*method)(); });
    });
  };

  StartNew();
  for (double& time = Now().fixedTime; time + fixedStep <= Clock::GameTime();) {
    time += fixedStep;
    step(Component::FixedSteps, &Component::OnFixedStep);
  }
  step(Component::Frames, &Component::OnFrame);
  Tweens::Advance();
  Routines::Continue();
  TimedCalls::CallDue();
  Tweens::Advance();
  step(Component::LateFrames, &Component::OnLateFrame);
}

void World::EndFrame() {
  Routines::ContinueAtEndOfFrame();
  State& now = Now();
  for (size_t i = 0; i < now.dyingNodes.size(); ++i) {
    if (const Ref<Node> node = now.dyingNodes[i]) node->DestroyNow();
  }
  now.dyingNodes.clear();
  for (size_t i = 0; i < now.dyingComponents.size(); ++i) {
    if (const Ref<Component> component = now.dyingComponents[i]) component->node().Detach(*component);
  }
  now.dyingComponents.clear();

  const bool anyLeft = !now.buriedNodes.empty() || !now.buriedComponents.empty();
  if (!anyLeft) return;
  std::erase_if(now.components, [](Component* component) { return !component || component->gone(); });
  now.buriedNodes.clear();
  now.buriedComponents.clear();
}

void World::Bury(std::unique_ptr<Node> node) { Now().buriedNodes.push_back(std::move(node)); }
void World::Bury(std::unique_ptr<Component> component) {
  Now().buriedComponents.push_back(std::move(component));
}
void World::DestroyLater(Node& node) { Now().dyingNodes.emplace_back(node); }
void World::DestroyLater(Component& component) { Now().dyingComponents.emplace_back(component); }

void World::Pause(bool paused) {
  Audio::SetAside(paused);
  ForEachComponent([&](Component& component) {
    if (component.running_) Guarded(component.node().name(), [&] { component.OnPause(paused); });
  });
}
void World::Focus(bool focused) {
  ForEachComponent([&](Component& component) {
    if (component.running_) Guarded(component.node().name(), [&] { component.OnFocus(focused); });
  });
}
void World::Quit() {
  ForEachComponent([](Component& component) {
    if (component.running_) Guarded(component.node().name(), [&] { component.OnQuit(); });
  });
}
