/*
 * Tests which hit areas lie under a point, for round and rectangular ones, and how they follow the
 * scale and turn of their nodes.
 */
#include <gtest/gtest.h>

#include "engine/Node.h"
#include "engine/World.h"
#include "engine/input/HitArea.h"

namespace {

class HitAreaTest : public testing::Test {
 protected:
  void TearDown() override { picture.DestroyNow(); }
  HitArea& Add(Vec3 place, float radius, Vec2 size = {}) {
    Node& node = picture.AddChild("spot");
    node.SetLocalPosition(place);
    auto& area = node.Add<HitArea>();
    area.radius = radius;
    area.size = size;
    return area;
  }
  Node& picture = World::Root().AddChild("picture");
};

TEST_F(HitAreaTest, FindsAllUnderAPointInTheirOrder) {
  HitArea& round = Add({10, 0, 5}, 2);
  HitArea& square = Add({11, 0, -5}, 0, {4, 4});
  // The circle spans x 8 to 12, the square 9 to 13, so x 11 is in both. The next point, 12.5, is
  // in the square alone.
  EXPECT_EQ(HitArea::At({11, 0}), (std::vector{&round, &square}));
  EXPECT_EQ(HitArea::At({12.5f, 1.9f}), (std::vector{&square}));
  round.node().SetActive(false);
  EXPECT_TRUE(HitArea::At({8.5f, 0}).empty());
}

TEST_F(HitAreaTest, GrowsAndTurnsWithItsNode) {
  HitArea& area = Add({10, 0, 0}, 0, {6, 2});
  picture.SetScale({0.5f, 0.5f, 0});  // as flat as layouts make their nodes
  // Halved, the centre is at x 5 and the area reaches from 3.5 to 6.5. The z scale of 0 must not
  // spoil the test of the point.
  EXPECT_TRUE(area.Contains({6.4f, 0.4f}));
  EXPECT_FALSE(area.Contains({6.6f, 0}));
  area.node().SetAngles({0, 0, 90});
  // Turned by 90 degrees, it reaches 1.5 up but just 0.5 sideways.
  EXPECT_TRUE(area.Contains({5, 1.4f}));
  EXPECT_FALSE(area.Contains({6.4f, 0}));
}

}  // namespace
