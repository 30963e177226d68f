#pragma once

#include <string>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Text.h"

// Names a level's theme. A theme that is new wears gold.
class ThemeTagHandler final : public Component {
 public:
  Ref<Node> themeTag, newTag;
  Ref<Text> m_themeName, themeNameText;
  FIELDS(themeTag, newTag, m_themeName, themeNameText)

  void HandleThemeTag(GameMode mode, int levelId);
  bool IsNewTheme() const { return newTag->activeSelf(); }
};
