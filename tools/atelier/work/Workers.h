#pragma once

#include <functional>
#include <type_traits>
#include <vector>

// Does the work for 0 to count - 1 on all cores. The first error is thrown once all threads have stopped.
void InParallel(size_t count, const std::function<void(size_t)>& work);

// The results for all inputs, in their order.
template <typename Input, typename Function>
auto MapInParallel(const std::vector<Input>& inputs, const Function& function) {
  std::vector<std::invoke_result_t<Function, const Input&>> results(inputs.size());
  InParallel(inputs.size(), [&](size_t i) { results[i] = function(inputs[i]); });
  return results;
}
