#pragma once

#include <optional>
#include <span>
#include <string>

#include "engine/app/App.h"
#include "engine/app/Continuation.h"
#include "engine/app/Hands.h"
#include "engine/app/Script.h"

// What commands work with.
struct ScriptStage {
  Continuation& run;
  const Game& game;
  Hands hands;
  double waited = 0;                // seconds, since the command was first tried
  int tries = 0;                    // before this one
  std::optional<int> refused = {};  // presses that hadn't counted when the command made its own
  bool ends = false;
};

struct ScriptCommandKind {
  CommandForm form;
  // Does it at once, or says why it can't be done yet.
  std::string (*tryIt)(const ScriptCommand& command, ScriptStage& stage);
  // How long it is tried, in seconds.
  double patience = 0;
  enum Trait { Plain, InBackgroundToo, PatienceMayBeSaid };
  Trait trait = Plain;
};

std::span<const ScriptCommandKind> ScriptCommandKinds();

// A scene of this name is open, or a node of this name is seen.
bool IsThere(const std::string& name);

// Beside the script or, for one that lies elsewhere, among the game's journeys.
std::string FileOfScript(const RunOptions& options, const std::string& name);

// A picture of the screen among those that the script takes. False: the log says why it isn't there.
bool SaveShot(const RunOptions& options, const std::string& name);
