#include "engine/Scenes.h"

#include <algorithm>
#include <iterator>
#include <utility>
#include <vector>

#include "base/Log.h"
#include "engine/World.h"
#include "engine/input/Presses.h"
#include "engine/scenes/Blueprints.h"

namespace {

struct Asked {
  enum class What { Load, LoadAdditive, Unload };
  What what;
  std::string name;
  Scenes::Opening opening;
  Ref<const Node> top = {};  // of the one to be closed, when it goes by that
};

struct Scene {
  std::string name;
  Ref<Node> top;
};

struct State {
  std::vector<Asked> asked;
  std::vector<Scene> loaded;
  std::string active;
  std::vector<SpritePointer> prepared;  // held until a scene opens
  Event<const std::string&> whenLoaded, whenUnloaded;
};

State& Now() {
  static State state;
  return state;
}

void Close(const Scene& scene) {
  if (scene.top) scene.top->DestroyNow();
  Presses::Changed();
  Now().whenUnloaded.Raise(scene.name);
}

void Open(const Asked& asked) {
  const std::shared_ptr<const Blueprint> blueprint = Blueprints::OfScene(asked.name);
  if (!blueprint) {
    LogError("the scene \"" + asked.name + "\" can't be opened: its file is missing or broken");
    return asked.opening.Fail("the file is missing or broken");
  }
  if (asked.what == Asked::What::Load) {
    for (const Scene& each : std::exchange(Now().loaded, {})) Close(each);
    Now().active = asked.name;
  }
  const Ref<Node> top = blueprint->Build(World::Root());
  Now().loaded.push_back({asked.name, top});
  blueprint->Activate(*top);
  Presses::Changed();
  Now().whenLoaded.Raise(asked.name);
  asked.opening.Finish(top);
}

void Unload(const Asked& asked) {
  std::vector<Scene>& loaded = Now().loaded;
  const auto found = std::find_if(loaded.begin(), loaded.end(), [&](const Scene& each) {
    return asked.name.empty() ? each.top && each.top.get() == asked.top.get() : each.name == asked.name;
  });
  if (found == loaded.end()) {
    if (!asked.name.empty()) LogWarning("the scene \"" + asked.name + "\" was to be closed, but isn't open");
    return;
  }
  const Scene scene = std::move(*found);
  loaded.erase(found);
  Close(scene);
}

Scenes::Opening Ask(Asked::What what, std::string_view name) {
  Presses::Changed();  // a second finger mustn't open it again
  if (what != Asked::What::Unload) Scenes::Prepare(name);
  return Now().asked.emplace_back(what, std::string(name), Scenes::Opening()).opening;
}

}  // namespace

Scenes::Opening Scenes::Load(std::string_view name) { return Ask(Asked::What::Load, name); }
Scenes::Opening Scenes::LoadAdditive(std::string_view name) { return Ask(Asked::What::LoadAdditive, name); }
void Scenes::Unload(std::string_view name) { Ask(Asked::What::Unload, name); }
void Scenes::Unload(const Node& top) {
  Ask(Asked::What::Unload, {});
  Now().asked.back().top = top;
}

void Scenes::Prepare(std::string_view name) {
  const std::shared_ptr<const Blueprint> blueprint = Blueprints::OfScene(name);
  if (blueprint) std::ranges::copy(blueprint->Pictures(), std::back_inserter(Now().prepared));
}

bool Scenes::CarryOut() {
  Blueprints::FollowFiles();
  bool opens = false;
  // What is asked for meanwhile waits for the next frame.
  for (const Asked& asked : std::exchange(Now().asked, {})) {
    if (asked.what == Asked::What::Unload) {
      ::Unload(asked);
    } else {
      Open(asked);
      opens = true;
    }
  }
  if (opens) Now().prepared.clear();
  return opens;
}

bool Scenes::AreReplaced() {
  return std::ranges::any_of(Now().asked, [](const Asked& each) { return each.what == Asked::What::Load; });
}

bool Scenes::IsLoaded(std::string_view name) { return Find(name) != nullptr; }
const std::string& Scenes::Active() { return Now().active; }

Node* Scenes::Find(std::string_view name) {
  for (const Scene& each : Now().loaded) {
    if (each.name == name && each.top) return each.top.get();
  }
  return nullptr;
}

void Scenes::Keep(Node& node) { node.SetParent(World::Root()); }

Event<const std::string&>& Scenes::Loaded() { return Now().whenLoaded; }
Event<const std::string&>& Scenes::Unloaded() { return Now().whenUnloaded; }
