#include "ui/TextLocalize.h"

#include "base/Format.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

static const ComponentType<TextLocalize> type;

void TextLocalize::OnCreate() {
  if (!donotUseIt) TextLocalization::LocalizationChanged.Add(*this, &TextLocalize::OnLocalize);
}
void TextLocalize::OnEnable() { OnLocalize(); }
void TextLocalize::OnStart() { OnLocalize(); }

void TextLocalize::OnLocalize() {
  const auto* label = Get<Text>();
  if (donotUseIt || !label) return;
  if (key.empty()) key = label->text;
  if (key.empty()) return;
  SetValue(TextLocalization::Get(key));
  const bool arabic = Contains(TextLocalization::CurrentLanguage(), "Arabic");
  if (arabic && scaleArabicText) node().SetScale({scaleArabicValue, scaleArabicValue, scaleArabicValue});
}

void TextLocalize::SetValue(std::string_view text) {
  if (text.empty()) return;
  if (auto* label = Get<Text>()) label->SetText(toUpper ? ToUpper(text) : std::string(text));
}

void TextLocalize::LocalizedText(Text& box, std::string_view a, std::string_view b) {
  box.SetText(Format(box.text, a, b));
}
void TextLocalize::manageLocalizedText(Text& box, std::string_view a) { box.SetText(Format(box.text, a)); }
void TextLocalize::manageLocalizedText(Text& box, int amount, std::string_view textKey, int amount2) {
  const std::string pattern = TextLocalization::Get(textKey);
  box.SetText(amount2 < 0 ? Format(pattern, amount) : Format(pattern, amount, amount2));
}
