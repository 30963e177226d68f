#pragma once

#include "engine/References.h"
#include "engine/graphics/Sprite.h"

class Camera;
class CharacterModel;
class DragLineController;
class SpriteMask;
class SpriteRenderer;

// Lets the player compare the finished look with the model as she came. A second figure and background stand
// on a layer of their own; a second camera draws them over the first, inside a mask that ends at the line.
class BeforeAndAfter final : public Component {
 public:
  Ref<Camera> beforeAfterCamera;
  Ref<SpriteRenderer> duplicateBG;
  Ref<SpriteMask> beforeMask;
  Ref<Node> beforeAndAfterObject, m_BeforeAfterAlert;
  Ref<DragLineController> handle;
  FIELDS(beforeAfterCamera, duplicateBG, beforeMask, beforeAndAfterObject, m_BeforeAfterAlert, handle,
         HideBeforeAfterPanel)

  // The figure becomes the one of "before".
  void LoadDuplicateModel(CharacterModel& figure);
  void LoadDuplicateBG(const SpritePointer& picture);
  void SetActiveBeforeAndAfterObject(bool active);

  // ---- The explanation, once ever
  void Introduce();
  bool IsAlertShown() const { return m_BeforeAfterAlert->activeSelf(); }
  void HideBeforeAfterPanel();

  // After the camera or the line has moved.
  void SyncXPosition();

 private:
  void ShowAlert(bool shown);
};
