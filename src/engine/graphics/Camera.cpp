#include "engine/graphics/Camera.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/ComponentKind.h"
#include "engine/graphics/Drawable.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/SpriteMask.h"
#include "engine/graphics/TextureMemory.h"
#include "engine/graphics/Window.h"

namespace {

const ComponentType<Camera> type;

// Nearer things aren't seen.
constexpr float nearest = 0.3f;

std::vector<Camera*> cameras;

struct Seen {
  Drawable::Order order;
  float distance;
  int age;
  Drawable* thing;
};
std::vector<Seen> seen;  // kept for its memory

bool Earlier(const Seen& a, const Seen& b) {
  if (a.order.layer != b.order.layer) return a.order.layer.index < b.order.layer.index;
  if (a.order.order != b.order.order) return a.order.order < b.order.order;
  if (a.distance != b.distance) return a.distance > b.distance;
  return a.age < b.age;
}

Vec3 Unit(Vec3 way) {
  const float length = std::hypot(way.x, way.y, way.z);
  return length > 0 ? way * (1 / length) : way;
}

// From the world to before the camera: its size doesn't matter.
Placement ToCamera(const Placement& camera) {
  return Placement{Unit(camera.right), Unit(camera.up), Unit(camera.forward), camera.origin}.Inverse();
}

using Row = std::array<float, 4>;
Row RowOf(const Placement& to, float Vec3::*part) {
  return {to.right.*part, to.up.*part, to.forward.*part, to.origin.*part};
}
Row operator*(Row row, float factor) {
  for (float& each : row) each *= factor;
  return row;
}

}  // namespace

const std::vector<Camera*>& Camera::All() {
  if (!std::ranges::is_sorted(cameras, {}, &Camera::depth))
    std::ranges::stable_sort(cameras, {}, &Camera::depth);
  return cameras;
}

void Camera::OnEnable() { cameras.push_back(this); }
void Camera::OnDisable() { std::erase(cameras, this); }

Vec2 Camera::TargetSize() const { return target ? target->size() : Window::Size(); }

float Camera::HalfHeightAt(float distance) const {
  return orthographic ? orthographicSize : distance * std::tan(fieldOfView * std::numbers::pi_v<float> / 360);
}

Projection Camera::Look(Vec2 targetSize) const {
  const Placement to = ToCamera(node().world());
  const float aspect = targetSize.x * viewport.width / std::max(1.0f, targetSize.y * viewport.height);
  const float halfHeight = HalfHeightAt(1);
  const Row x = RowOf(to, &Vec3::x) * (1 / (halfHeight * aspect)), y = RowOf(to, &Vec3::y) * (1 / halfHeight);
  return {x, y, orthographic ? Row{0, 0, 0, 1} : RowOf(to, &Vec3::z)};
}

float Camera::DistanceOf(Vec3 worldPoint) const { return ToCamera(node().world()).Apply(worldPoint).z; }

Vec3 Camera::Ahead(float distance) const {
  return node().position() + Unit(node().world().forward) * distance;
}

float Camera::PixelsPerUnit(Vec3 worldPoint) const {
  return ViewSize().y / 2 / HalfHeightAt(DistanceOf(worldPoint));
}

Vec2 Camera::ToScreen(Vec3 worldPoint) const {
  const Vec2 size = TargetSize();
  const Projection look = Look(size);
  const auto sum = [&](const Row& row) {
    return row[0] * worldPoint.x + row[1] * worldPoint.y + row[2] * worldPoint.z + row[3];
  };
  const float depthThere = sum(look.depth);
  const Vec2 inView{sum(look.x) / depthThere / 2 + 0.5f, sum(look.y) / depthThere / 2 + 0.5f};
  return Vec2{viewport.x + inView.x * viewport.width, viewport.y + inView.y * viewport.height} * size;
}

Vec3 Camera::ToWorld(Vec2 screenPoint, float distance) const {
  const Vec2 size = TargetSize();
  const Vec2 inView{(screenPoint.x / size.x - viewport.x) / viewport.width * 2 - 1,
                    (screenPoint.y / size.y - viewport.y) / viewport.height * 2 - 1};
  const float aspect = size.x * viewport.width / (size.y * viewport.height);
  const float halfHeight = HalfHeightAt(distance);
  const Placement& place = node().world();
  return place.origin + Unit(place.right) * (inView.x * halfHeight * aspect) +
         Unit(place.up) * (inView.y * halfHeight) + Unit(place.forward) * distance;
}

void Camera::Draw(Painter& painter) const { DrawInto(painter, painter.targetSize(), viewport); }

void Camera::DrawInto(Painter& painter, Vec2 targetSize, const Rect& part) const {
  if (part.width <= 0 || part.height <= 0) return;
  painter.SetView(Look(targetSize), part);
  if (background.a > 0) painter.Fill(background);

  const Placement to = ToCamera(node().world());
  seen.clear();
  for (Drawable* thing : Drawable::All()) {
    if (!sees.Has(thing->Stand().layer())) continue;
    const float distance = to.Apply(thing->Stand().world().origin).z;
    if (distance < nearest) continue;
    seen.push_back({thing->DrawingOrder(), distance, thing->age_, thing});
  }
  std::ranges::sort(seen, Earlier);

  // The masks are drawn anew whenever others concern what comes next.
  std::vector<const SpriteMask*> masks, drawn;
  bool masked = false;
  for (const Seen& each : seen) {
    if (each.order.maskInteraction != MaskInteraction::None) {
      masks.clear();
      for (const SpriteMask* mask : SpriteMask::All()) {
        if (sees.Has(mask->node().layer()) && mask->Concerns(each.order.order)) masks.push_back(mask);
      }
      if (!masked || masks != drawn) {
        if (masked) painter.EndSpriteMasks();
        painter.BeginSpriteMasks();
        for (const SpriteMask* mask : masks) mask->Draw(painter);
        painter.UseSpriteMasks();
        drawn.swap(masks);
        masked = true;
      }
    }
    painter.SetMaskInteraction(each.order.maskInteraction);
    each.thing->Draw(painter, *this);
  }
  if (masked) painter.EndSpriteMasks();
}

Pixels Camera::Photograph(int width, int height) {
  static Painter painter;
  const auto picture = std::make_shared<Texture>(Texture::Target{width, height});
  TextureMemory::BeginFrame(TextureMemory::Budget::Unlimited);
  painter.Begin();
  painter.BeginPass(picture, picture->size(), {0, 0, 0, 0});
  DrawInto(painter, picture->size(), {0, 0, 1, 1});
  Renderer::Send(painter);
  painter.Begin();  // lets go of the picture
  return Renderer::Read(picture.get(), 0, 0, width, height);
}
