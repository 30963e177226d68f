/*
 * Keeps listeners in one list and calls those whose message matches, in the order they were added.
 * An entry lasts until Remove, the end of its owner or the next loaded scene, when DropListeners
 * clears what earlier frames added, except for permanent messages.
 */
#include "engine/Messenger.h"

#include <algorithm>
#include <set>
#include <vector>

#include "base/Clock.h"
#include "base/Log.h"
#include "engine/Scenes.h"

namespace Messenger {
namespace {

struct Entry {
  std::string message;
  Ref<const Object> owner;
  Listener listener;
  int64_t addedIn;  // frame
};

std::vector<Entry> entries;
std::set<std::string, std::less<>> permanent;

// A new scene's components already listen when it reports that it is loaded; they were added in this frame.
void DropListeners() {
  std::erase_if(entries, [](const Entry& entry) {
    return entry.addedIn < Clock::FrameCount() && !permanent.contains(entry.message);
  });
}

}  // namespace

void Add(std::string_view message, const Object& owner, Listener listener) {
  // The initialiser runs once, at the first Add; before that there are no entries to drop.
  static const bool watchingScenes = [] {
    Scenes::Loaded().AddForever([](const std::string&) { DropListeners(); });
    return true;
  }();
  (void)watchingScenes;
  // Broadcast skips entries whose owner has ended; this clears them out, so they don't pile up.
  std::erase_if(entries, [](const Entry& entry) { return !entry.owner; });
  entries.push_back({std::string(message), owner, std::move(listener), Clock::FrameCount()});
}

void Remove(std::string_view message, const Object& owner) {
  std::erase_if(entries,
                [&](const Entry& entry) { return entry.message == message && entry.owner == &owner; });
}

void MarkPermanent(std::string_view message) { permanent.emplace(message); }

void Broadcast(std::string_view message, const std::string& text) {
  // A listener may add or remove entries, which would upset a loop over the list itself. One
  // removed meanwhile is still called this time, one added isn't.
  std::vector<Entry> asItWas;
  std::copy_if(entries.begin(), entries.end(), std::back_inserter(asItWas),
               [&](const Entry& entry) { return entry.message == message; });
  for (const Entry& entry : asItWas) {
    if (entry.owner) Guarded(message, [&] { entry.listener(text); });
  }
}

}  // namespace Messenger
