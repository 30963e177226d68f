#pragma once

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Image.h"

// A category's icon with a mark that tells whether the model wears something of it.
class ItemPrefab final : public Component {
 public:
  Ref<Image> m_itemIcon;
  Ref<Node> m_blipIcon, m_tickIcon;
  Ref<Node> m_grayTickIcon;  // not styled yet, and no warning either
  FIELDS(m_itemIcon, m_blipIcon, m_tickIcon, m_grayTickIcon)

  // With the tick or the warning.
  void SetItemPrefab(SpritePointer itemIconSprite, bool isTick);
  // With the grey tick, until `UpdateIconStatus` has it look at what is worn.
  void SetItemPrefab(SpritePointer itemIconSprite, MyGame::Category category);
  void UpdateIconStatus();

 private:
  void ShowOnly(const Node& mark);

  MyGame::Category m_category = MyGame::Category::None;
};
