/*
 * Builds and changes the tree of nodes, in which a parent owns its children and a node its
 * components. Adopt and Release link a node in and out; Adopt then settles activity, and
 * components are created once their node is first active. Sizes and world placements are worked
 * out when asked for and kept until a change marks them stale down the tree, while requests for
 * layout climb up it. Destroying runs the callbacks first and then hands the memory to World.
 */
#include "engine/Node.h"

#include <algorithm>
#include <map>

#include "base/Log.h"
#include "engine/Component.h"
#include "engine/ComponentKind.h"
#include "engine/World.h"

namespace {

int nodeCount = 0;

// Points the references among a copy's fields to the copies of what the original's pointed to.
class Copying {
 public:
  void Pair(const Object& original, Object& copy) { copies_.emplace(&original, &copy); }

  // Both components must be of one class: their lists of parts then run alike, and the same index
  // means the same part in both.
  void CopyFields(Component& original, Component& copy) {
    const ComponentKind* kind = ComponentKind::Of(original);
    if (!kind) return;
    const auto from = kind->Describe(original), to = kind->Describe(copy);
    for (size_t i = 0; i < from.size(); ++i) {
      for (const Field& field : from[i].fields->fields) {
        if (field.IsOperation()) continue;
        field.type->Copy(field.In(to[i].object), field.In(from[i].object));
        filled_.push_back({field.In(to[i].object), field.type});
      }
    }
  }

  // Runs after the whole tree is copied, as a field may point to a node copied later than itself.
  // Targets outside the tree aren't in copies_ and stay as they are.
  void Redirect() {
    const auto toCopy = [this](Object* target) {
      const auto found = copies_.find(target);
      return found == copies_.end() ? target : found->second;
    };
    for (const auto& [value, type] : filled_) type->Redirect(value, toCopy);
  }

 private:
  std::map<const Object*, Object*> copies_;
  std::vector<std::pair<void*, const ValueType*>> filled_;
};

}  // namespace

int World::NodeCount() { return nodeCount; }

Node::Node(std::string name) : name_(std::move(name)) { ++nodeCount; }
Node::~Node() { --nodeCount; }

// ---- The tree

Node& Node::AddChild(std::string name) {
  auto child = std::make_unique<Node>(std::move(name));
  child->layer_ = layer_;
  Node& added = *child;
  Adopt(std::move(child), SIZE_MAX);
  return added;
}

void Node::Adopt(std::unique_ptr<Node> child, size_t index) {
  ++World::changes_;
  Node& added = *child;
  added.parent_ = this;
  index = std::min(index, children_.size());
  children_.insert(children_.begin() + static_cast<std::ptrdiff_t>(index), std::move(child));
  added.SizeChanged();
  // The child may carry a layout mark from before, at which its own request stops, so the parent
  // asks as well.
  AskForLayout();
  added.UpdateActivity();
}

// The child must be one of this node's. It keeps its old parent_ until Adopt sets the new one.
std::unique_ptr<Node> Node::Release(Node& child) {
  const auto place =
      std::find_if(children_.begin(), children_.end(), [&](auto& each) { return each.get() == &child; });
  std::unique_ptr<Node> released = std::move(*place);
  children_.erase(place);
  ++World::changes_;
  AskForLayout();
  return released;
}

void Node::SetParent(Node& parent, Keep keep) {
  if (&parent == this || parent.IsBelow(*this)) {
    LogError("\"" + name_ + "\" can't be put below itself");
    return;
  }
  // A copy, since world() returns the node's cache, which is worked out anew after the move.
  const Placement place = world();
  std::unique_ptr<Node> self = parent_->Release(*this);
  parent.Adopt(std::move(self), SIZE_MAX);
  if (keep == Keep::LocalPlace) return;
  // Turns are kept as they are; only place and size are carried over.
  const Placement inside = parent.world().Inverse() * place;
  const auto length = [](Vec3 axis) { return std::hypot(axis.x, axis.y, axis.z); };
  // The lengths of the axes, seen from the new parent, are the scale: without turns, a world scale
  // of 3 below a parent of scale 2 gives 1.5.
  scale_ = {length(inside.right), length(inside.up), length(inside.forward)};
  SetLocalPosition(inside.origin);
}

size_t Node::SiblingIndex() const {
  const auto& siblings = parent_->children_;
  const auto place =
      std::find_if(siblings.begin(), siblings.end(), [&](auto& each) { return each.get() == this; });
  return static_cast<size_t>(place - siblings.begin());
}

