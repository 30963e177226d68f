#pragma once

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

// What a button of the side panel tells of its categories: mandatory, dressed, or still missing.
class MandatoryMarks final : public Component {
 public:
  Ref<Node> m_glowImage, manItemSelected, manItemNotSelected;
  FIELDS(m_glowImage, manItemSelected, manItemNotSelected)

  // `warns`: the player has been told that something is missing.
  void Show(bool isMandatory, bool isDressed, bool warns);
};

// A category's button in the side panel.
class CanvasOptions final : public Component {
 public:
  Ref<Node> selectedSprite;
  Ref<Image> icon;
  FIELDS(selectedSprite, icon)

  void InitObject(MyGame::Category category);
  MyGame::Category getMe() const { return myCat; }
  void setSelected(bool selected);

 private:
  MyGame::Category myCat = MyGame::Category::None;
};
