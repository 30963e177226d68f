#include "results/screens/Podium.h"

#include <algorithm>

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "engine/graphics/SpriteCorners.h"
#include "engine/ui/Screen.h"
#include "events/SetMode.h"
#include "results/Opponent.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"
#include "styling/CameraTables.h"

using MyGame::Category;

namespace {

const ComponentType<Podium> type;

// Beyond the edge of the widest screen.
constexpr float modelOffsetXPos = 90;

}  // namespace

// ---- The figure

void Podium::Dress(CharacterModel::Stage stage, EventInfo* look) {
  if (figure_) figure_->node().DestroyNow();
  figure_ = CharacterModel::SetCharacterDressCoords(RunGlobals::CurrentModelName, isPlayer, *walk);
  figure_->cover = cover;
  figure_->SetPosition(stage);
  figure_->ShowThemedProps(SetMode::ThemeOfProps());
  figure_->LoadModelPose("skintone_" + std::to_string(RunGlobals::CurrentSkintone));
  figure_->LoadInnerwear(RunGlobals::CurrentInnerWear);
  walk->SetLocalPosition({isPlayer ? -modelOffsetXPos : modelOffsetXPos, 0, 0});

  // The look's own place goes before the level's, whichever comes first.
  figure_->showBackground = [this](SpritePointer picture) { place->Show(std::move(picture)); };
  Zelq::GameManager::Instance().GetBGSprite(GameDatas::instance.GameMode, PlayerLooks::SelectedEventID,
                                            [place = place](SpritePointer picture) {
                                              if (place && !place->sprite) place->Show(std::move(picture));
                                            });
  ApplyPlayersLook(look);
}

void Podium::ApplyPlayersLook(EventInfo* look) {
  const MatchState& match = Zelq::GameManager::Instance();
  if (!look) look = isPlayer ? match.currentPlayerEvent : match.currentOpponentEvent;
  if (!look) return;
  figure_->ActualImageLoader(*look, isPlayer ? CharacterModel::CurrentHairColor()
                                             : Opponent::AnyHairColor(look->GetOutfitID(Category::Hair)));
}

Tween Podium::MoveModel(float seconds) { return MoveLocalX(*walk, 0, seconds, Ease::OutCubic); }

void Podium::StandStill() {
  Tweens::StopOf(*walk);
  walk->SetLocalPosition({});
}

void Podium::Light(bool hasWon, float seconds) {
  constexpr Color dimmed{0.7f, 0.63f, 0.72f, 1};
  godRays->SetActive(hasWon);
  lighting_.Stop();
  lighting_ = Change(*place, &SpriteRenderer::color, hasWon ? Color() : dimmed, seconds);
}

void Podium::PopBackground() { Change(*this, &Podium::swell_, 1.03f, 0.15f).ThereAndBack(2); }

bool Podium::IsPortrait() { return PlayerLooks::GetLevelType() == MyGame::LevelType::Makeup; }

Rect Podium::Face() {
  constexpr float aspect = 0.6f;
  const CameraTables& tables = CameraTables::OfTheGame();
  const Vec3 middle = tables.GetCompareScreenModelPose(RunGlobals::CurrentModelName);
  const float half =
      CameraPropertiesByCanvas{.localPosition = middle,
                               .fieldOfView = tables.GetCompareScreenModelFOV(RunGlobals::CurrentModelName)}
          .HalfHeight();
  return {middle.x - half * aspect, middle.y - half, 2 * half * aspect, 2 * half};
}

