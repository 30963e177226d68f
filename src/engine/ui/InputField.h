#pragma once

#include <functional>
#include <string>

#include "base/Event.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/Text.h"

// A line that the player types.
class InputField : public Selectable {
 public:
  std::string text;
  int longest = 0;  // in characters; 0: any length
  Ref<Text> label;
  // Shown while nothing is typed.
  Ref<Node> hint;
  FIELDS(text, longest, label, hint)

  // Gets the text so far, the place and the character typed; answers the character to take, or 0.
  std::function<char32_t(const std::string& text, size_t place, char32_t typed)> filter;
  // At each edit, and when typing has ended.
  Event<const std::string&> changed, ended;

  void SetText(std::string_view newText);
  void SetTextQuietly(std::string_view newText);

  void BeginTyping();
  void EndTyping();
  bool typing() const;

  void OnTap(const Finger&) override;
};
