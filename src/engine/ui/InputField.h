#pragma once

#include <functional>
#include <string>

#include "engine/ui/Selectable.h"
#include "engine/ui/Text.h"

// Takes what the player types.
class InputField : public Selectable {
 public:
  std::string text;
  int longest = 0;  // in characters; 0: any length
  // Return begins a new line, and doesn't end the typing.
  bool manyLines = false;
  Ref<Text> label;
  // Shown while nothing is typed.
  Maybe<Node> hint;
  // Shown while it is typed into.
  Maybe<Node> typingMark;
  // At each edit, and when typing has ended.
  Event<const std::string&> changed, ended;
  FIELDS(text, longest, manyLines, label, hint, typingMark, changed, ended)

  // Gets the text so far, the place and the character typed; answers the character to take, or 0.
  std::function<char32_t(const std::string& text, size_t place, char32_t typed)> filter;

  InputField() { squeeze = 0; }

  void SetText(std::string_view newText);
  void SetTextQuietly(std::string_view newText);

  void BeginTyping();
  void EndTyping();
  bool typing() const { return typing_; }

  void EndDrawing(Painter& painter) override;

 protected:
  void OnCreate() override;
  void OnDisable() override { EndTyping(); }
  void OnFieldsSet() override { ShowText(); }
  void OnFrame() override;
  void Tapped(const Finger& finger) override;

 private:
  void Type(const std::string& typed);
  bool Press(std::string_view key);
  void Erase(size_t from, size_t to);
  void ShowText();
  void KeepCaretInView();

  bool typing_ = false;
  size_t caret_ = 0;  // in bytes
  double caretMovedAt_ = 0;
};
