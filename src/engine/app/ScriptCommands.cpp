/*
 * Carries out the commands of a script by small functions, and ties them in a table to their
 * syntax, help and patience. A function either does its work and returns an empty string, or
 * returns the reason why it can't yet; ScriptPlayer::Try then calls it again in a later frame
 * until the patience is used up. What has to outlast a try is kept in ScriptStage, what has to
 * outlast the process in its Continuation. Things are found through Sight and touched through the
 * stage's hands, which may still be busy with a gesture after the command has returned.
 */
#include "engine/app/ScriptCommands.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <limits>

#include <SDL_keyboard.h>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Json.h"
#include "base/Text.h"
#include "engine/Scenes.h"
#include "engine/World.h"
#include "engine/app/App.h"
#include "engine/app/AppFolders.h"
#include "engine/app/Sight.h"
#include "engine/graphics/Frame.h"
#include "engine/input/Presses.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/OnScreen.h"
#include "engine/ui/Screen.h"
#include "engine/ui/ScrollView.h"
#include "platform/Files.h"
#include "platform/Outbox.h"
#include "platform/Platform.h"

namespace {

using Command = ScriptCommand;
using Stage = ScriptStage;

// The empty string means success: ScriptPlayer::Try takes any other text for an obstacle, and
// shows it when patience ends.
const std::string done;

// ---- Looking

std::string Wait(const Command& command, Stage&) {
  const std::string& name = command.place.name;
  if (IsThere(name)) return done;
  // Find falls back on a node that can't be seen, so the message can tell a hidden thing from one
  // that doesn't exist.
  return Sight::Find(name) ? "it is there, but can't be seen" : "it has not come";
}

std::string Gone(const Command& command, Stage&) {
  return IsThere(command.place.name) ? "it is still there" : done;
}

std::string Expect(const Command& command, Stage&) {
  const Node* node = Sight::Find(command.place.name);
  if (!node || !Sight::Sees(*node)) return "there is no " + command.place.name + " on the screen";
  const std::string text = Sight::TextOn(*node);
  // "expect gold 12" also holds when the text is "120 coins"; "expect gold = 12" needs the text to
  // be "12" and nothing else.
  const bool holds = command.text.starts_with('=') ? text == Trim(std::string_view(command.text).substr(1))
                                                   : text.find(command.text) != text.npos;
  return holds ? done : "it says \"" + text + "\"";
}

// Texts come without their quotes, so that they compare equal to what a script's author types; a
// number or an object is compared in its JSON form.
std::string AsWritten(const Json& value) { return value.IsText() ? value.Text() : value.Write(); }

std::string Saved(const Command& command, Stage& stage) {
  // Asked for anew at each try, so a record that is written a little later still satisfies the
  // command.
  const Json record = stage.game.saved();
  const std::string value = AsWritten(record.At(command.place.name));
  return value == command.text ? done : "it is " + value;
}

// Since the app was first installed. "source=home" asks for a parameter; a number, for exactly so many.
std::string Reported(const Command& command, Stage&) {
  // With "source=home 2" the parameters become {source, home} and wanted becomes 2: exactly two
  // reports with that source must exist. Without a number one is enough, and "0" demands that
  // there is none.
  std::optional<int64_t> wanted;
  std::vector<std::vector<std::string>> parameters;
  for (const std::string& word : Split(command.text, " ")) {
    if (word.find('=') != word.npos)
      parameters.push_back(Split(word, "="));
    else if (!word.empty() && !(wanted = ParseWhole(word)))
      return "\"" + word + "\" is neither KEY=VALUE nor a number";
  }
  int count = 0;
  std::string latest;
  for (const Json& report : Outbox::Everything()) {
    // A report has its name under "event" or else under "sent", and its values under "parameters"
    // or else beside the name.
    if ((report["event"] ? report["event"] : report["sent"]).Text() != command.place.name) continue;
    const Json& values = report["parameters"] ? report["parameters"] : report;
    latest = "; the latest has " + values.Write();
    // Without parameters all_of holds for an empty list, so each report of that name counts. The
    // text in `latest` is from the last report of that name even if its parameters differ, which
    // shows the author what was sent instead.
    count += std::ranges::all_of(parameters,
                                 [&](const auto& each) { return AsWritten(values[each[0]]) == each[1]; });
  }
  return (wanted ? count == *wanted : count > 0) ? done
                                                 : "it was sent " + std::to_string(count) + " times" + latest;
}

std::string Shot(const Command& command, Stage& stage) {
  return SaveShot(stage.run.options, command.place.name) ? done : "the picture can't be written";
}

std::string Tree(const Command& command, Stage&) {
  const std::string& name = command.place.name;
  const Node* top = name.empty() ? &World::Root() : Sight::Find(name);
  if (!top) return "there is no " + name;
  // A named node is described itself, with what lies below it. For the root only its children are,
  // each starting at the left margin.
  if (top != &World::Root()) return std::fputs(Sight::Describe(*top).c_str(), stdout), done;
  for (const auto& each : top->children()) std::fputs(Sight::Describe(*each).c_str(), stdout);
  return done;
}

std::string Stats(const Command&, Stage& stage) {
  return std::puts(stage.run.statistics.TakeReport().c_str()), done;
}

// ---- Touching

constexpr const char* somethingMoves = "presses are held: something still comes or goes";

// Scripts count from the upper left corner, as everybody does who measures in a picture.
Vec2 PointOf(const ScriptPlace& place) { return {place.point.x, Screen::Size().y - place.point.y}; }

// Where to put a finger; else why it can't go there.
std::string FindPlace(const ScriptPlace& place, Vec2& point) {
  // A bare point is taken as it is, without a look at what lies there. On a screen 800 high, a
  // script's y of 100 becomes 700, since y grows upwards in the engine.
  if (place.name.empty()) return point = PointOf(place), done;
  const Node* node = Sight::Find(place.name);
  if (!node) return "there is no " + place.name;
  const Rect area = Sight::AreaOf(*node);
  // The middle of the area that Sight reports, so a thing that is partly cut off is touched where
  // it still shows.
  point = area.center();
  return area.width > 0 && area.height > 0 ? done : place.name + " is off the screen";
}

std::string FindTouchable(const ScriptPlace& place, Vec2& point) {
  const Node* node = place.name.empty() ? nullptr : Sight::Find(place.name);
  // Only what lies on a canvas can be asked what stops a tap. Bare points, other nodes and names
  // that aren't found go straight to FindPlace, which has the message for a missing one.
  std::string obstacle = node && node->GetAbove<Canvas>() ? OnScreen::WhatStopsATap(*node) : done;
  return obstacle.empty() ? FindPlace(place, point) : obstacle;
}

// A press is made again until it counts, as people do when nothing has come of it.
bool HasPressed(Stage& stage) {
  // Forgets the count of the command before. An empty optional equals no number, so the first try
  // can't be taken for a press that has counted.
  if (stage.tries == 0) stage.refused.reset();
  // Were 5 presses refused when this command made its own, and are there still 5, then its press
  // has counted. At 6 it was refused, and the caller presses again. Play tries nothing while the
  // hands are busy, so the press is over by the time this is asked.
  return stage.refused == Presses::Refused();
}
std::string NotedPress(Stage& stage) {
  // Never reports success: the press has only been handed over, and the next try finds out through
  // HasPressed whether it counted.
  stage.refused = Presses::Refused();
  return "it doesn't count";
}

std::string Tap(const Command& command, Stage& stage) {
  Vec2 point;
  if (command.place.name.empty()) return stage.hands.Tap(PointOf(command.place)), done;
  // Must come before the search for the place. A tap that has counted may have taken the thing off
  // the screen, and the search would then report an obstacle, or the thing would be tapped twice.
  if (HasPressed(stage)) return done;
  std::string obstacle = FindTouchable(command.place, point);
  if (!obstacle.empty()) return obstacle;
  stage.hands.Tap(point);
  return NotedPress(stage);
}

// A quarter of the list's height at a time. The finger rests before it lifts, so that nothing swings on.
std::string Scroll(const Command& command, Stage& stage) {
  const Node* node = Sight::Find(command.place.name);
  const ScrollView* list = node ? node->GetAbove<ScrollView>() : nullptr;
  if (!list) return "there is no " + command.place.name + " in a list";
  // A list that rolls would have moved on by the time the finger comes down, so the positions are
  // measured only when it rests.
  if (list->CatchesPress()) return "the list still rolls";
  if (Presses::AreHeld()) return somethingMoves;
  const Rect view = Sight::AreaOf(list->node()), area = Sight::AreaOf(*node);
  // The far edge of the thing has to be more than a pixel inside the list: with a list whose lower
  // edge is at 100, a thing that begins at 100.5 is still scrolled further, one at 102 is not.
  const bool isInside = list->vertical ? area.y > view.y + 1 : area.x + area.width < view.x + view.width - 1;
  if (area.height > 0 && isInside && OnScreen::WhatStopsATap(*node).empty()) return done;
  // The content follows the finger: up, to bring forth what is further down, or to the left for
  // what is further right. In a list 400 high the finger goes up by 100. The end stands twice in
  // the path to make the rest.
  const Vec2 end = view.center() + (list->vertical ? Vec2{0, view.height / 4} : Vec2{-view.width / 4, 0});
  stage.hands.Drag({view.center(), end, end}, 0.3);
  // Told even though a drag has begun, so that the next try measures again and stops as soon as
  // the thing can be tapped.
  return "it has not come into reach";
}

std::string Drag(const Command& command, Stage& stage) {
  constexpr double usual = 0.3;
  std::vector<Vec2> points(1);
  // Only the start has to be touchable; the targets merely need an area on the screen. The first
  // obstacle ends the search, and nothing moves until all places are known, so a later try begins
  // with the whole gesture.
  std::string obstacle = FindTouchable(command.place, points[0]);
  for (const ScriptPlace& target : command.targets) {
    if (obstacle.empty()) obstacle = FindPlace(target, points.emplace_back());
  }
  if (obstacle.empty()) stage.hands.Drag(std::move(points), command.seconds.value_or(usual));
  return obstacle;
}

std::string Back(const Command&, Stage& stage) {
  // Asked before AreHeld, because a press that has counted may itself have set off a transition
  // that holds presses.
  if (HasPressed(stage)) return done;
  if (Presses::AreHeld()) return somethingMoves;
  stage.hands.Press("Escape");
  return NotedPress(stage);
}
// Succeeds as soon as the hands have the key. The next command still waits, as Play goes no
// further while they are busy.
std::string Key(const Command& command, Stage& stage) { return stage.hands.Press(command.place.name), done; }
std::string Hold(const Command& command, Stage& stage) { return stage.hands.Hold(command.text, true), done; }
std::string Release(const Command& command, Stage& stage) {
  return stage.hands.Hold(command.text, false), done;
}

std::string Wheel(const Command& command, Stage& stage) {
  const std::optional<float> steps = ParseFloat(command.text);
  if (!steps) return "\"" + command.text + "\" is no number of steps";
  Vec2 point;
  // The pointer needs no touchable thing below it, so FindPlace is enough here.
  std::string obstacle = FindPlace(command.place, point);
  if (obstacle.empty()) stage.hands.TurnWheel(point, *steps);
  return obstacle;
}

std::string Type(const Command& command, Stage& stage) {
  // A field may begin to take text only some frames after the tap; until then the command is tried
  // again, and nothing typed gets lost.
  if (!SDL_IsTextInputActive()) return "no field is being typed into; tap one first";
  return stage.hands.Type(command.text), done;
}

// ---- The device

std::string Pause(const Command&, Stage&) { return App::SetPaused(true), done; }
// Has to keep the trait InBackgroundToo in the table: Try fails other commands while the app is
// paused, and no script could come back.
std::string Resume(const Command&, Stage&) { return App::SetPaused(false), done; }

[[noreturn]] void StartAnew(Continuation& run) {
  // Play can't count this command as done, since control never returns to it. Without this step
  // the next life would begin with the same command and start anew without end.
  ++run.nextCommand;
  run.deviceMilliseconds = Clock::DeviceMilliseconds();
  // Writes out what the C streams still buffer, as that could be lost with this life of the
  // process.
  std::fflush(nullptr);
  run.StartAnew();
}

std::string Kill(const Command&, Stage& stage) { StartAnew(stage.run); }

std::string Restart(const Command&, Stage& stage) {
  // Quitting comes first, so that what it still changes is there to be kept. `kill` leaves out
  // both steps, and with them whatever hadn't been stored yet.
  World::Quit();
  Platform::KeepEverything();
  StartAnew(stage.run);
}

std::string Reinstall(const Command&, Stage& stage) {
  // The world isn't quit and nothing is kept here, as that could write data again after its
  // removal.
  Files::RemoveOwnData();
  StartAnew(stage.run);
}

std::string Open(const Command& command, Stage& stage) {
  // What the options name is opened before the first frame, also in the next life after `kill`.
  stage.run.options.scene = command.place.name;
  if (Clock::FrameCount() > 0) App::OpenScene(stage.game, command.place.name);
  // tries counts the earlier ones: "open shop 3" gives the obstacle at 0 and 1 and is done at 2.
  // An obstacle ends Play for this frame, so each opening gets a frame of its own.
  return stage.tries + 1 >= command.times ? done : "it is to be opened more often";
}

std::string Set(const Command& command, Stage& stage) {
  AppSettings::Set(command.place.name, command.text);
  // The first call changes the running game; the options carry the value along to where the run is
  // continued.
  stage.run.options.Set(command.place.name, command.text);
  return done;
}

// What both say, and of two values for one thing the later one; "null" takes it away.
Json Merged(const Json& earlier, const Json& later) {
  // {"a":{"x":1,"y":2}} and {"a":{"x":null}} give {"a":{"y":2}}: objects are merged key by key at
  // each depth, while anything else is replaced as a whole.
  if (!earlier.IsObject() || !later.IsObject()) return later;
  Json both = earlier;
  for (const auto& [key, value] : later.members()) both.Set(key, Merged(earlier[key], value));
  Json::Members members = both.members();
  // The nulls are put in first and taken out here, after the loop, so that one in `later` removes
  // the member of `earlier`.
  std::erase_if(members, [](const auto& each) { return !each.second; });
  return members;
}

Json SavedPlayer(const Stage& stage, const std::string& name) {
  std::ifstream file(FileOfScript(stage.run.options, "players/" + name + ".json"));
  const Json player = Json::Parse(std::string(std::istreambuf_iterator<char>(file), {}));
  const std::string other = player["like"].Text();
  if (other.empty()) return player;
  // The model may itself be like another, so the chain is followed to its end and merged from
  // there, the nearest file last. If a link can't be read, the result is no object and Given
  // refuses the player.
  const Json like = SavedPlayer(stage, other);
  return like.IsObject() ? Merged(like, player) : Json();
}

std::string Given(const Command& command, Stage& stage) {
  if (Clock::FrameCount() > 0) return "a player is given before the game starts";
  const Json player = SavedPlayer(stage, command.place.name);
  if (!player.IsObject()) return "there is no such player that can be read";
  // The player's settings go the same way as the command `set`, checked first, and are in force
  // before the game gets the player.
  for (const auto& [key, value] : player["settings"].members()) {
    AppSettings::Check(key, AsWritten(value));
    Set({.place = {key, {}}, .text = AsWritten(value)}, stage);
  }
  return stage.game.give(player), done;
}

// The script's reader, and its player, see to these.
std::string Pass(const Command&, Stage&) { return done; }

std::string MoveClock(const Command& command, Stage&) {
  // Whole milliseconds, rounded: +26h is 93600 seconds and moves the date by 93600000.
  return Clock::MoveDeviceDate(std::llround(command.seconds.value_or(0) * 1000)), done;
}

std::string Sleep(const Command& command, Stage& stage) {
  // No frames pass in the background, but the player's time does.
  if (App::Paused()) return MoveClock(command, stage);
  // Keeps a sleep of 1 second from taking another frame when the difference of the times comes out
  // as 0.9999995.
  constexpr double rounding = 1e-6;
  return stage.waited + rounding >= command.seconds.value_or(0) ? done : "it still sleeps";
}

// Play sees the flag before it would take the next command, and still lets the hands finish.
std::string Quit(const Command&, Stage& stage) { return stage.ends = true, done; }

// What passes by, a transition or a list that still rolls, is over by then.
constexpr double aMoment = 2;
// No waiting time reaches infinity, so `sleep` and `open` end by their own count and not by
// failing.
constexpr double always = std::numeric_limits<double>::infinity();

using Kind = ScriptCommandKind;
// The order matters: ScriptCommand::form is an index into this table. Patience is 0 where it isn't
// given, which fails a command at its first obstacle. The player looks for "set", "do" and "allow"
// by these names, so they have to change there too.
constexpr Kind kinds[] = {
    {{"wait", "NAME [SECONDS]", "until that scene is open or that node is seen; 30 if not said"},
     Wait,
     30,
     Kind::PatienceMayBeSaid},
    {{"gone", "NAME [SECONDS]", "until neither is"}, Gone, 30, Kind::PatienceMayBeSaid},
    {{"tap", "PLACE", "a name, as soon as it counts; or X Y in pixels from the upper left corner, at once"},
     Tap,
     aMoment},
    {{"scroll", "NAME", "down or along the list that it lies in, until it can be tapped"}, Scroll, 15},
    {{"drag", "FROM to TO [SECONDS]",
      "each a name or X Y; it goes on with every further `to`, so long each time"},
     Drag,
     aMoment},
    {{"back", "", "the device's back key, once it counts; `key Escape` doesn't wait"}, Back, aMoment},
    {{"type", "TEXT", "into the field that was tapped"}, Type, aMoment},
    {{"key", "NAME", "Return, Backspace, Left …"}, Key},
    {{"hold", "TEXT", "that key stays down: hold Left Alt"}, Hold},
    {{"release", "TEXT", "and comes up again"}, Release},
    {{"wheel", "PLACE TEXT", "turns the mouse's wheel there by so many steps; below 0: downwards"},
     Wheel,
     aMoment},
    {{"expect", "NAME TEXT", "the text on it contains this; after \"= \" it is exactly this"},
     Expect,
     aMoment},
    {{"saved", "KEY TEXT",
      "that field of the player's record on the disk is this: a/b for one within another"},
     Saved,
     aMoment},
    {{"reported", "NAME [TEXT]",
      "that event was sent; with KEY=VALUE: with that parameter; with a number: so often"},
     Reported,
     aMoment},
    {{"allow", "TEXT", "from here on, an error in the log that contains this is expected"},
     Pass,
     0,
     Kind::InBackgroundToo},
    {{"given", "NAME",
      "in the first lines: begins with the saved player players/NAME.json, who may be \"like\" another"},
     Given},
    {{"do", "NAME [TIMES]", "the lines of the script NAME.script: do steps/reach-home"},
     Pass,
     0,
     Kind::InBackgroundToo},
    {{"sleep", "SECONDS", "of game time"}, Sleep, always, Kind::InBackgroundToo},
    {{"shot", "NAME", "a picture of the screen"}, Shot},
    {{"tree", "[NAME]", "prints what is seen, with kinds, texts and rectangles"}, Tree},
    {{"stats", "", "prints how well it ran since the last time"}, Stats, 0, Kind::InBackgroundToo},
    {{"open", "NAME [TIMES]",
      "a scene without playing up to it; in the first line: instead of the first one"},
     Open,
     always},
    {{"set", "KEY TEXT", "as --set does, from now on"}, Set, 0, Kind::InBackgroundToo},
    {{"clock", "SPAN", "moves the device's clock: +26h, -1d12h"}, MoveClock, 0, Kind::InBackgroundToo},
    {{"pause", "", "to another app"}, Pause, 0, Kind::InBackgroundToo},
    {{"resume", "", "and back"}, Resume, 0, Kind::InBackgroundToo},
    {{"kill", "", "ends the game as a crash would, and starts it again on the same data"},
     Kill,
     0,
     Kind::InBackgroundToo},
    {{"restart", "", "the same in good order"}, Restart, 0, Kind::InBackgroundToo},
    {{"reinstall", "", "a new start of an app that has lost all its data; the services remember the player"},
     Reinstall,
     0,
     Kind::InBackgroundToo},
    {{"quit", "", "ends the script before its end"}, Quit, 0, Kind::InBackgroundToo},
};

}  // namespace

