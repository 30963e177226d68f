#pragma once

#include <cstddef>
#include <functional>

namespace sound {

// Does the work for 0 to count - 1 on all cores. The first error is thrown once all threads have stopped.
void InParallel(size_t count, const std::function<void(size_t)>& work);

}  // namespace sound
