#pragma once

#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "engine/input/FingerListeners.h"
#include "engine/ui/Clip.h"

enum class ScrollEdges {
  Springy,
  Hard,
  None,  // the content moves without end
};

// A window on content that is larger than itself and is moved by the finger, with momentum. Only what lies
// within its rectangle is seen and touched.
class ScrollView : public Clip, public DragListener {
 public:
  static constexpr bool makesNode = true;

  Ref<Node> content;
  bool horizontal = false, vertical = true;
  ScrollEdges edges = ScrollEdges::Springy;
  bool draggable = true;
  bool momentum = true;
  // With the normalised position, whenever the content has moved.
  Event<Vec2> changed;
  FIELDS(content, horizontal, vertical, edges, draggable, momentum, changed)

  // 0 0 shows the lower left end of the content, 1 1 the upper right one.
  Vec2 NormalisedPosition() const;
  void SetNormalisedPosition(Vec2 position);
  void SetHorizontalPosition(float position) { SetNormalisedPosition({position, NormalisedPosition().y}); }
  void SetVerticalPosition(float position) { SetNormalisedPosition({NormalisedPosition().x, position}); }

  Vec2 velocity() const { return velocity_; }  // in units a second
  void SetVelocity(Vec2 velocity) { velocity_ = velocity; }

  // Moves the content just so far that the node, which lies in it, can be seen.
  void Show(const Node& shown);

  bool TakesTouches() const override { return true; }

  bool CatchesPress() const override;
  void OnTouchDown(const Finger& finger) override;
  bool TakesDrag(Vec2 direction) const override;
  void OnDragBegin(const Finger& finger) override;
  void OnDrag(const Finger& finger) override;
  void OnDragEnd(const Finger& finger) override;

 protected:
  void OnDisable() override;
  void OnLateFrame() override;

 private:
  struct Extent {
    float contentLow, contentHigh, viewLow, viewHigh;
    float room() const { return contentHigh - contentLow - (viewHigh - viewLow); }
    // How far the content has to move so that it fills the view again.
    float Missing() const;
  };
  Extent Along(bool vertically) const;
  void MoveContent(Vec2 by);
  void Glide(float seconds);
  void GlideAlong(bool vertically, float seconds, float& position, float& velocity) const;
  void FollowWheel();
  void NoticeGliding();
  bool IsHeld() const;

  static constexpr int nobody = -1;
  int finger_ = nobody;
  double draggedAt_ = 0;  // by that finger, at last
  Vec2 fingerStart_, contentStart_;
  Vec2 velocity_;
  Vec2 lastPosition_;
  // Moved by neither a finger nor its momentum: in the last frame, and when it last was in two together.
  bool wasMoved_ = false;
  double glidedAt_ = -1;
};
