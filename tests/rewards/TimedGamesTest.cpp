#include <algorithm>
#include <cmath>

#include "base/Text.h"
#include "engine/Frames.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "platform/Preferences.h"
#include "rewards/TimedGame.h"
#include "rewards/card/PrizeList.h"
#include "rewards/screens/SpinWheelController.h"
#include "state/StateTest.h"

namespace {

using namespace Zelq;

class TimedGames : public StateTest {
 protected:
  TimedGames() {
    Resources::AddFolder(ASSETS);
    Resources::AddFolder(ART);
  }
  static const Item::Data::ItemConfigSO& Icons() {
    return *Resources::Data<Item::Data::ItemConfigSO>("SpinWheelItemConfig");
  }
};

TEST_F(TimedGames, TheWheelStopsOnWhatItPaysInFourToSixSeconds) {
  Scenes::Load("SpinWheel");
  Scenes::CarryOut();
  auto& wheel = *Scenes::Find("SpinWheel")->GetBelow<SpinWheel::SpinWheelController>();
  int paid = 0;
  wheel.OnRewardSelectedEvent.Clear();
  wheel.OnRewardSelectedEvent.AddForever(
      [&](const Reward::Data::RewardData& reward) { paid = reward.count; });

  for (const auto& [sectors, isClockwise] : {std::pair{8, true}, {7, true}, {7, false}}) {
    Reward::Data::RewardCollectionSO collection;
    for (int count = 1; count <= sectors; ++count) collection.rewards.push_back({.count = count});
    wheel.CreateWheelWithData(collection, Icons());
    wheel.isClockwise = isClockwise;
    Preferences::Delete("spin_wheel_last_reward_index");
    for (int expected = 1; expected <= sectors; ++expected) {
      paid = 0;
      wheel.Unlock();
      wheel.Collect();
      RunSeconds(4);
      EXPECT_EQ(paid, 0);
      RunSeconds(2);
      ASSERT_EQ(paid, expected);
      const Node& sector = *wheel.sectorParent->child(paid - 1);
      EXPECT_EQ(sector.Get<SpinWheel::Sector>()->count->text, ToText(paid));
      EXPECT_NEAR(std::remainder(sector.angles().z + wheel.spinWheel->angles().z, 360), 0, 0.01);
    }
  }
}

TEST_F(TimedGames, AWheelThatCannotBeShownOrPaidIsRefusedWhole) {
  Reward::Data::RewardCollectionSO wheel;
  ASSERT_TRUE(wheel.Init(*Resources::Text("Spin_Wheel_Reward_Data"), Icons()));
  for (const char* text :
       {"{", "{}", R"({"rewards": []})", R"({"rewards": [{"count": 5}, {"count": -5}]})",
        R"({"rewards": [{"count": 5, "iconId": 9}]})", R"({"rewards": [{"count": 5, "itemId": 7}]})"}) {
    EXPECT_FALSE(wheel.Init(text, Icons())) << text;
    EXPECT_EQ(wheel.rewards.size(), 8u);
  }

  Reward::Data::RewardSO single;
  EXPECT_TRUE(single.Init(R"({"itemId": 2, "count": 3})"));
  EXPECT_FALSE(single.Init("{"));
  EXPECT_EQ(single.reward.count, 3);
}

TEST_F(TimedGames, AListFromWhichNoCardCanBeFilledIsRefusedWhole) {
  const std::string good = *Resources::Text("scratchdata");
  const std::pair<const char*, const char*> faults[] = {{"\"scratchdata\"", "\"other\""},
                                                        {"display\": 9", "display\": 2"},
                                                        {"display\": 9", "display\": 18"},
                                                        {"120 Coins", "200 Coins"},
                                                        {"\"3\":", "\"9\":"},
                                                        {"\"isComposite\": true", "\"isComposite\": false"},
                                                        {"\"isTextOnly\": false", "\"isTextOnly\": 0"},
                                                        {"\"value\": 120", "\"value\": \"120\""},
                                                        {"\"value\": 120", "\"value\": -1"}};
  EXPECT_TRUE(PrizeList::Parse(Replace(good, "display\": 9", "display\": 17")));
  for (const auto& [sound, broken] : faults) {
    ScratchCardVariables::ScratchCardRewardData = Replace(good, sound, broken);
    EXPECT_FALSE(PrizeList::Parse(ScratchCardVariables::ScratchCardRewardData)) << broken;
    EXPECT_EQ(PrizeList::Current().numberOfPrizesDisplay, 9);
  }
}

TEST_F(TimedGames, CardsComeInOrderAndOnlyTheirPrizeShowsThrice) {
  const PrizeList list = PrizeList::Current();
  for (int card = 0; card < 40; ++card) {
    const int winner = list.GeneratePrize();
    ASSERT_EQ(winner, card % 8);
    const std::vector<int> cells = list.GenerateFill(winner);
    EXPECT_EQ(cells.size(), 9u);
    for (int item = 0; item < 8; ++item) EXPECT_EQ(std::ranges::count(cells, item) >= 3, item == winner);
  }
}

TEST_F(TimedGames, AStampThatCannotBeReadMeansNoWait) {
  for (TimedGame* game : {&TimedGame::Wheel(), &TimedGame::Card()}) {
    for (const char* stamp : {"", "soon", "9223372036854775807"}) {
      game->Win({MyGame::CurrencyType::Coin, 5});
      EXPECT_FALSE(game->IsAvailable());
      Preferences::SetText(game->names.stampKey, stamp);
      Preferences::Delete("scratch_startTime");
      EXPECT_TRUE(game->IsAvailable()) << stamp;
    }
  }
}

}  // namespace
