#include "analytics/Vocabulary.h"

#include "base/EnumNames.h"

template <class E>
static std::string Word(E value) {
  std::string_view name = NameOf(value);
  if (name.empty()) return std::to_string(static_cast<int>(value));
  if (name.back() == '_') name.remove_suffix(1);  // the member's name would be a word of the language
  return std::string(name);
}

std::string WordFor(GameScreen screen) { return Word(screen); }
std::string WordFor(ButtonName button) { return Word(button); }
std::string WordFor(GameAction action) { return Word(action); }
std::string WordFor(GameItemCategory category) { return Word(category); }
std::string WordFor(GameItemState state) { return Word(state); }
std::string WordFor(MiniGameStatus status) { return Word(status); }
std::string WordFor(InGameEvent event) { return Word(event); }
std::string WordFor(AdType type) { return Word(type); }
std::string WordFor(AdStatus status) { return Word(status); }
