#pragma once

#include <map>
#include <string>

#include "base/Event.h"
#include "devtools/modeltools/LayoutStore.h"
#include "engine/References.h"
#include "engine/graphics/SpriteRenderer.h"

namespace Zelq::ModelTools {

// An item's pictures; the last two only where its record names them.
struct ItemPictures {
  SpritePointer sprite, back = {}, mask = {};
};

// The layout tool's model. It wears one item of each category where the item's record says, and of all that
// it wears one back picture and one mask.
class CharacterHandler final : public Component {
 public:
  MyGame::CharacterPose modelId = MyGame::CharacterPose::brd_a;
  Vec3 modelPosition;
  float scaleIphoneX = 1, scaleIphone = 1, scaleIpad = 0.9f;
  Ref<SpriteRenderer> m_bodySprite, m_hairSprite, m_eyesSprite, m_lipsSprite, m_shoesSprite,
      m_undergarmentTopSprite, m_undergarmentBottomSprite;
  Maybe<SpriteRenderer> m_wheelchairSprite;
  // The mask's own shape is drawn only when the designer asks for it.
  Ref<SpriteRenderer> m_layerItem, m_maskItem;
  // What a close-up looks at.
  Ref<Node> face;
  FIELDS(modelId, modelPosition, scaleIphoneX, scaleIphone, scaleIpad, m_bodySprite, m_hairSprite,
         m_eyesSprite, m_lipsSprite, m_shoesSprite, m_undergarmentTopSprite, m_undergarmentBottomSprite,
         m_wheelchairSprite, m_layerItem, m_maskItem, face)

  // An item was put on or taken off. Its renderer; null for the skin, and for what is gone.
  Event<MyGame::Category, SpriteRenderer*> OnItemChanged;
  Event<bool> OnMaskAppliedEvent;

  // Shows it, undressed.
  void InitCharacter(LayoutStore& layouts);
  void SetDefaultSkin(SpritePointer skin);
  void ResetToDefault();

  void ApplyItem(MyGame::Category category, const ItemPictures& pictures);
  void RemoveItem(MyGame::Category category);
  // The back picture and the mask go along with the item that they belong to.
  void FollowItem(MyGame::Category category);

  // Null, and empty: nothing of it is worn. The skin has a name, but can't be edited.
  SpriteRenderer* GetItem(MyGame::Category category) const;
  std::string GetItemName(MyGame::Category category) const;

 private:
  void ShowSkin(SpritePointer skin);
  void Place(Node& placed, const OutfitInfo* record) const;
  void ApplyLayerItem(MyGame::Category category, SpritePointer back, const OutfitInfo* record);
  void ApplyMaskItem(MyGame::Category category, SpritePointer mask, const OutfitInfo* record);
  void SetMask(SpritePointer mask);
  void Settle();
  Material MaterialOf(MyGame::Category category) const;

  LayoutStore* layouts_ = nullptr;
  std::map<MyGame::Category, Ref<SpriteRenderer>> characterBodyParts_;
  SpritePointer m_defaultSkin_;
  MyGame::Category backOwner_ = MyGame::Category::None, maskOwner_ = MyGame::Category::None;
};

}  // namespace Zelq::ModelTools
