/*
 * Makes tweens that change a node's place, scale, size or angles, and two that need no node.
 * Functions for a whole value hand the node's getter and setter to Change. Those for a single axis
 * go through ChangePart, which wraps the same accessors so that one number is replaced. Three
 * kinds of place are kept apart: anchored for Move, MoveX and MoveY, local for the MoveLocal
 * group, and position for MoveWorld.
 */
#include "engine/Tween.h"

namespace {

using detail::ChangeValue;

// One of the numbers of a point or size, leaving the others to whoever else moves them.
template <class Value, class Read, class Write>
Tween ChangePart(Node& node, float Value::*part, Read read, Write write, float to, float seconds, Ease ease) {
  // Both functions hold the node by reference, so they must not be called once it is gone.
  return ChangeValue(
      node, [&node, part, read] { return (node.*read)().*part; },
      [&node, part, read, write](float number) {
        // Read afresh at each step, so that MoveX and MoveY can run together: if y has reached 20,
        // the step to x = 60 writes (60, 20) and not an old y.
        Value value = (node.*read)();
        value.*part = number;
        (node.*write)(value);
      },
      to, seconds, ease);
}

// Its written type picks the form that takes a Vec3; the name alone would have no single type for
// a template to deduce if there are several forms.
constexpr void (Node::*setScale)(Vec3) = &Node::SetScale;

Tween ChangeAnchored(Node& node, float Vec2::*axis, float to, float seconds, Ease ease) {
  return ChangePart(node, axis, &Node::anchoredPosition, &Node::SetAnchoredPosition, to, seconds, ease);
}
Tween ChangeLocal(Node& node, float Vec3::*axis, float to, float seconds, Ease ease) {
  return ChangePart(node, axis, &Node::localPosition, &Node::SetLocalPosition, to, seconds, ease);
}

}  // namespace

Tween Move(Node& node, Vec2 to, float seconds, Ease ease) {
  return Change(node, &Node::anchoredPosition, &Node::SetAnchoredPosition, to, seconds, ease);
}
Tween MoveX(Node& node, float to, float seconds, Ease ease) {
  return ChangeAnchored(node, &Vec2::x, to, seconds, ease);
}
Tween MoveY(Node& node, float to, float seconds, Ease ease) {
  return ChangeAnchored(node, &Vec2::y, to, seconds, ease);
}
Tween MoveLocal(Node& node, Vec3 to, float seconds, Ease ease) {
  return Change(node, &Node::localPosition, &Node::SetLocalPosition, to, seconds, ease);
}
Tween MoveLocalX(Node& node, float to, float seconds, Ease ease) {
  return ChangeLocal(node, &Vec3::x, to, seconds, ease);
}
Tween MoveLocalY(Node& node, float to, float seconds, Ease ease) {
  return ChangeLocal(node, &Vec3::y, to, seconds, ease);
}
Tween MoveWorld(Node& node, Vec3 to, float seconds, Ease ease) {
  return Change(node, &Node::position, &Node::SetPosition, to, seconds, ease);
}

// Sets all three axes, z included: 1.2 becomes (1.2, 1.2, 1.2).
Tween Scale(Node& node, float to, float seconds, Ease ease) {
  return Scale(node, Vec3{to, to, to}, seconds, ease);
}
Tween Scale(Node& node, Vec3 to, float seconds, Ease ease) {
  return Change(node, &Node::scale, setScale, to, seconds, ease);
}
// Leaves y and z to other tweens, unlike Scale, which writes all three.
Tween ScaleX(Node& node, float to, float seconds, Ease ease) {
  return ChangePart(node, &Vec3::x, &Node::scale, setScale, to, seconds, ease);
}
Tween Resize(Node& node, Vec2 to, float seconds, Ease ease) {
  return Change(node, &Node::size, &Node::SetSize, to, seconds, ease);
}
Tween Rotate(Node& node, Vec3 to, float seconds, Ease ease) {
  return Change(node, &Node::angles, &Node::SetAngles, to, seconds, ease);
}
// Keeps the other two angles as they are at each step; Rotate sets all three.
Tween RotateZ(Node& node, float to, float seconds, Ease ease) {
  return ChangePart(node, &Vec3::z, &Node::angles, &Node::SetAngles, to, seconds, ease);
}

Tween Number(const Object& owner, float from, float to, float seconds, std::function<void(float)> step,
             Ease ease) {
  // The start is the fixed number given, not something read from the owner, and step receives the
  // values in between.
  return ChangeValue(
      owner, [from] { return from; }, std::move(step), to, seconds, ease);
}
// There is nothing to change and no object behind it, so the ease has no effect on what is seen.
Tween Wait(float seconds) { return detail::StartTween(nullptr, nullptr, seconds, Ease::Linear); }