std::span<const ScriptCommandKind> ScriptCommandKinds() { return kinds; }

bool IsThere(const std::string& name) {
  const Node* node = Sight::Find(name);
  // Find prefers a node that is seen, so if this one isn't, no other of that name is either.
  return Scenes::IsLoaded(name) || (node && Sight::Sees(*node));
}

std::string FileOfScript(const RunOptions& options, const std::string& name) {
  namespace fs = std::filesystem;
  // Beside the script that was started, not the one that contains the `do`: for my/run.script,
  // shared steps that say "do steps/b" also mean my/steps/b.script. If neither place has the file,
  // the second path is returned and the reader finds it missing.
  const fs::path beside = fs::path(options.script).parent_path() / name;
  return fs::exists(beside) ? beside
                            : fs::path(AppFolders::Find().assets).parent_path() / "tests/journeys" / name;
}

bool SaveShot(const RunOptions& options, const std::string& name) {
  const std::filesystem::path file = std::filesystem::path(options.shots) / (name + ".png");
  std::error_code error;
  // The name may contain folders: "shop/open" needs the folder shop. Errors are collected rather
  // than thrown, as Fail calls this and must still get to its own message; without the folder,
  // Save has to report the failure.
  std::filesystem::create_directories(file.parent_path(), error);
  return Frame::Save(file.string());
}
