#pragma once

#include "base/Event.h"
#include "engine/Component.h"
#include "engine/References.h"
#include "engine/input/FingerListeners.h"

enum class ScrollEdges {
  Springy,
  Hard,
  None,  // the content moves without end
};
const ValueType& TypeOf(Tag<ScrollEdges>);

// A window on content that is larger than itself and is moved by the finger, with momentum. Only what lies
// within its rectangle is seen and touched.
class ScrollView : public Component, public DragListener {
 public:
  Ref<Node> content;
  bool horizontal = false, vertical = true;
  ScrollEdges edges = ScrollEdges::Springy;
  bool draggable = true;
  bool momentum = true;
  FIELDS(content, horizontal, vertical, edges, draggable, momentum)
  // With the normalised position, whenever the content has moved.
  Event<Vec2> changed;

  // 0 0 shows the lower left end of the content, 1 1 the upper right one.
  Vec2 NormalisedPosition() const;
  void SetNormalisedPosition(Vec2 position);
  void SetVerticalPosition(float position);
  void SetHorizontalPosition(float position);

  Vec2 velocity() const { return velocity_; }  // in units a second
  void SetVelocity(Vec2 velocity) { velocity_ = velocity; }

  // Moves the content just so far that the node, which lies in it, can be seen.
  void Show(const Node& node, float seconds = 0);

 private:
  Vec2 velocity_;
};
