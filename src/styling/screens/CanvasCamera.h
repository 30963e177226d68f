#pragma once

#include <vector>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/graphics/Camera.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "styling/screens/Backdrop.h"

// Keeps the model in the stage, the part of the screen that no panel covers: all of her for clothes, her face
// for make-up. Only the zoom button glides from one framing of the `CameraTables` to another.
class CanvasCamera final : public Component {
 public:
  static constexpr int photoWidth = 800, photoHeight = 1420;

  Ref<Camera> lens, screenShotCamera;
  // Sees the model as she was before, from the same place.
  Ref<Camera> beforeAfterCamera;
  Ref<Backdrop> backdrop, duplicateBG;
  // The light behind a close-up.
  Ref<SpriteRenderer> gardientImage;
  Ref<Node> stage, previewStage;
  Ref<Button> zoomButton;
  Ref<Image> zoomButtonImage;
  SpritePointer zoomInSprite, zoomOutSprite;
  FIELDS(lens, screenShotCamera, beforeAfterCamera, backdrop, duplicateBG, gardientImage, stage, previewStage,
         zoomButton, zoomButtonImage, zoomInSprite, zoomOutSprite, ToggleZoom)

  void Watch(Node& figure) { figure_ = figure; }
  void OnCanvasChanged(MyGame::Category category);
  void ResetSettingsForPreview(bool shown);
  // Another part of the screen becomes the stage.
  void UseStage(Node& other);
  // The zoom button: a step back from the category's framing, and in again.
  void ToggleZoom();
  // Less than the whole figure is seen.
  bool isZoomedCamera() const;

  // A picture of the look alone, the same on every device.
  Pixels Photograph();

 protected:
  void OnLateFrame() override;

 private:
  // The entries of the tables: for the finished look, and for now.
  MyGame::Category Widest() const;
  MyGame::Category Framing() const;
  // What the whole screen has to show for that.
  Rect WantedView() const;
  void Glide(float seconds);
  void ManageButtons(bool enabled);
  void EnableButtonsAfterZoom() { ManageButtons(true); }
  void Show(const Rect& view, Camera& camera);

  Ref<Node> figure_;
  MyGame::Category category_ = MyGame::Category::None;
  bool steppedBack_ = false, previews_ = false;
  Rect view_, from_;
  float way_ = 1;  // from `from_` to the wanted view
  Tween gliding_;
};
