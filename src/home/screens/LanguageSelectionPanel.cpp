#include "home/screens/LanguageSelectionPanel.h"

#include "analytics/catalogue/ProfileEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/LevelLoader.h"
#include "core/data/GameVariables.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "home/screens/HomepagePopupHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

using MyGame::Languages;
using Player = ZelqPlayerState;

static const ComponentType<LanguageSelectionPanel> type;

// The texts' columns are in the order of the languages.
static std::string OwnNameOf(Languages language) {
  return TextLocalization::Get("language_name", static_cast<int>(language));
}

void LanguageSelectionPanel::ShowPanel() {
  for (size_t i = m_languageButtonList_.size(); i < TextLocalization::AvailableLanguages.size(); ++i)
    AddButton(static_cast<Languages>(i));
  box->Show();
  ToggleLanguages();
}

void LanguageSelectionPanel::AddButton(Languages language) {
  Node& button = Resources::Instantiate("LanguageButton", *m_languagePanel);
  button.SetName(std::string(NameOf(language)));
  button.GetBelow<Text>(true)->SetText(OwnNameOf(language));
  button.Get<Toggle>()->chosen.Add(*this, [this, language] { OnLanguageSelected(language); });
  m_languageButtonList_.emplace_back(*button.Get<Toggle>());
}

void LanguageSelectionPanel::ToggleLanguages() {
  const auto current = static_cast<size_t>(*Player::CurrentLanguage);
  if (current < m_languageButtonList_.size()) m_languageButtonList_[current]->SetOnQuietly(true);
}

void LanguageSelectionPanel::OnLanguageSelected(Languages selectedLang) {
  if (selectedLang == *Player::CurrentLanguage) return;
  m_languageSelected_ = selectedLang;
  chosenName->SetText(OwnNameOf(selectedLang));
  m_languageAlertPanel->Show();
}

void LanguageSelectionPanel::OnClickOkButton() {
  m_languageAlertPanel->Hide();
  HidePanel();
  ChangeLanguage(m_languageSelected_);
  RefreshWhatLiesBelow();
}

void LanguageSelectionPanel::OnClickNoButton() {
  ToggleLanguages();
  m_languageAlertPanel->Hide();
}

void LanguageSelectionPanel::OnClickCloseButton() {
  ZelqFireBaseEvents::DisplayLanguageBox("close");
  HidePanel();
}

void LanguageSelectionPanel::ChangeLanguage(Languages langSelected) {
  ZelqFireBaseEvents::LogLanguageChange(GameAction::change_language, NameOf(*Player::CurrentLanguage),
                                        MyGame::GameVariables::GetLanguageName(langSelected));
  Player::CurrentLanguage = langSelected;
  ZelqGameConstants::ChangedLanguage = true;
  TextLocalization::SelectLanguage(NameOf(langSelected));
  Player::Save(false);
}

// A level and a result stay as they are, with all that is in hand.
void LanguageSelectionPanel::RefreshWhatLiesBelow() {
  if (BackKey::IsTaken(BackRank::EndScreen) || BackKey::IsTaken(BackRank::ScoreHandler))
    return LevelLoader::UnloadAdditive(Strings::SCENE_SETTINGS);
  if (BackKey::IsTaken(BackRank::InGame)) return;
  HomepagePopupHandler::onLanguageChanged = true;
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
}