void Node::SetSiblingIndex(size_t index) {
  auto& siblings = parent_->children_;
  const size_t from = SiblingIndex(), to = std::min(index, siblings.size() - 1);
  const auto at = [&](size_t i) { return siblings.begin() + static_cast<std::ptrdiff_t>(i); };
  // Moving the first of the children 1 2 3 4 to index 2 gives 2 3 1 4; the ones in between shift
  // by one place.
  if (from < to)
    std::rotate(at(from), at(from + 1), at(to + 1));
  else
    std::rotate(at(to), at(from), at(from + 1));
  ++World::changes_;
  parent_->AskForLayout();
}

Node* Node::Find(std::string_view path) const {
  const size_t slash = path.find('/');
  for (const auto& each : children_) {
    if (each->name_ != path.substr(0, slash)) continue;
    // Siblings may share a name: for "Panel/Title" a Panel without a Title is passed over and the
    // next Panel is tried.
    Node* found = slash == path.npos ? each.get() : each->Find(path.substr(slash + 1));
    if (found) return found;
  }
  return nullptr;
}

Node* Node::FindBelow(std::string_view name) const {
  // Searches level by level, so the match nearest to this node wins. The node itself isn't
  // compared.
  std::vector<const Node*> level{this}, next;
  while (!level.empty()) {
    next.clear();
    for (const Node* node : level) {
      for (const auto& each : node->children_) {
        if (each->name_ == name) return each.get();
        next.push_back(each.get());
      }
    }
    level.swap(next);
  }
  return nullptr;
}

bool Node::IsBelow(const Node& other) const {
  for (const Node* node = parent_; node; node = node->parent_) {
    if (node == &other) return true;
  }
  return false;
}

Node& Node::Clone(Node& parent) const {
  Copying copying;
  const std::function<std::unique_ptr<Node>(const Node&)> copyNode = [&](const Node& original) {
    auto copy = std::make_unique<Node>(original.name_);
    copying.Pair(original, *copy);
    copy->anchorMin_ = original.anchorMin_, copy->anchorMax_ = original.anchorMax_;
    copy->pivot_ = original.pivot_, copy->sizeDelta_ = original.sizeDelta_;
    copy->position_ = original.position_, copy->angles_ = original.angles_, copy->scale_ = original.scale_;
    copy->layer_ = original.layer_, copy->activeSelf_ = original.activeSelf_;
    for (const auto& component : original.components_) {
      const ComponentKind* kind = ComponentKind::Of(*component);
      // Thrown before the copy hangs in the tree, so the parent stays as it was and the half-made
      // copy is freed.
      if (!kind)
        throw std::logic_error("a component on \"" + original.name_ +
                               "\" can't be copied: make its class known");
      copy->Attach(kind->make());
      Component& copied = *copy->components_.back();
      copied.enabled_ = component->enabled_;
      copying.Pair(*component, copied);
      copying.CopyFields(*component, copied);
    }
    for (const auto& child : original.children_) {
      std::unique_ptr<Node> copiedChild = copyNode(*child);
      // Linked by hand and not through Adopt, so that activity is settled once, for the whole
      // copy.
      copiedChild->parent_ = copy.get();
      copy->children_.push_back(std::move(copiedChild));
    }
    return copy;
  };
  std::unique_ptr<Node> copy = copyNode(*this);
  // Comes before Adopt, because OnCreate may run there and use these references.
  copying.Redirect();
  Node& added = *copy;
  parent.Adopt(std::move(copy), SIZE_MAX);
  return added;
}

void Node::Destroy() { World::DestroyLater(*this); }

void Node::DestroyNow() {
  if (gone() || !parent_) return;
  const std::unique_ptr<Node>& self = parent_->children_[SiblingIndex()];
  // The callbacks run while the node still hangs below its parent, and Release has to find it
  // there afterwards.
  self->Leave();
  Node& parent = *parent_;
  World::Bury(parent.Release(*this));
}

void Node::DestroyChildren() {
  for (const auto& each : children_) each->Destroy();
}

// Ends everything at and below this node; the memory stays until the frame is over.
void Node::Leave() {
  std::vector<Ref<Component>> all;
  CollectAll(all);
  // Switched off first, so that routines are stopped before OnDestroy is called.
  activeSelf_ = false;
  UpdateActivity();
  for (const Ref<Component>& component : all) {
    if (!component) continue;
    if (component->created_) Guarded(component->node().name(), [&] { component->OnDestroy(); });
    // OnDestroy may itself have ended the component, so the reference is asked again.
    if (component) component->GiveUp();
  }
  GiveUpBelow();
}

