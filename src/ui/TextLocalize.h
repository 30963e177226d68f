#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/ui/Text.h"

// Keeps a label in the player's language.
class TextLocalize : public Component {
 public:
  // Empty: the label's own text is the key.
  std::string key;
  bool toUpper = false;
  bool donotUseIt = false;
  // For labels whose Arabic text would be too small or too large.
  bool scaleArabicText = false;
  float scaleArabicValue = 1;
  FIELDS(key, toUpper, donotUseIt, scaleArabicText, scaleArabicValue)

  void OnLocalize();
  // An empty text leaves the label as it is.
  void SetValue(std::string_view text);

  // For a text that code puts together: it is put together again in each new language, for as long as nobody
  // has written anything else on the label.
  static void Follow(Text& label, std::function<std::string()> words);

  // ---- Texts with numbers in them: "{0}" and "{1}"
  // The label's own text is the pattern.
  static void LocalizedText(Text& box, std::string_view a, std::string_view b);
  static void manageLocalizedText(Text& box, std::string_view a);
  // The key's text is the pattern; an `amount2` below 0 is none.
  static void manageLocalizedText(Text& box, int amount, std::string_view textKey, int amount2);

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnFieldsSet() override { OnLocalize(); }
};
