#include "core/helpers/Yielder.h"

#include <string>
#include <utility>

#include "engine/ComponentKind.h"
#include "engine/Scenes.h"

namespace {
const ComponentType<Yielder> type;
constexpr std::string_view onceOnly = "Yielder";
}  // namespace

Tween Yielder::InvokeAfterYield(Action action, float delay) {
  return Wait(delay).InRealTime().Called(onceOnly).OnEnd(std::move(action));
}

void Yielder::InvokeRepeatingAfterYield(Action action, float initialDelay, float repeatRate,
                                        std::string_view id) {
  Wait(initialDelay).InRealTime().OnEnd([action = std::move(action), repeatRate, name = std::string(id)] {
    CreateRepeatingCall(action, repeatRate, name);
  });
}

void Yielder::CreateRepeatingCall(Action action, float repeatRate, std::string_view id) {
  Wait(repeatRate).Times(-1).Called(id).OnLoop(std::move(action));
}

void Yielder::CancelRepeatingCall(std::string_view id) { Tweens::StopCalled(id); }

void Yielder::OnEnable() { Scenes::Loaded().Add(*this, &Yielder::OnSceneLoaded); }
void Yielder::OnDisable() { Scenes::Loaded().Remove(*this, &Yielder::OnSceneLoaded); }
void Yielder::OnSceneLoaded(const std::string&) { Tweens::StopCalled(onceOnly); }
void Yielder::OnQuit() { Tweens::StopCalled(onceOnly); }
