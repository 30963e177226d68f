#include "engine/app/App.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <stdexcept>
#include <thread>

#include <SDL.h>
#include <fontconfig/fontconfig.h>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Jobs.h"
#include "base/Log.h"
#include "base/Random.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/World.h"
#include "engine/app/AppFolders.h"
#include "engine/app/Continuation.h"
#include "engine/app/DeviceCard.h"
#include "engine/app/FramePace.h"
#include "engine/app/FreeMemory.h"
#include "engine/app/ScriptPlayer.h"
#include "engine/app/WindowEvents.h"
#include "engine/graphics/Frame.h"
#include "engine/graphics/Window.h"
#include "engine/input/Input.h"
#include "engine/input/Touches.h"
#include "engine/scenes/Blueprints.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Decoration.h"
#include "platform/Files.h"
#include "platform/Outbox.h"
#include "platform/Platform.h"
#include "platform/Preferences.h"

#if __has_feature(address_sanitizer)
#include <sanitizer/lsan_interface.h>
#endif

namespace fs = std::filesystem;

namespace {

bool ends = false, paused = false, focused = true;

// In a scene that needs nothing of the game's start-up.
class StandsAlone final : public Component {};
const ComponentType<StandsAlone> standsAloneType;

// ---- The beginning

void ChooseDataFolder(Continuation& run, const Game& game) {
  std::string& data = run.options.data;
  if (!data.empty()) return;
  if (run.options.script.empty()) {
    const std::unique_ptr<char, decltype(&SDL_free)> own(SDL_GetPrefPath("", game.folder.c_str()), SDL_free);
    if (!own) throw std::runtime_error(std::string("no folder for the player's things: ") + SDL_GetError());
    data = own.get();
    return;
  }
  data = (fs::temp_directory_path() / (game.folder + "-XXXXXX")).string();
  if (!mkdtemp(data.data())) throw std::runtime_error("no folder can be made in the one for temporary files");
  run.ownsData = true;
}

void UseFolders(const std::string& data, const std::string& script) {
  if (!Files::Claim(data))
    throw std::runtime_error("The game is already running with the saved progress in " + data + ".");
  const AppFolders folders = AppFolders::Find();
  // A script may bring scenes of its own.
  if (!script.empty()) Resources::AddFolder(fs::absolute(script).parent_path().string());
  Resources::AddFolder(folders.assets);
  Resources::AddFolder(folders.art);
  // What outlives the app's own data lies in it unseen, so that one folder holds all of a run.
  Platform::Start({.data = data,
                   .outside = (fs::path(data) / ".device").string(),
                   .packed = folders.art + "/packed",
                   .content = folders.art + "/content",
                   .offers = folders.assets});
}

void SetClocks(const Continuation& run, bool stepped) {
  if (!stepped) return;
  Clock::UseSteppedClock();
  Random::Seed(static_cast<uint64_t>(run.nextCommand));
}

// SDL would try one driver after the other, and say so.
void ChooseVideoDriver(const RunOptions& options) {
  const bool nobodyLooks = !options.script.empty() && !options.realTime;
  const bool hasDisplay = std::getenv("DISPLAY") || std::getenv("WAYLAND_DISPLAY");
  if (nobodyLooks || !hasDisplay) setenv("SDL_VIDEODRIVER", "offscreen", nobodyLooks);
}

// A phone's screen, as large as the display has room for.
int HeightOnDisplay(int wanted) {
  SDL_Rect room;
  const bool isKnown = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0 && !Window::Hidden() &&
                       SDL_GetDisplayUsableBounds(0, &room) == 0;
  return isKnown ? std::min(wanted, room.h * 9 / 10) : wanted;
}

void OpenWindow(const RunOptions& options, const std::string& title) {
  ChooseVideoDriver(options);
  int width = options.width, height = options.height;
  if (width == 0) height = HeightOnDisplay(1920), width = height * 9 / 16;
  if (!Window::Open(title, width, height)) throw std::runtime_error("there is no way to draw here");
  if (options.script.empty() && Window::Hidden())
    throw std::runtime_error(
        "There is no display here to play on. A script can play, and take pictures of what it sees:\n"
        "  ./play --script tests/journeys/Gallery.script\n"
        "./play --help tells what scripts can do.");
  WindowEvents::Begin();
}

// ---- One frame

// A new screen is seen when all its pictures have come, or after half a second in any case. So long the
// former one stays, and the new one's time doesn't begin.
void AwaitPictures() {
  using namespace std::chrono_literals;
  const auto end = std::chrono::steady_clock::now() + 500ms;
  while (TextureMemory::Lacks() && std::chrono::steady_clock::now() < end) {
    std::this_thread::sleep_for(1ms);
    Jobs::Deliver();
    World::StartNew();  // not only pictures come: lists fill, popups open
    Canvases::LayOut();
    Frame::TakeDown(TextureMemory::Budget::WhatIsThere);
  }
  Frame::Invalidate();  // the frame before this one wasn't presented
  Clock::StoodStill();
}

// True: a picture was presented.
bool RunFrame(Statistics& statistics, ScriptPlayer* script, bool isShown) {
  Clock::BeginFrame();
  statistics.FrameBegins();
  Jobs::Deliver();
  WindowEvents::Take();
  if (script && !script->Play()) ends = true;
  if (ends || paused) return false;
  const bool isNew = Scenes::CarryOut();
  Input::BeginFrame();
  Input::Dispatch();
  Decoration::BeginFrame(focused);
  World::Step();
  Canvases::LayOut();
  // One that only leads to another is never seen, such as home between a result and the events.
  const bool isSeen = isShown && !(isNew && Scenes::AreReplaced());
  if (isSeen) Frame::TakeDown();
  statistics.FrameIsReady();
  if (isSeen && isNew) AwaitPictures();
  const bool isDrawn = isSeen && Frame::Send();
  if (isDrawn) Frame::Present();
  statistics.FrameEnds(isShown);
  World::EndFrame();
  if (isShown) FreeMemory::EndFrame();
  Preferences::EndFrame();
  return isDrawn;
}

void RunFrames(Continuation& run, ScriptPlayer* script) {
  const bool isShown = !script || run.options.realTime;
  while (!ends) {
    if (!paused) {
      const bool wasPresented = RunFrame(run.statistics, script, isShown);
      if (isShown) FramePace::WaitForNextFrame(wasPresented);
    } else if (!script) {
      WindowEvents::Await();
    } else if (!script->Play()) {
      ends = true;
    }
  }
}

// ---- The whole

void Play(Continuation& run, const Game& game) {
  const RunOptions& options = run.options;
  for (const std::string& setting : options.settings) {
    const size_t equals = setting.find('=');
    const std::string key = setting.substr(0, equals), value = setting.substr(equals + 1);
    AppSettings::Check(key, value);
    AppSettings::Set(key, value);
  }
  std::optional<ScriptPlayer> script;
  if (!options.script.empty()) script.emplace(run, game);
  SetClocks(run, script && !options.realTime);
  if (run.deviceMilliseconds) Clock::MoveDeviceDate(run.deviceMilliseconds - Clock::DeviceMilliseconds());

  ChooseDataFolder(run, game);
  UseFolders(options.data, options.script);
  // Finding the fonts and decoding the first pictures take as long as opening the window.
  Jobs::Run([] { FcInit(); });
  Scenes::Prepare(options.scene.empty() ? game.firstScene : options.scene);
  OpenWindow(options, game.title);
  Frame::SetOverlays(Canvases::DrawOverlays);
  DeviceCard::ShowSheets();
  if (game.begin) game.begin();
  // The script's first lines may choose settings and the scene.
  if (script) ends = !script->Play();
  App::OpenScene(game, options.scene.empty() ? game.firstScene : options.scene);

  RunFrames(run, script ? &*script : nullptr);
  World::Quit();
  Platform::KeepEverything();
}

// The system takes everything back faster than we could, and graphics drivers are best left alone at the end.
[[noreturn]] void Leave(int code) {
  std::fflush(nullptr);
#if __has_feature(address_sanitizer)
  __lsan_do_leak_check();
#endif
  std::_Exit(code);
}

}  // namespace

