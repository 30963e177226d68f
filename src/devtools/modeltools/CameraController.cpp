#include "devtools/modeltools/CameraController.h"

#include <algorithm>
#include <cmath>

#include "engine/ComponentKind.h"
#include "engine/input/Input.h"
#include "engine/ui/OnScreen.h"

namespace Zelq::ModelTools {

namespace {
const ComponentType<CameraController> type;

float LengthOf(Vec3 way) { return std::hypot(way.x, way.y, way.z); }
}  // namespace

void CameraController::OnStart() {
  initialPosition_ = node().position();
  initialRotation_ = node().angles();
  initialZoom_ = Zoom();
}

void CameraController::SetTarget(Node* newTarget) {
  target = newTarget;
  if (target) initialZoom_ = Zoom();
}

void CameraController::ResetView() {
  node().SetPosition(initialPosition_);
  node().SetAngles(initialRotation_);
  SetZoom(initialZoom_);
}

float CameraController::Zoom() const {
  const Camera& camera = *Get<Camera>();
  if (camera.orthographic) return camera.orthographicSize;
  return target ? LengthOf(node().position() - target->position()) : 0;
}

void CameraController::SetZoom(float zoom) {
  constexpr float nearest = 0.00001f;
  Camera& camera = *Get<Camera>();
  if (camera.orthographic)
    camera.orthographicSize = zoom;
  else if (const float distance = Zoom(); distance > nearest)
    node().SetPosition(target->position() + (node().position() - target->position()) * (zoom / distance));
}

void CameraController::OnFrame() {
  const bool isOverControl = OnScreen::At(Input::Pointer()) != nullptr;
  if (!isOverControl) HandleZoom();
  HandlePan(isOverControl);
}

void CameraController::HandleZoom() {
  const bool isAltHeld = Input::KeyIsDown("Left Alt") || Input::KeyIsDown("Right Alt");
  if (target && isAltHeld && Input::WheelMoved() != 0)
    SetZoom(std::clamp(Zoom() - Input::WheelMoved() * zoomSpeed, minZoom, maxZoom));
}

// Over a control the view stands still, and behind it catches up with the pointer. A release counts anywhere.
void CameraController::HandlePan(bool isOverControl) {
  if (Input::Touches().empty()) return void(isPanning_ = false);
  const Touch& touch = Input::Touches().front();
  if (touch.phase == Touch::Phase::Began) {
    isPanning_ = !isOverControl;
  } else if (touch.phase == Touch::Phase::Ended) {
    isPanning_ = false;
  } else if (isPanning_ && !isOverControl) {
    const Vec2 way = (touch.position - lastMousePos_) * panSpeed;
    node().SetPosition(node().world().Apply(Vec3{-way.x, -way.y, 0}));
  }
  if (!isOverControl) lastMousePos_ = touch.position;
}

}  // namespace Zelq::ModelTools
