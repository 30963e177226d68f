#pragma once

#include "engine/References.h"
#include "engine/graphics/Camera.h"

namespace Zelq::ModelTools {

// Lets the designer move the camera of its node: Alt and the wheel zoom towards the target, dragging pans.
class CameraController final : public Component {
 public:
  Maybe<Node> target;
  float zoomSpeed = 2;              // for each step of the wheel
  float minZoom = 2, maxZoom = 15;  // the distance, or an orthographic camera's size
  float panSpeed = 0.01f;           // for each pixel

  void SetTarget(Node* newTarget);
  void ResetView();
  FIELDS(target, zoomSpeed, minZoom, maxZoom, panSpeed, ResetView)

 protected:
  void OnStart() override;
  void OnDisable() override { isPanning_ = false; }
  void OnFrame() override;

 private:
  void HandleZoom();
  void HandlePan(bool isOverControl);
  float Zoom() const;
  void SetZoom(float zoom);

  bool isPanning_ = false;
  Vec2 lastMousePos_;
  Vec3 initialPosition_, initialRotation_;
  float initialZoom_ = 0;
};

}  // namespace Zelq::ModelTools
