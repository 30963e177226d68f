/*
 * Keeps particles as plain structs in flying_, placed in the node's own space, and draws each as
 * one quad. OnFrame cuts the frame's time into short steps for Pass, which ages and moves what
 * flies, drops what has outlived its time and lets Come add new ones. Come settles all that is
 * random about a particle at its birth, so DrawOne needs no chance. playing_ governs only the
 * coming: after Stop, those in the air fly on until their life ends.
 */
#include "engine/graphics/Particles.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "base/Clock.h"
#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Decoration.h"

namespace {

const ComponentType<Particles, Graphic> type;

constexpr float degree = std::numbers::pi_v<float> / 180, turn = 2 * std::numbers::pi_v<float>;
constexpr float longestStep = 1.0f / 20;
constexpr float thinnest = 0.1f;  // on edge; less would break up into dots

template <class T>
size_t AnyOf(const std::vector<T>& list) {
  // 0 for an empty list too, so users check before they index: Come asks colors.empty(), DrawOne
  // compares with pictures.size().
  return list.size() < 2 ? 0 : static_cast<size_t>(Random::Below(0, static_cast<int>(list.size())));
}

float At(const AnimationCurve& curve, float share) { return curve.keys.empty() ? 1 : curve.At(share); }

}  // namespace

float Range::Any() const { return least == most ? least : Random::Between(least, most); }

const ValueType& TypeOf(Tag<Range>) {
  class Type final : public detail::RecordType<Range> {
    bool Parse(void* value, std::string_view text) const override {
      Range& range = *static_cast<Range*>(value);
      Vec2 both;
      if (TypeOf(Tag<float>{}).Parse(&both.x, text))
        both.y = both.x;
      else if (!TypeOf(Tag<Vec2>{}).Parse(&both, text))
        return false;
      range = {both.x, both.y};
      return true;
    }
  };
  static const Type rangeType;
  return rangeType;
}

void Particles::OnEnable() {
  if (!node().GetAbove<Canvas>()) Appear();
  frames_ = 0;
  Play();
  if (HasGround()) CatchUp();
}

bool Particles::HasGround() const { return node().rect().width > 0 || node().rect().height > 0; }

void Particles::CatchUp() {
  // Rounds up to whole steps: a head start of 0.12 takes three of 0.05, so 0.15 seconds pass.
  for (float gone = 0; gone < headStart; gone += longestStep) Pass(longestStep);
  hasCaughtUp_ = true;
}

void Particles::OnDisable() {
  Disappear();
  playing_ = hasCaughtUp_ = false;
  flying_.clear();
}

void Particles::Play() {
  playing_ = true;
  played_ = due_ = 0;
  Come(burst);
}

void Particles::Stop() { playing_ = false; }

void Particles::OnFrame() {
  const bool isEndless = playing_ && rate > 0 && seconds <= 0;
  if (!playing() || (isEndless && Decoration::Rests(node()))) return;
  // A canvas gives it its place at the end of its first frame; that is no movement.
  if (++frames_ == 2 && !hasCaughtUp_) CatchUp();
  if (leavesTrail && frames_ > 2) {
    // Places are kept in the node's space, so its movement in the world is turned into that space
    // and taken off them; they then stay put in the world.
    const Vec2 moved = Flat(node().world().Inverse().ApplyDirection(node().position() - stoodAt_));
    for (Particle& each : flying_) each.place -= moved;
  }
  stoodAt_ = node().position();
  // A frame of 0.12 seconds passes as 0.05, 0.05 and 0.02, so a slow frame doesn't bend the paths
  // much.
  for (float left = Clock::DeltaTime(); left > 0; left -= longestStep) Pass(std::min(left, longestStep));
}

void Particles::Pass(float time) {
  // Exponential, so that the slowing doesn't depend on how time is cut: two steps of 0.05 slow as
  // much as one of 0.1.
  const float kept = std::exp(-drag * time);
  for (Particle& each : flying_) {
    each.age += time;
    each.speed = each.speed * kept + pull * time;
    each.place += each.speed * time;
    each.angle += each.spin * time;
    each.tumbled += each.tumbling * time;
  }
  std::erase_if(flying_, [](const Particle& each) { return each.age >= each.life; });
  if (!playing_) return;
  played_ += time;
  // The fraction is carried over: at a rate of 30, a step of 0.05 makes 1.5 due, so one comes and
  // 0.5 stays; the next step makes 2 and two come.
  due_ += rate * time;
  Come(static_cast<int>(due_));
  due_ -= std::floor(due_);
  // Without a rate there is just the burst, and playing ends with the first step.
  if (rate <= 0 || (seconds > 0 && played_ >= seconds)) playing_ = false;
}

void Particles::Come(int count) {
  const Rect area = node().rect();
  for (int i = 0; i < count; ++i) {
    const Vec2 place{Range{area.x, area.right()}.Any(), Range{area.y, area.top()}.Any()};
    const float way = direction.Any() * degree;
    flying_.push_back({.place = place,
                       .speed = Vec2{std::cos(way), std::sin(way)} * speed.Any(),
                       .age = 0,
                       .life = life.Any(),
                       .width = width.Any(),
                       .angle = tilt.Any(),
                       .spin = spin.Any(),
                       .tumbled = tumbling.most == 0 ? 0 : Random::Between(0.0f, 1.0f),
                       .tumbling = tumbling.Any(),
                       .sway = swaying.Any(),
                       .color = colors.empty() ? Color{} : colors[AnyOf(colors)],
                       .picture = AnyOf(pictures)});
  }
}

void Particles::Draw(Painter& painter, Color tint) {
  painter.SetShining(shines);
  for (const Particle& each : flying_) DrawOne(painter, each, tint);
  painter.SetShining(false);
}
void Particles::Draw(Painter& painter, const Camera& /*camera*/) { Draw(painter, color); }

void Particles::DrawOne(Painter& painter, const Particle& particle, Color tint) const {
  static const TexturePointer plain;
  // The pictures may have changed since the particle came, so its index is checked at each
  // drawing; past the end it is a plain rectangle.
  const Sprite* picture = particle.picture < pictures.size() ? pictures[particle.picture].get() : nullptr;
  const float share = particle.age / particle.life;
  const float half = particle.width / 2 * At(growth, share);
  const float facing = std::cos(particle.tumbled * turn);  // 1: towards us, 0: on edge
  const float face = std::copysign(std::max(std::abs(facing), thinnest), facing);
  const Rect area = picture ? picture->area : Rect{0, 0, 1, 1};
  const Vec2 along{std::cos(particle.angle * degree), std::sin(particle.angle * degree)};
  // The height follows the picture's proportions: a width of 20 and an area of 100 by 50 give,
  // face on, a half of 10 and an up of 5. A negative face flips the quad over.
  const Vec2 right = along * half, up = Vec2{-along.y, along.x} * (half * face * area.height / area.width);
  const Vec2 middle{particle.place.x + particle.sway * std::sin(particle.age * turn / 2 + particle.tumbled),
                    particle.place.y};

  // What lies aslant takes less light.
  const float light = 0.85f + 0.15f * std::abs(face);
  const Color own = particle.color * tint * Color{light, light, light, At(opacity, share)};
  const Placement& place = node().world();
  const auto corner = [&](Vec2 point, float u, float v) {
    return Painter::Corner{place.Apply({point.x, point.y, 0}), {u, v}};
  };
  painter.Quad(picture ? picture->texture : plain,
               {corner(middle - right - up, area.x, area.y), corner(middle - right + up, area.x, area.top()),
                corner(middle + right + up, area.right(), area.top()),
                corner(middle + right - up, area.right(), area.y)},
               own);
}
