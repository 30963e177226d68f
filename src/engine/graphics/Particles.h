#pragma once

#include <vector>

#include "engine/graphics/Drawable.h"
#include "engine/motion/AnimationCurve.h"
#include "engine/ui/Graphic.h"

// Something between two numbers, each time another. In scene files "0.8 1.4", or one number.
struct Range {
  float least = 0, most = 0;
  FIELDS(least, most)

  float Any() const;
};
const ValueType& TypeOf(Tag<Range>);

// Many small things that come, fly and vanish: confetti, sparkles, petals, coins. They begin anywhere within
// the node's rectangle and go on whenever it appears, on a canvas or before a camera. Angles are in degrees,
// 0 to the right and 90 upwards; lengths in units of the space around, times in seconds.
class Particles : public Graphic, private Drawable {
 public:
  // ---- How they look: each takes one of the pictures and one of the colours. Without pictures they are
  // plain rectangles
  std::vector<SpritePointer> pictures;
  std::vector<Color> colors;
  bool shines = false;  // their light adds to what lies behind
  Range width{20, 20};

  // ---- How many come
  int burst = 0;        // at once, at the beginning
  float rate = 0;       // then so many in a second
  float seconds = 0;    // for so long; 0: as long as it is shown
  float headStart = 0;  // how long it has been going on when it is first seen
  Range life{1, 1};

  // ---- How they fly
  Range direction{0, 360};
  Range speed;
  Vec2 pull;       // what it adds to the speed in a second
  float drag = 0;  // the share of its speed that the air takes in a second, roughly
  Range tilt, spin;
  Range tumbling;            // turns in a second, over its own axis: paper and petals show their other side
  Range swaying;             // how far it sways to the sides, once in about two seconds
  bool leavesTrail = false;  // what has come stays behind when the node moves

  // ---- How they change, from 0, the beginning of their life, to 1
  AnimationCurve opacity, growth;  // one without points changes nothing

  // ---- Among the sprites before a camera
  SortingLayer sortingLayer;
  int sortingOrder = 0;
  FIELDS(pictures, colors, shines, width, burst, rate, seconds, headStart, life, direction, speed, pull, drag,
         tilt, spin, tumbling, swaying, leavesTrail, opacity, growth, sortingLayer, sortingOrder, Play, Stop)

  void Play();  // anew; those that fly go on
  void Stop();  // none come any more
  bool playing() const { return playing_ || !flying_.empty(); }

  bool TakesTouches() const override { return false; }
  void Draw(Painter& painter, Color tint) override;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnFrame() override;

 private:
  struct Particle {
    Vec2 place, speed;
    float age, life;
    float width, angle, spin;
    float tumbled, tumbling;
    float sway;
    Color color;
    size_t picture;  // among `pictures`
  };

  void Come(int count);
  void Pass(float seconds);
  // As if it had been there for its head start. It needs the ground on which they come.
  void CatchUp();
  bool HasGround() const;
  void DrawOne(Painter& painter, const Particle& particle, Color tint) const;

  Order DrawingOrder() const override { return {sortingLayer, sortingOrder}; }
  const Node& Stand() const override { return node(); }
  void Draw(Painter& painter, const Camera& camera) override;

  std::vector<Particle> flying_;
  bool playing_ = false, hasCaughtUp_ = false;
  float played_ = 0, due_ = 0;
  Vec3 stoodAt_;  // in the world
  int frames_ = 0;
};
