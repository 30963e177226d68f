#pragma once

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// A tab of the tray: what the level offers of a category, or what the player owns of it.
class CanvasCategory final : public Component {
 public:
  Ref<Node> selectedSprite, ownedIcon;
  Ref<Image> canvasIcon;
  Ref<Text> myText;
  Color selectedColor, unSelectedColor;
  FIELDS(selectedSprite, ownedIcon, canvasIcon, myText, selectedColor, unSelectedColor)

  void initObject(MyGame::Category category, bool isShop);
  void setSelected(bool selected);
  void ReportTap() const;

 private:
  const char* reportedAs_ = "";
};
