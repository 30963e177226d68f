#pragma once

#include <string>

class Json;

// What the engine has to know of the game that it runs.
struct Game {
  std::string title;
  std::string folder;  // the name of the one in which this computer keeps the player's things
  std::string firstScene;
  // Called once, before the first scene is opened.
  void (*begin)() = nullptr;

  // ---- For makers and scripts, who don't play up to what they want to see
  // Opens a scene, after whatever has to come before it.
  void (*open)(const std::string& scene) = nullptr;
  // Before the first frame: puts a saved player on the device.
  void (*give)(const Json& player) = nullptr;
  // The player's record, as it is on the disk.
  Json (*saved)() = nullptr;
};

// The app from its start to its end: the main loop, and what the system does to it.
namespace App {

// The program's exit code.
int Run(const Game& game, int count, const char* const* arguments);

// As `--scene` does. Throws std::runtime_error when there is no such scene.
void OpenScene(const Game& game, const std::string& name);

// Ends the app when this frame is over.
void Quit();

// The player turns to another app, or comes back. In the background no frames run.
void SetPaused(bool paused);
bool Paused();
// Something of the system's lies over the app, or doesn't any more.
void SetFocused(bool focused);

}  // namespace App
