#include <optional>
#include <string>

#include <gtest/gtest.h>

#include "ui/BackKey.h"

TEST(BackKey, GoesToTheUppermostThatLives) {
  std::string pressed;
  std::optional<Object> home(std::in_place), store(std::in_place), popup(std::in_place),
      second(std::in_place);
  BackKey::Take(BackRank::PopUp, *popup, [&] { pressed += "popup "; });
  BackKey::Take(BackRank::MainMenu, *home, [&] { pressed += "home "; });
  BackKey::Take(BackRank::Store, *store, [&] { pressed += "store "; });
  BackKey::Take(BackRank::PopUp, *second, [&] { pressed += "second "; });

  BackKey::Hold(*home);
  BackKey::Press();
  BackKey::Release(BackRank::Held, *home);
  for (auto* leaving : {&second, &popup, &store, &home}) {
    BackKey::Press();
    leaving->reset();
  }
  BackKey::Press();
  EXPECT_EQ(pressed, "second popup store home ");
}
