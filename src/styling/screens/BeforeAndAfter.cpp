#include "styling/screens/BeforeAndAfter.h"

#include "analytics/catalogue/StylingEvents.h"
#include "engine/ComponentKind.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/SpriteMask.h"
#include "state/facades/Preference.h"
#include "styling/StylingState.h"
#include "styling/screens/DragLineController.h"
#include "styling/screens/InGameScript.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

const ComponentType<BeforeAndAfter> type;

constexpr Preference<bool> wasIntroduced{"BeforeAfterShown"};

}  // namespace

void BeforeAndAfter::LoadDuplicateModel(CharacterModel& figure) {
  figure.node().SetName("duplicateModel");
  figure.node().SetLayer(duplicateBG->node().layer());
  std::vector<SpriteRenderer*> parts;
  figure.node().Collect(parts, true);
  for (SpriteRenderer* part : parts) part->maskInteraction = MaskInteraction::VisibleInsideMask;
}

void BeforeAndAfter::LoadDuplicateBG(const SpritePointer& picture) {
  // Any opaque rectangle does for the mask.
  beforeMask->sprite = duplicateBG->sprite = picture;
}

void BeforeAndAfter::SetActiveBeforeAndAfterObject(bool active) {
  beforeAndAfterObject->SetActive(active);
  beforeAfterCamera->SetEnabled(active);
}

void BeforeAndAfter::SyncXPosition() {
  if (!beforeAfterCamera->enabled() || !beforeMask->sprite) return;
  const Camera& camera = *beforeAfterCamera;
  const float distance = camera.DistanceOf({});
  // A little beyond the screen's edges, and exactly to the line.
  constexpr float beyond = 8;
  const Vec3 low = camera.ToWorld({-beyond, -beyond}, distance);
  const Vec3 high = camera.ToWorld({handle->node().position().x, camera.ViewSize().y + beyond}, distance);
  const Vec2 size = beforeMask->sprite->size() * (1 / beforeMask->sprite->pixelsPerUnit);
  beforeMask->node().SetPosition(Lerp(low, high, 0.5f));
  beforeMask->node().SetScale({(high.x - low.x) / size.x, (high.y - low.y) / size.y, 1});
}

// ---- The explanation

void BeforeAndAfter::Introduce() {
  if (wasIntroduced) return;
  wasIntroduced = true;
  ShowAlert(true);
  ZelqFireBaseEvents::TriggerPreviewMessage("shown");
}

void BeforeAndAfter::HideBeforeAfterPanel() {
  if (!IsAlertShown()) return;
  ShowAlert(false);
  ZelqFireBaseEvents::TriggerPreviewMessage("tap");
}

void BeforeAndAfter::ShowAlert(bool shown) {
  m_BeforeAfterAlert->SetActive(shown);
  StylingState::SetShown(StylingPanel::BeforeAfterAlert, shown);
}
