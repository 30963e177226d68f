#pragma once

#include <functional>
#include <vector>

#include "engine/References.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Drawable.h"
#include "engine/ui/CanvasPart.h"

enum class CanvasMode {
  Overlay,  // over everything, in the screen's own pixels
  Camera,   // before a camera, as large as what it shows
  World,    // wherever its node stands, like a sprite
};

enum class CanvasScaling {
  Expand,  // as large as the reference size or larger, on any screen
  ConstantPixels,
};

// Shows the controls below its node and lets fingers reach them. A canvas below another one has only an order
// and touches of its own; with the order 0 it is drawn in its place among the others' controls.
class Canvas final : public CanvasPart, private Drawable {
 public:
  static constexpr bool makesNode = true;

  CanvasMode mode = CanvasMode::Overlay;
  // Greater ones are drawn later.
  int sortingOrder = 0;
  bool takesTouches = true;

  CanvasScaling scaling = CanvasScaling::Expand;
  Vec2 referenceSize{1080, 1920};
  float pixelsPerUnit = 1;  // with constant pixels

  // ---- In the other modes
  Maybe<Camera> camera;  // the one that it stands before; when none is named, the first that sees it
  float distance = 100;  // from that
  SortingLayer sortingLayer;
  FIELDS(mode, sortingOrder, takesTouches, scaling, referenceSize, pixelsPerUnit, camera, distance,
         sortingLayer)

  Surrounds surrounds() const override { return Surrounds::NodeAndBelow; }
  bool Surround(Surroundings& around) override;

  void Draw(Painter& painter);
  // The frontmost node there that takes touches.
  Node* Touched(Vec2 screenPoint);
  // The canvas that this one lies on; null: it is on its own.
  Canvas* Outer() const;
  // Through which the player sees and touches it; null: it lies on the screen itself.
  Camera* SeenThrough() const;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class Canvases;

  // What has to be drawn or asked, in drawing order. One that surrounds others stands before them.
  struct Item {
    Node* node;
    CanvasPart* part;  // null: only a node that can be left out with all below it when it can't be seen
    unsigned end;      // the first item that it doesn't surround
    bool surrounds;
  };

  const Canvas& Outermost() const;
  // Drawn on its own, not among another one's controls.
  bool StandsAlone() const { return sortingOrder != 0 || !Outer(); }
  void Fit();
  void StandBefore(const Camera& viewer, float scale);
  void Refresh();
  void DrawAll(Painter& painter);
  const Node* FindVeil(unsigned from, unsigned to, const Surroundings& around) const;

  Order DrawingOrder() const override { return {sortingLayer, sortingOrder}; }
  const Node& Stand() const override { return node(); }
  void Draw(Painter& painter, const Camera& viewer) override;

  void List(Node& node, bool scrolled);
  unsigned Open(Node& node, CanvasPart* part);
  void DrawItems(Painter& painter, unsigned from, unsigned to, const Surroundings& around);
  void FindTouched(Vec2 point, unsigned from, unsigned to, const Surroundings& around, Node*& found) const;
  Surroundings Around() const;

  std::vector<Item> items_;
  unsigned listedAt_ = 0;
  Rect shown_;
};

// All canvases together.
class Canvases {
 public:
  // Fits canvases to the screen and carries out the layouts that were asked for.
  static void LayOut();
  // Takes down the overlays, in their order.
  static void DrawOverlays(Painter& painter);

  // From back to front.
  static const std::vector<Canvas*>& All();
  // What dims or covers the whole screen and takes its touches; null: nothing does.
  static const Node* FrontmostVeil();
  // The second lies on an overlay.
  static bool LiesBehind(const Node& node, const Node& other);
  // While a canvas is drawn: how many of the screen's pixels one unit of its space takes.
  static float PixelsPerUnit();
};
