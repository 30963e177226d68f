#pragma once

#include <string>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"

struct OutfitInfo;

namespace Zelq::ModelTools {

// What both editing panels share: the item that they work on. Without one their buttons do nothing.
class ItemToolsUI : public Component {
 public:
  Ref<Text> m_itemText;

  void OnClickRemoveItem();
  FIELDS(m_itemText, OnClickRemoveItem)

  // Null: no item.
  void InitItem(MyGame::Category category, SpriteRenderer* spriteRenderer);

 protected:
  virtual void ShowDetails() = 0;
  std::string ItemId() const { return item_ ? item_->sprite->name : ""; }
  // Null: the item has none, and edits change only what is seen.
  OutfitInfo* Record() const;

  MyGame::Category category_ = MyGame::Category::None;
  Ref<SpriteRenderer> item_;
};

// What lies over what. Its edits count at once.
class LayeringToolsUI final : public ItemToolsUI {
 public:
  Ref<Text> m_layerText;
  Ref<InputField> layerNameField;

  void OnLayerNameValueEnd(const std::string& value);
  void OnClickLayerPlus() { ChangeLayer(1); }
  void OnClickLayerMinus() { ChangeLayer(-1); }
  void OnClickSaveItem();
  FIELDS(m_layerText, layerNameField, OnLayerNameValueEnd, OnClickLayerPlus, OnClickLayerMinus,
         OnClickSaveItem)

 private:
  void ShowDetails() override;
  void ChangeLayer(int by);
};

// Where the item sits on this model, and how large. Its edits count when they are saved.
class CordinationToolsUI final : public ItemToolsUI {
 public:
  Ref<Text> m_cordinationText, m_thresholdText;
  float threshold = 0.001f;  // one step

  void OnClickMoveHorizontal(bool right) { Move({right ? threshold : -threshold, 0}); }
  void OnClickMoveVertical(bool up) { Move({0, up ? threshold : -threshold}); }
  void OnClickScale(bool up);
  void OnSliderValueChanged(float value);
  void OnClickSaveItem();
  FIELDS(m_cordinationText, m_thresholdText, threshold, OnClickMoveHorizontal, OnClickMoveVertical,
         OnClickScale, OnSliderValueChanged, OnClickSaveItem)

 protected:
  void OnEnable() override { ShowDetails(); }

 private:
  void ShowDetails() override;
  void Move(Vec2 by);
  void FollowStep();
  // x, y and the scale, as they are saved.
  Vec3 Cordinate() const;
};

}  // namespace Zelq::ModelTools
