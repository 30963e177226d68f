#pragma once

#include <vector>

#include "engine/Component.h"
#include "engine/References.h"
#include "engine/ui/Image.h"

// Where and how large a rectangle is.
struct RectData {
  Vec2 AnchorMin{0.5f, 0.5f}, AnchorMax{0.5f, 0.5f}, AnchoredPosition, SizeDelta{100, 100}, Pivot{0.5f, 0.5f};
  FIELDS(AnchorMin, AnchorMax, AnchoredPosition, SizeDelta, Pivot)

  static void ApplyGlobalRectData(Node& target, const RectData& input);
};

// Another place for its node on tall phones.
class NotchDeviceUIFix : public Component {
 public:
  RectData NotchMode, NormalMode;
  FIELDS(NotchMode, NormalMode)

 protected:
  void OnStart() override;
};

// Another place for its node on tall and on wide screens.
class AspectRatioHelper : public Component {
 public:
  Vec2 targetPositionForLowerAspect, targetPositionForHigherAspect;
  FIELDS(targetPositionForLowerAspect, targetPositionForHigherAspect)

  static float AspecRatio();

 protected:
  void OnStart() override;
};

// Stretches a node over the whole screen while it is shown; without offsets it leaves it alone.
class SetCanvasBounds : public Component {
 public:
  Ref<Node> uiElement;
  Vec2 offsets;
  FIELDS(uiElement, offsets)

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  Vec2 tempOffsestsY_;  // of its lower and its upper edge
};

// Chooses the title's picture for the kind of screen, and the place of what stands on it.
class iOSIntroScreenManager : public Component {
 public:
  Ref<Image> introImage;
  // Any of them; a tablet has only the first.
  std::vector<SpritePointer> introSprites, ratio2IntroSprites, tabletSprite;
  Ref<Node> tapToContinue, progressBar;
  FIELDS(introImage, introSprites, ratio2IntroSprites, tabletSprite, tapToContinue, progressBar)

 protected:
  void OnCreate() override;
};

// A place, size, scale and turn of its node for each kind of screen.
class iOSResolutionHandler : public Component {
 public:
  bool m_dontUseThis = false, m_onlyScale = false;
  bool m_overrideScale = true, overridePosition = true, overrideDeltaSize = true, overrideRotation = false;
  Vec2 position_x, position_iPhone, position_iPad;
  Vec2 deltaSize_x{100, 100}, deltaSize_iPhone{100, 100}, deltaSize_iPad{100, 100};
  // A tall phone with no scale of its own takes the tablet's values.
  Vec3 scale_x, scale_iPhone{1, 1, 1}, scale_iPad{1, 1, 1};
  Vec3 eulerAngles_iPhoneX, eulerAngles_iPhone, eulerAngles_iPad;
  float iPadOffset_Y = 40;
  Maybe<Node> scrollViewRect;
  Vec2 scrollViewDelta_x, scrollViewDelta_iPhone, scrollViewDelta_iPad;
  FIELDS(m_dontUseThis, m_onlyScale, m_overrideScale, overridePosition, overrideDeltaSize, overrideRotation,
         position_x, position_iPhone, position_iPad, deltaSize_x, deltaSize_iPhone, deltaSize_iPad, scale_x,
         scale_iPhone, scale_iPad, eulerAngles_iPhoneX, eulerAngles_iPhone, eulerAngles_iPad, iPadOffset_Y,
         scrollViewRect, scrollViewDelta_x, scrollViewDelta_iPhone, scrollViewDelta_iPad)

 protected:
  void OnCreate() override;
};

// Makes its node larger where its parent is wider than a phone's screen.
class GrowsOnTablets : public Component {
 public:
  float phoneWidth = 1080, most = 1.3f;
  FIELDS(phoneWidth, most)

 protected:
  void OnLateFrame() override;
};
