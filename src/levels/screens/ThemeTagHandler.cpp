#include "levels/screens/ThemeTagHandler.h"

#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "levels/Mode.h"
#include "levels/NewThemeLevelsSO.h"
#include "ui/TextLocalization.h"

static const ComponentType<ThemeTagHandler> type;

void ThemeTagHandler::HandleThemeTag(GameMode mode, int levelId) {
  const NewThemeLevelsSO& themes = Zelq::GameManager::m_newThemeLevelsSO;
  const CatalogueRow row = Mode::Of(mode).Row(levelId);
  const std::string& theme = row.catalogue.EventType(row.id);
  const bool isNew = themes.isNewThemeLevel(mode, levelId);
  themeTag->SetActive(!isNew);
  newTag->SetActive(isNew);
  if (isNew)
    TextLocalization::GetText(themes.GetLocalizeKey(theme), themeNameText.get());
  else
    TextLocalization::GetText(theme, m_themeName.get());
}
