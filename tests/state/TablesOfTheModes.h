#pragma once

#include "../engine/scenes/TestAssets.h"
#include "levels/Mode.h"

// What every start asks for, and hardly a test. Without it a failed one's reason stands below a page of other
// complaints.
class TablesOfTheModes : public TestAssets {
 public:
  TablesOfTheModes() {
    for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio}) {
      const auto& files = Mode::Of(mode).Tables().files;
      const auto write = [&](std::string_view file, std::string_view text) {
        Write(std::string(file) + ".json", text);
      };
      write(files.coins, R"({"coin_multiplier_per_level": [1]})");
      write(files.scores, R"({"score_multiplier_per_level": [1]})");
      write(files.order, R"({"event_no": [0]})");
      write(files.headers, R"({"header_no": [0]})");
      write(files.catalogue, R"({"m_eventDataList": [{"id": 99}]})");
    }
    Write("HairColorPurchase.json", "{}");
    Write("multiplayer_bot_score_controller.json", R"({"bot_score_controller": [0.9]})");
  }
};
