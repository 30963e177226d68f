#pragma once

#include <string>
#include <utility>

// What came of an attempt: a value, or the reason why there is none.
template <class T>
class Result {
 public:
  Result(T value) : value_(std::move(value)), good_(true) {}
  static Result Failure(std::string why) {
    Result failure;
    failure.error_ = std::move(why);
    return failure;
  }

  explicit operator bool() const { return good_; }
  const std::string& error() const { return error_; }
  T& operator*() { return value_; }
  const T& operator*() const { return value_; }
  T* operator->() { return &value_; }
  const T* operator->() const { return &value_; }

 private:
  Result() = default;

  T value_{};
  std::string error_;
  bool good_ = false;
};
