#include "Phone.h"
#include "engine/ui/ScratchSurface.h"

namespace {

class ScratchSurfaceTest : public Phone {
 protected:
  ScratchSurfaceTest() {
    Node& place = Place(screen, {100, 500, 800, 800});
    place.SetActive(false);
    foil = place.Add<ScratchSurface>();
    foil->picture = std::make_shared<Sprite>(Sprite{.texture = std::make_shared<Texture>(Vec2{200, 200})});
    foil->brushRadius = 50;
    foil->softEdge = 4;
    place.SetActive(true);
    Frames(1);
  }
  // From the foil's lower left corner.
  bool IsBare(float x, float y) const {
    return foil->IsBareAt(foil->node().world().Apply({x - 400, y - 400, 0}));
  }

  Ref<ScratchSurface> foil;
};

TEST_F(ScratchSurfaceTest, AStrokeOfOneFrameLeavesNoGapAndNothingBesideIt) {
  Drag({150, 700}, {850, 700}, 1);
  Lift({850, 700});
  for (int x = 20; x <= 780; x += 10) {
    const auto at = static_cast<float>(x);
    EXPECT_TRUE(IsBare(at, 200)) << x;
    EXPECT_FALSE(IsBare(at, 260) || IsBare(at, 140) || IsBare(at, 600)) << x;
  }
  EXPECT_NEAR(foil->Progress(), (700 * 96 + 3.14 * 48 * 48) / (800 * 800), 0.003);
}

TEST_F(ScratchSurfaceTest, CountsWhatIsGoneOnceAndOnlyWhileItMayBeScratched) {
  Tap({500, 900});
  const float dot = foil->Progress();
  EXPECT_GT(dot, 0);
  Tap({500, 900});
  foil->interactable = false;
  Tap({200, 600});
  EXPECT_EQ(foil->Progress(), dot);
  foil->Renew();
  EXPECT_EQ(foil->Progress(), 0);
  EXPECT_FALSE(IsBare(400, 400));
}

}  // namespace
