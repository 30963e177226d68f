#include "minigames/spotdiff/screens/SpotPicture.h"

#include <algorithm>
#include <cmath>

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/OnScreen.h"

namespace ZelqPlugin::STD {

static const ComponentType<Spot> spotType;
static const ComponentType<SpotPicture> pictureType;
static const ComponentType<SpotPictures> picturesType;
static const ComponentType<FitsItsRoom> fittingType;

Node& PlaceAt(const SpotInfo& spot, const Node& prefab, Node& picture) {
  Node& placed = prefab.Clone(picture);
  placed.SetSize(spot.size());
  placed.SetAnchoredPosition(spot.position);
  placed.SetActive(true);
  return placed;
}

void Spot::ShowFound() {
  hintEffectImage->StopHeartPump(false);
  hintEffectImage->node().SetActive(false);
  circleImage->SetActive(true);
  sparkEfffect->SetActive(true);
  circleImage->SetScale(1.5f);
  Scale(*circleImage, 1, 0.3f, Ease::OutBack);
}

void Spot::ShowHint() {
  hintEffectImage->node().SetActive(true);
  hintEffectImage->StartHeartPump(true);
}

void Spot::ToggleDebugShade() {
  float& alpha = Get<Image>()->color.a;
  alpha = alpha == 0 ? 0.5f : 0;
}

void SpotPicture::Show(SpritePointer picture, const std::vector<SpotInfo>& spotInfos) {
  StopRoutines();
  node().DestroyChildren();
  spots_.clear();
  wrongMarks_.clear();
  Get<Image>()->SetPicture(std::move(picture));
  for (const SpotInfo& info : spotInfos) {
    Node& spot = PlaceAt(info, *spotPrefab, node());
    spot.SetName("Spot_" + std::to_string(spots_.size()));
    spots_.emplace_back(spot.Get<Spot>());
  }
}

void SpotPicture::MarkWrong(Vec2 point) {
  std::erase_if(wrongMarks_, [](const Ref<Node>& mark) { return !mark; });
  Start(ShowWrongMark(wrongMarks_.emplace_back(PlaceAt({point}, *wrongSpotPrefab, node()))));
}

bool SpotPicture::IsMarkedWrong(Vec2 point) const {
  return std::ranges::any_of(wrongMarks_, [point](const Ref<Node>& mark) {
    return mark && SpotInfo{mark->anchoredPosition()}.Contains(point);
  });
}

Routine SpotPicture::ShowWrongMark(Ref<Node> mark) {
  mark->SetScale(0.4f);
  Scale(*mark, 1, 0.2f, Ease::OutBack);
  PunchRotation(*mark, {0, 0, 18}, 0.5f);
  co_await Fade(*mark->Get<Image>(), 0, 0.25f).After(0.75f);
  mark->Destroy();
}

void SpotPictures::OnTap(const Finger& finger) {
  for (const Ref<SpotPicture>& picture : {Image_A, Image_B}) {
    const Vec2 point = OnScreen::ToLocal(picture->node(), finger.position);
    if (picture->node().rect().Contains(point)) return tapped.Raise(*picture, point);
  }
}

void FitsItsRoom::OnFrame() {
  const Vec2 room = node().parent()->size(), own = node().size();
  const float scale = std::min(room.x / own.x, room.y / own.y);
  if (scale != node().scale().x) node().SetScale(scale);
}

}  // namespace ZelqPlugin::STD
