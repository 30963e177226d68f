#include "../state/SmallGame.h"
#include "engine/World.h"
#include "home/screens/MenuPosition.h"

namespace {

// The cards in the order in which the home screen asks them to take their places.
constexpr const char* cards[] = {"SE", "SC", "WC", "MP", "FR", "SP", "VT", "MG", "SSS"};

class MenuOrder : public SmallGame {
 protected:
  ~MenuOrder() override {
    menu.DestroyNow();
    ZelqGameConstants::m_MainMenuSeqList = usual;
  }

  std::string Arrange(const std::string& order) {
    ZelqGameConstants::m_MainMenuSeqList = order;
    for (const char* name : {"SC", "SE", "WC", "MP", "FR", "SP", "VT", "SSS", "MG"})
      menu.AddChild(name).Add<MenuPosition>().menuName = name;
    Node& strip = *menu.Find("FR");
    strip.Get<MenuPosition>()->containChildMenu = true;
    for (const char* name : {"MINI", "OFFER"}) strip.AddChild(name).Add<MenuPosition>().menuName = name;
    for (const char* name : cards) MenuPosition::TryGetComponent(menu.Find(name));
    return NamesBelow(menu) + " / " + NamesBelow(strip);
  }

  static std::string NamesBelow(const Node& node) {
    std::string names;
    for (const auto& each : node.children()) names += (names.empty() ? "" : " ") + each->name();
    return names;
  }

  const std::string usual = ZelqGameConstants::m_MainMenuSeqList;
  Node& menu = World::Root().AddChild("menu");
};

TEST_F(MenuOrder, IsTheGamesOwn) { EXPECT_EQ(Arrange(usual), "SC SE WC MP FR SP VT MG SSS / OFFER MINI"); }

TEST_F(MenuOrder, IsSetFromAfar) {
  EXPECT_EQ(Arrange("SP,MP,SSS,FR_OFFER,SE,SC,VT,WC,MG,FR_MINI"), "SP MP SSS SE FR SC VT WC MG / OFFER MINI");
}

TEST_F(MenuOrder, TakesCardsThatItDoesNotNameToTheFront) {
  EXPECT_EQ(Arrange("SP,MP,SE"), "SSS MG VT SP FR WC MP SC SE / MINI OFFER");
}

}  // namespace