void App::OpenScene(const Game& game, const std::string& name) {
  const std::shared_ptr<const Blueprint> scene = Blueprints::OfScene(name);
  if (!scene) throw std::runtime_error("there is no scene \"" + name + "\" that can be opened");
  // Whoever reads what the game tells knows from here on that nobody walked to this place.
  if (name != game.firstScene) Outbox::Send("script", {{"opened", name}});
  const auto standsAlone = [](const Blueprint::Part& part) {
    return *part.kind->type == typeid(StandsAlone);
  };
  if (game.open && std::ranges::none_of(scene->elements.front().parts, standsAlone))
    game.open(name);
  else
    Scenes::Load(name);
}

void App::Quit() { ends = true; }
bool App::Paused() { return paused; }

void App::SetPaused(bool nowPaused) {
  if (nowPaused == paused) return;
  if (nowPaused) SetFocused(false);
  paused = nowPaused;
  World::Pause(paused);
  Frame::Invalidate();
  if (!paused) return SetFocused(true);
  Platform::KeepEverything();
  FreeMemory::GiveBack();
}

void App::SetFocused(bool nowFocused) {
  if (nowFocused == focused || paused) return;  // coming back brings the focus, whatever was told first
  focused = nowFocused;
  if (!focused) Touches::Break();
  World::Focus(focused);
}

int App::Run(const Game& game, int count, const char* const* arguments) {
  FreeMemory::KeepLargeBlocks();
  Continuation run;
  int code = 0;
  try {
    run = Continuation::Of(count, arguments);
    if (run.options.help) {
      std::fputs((std::string(RunOptions::Help()) + ScriptPlayer::Help() + AppSettings::Help()).c_str(),
                 stdout);
      return 0;
    }
    Play(run, game);
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    code = 1;
  }
  std::error_code ignored;
  if (run.ownsData) fs::remove_all(run.options.data, ignored);
  Leave(code);
}