void Node::GiveUpBelow() {
  GiveUp();
  for (const auto& each : children_) each->GiveUpBelow();
}

// ---- Activity and components

void Node::SetActive(bool active) {
  if (activeSelf_ == active) return;
  activeSelf_ = active;
  UpdateActivity();
  if (parent_) parent_->AskForLayout();
}

void Node::CollectAll(std::vector<Ref<Component>>& all) const {
  for (const auto& component : components_) all.emplace_back(component.get());
  for (const auto& each : children_) each->CollectAll(all);
}

void Node::UpdateActivity() {
  // A node without a parent counts as inactive. An active subtree moved between two active parents
  // changes nothing and ends here, without callbacks.
  if (!SpreadActivity(parent_ && parent_->active_)) return;

  // What the steps below change meanwhile is seen through the references and the components' own state.
  std::vector<Ref<Component>> all;
  CollectAll(all);
  for (const Ref<Component>& component : all) {
    // An earlier OnCreate may have ended this component or switched its node off; in the second
    // case creation waits until the node is active again.
    if (!component || !component->node().active_ || component->created_) continue;
    // Set before the call, so that an OnCreate which changes activity doesn't bring about a second
    // one.
    component->created_ = true;
    World::Join(*component);
    Guarded(component->node().name(), [&] { component->OnCreate(); });
  }
  // A loop of its own, so that OnCreate has had its turn in the whole subtree before UpdateRunning
  // is first called.
  for (const Ref<Component>& component : all) {
    if (!component) continue;
    component->UpdateRunning();
    if (component && !component->node().active_) component->StopRoutines();
  }
}

// True: something here or below is active that wasn't, or the other way round.
bool Node::SpreadActivity(bool parentActive) {
  const bool before = std::exchange(active_, parentActive && activeSelf_);
  bool changed = before != active_;
  // Inactive before and after means that nothing below is active either, so the walk can stop.
  if (!changed && !active_) return false;
  // |= calls the child even when changed is already true; with || the later siblings would keep
  // their old state.
  for (const auto& each : children_) changed |= each->SpreadActivity(active_);
  return changed;
}

Component& Node::Add(const ComponentKind& kind) {
  Attach(kind.make());
  return *components_.back();
}

void Node::Attach(std::unique_ptr<Component> component) {
  Component& added = *component;
  added.node_ = this;
  components_.push_back(std::move(component));
  AskForLayout();
  // On an inactive node creation is left to UpdateActivity.
  if (!active_) return;
  added.created_ = true;
  World::Join(added);
  Guarded(name_, [&] { added.OnCreate(); });
  added.UpdateRunning();
}

void Node::Detach(Component& component) {
  component.SetEnabled(false);
  component.StopRoutines();
  if (component.created_) Guarded(name_, [&] { component.OnDestroy(); });
  component.GiveUp();
  // Looked up only now, as the callbacks above may have changed components_.
  const auto place = std::find_if(components_.begin(), components_.end(),
                                  [&](auto& each) { return each.get() == &component; });
  // World takes the memory over, so a component that detaches itself can still finish its method.
  World::Bury(std::move(*place));
  components_.erase(place);
  AskForLayout();
}

// ---- Place

void Node::SetAnchors(Vec2 min, Vec2 max) {
  if (anchorMin_ == min && anchorMax_ == max) return;
  anchorMin_ = min, anchorMax_ = max;
  SizeChanged();
}
void Node::SetPivot(Vec2 pivot) {
  if (pivot_ == pivot) return;
  pivot_ = pivot;
  PlaceChanged();
}
void Node::SetAnchoredPosition(Vec2 position) {
  if (anchoredPosition() == position) return;
  position_.x = position.x, position_.y = position.y;
  PlaceChanged();
}
void Node::SetSizeDelta(Vec2 sizeDelta) {
  if (sizeDelta_ == sizeDelta) return;
  sizeDelta_ = sizeDelta;
  SizeChanged();
}
// The offsets run from the anchors to the lower left and upper right corners. With (10, 10), (-10,
// -10) and a pivot of 0.5 the size delta is -20 and the position 0 both ways.
void Node::SetOffsets(Vec2 min, Vec2 max) {
  SetSizeDelta(max - min);
  SetAnchoredPosition(min + (max - min) * pivot_);
}

