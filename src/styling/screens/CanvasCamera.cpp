#include "styling/screens/CanvasCamera.h"

#include "analytics/catalogue/StylingEvents.h"
#include "core/data/Categories.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"
#include "state/facades/RunGlobals.h"
#include "styling/CameraTables.h"
#include "styling/screens/BeforeAndAfter.h"
#include "styling/screens/CategoryTabs.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/SidePanelUIHandler.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

const ComponentType<CanvasCamera> type;

using MyGame::Category;

constexpr Category wholeFigure = Category::Dress;

struct Sight {
  Vec3 middle;
  float halfHeight;
};

Sight SightOf(const Node& figure, Category canvas, Devices::DeviceType device) {
  const CameraPropertiesByCanvas entry =
      CameraTables::OfTheGame().Of(RunGlobals::CurrentModelName, canvas, device);
  return {figure.world().Apply({entry.localPosition.x, entry.localPosition.y, 0}),
          entry.HalfHeight() * figure.scale().y};
}

// What a picture of that size shows of the world when the sight fills that part of it.
Rect ViewOf(const Sight& sight, const Rect& part, Vec2 size) {
  const float perPixel = 2 * sight.halfHeight / std::max(part.height, 1.0f);
  const Vec2 corner = Flat(sight.middle) - part.center() * perPixel;
  return {corner.x, corner.y, size.x * perPixel, size.y * perPixel};
}

Rect OnTheScreen(const Node& node) {
  Vec3 corners[4];
  node.WorldCorners(corners);
  return {corners[0].x, corners[0].y, corners[2].x - corners[0].x, corners[2].y - corners[0].y};
}

Rect Between(const Rect& a, const Rect& b, float way) {
  return {Lerp(a.x, b.x, way), Lerp(a.y, b.y, way), Lerp(a.width, b.width, way),
          Lerp(a.height, b.height, way)};
}

}  // namespace

// ---- What is to be seen

void CanvasCamera::OnCanvasChanged(Category category) {
  const bool isPlace = category == Category::BG;
  category_ = category;
  steppedBack_ = isPlace;
  zoomButton->node().SetActive(InGameScript::IsMakeupLevel() ? !isPlace : Categories::IsMakeup(category));
  Glide(0);
}

void CanvasCamera::ResetSettingsForPreview(bool shown) {
  previews_ = shown;
  steppedBack_ = category_ == Category::BG;
  Glide(0);
}

void CanvasCamera::UseStage(Node& other) {
  stage = other;
  Glide(0);
}

void CanvasCamera::ToggleZoom() {
  constexpr float zoomSeconds = 0.5f;
  steppedBack_ = !steppedBack_;
  const bool countsAsOut = steppedBack_ && !InGameScript::IsMakeupLevel();
  ZelqFireBaseEvents::LogZoomFeatureAccess(countsAsOut ? GameAction::zoom_out : GameAction::zoom_in,
                                           "ingame");
  ManageButtons(false);
  Glide(zoomSeconds);
}

void CanvasCamera::ManageButtons(bool enabled) {
  zoomButton->interactable = enabled;
  InGameScript::instance->tabs->m_sidePanelUIHandler->CanEnableMakeupButton(enabled);
}

Category CanvasCamera::Widest() const { return InGameScript::IsMakeupLevel() ? Category::Hair : wholeFigure; }

Category CanvasCamera::Framing() const {
  const bool isMakeupLevel = InGameScript::IsMakeupLevel();
  if (previews_ || steppedBack_ || !(isMakeupLevel || Categories::IsCloseUp(category_))) return Widest();
  return CameraTables::CanvasFor(category_, isMakeupLevel);
}

bool CanvasCamera::isZoomedCamera() const { return Framing() != wholeFigure; }

Rect CanvasCamera::WantedView() const {
  return ViewOf(SightOf(*figure_, Framing(), Devices::GetDeviceType()),
                OnTheScreen(previews_ ? *previewStage : *stage), Screen::Size());
}

// ---- Getting there

void CanvasCamera::Glide(float seconds) {
  constexpr float closeUpLight = 0.55f;
  const bool isLit = isZoomedCamera() && Framing() != Widest() && Framing() != Category::Jewellery;
  const auto step = [this, from = gardientImage->color.a, to = isLit ? closeUpLight : 0](float way) {
    way_ = way;
    gardientImage->color.a = Lerp(from, to, way);
  };
  from_ = view_;
  step(seconds > 0 ? 0 : 1);
  gliding_.Stop();
  gliding_ =
      Number(*this, way_, 1, seconds, step, Ease::InOutCubic).OnEnd([this] { EnableButtonsAfterZoom(); });
  zoomButtonImage->SetPicture(steppedBack_ ? zoomInSprite : zoomOutSprite);
  InGameScript::instance->ToggleParticleEffect();
}

void CanvasCamera::OnLateFrame() {
  if (!figure_) return;
  Canvases::LayOut();  // the stage may have come in this very frame
  view_ = Between(from_, WantedView(), way_);
  Show(view_, *lens);
  beforeAfterCamera->orthographicSize = lens->orthographicSize;
  InGameScript::instance->beforeAndAfter->SyncXPosition();
}

void CanvasCamera::Show(const Rect& view, Camera& camera) {
  camera.node().SetPosition({view.center().x, view.center().y, camera.node().position().z});
  camera.orthographicSize = view.height / 2;
  for (Backdrop* each : {backdrop.get(), duplicateBG.get()}) {
    if (InGameScript::IsMakeupLevel())
      each->HangBehind(view);
    else
      each->StandUnder(figure_->world().Apply({0, CharacterModel::feet, 0}).y, figure_->scale().y, view);
  }
  gardientImage->node().SetPosition(SightOf(*figure_, Category::Makeup, Devices::GetDeviceType()).middle);
}

Pixels CanvasCamera::Photograph() {
  constexpr Vec2 size{photoWidth, photoHeight};
  constexpr Rect whole{0, 120, photoWidth, 1240}, portrait{0, 60, photoWidth, 1320};
  const Sight sight = SightOf(*figure_, Widest(), Devices::DeviceType::IPHONE);
  Show(ViewOf(sight, Widest() == wholeFigure ? whole : portrait, size), *screenShotCamera);
  Pixels picture = screenShotCamera->Photograph(photoWidth, photoHeight);
  Show(view_, *lens);
  return picture;
}
