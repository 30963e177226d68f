#pragma once

#include <string>
#include <vector>

#include "content/Levels.h"

constexpr const char* headersInApp = "headers";

// The picture over a level's tile and its brief: the model in her best look, in the level's place. Later
// levels of the same theme and place share it.
struct Header {
  int number;
  const GameLevel* level;    // the first that has it
  bool isPacked;             // in the app; the others are archives on the content server
  Mode mode = Mode::Single;  // that of the first level

  std::string Name() const { return (isPacked ? "EventHeader_" : "event_header_") + std::to_string(number); }
  std::string PathInApp() const { return headersInApp + ("/" + Name()); }
};

const std::vector<Header>& Headers();
const Header& HeaderOf(const GameLevel& level);
