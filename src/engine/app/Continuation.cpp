/*
 * Carries a run over into a fresh process image: StartAnew passes the state as JSON in the one
 * argument after --continue, and Of reads it back there.
 */
#include "engine/app/Continuation.h"

#include <stdexcept>
#include <string_view>
#include <system_error>

#include <fcntl.h>
#include <linux/close_range.h>
#include <unistd.h>

namespace {

constexpr const char* option = "--continue";

}  // namespace

void Continuation::StartAnew() const {
  const std::string json = ToJson(*this);
  // Connections and files of the old life must not reach into the new one.
  close_range(3, ~0u, CLOSE_RANGE_CLOEXEC);
  // On success this never returns and the process id stays the same; the throw below is reached
  // only when it fails.
  execl("/proc/self/exe", "game", option, json.c_str(), nullptr);
  throw std::system_error(errno, std::generic_category(), "the game could not be started again");
}

Continuation Continuation::Of(int count, const char* const* arguments) {
  Continuation run;
  if (count == 3 && std::string_view(arguments[1]) == option) {
    if (!FromJson(run, arguments[2])) throw std::invalid_argument("what follows --continue is damaged");
  } else {
    run.options = RunOptions::Of(count, arguments);
  }
  return run;
}
