#pragma once

#include <vector>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "ui/popups/ScreenPopup.h"

// Lists every language by its own name, and changes to one after asking once more. Labels follow by
// themselves: `TextLocalization::LocalizationChanged`.
class LanguageSelectionPanel final : public Component {
 public:
  Ref<ScreenPopup> box, m_languageAlertPanel;
  Ref<Node> m_languagePanel;
  Ref<Text> chosenName;

  void ShowPanel();
  void HidePanel() { box->Hide(); }

  void OnClickOkButton();
  void OnClickNoButton();
  void OnClickCloseButton();

  FIELDS(box, m_languageAlertPanel, m_languagePanel, chosenName, OnClickOkButton, OnClickNoButton,
         OnClickCloseButton)

 private:
  void AddButton(MyGame::Languages language);
  void ToggleLanguages();
  void OnLanguageSelected(MyGame::Languages selectedLang);
  void ChangeLanguage(MyGame::Languages langSelected);
  void RefreshWhatLiesBelow();

  std::vector<Ref<Toggle>> m_languageButtonList_;  // in the order of the languages
  MyGame::Languages m_languageSelected_ = MyGame::Languages::English;
};
