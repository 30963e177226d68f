#include "base/AppSettings.h"

#include <charconv>
#include <map>
#include <mutex>

namespace AppSettings {
namespace {

std::map<std::string, std::string, std::less<>>& Values() {
  static std::map<std::string, std::string, std::less<>> values;
  return values;
}

// Workers read settings too.
std::mutex mutex;

}  // namespace

std::string Get(std::string_view key, std::string_view otherwise) {
  std::lock_guard lock(mutex);
  const auto found = Values().find(key);
  return found == Values().end() ? std::string(otherwise) : found->second;
}

double Number(std::string_view key, double otherwise) {
  const std::string text = Get(key);
  double number = otherwise;
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

bool Flag(std::string_view key, bool otherwise) {
  const std::string text = Get(key);
  if (text.empty()) return otherwise;
  return text == "1" || text == "on" || text == "yes" || text == "true";
}

void Set(std::string_view key, std::string_view value) {
  const std::string name{key};
  {
    std::lock_guard lock(mutex);
    Values().insert_or_assign(name, std::string(value));
  }
  Changed().Raise(name);
}

Event<const std::string&>& Changed() {
  static Event<const std::string&> changed;
  return changed;
}

}  // namespace AppSettings
