#pragma once

#include <vector>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/input/FingerListeners.h"
#include "engine/ui/Image.h"
#include "minigames/screens/HeartPumpTween.h"
#include "minigames/spotdiff/LevelsConfig.h"

namespace ZelqPlugin::STD {

// A copy of the template that lies where the difference is, and is as large.
Node& PlaceAt(const SpotInfo& spot, const Node& prefab, Node& picture);

// One difference on one picture, unseen until it is found or hinted at.
class Spot final : public Component {
 public:
  Ref<Node> circleImage, sparkEfffect;
  Ref<HeartPumpTween> hintEffectImage;
  FIELDS(circleImage, sparkEfffect, hintEffectImage)

  bool IsSpotted() const { return circleImage->activeSelf(); }
  bool IsHintActive() const { return hintEffectImage->node().activeSelf(); }
  void ShowFound();
  void ShowHint();
  void ToggleDebugShade();
};

// One of the two pictures, with its spots and the marks of wrong taps. Its units are its pixels.
class SpotPicture final : public Component {
 public:
  Ref<Node> spotPrefab, wrongSpotPrefab;
  FIELDS(spotPrefab, wrongSpotPrefab)

  void Show(SpritePointer picture, const std::vector<SpotInfo>& spotInfos);
  // In the order of the level's list.
  const std::vector<Ref<Spot>>& spots() const { return spots_; }
  void MarkWrong(Vec2 point);
  bool IsMarkedWrong(Vec2 point) const;

 private:
  Routine ShowWrongMark(Ref<Node> mark);

  std::vector<Ref<Spot>> spots_;
  std::vector<Ref<Node>> wrongMarks_;
};

// Around both pictures: a finger may slide to what it means, also from one to the other, or off them.
class SpotPictures final : public Component, public PressListener {
 public:
  Ref<SpotPicture> Image_A, Image_B;
  FIELDS(Image_A, Image_B)

  // Where the finger has lifted, from that picture's middle.
  Event<const SpotPicture&, Vec2> tapped;

  void OnTap(const Finger& finger) override;
};

// Makes what it holds as large as there is room for, without changing its shape.
class FitsItsRoom final : public Component {
 protected:
  void OnFrame() override;
};

}  // namespace ZelqPlugin::STD