Vec2 Node::size() const {
  if (sizeStale_) {
    const Vec2 around = parent_ ? parent_->size() : Vec2{};
    // The anchors' share of the parent plus a fixed part: anchors 0 and 1 in a width of 200 with a
    // delta of -20 give 180. Without a parent only the delta counts.
    size_ = around * (anchorMax_ - anchorMin_) + sizeDelta_;
    sizeStale_ = false;
  }
  return size_;
}
void Node::SetSize(Vec2 size) {
  const Vec2 around = parent_ ? parent_->size() : Vec2{};
  // Solves size() for the delta: a width of 50 with those anchors is stored as -150, so the node
  // still grows with its parent.
  SetSizeDelta(size - around * (anchorMax_ - anchorMin_));
}
Rect Node::rect() const {
  const Vec2 extent = size();
  return {-extent.x * pivot_.x, -extent.y * pivot_.y, extent.x, extent.y};
}

namespace {
// The point of the parent that a node hangs from, seen from the parent's pivot.
Vec2 HangingPoint(const Node& node) {
  if (!node.parent()) return {};
  // Anchors 0 and 1 with a pivot of 0.5 meet at 0.5; in a parent 200 wide with its pivot at 0 that
  // is 100.
  const Vec2 between = node.anchorMin() + (node.anchorMax() - node.anchorMin()) * node.pivot();
  return (between - node.parent()->pivot()) * node.parent()->size();
}
}  // namespace

// position_ is counted from the hanging point, so a resized parent moves the node without a change
// to position_.
Vec3 Node::localPosition() const {
  const Vec2 from = HangingPoint(*this);
  return position_ + Vec3{from.x, from.y, 0};
}
void Node::SetLocalPosition(Vec3 position) {
  const Vec2 from = HangingPoint(*this);
  const Vec3 moved = position - Vec3{from.x, from.y, 0};
  if (position_ == moved) return;
  position_ = moved;
  PlaceChanged();
}
void Node::SetAngles(Vec3 degrees) {
  if (angles_ == degrees) return;
  angles_ = degrees;
  PlaceChanged();
}
void Node::SetScale(Vec3 scale) {
  if (scale_ == scale) return;
  scale_ = scale;
  PlaceChanged();
}

// The parent's placement is brought up to date first, so a fresh one has only fresh ones above it.
// The reference is to the cache and shows later changes.
const Placement& Node::world() const {
  if (worldStale_) {
    const Placement inside = Placement::Of(localPosition(), angles_, scale_);
    world_ = parent_ ? parent_->world() * inside : inside;
    worldStale_ = false;
  }
  return world_;
}
void Node::SetPosition(Vec3 worldPosition) {
  SetLocalPosition(parent_ ? parent_->world().Inverse().Apply(worldPosition) : worldPosition);
}
void Node::WorldCorners(Vec3 corners[4]) const {
  const Rect area = rect();
  const Placement& place = world();
  corners[0] = place.Apply({area.x, area.y, 0});
  corners[1] = place.Apply({area.x, area.top(), 0});
  corners[2] = place.Apply({area.right(), area.top(), 0});
  corners[3] = place.Apply({area.right(), area.y, 0});
}

void Node::PlaceChanged() {
  // Since world() refreshes from the top down, everything below a stale node is stale already and
  // needs no visit.
  if (worldStale_) return;
  worldStale_ = true;
  for (const auto& each : children_) each->PlaceChanged();
}

// Children hang from their parent's rectangle, so its size moves them too.
void Node::SizeChanged() {
  // Has to come first: ForgetSizes sets layoutAsked_, at which the climb would stop before it
  // reached the parents.
  AskForLayout();
  ForgetSizes();
}
void Node::ForgetSizes() {
  sizeStale_ = worldStale_ = layoutAsked_ = true;
  for (const auto& each : children_) {
    // With equal anchors the parent's size has no share in the child's, so only the child's place
    // is out of date.
    if (each->anchorMin_ == each->anchorMax_)
      each->PlaceChanged();
    else
      each->ForgetSizes();
  }
}

void Node::SetLayer(int layer, bool alsoBelow) {
  layer_ = layer;
  if (!alsoBelow) return;
  for (const auto& each : children_) each->SetLayer(layer);
}

void Node::AskForLayout() {
  // A marked node has marked ones above it, so the climb can end at the first mark.
  for (Node* node = this; node && !node->layoutAsked_; node = node->parent_) node->layoutAsked_ = true;
}
