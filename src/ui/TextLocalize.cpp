#include "ui/TextLocalize.h"

#include "base/Format.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

namespace {

class ComposedText final : public Component {
 public:
  void Show(std::function<std::string()> words) {
    words_ = std::move(words);
    Get<Text>()->SetText(shown_ = words_());
  }

 protected:
  void OnCreate() override {
    TextLocalization::LocalizationChanged.Add(*this, &ComposedText::Renew);
    Renew();
  }

 private:
  void Renew() {
    if (words_ && Get<Text>()->text == shown_) Get<Text>()->SetText(shown_ = words_());
  }

  std::function<std::string()> words_;
  std::string shown_;
};

const ComponentType<TextLocalize> type;
const ComponentType<ComposedText> composedType;

}  // namespace

void TextLocalize::Follow(Text& label, std::function<std::string()> words) {
  if (auto* byKey = label.Get<TextLocalize>()) byKey->donotUseIt = true;
  label.node().GetOrAdd<ComposedText>().Show(std::move(words));
}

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
  Follow(box, [=, key = std::string(textKey)] {
    const std::string pattern = TextLocalization::Get(key);
    return amount2 < 0 ? Format(pattern, amount) : Format(pattern, amount, amount2);
  });
}
