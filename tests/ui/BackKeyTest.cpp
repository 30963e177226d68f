#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "engine/ui/Canvas.h"
#include "ui/BackKey.h"

TEST(BackKey, GoesToWhatThePlayerSeesAboveTheOthers) {
  Story pressed;
  const auto open = [&](const char* name, BackRank rank, int order, bool holdsCanvas = true) -> Node& {
    Node& scene = World::Root().AddChild(name);
    Node& canvas = holdsCanvas ? scene.AddChild("canvas") : scene;
    canvas.Add<Canvas>().sortingOrder = order;
    BackKey::Take(rank, scene.Add<Component>(), [&pressed, name] { pressed.emplace_back(name); });
    return scene;
  };
  Node& home = open("home", BackRank::MainMenu, 0);
  Node& offer = home.FindBelow("canvas")->AddChild("offer");
  BackKey::Take(BackRank::Recommendation, offer.Add<Component>(), [&] { pressed.emplace_back("offer"); });
  Node& alert = open("alert", BackRank::NoInternet, 110, false);
  Node& store = open("store", BackRank::Store, 92);
  Node& panel = open("panel", BackRank::PopUp, 100);
  Node& second = open("second panel", BackRank::PopUp, 100);
  Node& hidden = open("hidden", BackRank::Held, 200);
  hidden.SetActive(false);

  for (Node* leaving : {&alert, &second, &panel, &store, &offer, &home, &hidden}) {
    BackKey::Press();
    leaving->DestroyNow();
  }
  BackKey::Press();
  EXPECT_EQ(pressed, (Story{"alert", "second panel", "panel", "store", "offer", "home", "hidden"}));
}
