#include "engine/Component.h"

#include "base/Log.h"
#include "engine/World.h"

void Component::SetEnabled(bool enabled) {
  enabled_ = enabled;
  UpdateRunning();
}

void Component::Destroy() { World::DestroyLater(*this); }

void Component::UpdateRunning() {
  const bool shallRun = enabled_ && created_ && !gone() && node_->active();
  if (shallRun == running_) return;
  running_ = shallRun;
  ++World::changes_;
  const std::string& name = node_->name();
  if (shallRun)
    Guarded(name, [&] { OnEnable(); });
  else
    Guarded(name, [&] { OnDisable(); });
}
