#pragma once

#include "engine/ui/Button.h"
#include "minigames/wordconnect/screens/LetterWheel.h"

// The entries of the word puzzle's two lists.
namespace ZelqPlugin::WordConnect {

class ClickableListItem : public Component {
 public:
  std::vector<Ref<Graphic>> coloredGraphics;
  FIELDS(coloredGraphics, OnClick)

  std::function<void()> OnListItemClicked;
  void OnClick() { OnListItemClicked(); }

 protected:
  void SetColor(Color packColor);
};

class CategoryItemUI final : public ClickableListItem {
 public:
  Ref<Text> categoryNameText, numberOfLevelsText;
  Ref<Node> playIcon, lockedIcon, completedIcon;
  FIELDS(categoryNameText, numberOfLevelsText, playIcon, lockedIcon, completedIcon)

  void Setup(const PackInfo& packInfo, const CategoryInfo& categoryInfo);
};

class PackItemUI final : public Component {
 public:
  Ref<Text> displayNameText;
  Ref<Graphic> packRibbon;
  Ref<CategoryItemUI> categoryItemUI;
  FIELDS(displayNameText, packRibbon, categoryItemUI)

  void Setup(const PackInfo& packInfo, const std::function<void(const CategoryInfo&)>& OnCategorySelected);

 private:
  ObjectPool<CategoryItemUI> pool_;
};

// A level, with its wheel in small.
class LevelItemUI final : public ClickableListItem {
 public:
  Ref<Text> displayNameText;
  Ref<Node> lockedIndicator, completedIndicator;
  Ref<LetterUI> levelPreview;
  float previewRadius = 64;
  FIELDS(displayNameText, lockedIndicator, completedIndicator, levelPreview, previewRadius)

  void Setup(const PackInfo& packInfo, const LevelData& level);

 private:
  void ShowLetters(const std::string& letters);

  ObjectPool<LetterUI> pool_;
};

// "LEVEL 12", in the player's language.
std::string LevelTitle(int gameLevelNumber);

}  // namespace ZelqPlugin::WordConnect
