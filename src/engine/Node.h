#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/Ref.h"
#include "engine/Geometry.h"

class Component;
struct ComponentKind;

// A thing on the screen: it has a name, a place within its parent, children, and components that give it
// looks and behaviour.
//
// Every node is a rectangle hung up within its parent's: the anchors are two points of the parent's rectangle
// (0 0 its lower left corner, 1 1 its upper right), the pivot is the point of its own rectangle that is
// placed and that it turns and grows about. Where nothing has a size, as in the world, this is a plain
// position.
class Node final : public Object {
 public:
  explicit Node(std::string name);
  ~Node() override;

  const std::string& name() const { return name_; }
  void SetName(std::string name) { name_ = std::move(name); }

  // ---- The tree
  Node* parent() const { return parent_; }
  const std::vector<std::unique_ptr<Node>>& children() const { return children_; }
  Node* child(size_t index) const { return index < children_.size() ? children_[index].get() : nullptr; }
  Node& AddChild(std::string name);

  enum class Keep { LocalPlace, WorldPlace };
  // Moves it to the end of the new parent's children.
  void SetParent(Node& parent, Keep keep = Keep::WorldPlace);
  size_t SiblingIndex() const;
  // Later siblings are drawn over earlier ones. Past the end means last.
  void SetSiblingIndex(size_t index);
  void MoveToFront() { SetSiblingIndex(SIZE_MAX); }
  void MoveToBack() { SetSiblingIndex(0); }

  // By a path of names, "Header/coinText", from a child on.
  Node* Find(std::string_view path) const;
  // The nearest node of that name anywhere below, inactive ones included.
  Node* FindBelow(std::string_view name) const;
  bool IsBelow(const Node& other) const;

  // A copy of the node, its components' fields and everything below it; references within the original point
  // into the copy. Where it is active, all creation and enabling steps run before this returns.
  Node& Clone(Node& parent) const;

  // At the end of the frame; until then everything still works.
  void Destroy();
  // At once: all references to it and to what is below it read as empty when this returns.
  void DestroyNow();
  void DestroyChildren();

  // ---- Activity
  bool activeSelf() const { return activeSelf_; }
  bool active() const { return active_; }  // it and all its parents
  void SetActive(bool active);

  // ---- Components
  // Runs the creation step at once, or on the first activation when the node is inactive.
  template <class T>
  T& Add() {
    auto component = std::make_unique<T>();
    T& added = *component;
    Attach(std::move(component));
    return added;
  }
  Component& Add(const ComponentKind& kind);
  template <class T>
  T* Get() const {
    for (const auto& component : components_) {
      if (T* found = dynamic_cast<T*>(component.get())) return found;
    }
    return nullptr;
  }
  template <class T>
  T& GetOrAdd() {
    T* found = Get<T>();
    return found ? *found : Add<T>();
  }
  // The component of this node, or of the first one below it that has such a one.
  template <class T>
  T* GetBelow(bool alsoInactive = false) const {
    if (!alsoInactive && !active_) return nullptr;
    if (T* found = Get<T>()) return found;
    for (const auto& each : children_) {
      if (T* found = each->template GetBelow<T>(alsoInactive)) return found;
    }
    return nullptr;
  }
  // The component of this node, or of the nearest one above it.
  template <class T>
  T* GetAbove() const {
    for (const Node* node = this; node; node = node->parent_) {
      if (T* found = node->Get<T>()) return found;
    }
    return nullptr;
  }
  template <class T>
  void Collect(std::vector<T*>& found, bool alsoInactive = false) const {
    if (!alsoInactive && !active_) return;
    for (const auto& component : components_) {
      if (T* each = dynamic_cast<T*>(component.get())) found.push_back(each);
    }
    for (const auto& each : children_) each->Collect(found, alsoInactive);
  }
  const std::vector<std::unique_ptr<Component>>& components() const { return components_; }

  // ---- Its place within the parent
  Vec2 anchorMin() const { return anchorMin_; }
  Vec2 anchorMax() const { return anchorMax_; }
  Vec2 pivot() const { return pivot_; }
  Vec2 anchoredPosition() const { return Flat(position_); }
  Vec2 sizeDelta() const { return sizeDelta_; }  // its size beyond the distance of the anchors
  void SetAnchors(Vec2 min, Vec2 max);
  void SetPivot(Vec2 pivot);
  void SetAnchoredPosition(Vec2 position);
  void SetSizeDelta(Vec2 sizeDelta);
  // The distances of its lower left and upper right corner from the anchors.
  Vec2 offsetMin() const { return anchoredPosition() - sizeDelta_ * pivot_; }
  Vec2 offsetMax() const { return anchoredPosition() + sizeDelta_ * (Vec2{1, 1} - pivot_); }
  void SetOffsets(Vec2 min, Vec2 max);

  Vec2 size() const;
  // Keeps the anchors and makes it that large.
  void SetSize(Vec2 size);
  // Its own rectangle, seen from its pivot.
  Rect rect() const;

  Vec3 localPosition() const;  // from the parent's pivot
  void SetLocalPosition(Vec3 position);
  Vec3 angles() const { return angles_; }
  void SetAngles(Vec3 degrees);
  Vec3 scale() const { return scale_; }
  void SetScale(Vec3 scale);
  void SetScale(float scale) { SetScale({scale, scale, scale}); }

  // ---- Its place in the world, or on the canvas
  const Placement& world() const;
  Vec3 position() const { return world().origin; }
  void SetPosition(Vec3 worldPosition);
  // Lower left, upper left, upper right, lower right.
  void WorldCorners(Vec3 corners[4]) const;

  // ---- Which cameras see it; a child starts with its parent's layer
  int layer() const { return layer_; }
  void SetLayer(int layer, bool alsoBelow = true);

  // Something that layouts go by has changed: sizes are worked out anew before the next drawing.
  void AskForLayout();
  bool layoutAsked() const { return layoutAsked_; }
  void LayoutDone() { layoutAsked_ = false; }

 private:
  friend class World;
  friend class Component;

  void Attach(std::unique_ptr<Component> component);
  void Detach(Component& component);
  void Adopt(std::unique_ptr<Node> child, size_t index);
  std::unique_ptr<Node> Release(Node& child);
  void PlaceChanged();
  void SizeChanged();
  void ForgetSizes();
  void UpdateActivity();
  bool SpreadActivity(bool parentActive);
  void CollectAll(std::vector<Ref<Component>>& all) const;
  void Leave();
  void GiveUpBelow();

  std::string name_;
  Node* parent_ = nullptr;
  std::vector<std::unique_ptr<Node>> children_;
  std::vector<std::unique_ptr<Component>> components_;

  Vec2 anchorMin_{0.5f, 0.5f}, anchorMax_{0.5f, 0.5f}, pivot_{0.5f, 0.5f}, sizeDelta_;
  Vec3 position_, angles_, scale_{1, 1, 1};
  int layer_ = 0;
  bool activeSelf_ = true, active_ = false;
  bool layoutAsked_ = false;

  // Worked out when asked for. A node whose placement is stale has only stale ones below it.
  mutable Placement world_;
  mutable Vec2 size_;
  mutable bool worldStale_ = true, sizeStale_ = true;
};
