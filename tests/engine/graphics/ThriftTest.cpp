/*
 * Tests of the ways to save drawing. An unchanged frame must not be sent again, a thinned list of
 * quads must give the same picture with less overdraw, and decoration must rest when nobody can
 * see it or the window lacks focus. The first and last ask the engine for its decision after each
 * change. The second renders random scenes twice into a texture and compares the bytes.
 */
#include <cstdlib>

#include "Stage.h"
#include "base/Random.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/TextureMemory.h"
#include "engine/graphics/Thinning.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Decoration.h"
#include "engine/ui/Image.h"
#include "engine/ui/Screen.h"

namespace {

using Thrift = Stage;

TEST_F(Thrift, AnEqualFrameIsNotDrawnAndAnyChangeIsAtOnce) {
  // The comma runs both calls in order and returns what the sending says: whether a frame was
  // drawn.
  const auto isDrawn = [] { return Frame::TakeDown(), Frame::Send(); };
  SpriteRenderer& shown = Show(Square({red}));
  // It has a size but no content yet; two of the changes below fill it.
  const auto late = std::make_shared<Texture>(Vec2{10, 10});
  Show(Of(late), {20, 0, 0});
  const auto grey = [](uint8_t level) {
    return PictureLevels::Of({10, 10, std::vector<uint8_t>(400, level)});
  };
  // These run in order on one scene and build on each other: the blend value is changed when the
  // material is already of the hair kind, and the sprite is switched off last, since its later
  // changes would no longer show. A screenshot alters nothing in the scene, yet the next frame
  // must be sent.
  const std::pair<const char*, std::function<void()>> changes[] = {
      {"the first frame", [] {}},
      {"a place",
       [&] {
         shown.node().SetLocalPosition({1, 0, 0});
       }},
      {"a colour", [&] { shown.color.g = 0.5f; }},
      {"a material", [&] { shown.material.kind = Material::Kind::HairGradient; }},
      {"a material's value", [&] { shown.material.blend = 0.5f; }},
      {"the background",
       [&] {
         camera.background = {0, 0, 1, 1};
       }},
      {"a picture that arrives", [&] { late->Fill(grey(255)); }},
      {"a picture's content", [&] { late->Fill(grey(100)); }},
      {"an uncovered window", Frame::Invalidate},
      {"a screenshot between two frames", [] { Frame::Capture(); }},
      {"a thing that goes", [&] { shown.node().SetActive(false); }},
  };
  for (const auto& [what, change] : changes) {
    change();
    EXPECT_TRUE(isDrawn()) << what;
    // Nothing has changed since the line above, so the same frame must now be skipped.
    EXPECT_FALSE(isDrawn()) << "after " << what;
  }
}

// Solid within, soft at its edge, clear in its corners.
TexturePointer Disc(int side) {
  Pixels pixels{side, side, {}};
  const float radius = static_cast<float>(side) / 2;
  for (int y = 0; y < side; ++y) {
    for (int x = 0; x < side; ++x) {
      const float distance = std::hypot(static_cast<float>(x) - radius, static_cast<float>(y) - radius);
      // With side 200 the radius is 100: alpha is full up to a distance of 71.5 and reaches 0 at
      // 80. The colours below are scaled by this alpha, as premultiplied pixels need.
      const auto alpha = static_cast<uint8_t>(std::clamp((radius * 0.8f - distance) * 30, 0.f, 255.f));
      pixels.bytes.insert(pixels.bytes.end(), {static_cast<uint8_t>(alpha * x / side),
                                               static_cast<uint8_t>(alpha * y / side), 0, alpha});
    }
  }
  return std::make_shared<Texture>(pixels);
}

// Draws one quad that mixes the cases thinning has to tell apart: upright or turned, textured or
// plain, opaque or half transparent. The sequence of random calls is fixed, so a seed that fails
// can be run again.
void PaintAtRandom(Painter& painter, const TexturePointer& picture) {
  const auto any = [](float most) { return Random::Between(0.f, most); };
  const Vec2 middle{any(400), any(400)};
  const float angle = any(1) < 0.5f ? 0 : any(7), half = 40 + any(200),
              side = any(1) < 0.15f ? 0 : picture->size().x;
  // The second axis is at right angles to the first. In about a fifth of the cases it is turned
  // round and halved, which gives a mirrored, flatter quad.
  const Vec2 right = Vec2{std::cos(angle), std::sin(angle)} * half,
             up = Vec2{-right.y, right.x} * (any(1) < 0.8f ? 1 : -0.5f);
  const auto corner = [](Vec2 place, float u, float v) {
    return Painter::Corner{{place.x, place.y, 0}, {u, v}};
  };
  painter.Quad(side > 0 ? picture : nullptr,
               {corner(middle - right - up, 0, 0), corner(middle - right + up, 0, side),
                corner(middle + right + up, side, side), corner(middle + right - up, side, 0)},
               Color{any(1), 1, 1, any(1) < 0.7f ? 1 : 0.5f});
}

TEST_F(Thrift, AThinnedFrameShowsTheSameForLess) {
  const TexturePointer disc = Disc(200), target = std::make_shared<Texture>(Texture::Target{400, 400});
  // Both lists draw into the same target, so the first picture has to be read before the second is
  // sent.
  const auto picture = [&](const Painter& painter) {
    return Renderer::Send(painter), Renderer::Read(target.get(), 0, 0, 400, 400);
  };
  for (int seed = 0; seed < 12; ++seed) {
    Random::Seed(static_cast<uint64_t>(seed));
    Painter whole, lean;
    TextureMemory::BeginFrame();
    whole.BeginPass(target, target->size(), {0, 0, 1, 1});
    whole.SetView(Projection::Of({0, 0, 400, 400}));
    for (int i = 0; i < 12; ++i) {
      // Quads 4 and 9 get a mask of their own, and quad 7 shines, so thinning also meets states
      // that hinder it from dropping what lies beneath.
      const bool isMasked = i % 5 == 4;
      if (isMasked) whole.BeginMask(), PaintAtRandom(whole, disc), whole.UseMask();
      whole.SetShining(i == 7);
      PaintAtRandom(whole, disc);
      if (isMasked) whole.EndMask();
    }
    const Pixels before = picture(whole);
    Thinning().Thin(whole, lean);
    const Pixels after = picture(lean);

    int differing = 0;
    // Counts single bytes, of which there are 640000; a difference of up to 3 passes as rounding.
    for (size_t i = 0; i < before.bytes.size(); ++i)
      differing += std::abs(before.bytes[i] - after.bytes[i]) > 3;
    EXPECT_LE(differing, 30) << "but for single pixels on slanted edges; seed " << seed;
    EXPECT_LT(lean.Overdraw(), whole.Overdraw()) << seed;
  }
}

TEST_F(Thrift, DecorationRestsBehindAVeilAndWithoutFocus) {
  Screen::Set({60, 80});
  Node& canvas = scene.AddChild("canvas").Add<Canvas>().node();
  Node& behind = canvas.AddChild("behind");
  auto& veil = canvas.AddChild("veil").Add<Image>();
  Node& before = veil.node().AddChild("before");
  veil.node().SetSize({9000, 9000});
  // Layout comes first, as the decision depends on how much the veil covers. The pair is for the
  // node behind the veil, then for the veil's own child, which lies in front of it.
  const auto resting = [&](bool hasFocus) {
    Canvases::LayOut();
    Decoration::BeginFrame(hasFocus);
    return std::pair(Decoration::Rests(behind), Decoration::Rests(before));
  };

  EXPECT_EQ(resting(false), std::pair(true, true));
  EXPECT_EQ(resting(true), std::pair(true, false));
  // A veil that is almost clear hides nothing, so what lies behind it has to move again.
  veil.color.a = 0.1f;
  EXPECT_EQ(resting(true), std::pair(false, false));
  veil.color.a = 1;
  // Opaque once more, but 100 wide is too narrow to count as a cover, however tall it is.
  veil.node().SetSize({100, 9000});
  EXPECT_EQ(resting(true), std::pair(false, false));
}

}  // namespace
