#include "base/AppSettings.h"

#include <charconv>
#include <map>
#include <mutex>
#include <stdexcept>

namespace AppSettings {
namespace {

std::map<std::string, std::string, std::less<>>& Values() {
  static std::map<std::string, std::string, std::less<>> values;
  return values;
}

std::map<std::string_view, bool (*)(std::string_view)>& KnownKeys() {
  static std::map<std::string_view, bool (*)(std::string_view)> keys;
  return keys;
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

Known::Known(std::initializer_list<std::string_view> keys, bool (*accepts)(std::string_view)) {
  for (const std::string_view key : keys) KnownKeys().emplace(key, accepts);
}

void Check(std::string_view key, std::string_view value) {
  for (const auto& [known, accepts] : KnownKeys()) {
    const bool isIt =
        known.ends_with('*') ? key.starts_with(known.substr(0, known.size() - 1)) : key == known;
    if (!isIt) continue;
    if (!accepts || accepts(value)) return;
    throw std::invalid_argument("the setting " + std::string(key) + " can't be \"" + std::string(value) +
                                '"');
  }
  throw std::invalid_argument("there is no setting \"" + std::string(key) + '"');
}

std::string Help() {
  std::string help =
      "\nSettings for --set. A service can be told to fail, to refuse, to answer late:7 (seconds) or "
      "never:\n";
  std::string family;
  for (const auto& [key, accepts] : KnownKeys()) {
    const std::string_view first = key.substr(0, key.find('.'));
    help += first == family ? " " : "\n  ";
    help += key;
    family = first;
  }
  return help + "\n";
}

Event<const std::string&>& Changed() {
  static Event<const std::string&> changed;
  return changed;
}

}  // namespace AppSettings
