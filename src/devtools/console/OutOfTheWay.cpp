#include <algorithm>
#include <vector>

#include "engine/Component.h"
#include "engine/ComponentKind.h"
#include "engine/World.h"
#include "engine/input/FingerListeners.h"
#include "engine/ui/OnScreen.h"

namespace {

// Keeps its node at an edge of its parent, and moves it along to where it covers no control of the game.
class OutOfTheWay final : public Component {
 public:
  // At the left or the right edge; else at the lower or the upper one.
  bool upright = true;
  FIELDS(upright)

 protected:
  void OnEnable() override {
    StandAt(PlaceNumber(0));
    Every(0, 1, &OutOfTheWay::MakeWay);
  }
  void OnDisable() override { CancelCalls(); }

 private:
  // From the middle of an edge outwards, first on one edge and then on the other.
  static constexpr int placesOnEdge = 21;
  Vec2 PlaceNumber(int number) const {
    const int step = (number % placesOnEdge + 1) / 2;
    const float along =
        0.5f + static_cast<float>(number % placesOnEdge % 2 ? step : -step) / (placesOnEdge - 1);
    const auto edge = static_cast<float>(number / placesOnEdge);
    return upright ? Vec2{1 - edge, along} : Vec2{along, edge};
  }

  void StandAt(Vec2 place) {
    node().SetAnchors(place, place);
    node().SetPivot(place);
    node().SetAnchoredPosition({});
  }

  std::vector<Rect> ControlsOfTheGame() const {
    std::vector<Component*> all;
    for (const auto& top : World::Root().children())
      if (!node().IsBelow(*top)) top->Collect(all);
    std::vector<Rect> areas;
    for (const Component* each : all)
      if (dynamic_cast<const PressListener*>(each)) areas.push_back(OnScreen::VisibleArea(each->node()));
    return areas;
  }

  float AreaCoveredAt(Vec2 place, const std::vector<Rect>& controls) const {
    const Rect room = OnScreen::VisibleArea(*node().parent()), own = OnScreen::VisibleArea(node());
    const float x = room.x + place.x * (room.width - own.width),
                y = room.y + place.y * (room.height - own.height);
    float covered = 0;
    for (const Rect& each : controls) {
      covered += std::max(0.f, std::min(x + own.width, each.right()) - std::max(x, each.x)) *
                 std::max(0.f, std::min(y + own.height, each.top()) - std::max(y, each.y));
    }
    return covered;
  }

  void MakeWay() {
    // A veil lies under every place alike; rounding must not make one of them better.
    constexpr float worthMoving = 4;
    const std::vector<Rect> controls = ControlsOfTheGame();
    float least = AreaCoveredAt(node().pivot(), controls);
    for (int number = 0; number < 2 * placesOnEdge && least > 0; ++number) {
      const float covered = AreaCoveredAt(PlaceNumber(number), controls);
      if (covered > least - worthMoving) continue;
      least = covered;
      StandAt(PlaceNumber(number));
    }
  }
};

const ComponentType<OutOfTheWay> type;

}  // namespace