Rect Podium::Outline() const {
  std::vector<SpriteRenderer*> pieces;
  figure_->node().Collect(pieces);
  const Placement toFigure = figure_->node().world().Inverse();
  Vec2 low{-1, -1}, high{1, 1};
  for (const SpriteRenderer* piece : pieces) {
    if (!piece->sprite) continue;
    for (const auto& corner : CornersOf(*piece->sprite, toFigure * piece->node().world())) {
      low = {std::min(low.x, corner.place.x), std::min(low.y, corner.place.y)};
      high = {std::max(high.x, corner.place.x), std::max(high.y, corner.place.y)};
    }
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// ---- The camera

void Podium::Frame(const Framing& framing, float seconds) {
  gliding_.Stop();
  framing_ = framing;
  from_ = view_;
  way_ = seconds > 0 ? 0 : 1;
  if (seconds > 0) gliding_ = Change(*this, &Podium::way_, 1, seconds, Ease::InOutCubic);
  OnLateFrame();
}

Podium::View Podium::WantedView() const {
  Vec3 corners[4];
  framing_.frame->WorldCorners(corners);
  const Vec3 room = corners[2] - corners[0];
  const float width = Screen::Size().x;
  const float pixelsPerUnit =
      std::max(std::min(room.x / framing_.subject.width, room.y / framing_.subject.height), 1.f);
  // Where there is more height than it needs, a portrait ends at the bust and a figure keeps near the panels.
  constexpr float bust = 3.2f;
  const float below = framing_.isPortrait ? bust * pixelsPerUnit
                                          : Lerp(framing_.subject.height * pixelsPerUnit, room.y, 0.5f) / 2;
  const float height = corners[0].y + std::min(below, room.y / 2);
  if (framing_.panels) framing_.panels->WorldCorners(corners);
  return {framing_.left * width, framing_.right * width, height, pixelsPerUnit,
          framing_.panels ? corners[2].y : 0};
}

void Podium::OnLateFrame() {
  if (!framing_.frame) return;
  const View to = WantedView();
  view_ = {std::round(Lerp(from_.left, to.left, way_)), std::round(Lerp(from_.right, to.right, way_)),
           Lerp(from_.height, to.height, way_), Lerp(from_.pixelsPerUnit, to.pixelsPerUnit, way_),
           Lerp(from_.hidden, to.hidden, way_)};

  // The camera looks at where the figure will rest, and doesn't follow its walk.
  const Vec2 screen = Screen::Size(), rest = Flat(figure_->node().localPosition());
  const float size = figure_->node().scale().x, unitsPerPixel = size / view_.pixelsPerUnit;
  const Vec2 subject = rest + framing_.subject.center() * size;
  const Vec2 middle{subject.x, subject.y + (screen.y / 2 - view_.height) * unitsPerPixel};
  const Vec2 half = Vec2{view_.right - view_.left, screen.y} * (unitsPerPixel / 2);
  lens->viewport = {view_.left / screen.x, 0, (view_.right - view_.left) / screen.x, 1};
  lens->orthographicSize = half.y;
  lens->node().SetLocalPosition({middle.x, middle.y, lens->node().localPosition().z});

  const float hidden = view_.hidden * unitsPerPixel;
  const Rect seen{middle.x - half.x, middle.y - half.y + hidden, 2 * half.x, 2 * half.y - hidden};
  foot->node().SetActive(hidden > 0);
  if (framing_.isPortrait)
    place->HangBehind(seen);
  else
    place->StandUnder(rest.y + framing_.subject.y * size, size, seen);
  cover->sprite = place->sprite;
  if (place->sprite) place->node().SetScale(place->node().scale() * swell_);
  godRays->SetLocalPosition({subject.x, subject.y + framing_.subject.height * size / 4, 0});
  godRays->SetScale(half.y);
}

// ---- Points of the screen

Vec3 Podium::OnScreen(Vec3 ofFigure) const {
  const Vec2 point = lens->ToScreen(figure_->node().world().Apply(ofFigure));
  return {point.x, point.y, 0};
}

Vec3 Podium::PlaceOf(Category category) const {
  if (category != Category::BG) return OnScreen(figure_->GetItemPosition(category, true));
  return {Lerp(view_.left, view_.right, isPlayer ? 0.16f : 0.84f), Screen::Size().y * 0.7f, 0};
}

Vec3 Podium::AboveHead() const { return OnScreen({framing_.subject.center().x, Outline().top(), 0}); }
