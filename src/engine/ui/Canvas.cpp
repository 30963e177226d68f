#include "engine/ui/Canvas.h"

#include <algorithm>
#include <cmath>

#include "engine/ComponentKind.h"
#include "engine/World.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/OnScreen.h"
#include "engine/ui/Screen.h"

namespace {

const ComponentType<Canvas> canvasType;
const ComponentType<CanvasGroup> canvasGroupType;

std::vector<Canvas*> canvases;
float pixelsPerUnit = 1;

// Around the node's rectangle, in its canvas's space.
Rect Bounds(const Node& node) {
  const Placement& place = node.world();
  const Rect area = node.rect();
  const Vec2 size{std::abs(place.right.x) * area.width + std::abs(place.up.x) * area.height,
                  std::abs(place.right.y) * area.width + std::abs(place.up.y) * area.height};
  const Vec2 middle = Flat(place.Apply({area.center().x, area.center().y, 0}));
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

// What belongs to a node may stick out of it by as much as its own size.
bool MayBeSeen(const Node& node, const Rect& shown) {
  const Rect area = Bounds(node);
  if (area.width == 0 || area.height == 0) return true;
  return area.x - area.width < shown.right() && area.right() + area.width > shown.x &&
         area.y - area.height < shown.top() && area.top() + area.height > shown.y;
}

bool FillsScreen(const Node& node) {
  const Rect area = Bounds(node);
  return area.x < 1 && area.y < 1 && area.right() > Screen::Size().x - 1 && area.top() > Screen::Size().y - 1;
}

int Depth(const Node* node) {
  int depth = 0;
  while ((node = node->parent())) ++depth;
  return depth;
}

// Whether a walk through the tree meets it first.
bool StandsBefore(const Node& a, const Node& b) {
  if (&a == &b || a.IsBelow(b)) return false;
  if (b.IsBelow(a)) return true;
  const Node *left = &a, *right = &b;
  for (int i = Depth(&a) - Depth(&b); i > 0; --i) left = left->parent();
  for (int i = Depth(&b) - Depth(&a); i > 0; --i) right = right->parent();
  for (; left->parent() != right->parent(); left = left->parent()) right = right->parent();
  return left->SiblingIndex() < right->SiblingIndex();
}

}  // namespace

// ---- The groups around controls

bool CanvasGroup::Surround(Surroundings& around) {
  if (ignoresParents) around = {};
  around.tint.a *= alpha;
  around.interactable = around.interactable && interactable;
  around.touchable = around.touchable && blocksTouches;
  return true;
}

bool CanvasGroup::AllowUse(const Node& node) {
  for (const Node* each = &node; each; each = each->parent()) {
    const auto* group = each->Get<CanvasGroup>();
    if (!group || !group->running()) continue;
    if (!group->interactable) return false;
    if (group->ignoresParents) return true;
  }
  return true;
}

// ---- One canvas

void Canvas::OnEnable() {
  canvases.push_back(this);
  Appear();
}
void Canvas::OnDisable() {
  std::erase(canvases, this);
  Disappear();
}

Canvas* Canvas::Outer() const {
  const Node* parent = node().parent();
  return parent ? parent->GetAbove<Canvas>() : nullptr;
}

const Canvas& Canvas::Outermost() const {
  const Canvas* outer = Outer();
  return outer ? outer->Outermost() : *this;
}

Camera* Canvas::SeenThrough() const {
  const Canvas& outermost = Outermost();
  if (outermost.mode == CanvasMode::Overlay) return nullptr;
  if (outermost.camera) return outermost.camera.get();
  const auto seesIt = [&](const Camera* each) { return !each->target && each->sees.Has(node().layer()); };
  const auto found = std::ranges::find_if(Camera::All(), seesIt);
  return found == Camera::All().end() ? nullptr : *found;
}

bool Canvas::Surround(Surroundings& around) {
  around.touchable = around.touchable && takesTouches;
  return sortingOrder == 0;
}

void Canvas::Fit() {
  if (mode == CanvasMode::World || Outer()) return;
  const Camera* viewer = SeenThrough();
  if (mode == CanvasMode::Camera && !viewer) return;
  const Vec2 screen = viewer ? viewer->ViewSize() : Screen::Size();
  const float scale = scaling == CanvasScaling::ConstantPixels
                          ? pixelsPerUnit
                          : std::min(screen.x / referenceSize.x, screen.y / referenceSize.y);
  if (scale <= 0) return;
  node().SetPivot({0.5f, 0.5f});
  node().SetSize(screen * (1 / scale));
  if (viewer) return StandBefore(*viewer, scale);
  node().SetScale(scale);
  node().SetPosition({screen.x / 2, screen.y / 2, 0});
}

// The canvas fills what the camera shows at its distance.
void Canvas::StandBefore(const Camera& viewer, float scale) {
  const Vec3 middle = viewer.Ahead(distance);
  node().SetAngles(viewer.node().angles());
  node().SetScale(scale / viewer.PixelsPerUnit(middle));
  node().SetPosition(middle);
}

void Canvas::Refresh() {
  if (listedAt_ == World::Changes()) return;
  listedAt_ = World::Changes();
  items_.clear();
  List(node(), false);
}

unsigned Canvas::Open(Node& node, CanvasPart* part) {
  items_.push_back({&node, part, 0, true});
  return static_cast<unsigned>(items_.size() - 1);
}

void Canvas::List(Node& node, bool scrolled) {
  if (!node.active()) return;
  const auto first = static_cast<unsigned>(items_.size());
  if (scrolled) Open(node, nullptr);

  const auto each = [&](CanvasPart::Surrounds kind, auto&& take) {
    for (const auto& component : node.components()) {
      if (!component->running()) continue;
      auto* part = dynamic_cast<CanvasPart*>(component.get());
      if (part && part != this && part->surrounds() == kind) take(part);
    }
  };
  // Groups lie around the control on their own node too.
  for (const bool isControl : {false, true}) {
    each(Surrounds::NodeAndBelow, [&](CanvasPart* part) {
      if (part->TakesTouches() == isControl) Open(node, part);
    });
  }
  each(Surrounds::Nothing, [&](CanvasPart* part) { items_.push_back({&node, part, 0, false}); });
  each(Surrounds::Below, [&](CanvasPart* part) {
    Open(node, part);
    scrolled |= part->Clips();
  });
  const auto below = static_cast<unsigned>(items_.size());
  for (const auto& child : node.children()) List(*child, scrolled);

  const auto end = static_cast<unsigned>(items_.size());
  if (items_.size() == first + 1 && !items_[first].part) items_.pop_back();
  for (unsigned i = first; i < below && i < items_.size(); ++i) {
    if (items_[i].surrounds) items_[i].end = end;
  }
}

Surroundings Canvas::Around() const {
  std::vector<CanvasPart*> parts;
  for (const Node* each = node().parent(); each; each = each->parent()) {
    for (const auto& component : each->components()) {
      auto* part = dynamic_cast<CanvasPart*>(component.get());
      if (part && part->running() && part->surrounds() == Surrounds::NodeAndBelow) parts.push_back(part);
    }
  }
  Surroundings around;
  for (size_t i = parts.size(); i-- > 0;) parts[i]->Surround(around);
  return around;
}

void Canvas::Draw(Painter& painter) {
  shown_ = {0, 0, Screen::Size().x, Screen::Size().y};
  painter.SetProjection(Projection::Of(shown_));
  DrawAll(painter);
}

void Canvas::Draw(Painter& painter, const Camera& viewer) {
  const Canvas& outermost = Outermost();
  if (!StandsAlone() || outermost.mode == CanvasMode::Overlay) return;
  if (outermost.mode == CanvasMode::Camera && SeenThrough() != &viewer) return;
  constexpr float anywhere = 1e9f;
  shown_ = {-anywhere, -anywhere, 2 * anywhere, 2 * anywhere};
  ::pixelsPerUnit = viewer.PixelsPerUnit(node().position());
  DrawAll(painter);
  ::pixelsPerUnit = 1;
}

void Canvas::DrawAll(Painter& painter) {
  Refresh();
  DrawItems(painter, 0, static_cast<unsigned>(items_.size()), Outer() ? Around() : Surroundings());
}

void Canvas::DrawItems(Painter& painter, unsigned from, unsigned to, const Surroundings& around) {
  if (around.tint.a <= 0) return;
  for (unsigned i = from; i < to;) {
    const Item& item = items_[i];
    if (!item.surrounds) {
      static_cast<Graphic&>(*item.part).Draw(painter, around.tint);
      ++i;
      continue;
    }
    const unsigned next = i + 1;
    i = item.end;
    if (!item.part) {
      if (MayBeSeen(*item.node, shown_)) DrawItems(painter, next, item.end, around);
      continue;
    }
    Surroundings inner = around;
    if (!item.part->Surround(inner)) continue;
    const Rect shownAround = shown_;
    if (item.part->Clips()) shown_ = Intersection(shown_, Bounds(*item.node));
    item.part->BeginDrawing(painter, inner);
    DrawItems(painter, next, item.end, inner);
    item.part->EndDrawing(painter);
    shown_ = shownAround;
  }
}

Node* Canvas::Touched(Vec2 screenPoint) {
  Refresh();
  const Surroundings around = Outer() ? Around() : Surroundings();
  Node* found = nullptr;
  if (takesTouches) FindTouched(screenPoint, 0, static_cast<unsigned>(items_.size()), around, found);
  return found;
}

// Something that turns shows only its edge at first, and what grows has no size: neither can be touched.
static bool ShowsItsFace(const Node& node) {
  const Vec3 right = node.world().right, up = node.world().up;
  const float face = std::abs(right.x * up.y - right.y * up.x);
  return face > 1e-3f * std::hypot(right.x, right.y, right.z) * std::hypot(up.x, up.y, up.z);
}

void Canvas::FindTouched(Vec2 point, unsigned from, unsigned to, const Surroundings& around,
                         Node*& found) const {
  for (unsigned i = from; i < to;) {
    const Item& item = items_[i];
    const auto inside = [&] {
      return ShowsItsFace(*item.node) && item.node->rect().Contains(OnScreen::ToLocal(*item.node, point));
    };
    Surroundings inner = around;
    const bool open = !item.part || !item.surrounds || item.part->Surround(inner);
    if (open && item.part && inner.touchable && item.part->TakesTouches() && inside()) found = item.node;
    const bool enters = item.surrounds && open && (!item.part || !item.part->Clips() || inside());
    if (enters) FindTouched(point, i + 1, item.end, inner, found);
    i = item.surrounds ? item.end : i + 1;
  }
}

const Node* Canvas::FindVeil(unsigned from, unsigned to, const Surroundings& around) const {
  constexpr float faintest = 0.35f;
  const Node* found = nullptr;
  for (unsigned i = from; i < to;) {
    const Item& item = items_[i];
    const unsigned next = i + 1;
    i = item.surrounds ? item.end : next;
    if (!item.part || (item.surrounds && item.part->Clips())) continue;
    if (item.surrounds) {
      Surroundings inner = around;
      const Node* below = item.part->Surround(inner) ? FindVeil(next, item.end, inner) : nullptr;
      if (below) found = below;
    } else if (item.node->size().y >= node().size().y - 1 && FillsScreen(*item.node)) {
      const auto* image = dynamic_cast<const Image*>(item.part);
      const bool isDense =
          image && image->takesTouches && (!image->picture || image->kind == ImageKind::Covering);
      if (isDense && image->color.a * around.tint.a >= faintest) found = item.node;
    }
  }
  return found;
}

// ---- All canvases

const std::vector<Canvas*>& Canvases::All() {
  const auto behind = [](const Canvas* a, const Canvas* b) {
    const bool aOverlays = a->Outermost().mode == CanvasMode::Overlay,
               bOverlays = b->Outermost().mode == CanvasMode::Overlay;
    if (aOverlays != bOverlays) return bOverlays;
    if (a->sortingOrder != b->sortingOrder) return a->sortingOrder < b->sortingOrder;
    return StandsBefore(a->node(), b->node());
  };
  if (!std::is_sorted(canvases.begin(), canvases.end(), behind))
    std::sort(canvases.begin(), canvases.end(), behind);
  return canvases;
}

const Node* Canvases::FrontmostVeil() {
  for (auto each = All().rbegin(); each != canvases.rend(); ++each) {
    Canvas& canvas = **each;
    if (!canvas.StandsAlone() || canvas.Outermost().mode != CanvasMode::Overlay) continue;
    canvas.Refresh();
    const Surroundings around = canvas.Outer() ? canvas.Around() : Surroundings();
    if (const Node* veil = canvas.FindVeil(0, static_cast<unsigned>(canvas.items_.size()), around))
      return veil;
  }
  return nullptr;
}

bool Canvases::LiesBehind(const Node& node, const Node& other) {
  const auto orderOf = [](const Canvas* canvas) {
    while (!canvas->StandsAlone()) canvas = canvas->Outer();
    return canvas->sortingOrder;
  };
  const Canvas *own = node.GetAbove<Canvas>(), *others = other.GetAbove<Canvas>();
  // What a camera sees may be shown on the veil itself, through a texture.
  if (!own || own->Outermost().mode != CanvasMode::Overlay)
    return std::ranges::none_of(Camera::All(), [](const Camera* each) { return each->target != nullptr; });
  return orderOf(own) != orderOf(others) ? orderOf(own) < orderOf(others) : StandsBefore(node, other);
}

float Canvases::PixelsPerUnit() { return pixelsPerUnit; }

void Canvases::LayOut() {
  for (Canvas* canvas : canvases) canvas->Fit();
  Layouts::CarryOut();
}

void Canvases::DrawOverlays(Painter& painter) {
  painter.SetView({});  // the last camera may have had only a part of the screen
  for (Canvas* canvas : All()) {
    if (canvas->StandsAlone() && canvas->Outermost().mode == CanvasMode::Overlay) canvas->Draw(painter);
  }
}
