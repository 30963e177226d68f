#include "engine/TimedCalls.h"

#include <vector>

#include "base/Clock.h"
#include "base/Log.h"
#include "engine/Component.h"

namespace TimedCalls {
namespace {

struct Call {
  Ref<Component> owner;
  Operation operation;
  double dueAt;
  float period;
};

std::vector<Call> calls;
constexpr double hair = 1e-6;

}  // namespace

void Add(Component& owner, Operation operation, float seconds, float period) {
  calls.push_back({owner, operation, Clock::GameTime() + seconds, period});
}

void Cancel(const Component& owner, Operation operation) {
  for (Call& call : calls) {
    if (call.owner == &owner && call.operation == operation) call.owner = {};
  }
}

void CancelAll(const Component& owner) {
  for (Call& call : calls) {
    if (call.owner == &owner) call.owner = {};
  }
}

void CallDue() {
  const size_t count = calls.size();  // what is added meanwhile waits for the next frame
  for (size_t i = 0; i < count; ++i) {
    if (!calls[i].owner || calls[i].dueAt > Clock::GameTime() + hair) continue;
    const Call call = calls[i];
    if (call.period > 0)
      calls[i].dueAt += call.period;
    else
      calls[i].owner = {};
    Guarded("a timed call", [&] { call.operation.call(*call.owner, call.operation.method); });
  }
  std::erase_if(calls, [](const Call& call) { return !call.owner; });
}

}  // namespace TimedCalls
