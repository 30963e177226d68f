/*
 * Turns the command line into RunOptions with the help of a table. Of looks up each argument in
 * known, and the entry found says whether to raise a flag, store the next argument as text or hand
 * it to a function that checks it. Whatever doesn't fit ends in std::invalid_argument with a
 * sentence for the person who typed it.
 */
#include "engine/app/RunOptions.h"

#include <cstdio>
#include <stdexcept>

#include "base/Find.h"

namespace {

void TakeSize(RunOptions& options, const std::string& size) {
  int end = 0;
  // %n stores how many characters were read and isn't counted in the result. For "1080x1920" that
  // is 9, the whole length; "1080x1920px" also gives 9 but is 11 long, so it is refused.
  const int numbers = std::sscanf(size.c_str(), "%dx%d%n", &options.width, &options.height, &end);
  if (numbers != 2 || end != static_cast<int>(size.size()) || options.width < 1 || options.height < 1)
    throw std::invalid_argument("--size is written like 1080x1920, not \"" + size + "\"");
}

void TakeSetting(RunOptions& options, const std::string& setting) {
  // Only the first equals sign divides: "A=B=C" sets A to "B=C", and "A=" sets an empty value, but
  // "=B" has no key and is refused.
  const size_t equals = setting.find('=');
  if (equals == 0 || equals == setting.npos)
    throw std::invalid_argument("--set is written like --set KEY=VALUE, not \"" + setting + "\"");
  options.Set(setting.substr(0, equals), setting.substr(equals + 1));
}

// Stands alone, or has a value after it.
struct Option {
  // Exactly one of the three members below must be set in each entry: Of tries flag, then text,
  // and calls take without testing it.
  std::string_view name;
  bool RunOptions::*flag = nullptr;
  std::string RunOptions::*text = nullptr;
  void (*take)(RunOptions& options, const std::string& value) = nullptr;
};
constexpr Option known[] = {{.name = "--script", .text = &RunOptions::script},
                            {.name = "--shots", .text = &RunOptions::shots},
                            {.name = "--data", .text = &RunOptions::data},
                            {.name = "--scene", .text = &RunOptions::scene},
                            {.name = "--real-time", .flag = &RunOptions::realTime},
                            {.name = "--strict", .flag = &RunOptions::strict},
                            {.name = "--help", .flag = &RunOptions::help},
                            {.name = "--size", .take = TakeSize},
                            {.name = "--set", .take = TakeSetting}};

}  // namespace

// Written by hand and not derived from the table above, so a new option has to be added in both.
std::string_view RunOptions::Help() {
  return R"(./play                     play in a window
./play --script FILE       let a file of commands play, at full speed; exits 0, or 1 with the line and the reason

  --shots DIR              where its pictures go (shots/)
  --data DIR               the folder of everything the game keeps (for a script: a fresh one)
  --size 1080x1920         the screen in pixels
  --set KEY=VALUE          a setting for this run; may be repeated
  --real-time              a script at a player's speed, every frame drawn
  --strict                 an error in the log fails the script, as it does in ./test
  --scene NAME             go to this scene, through the game's start-up if it needs that
)";
}

RunOptions RunOptions::Of(int count, const char* const* arguments) {
  RunOptions options;
  // Starts at 1, since the first argument is the program's own name.
  for (int i = 1; i < count; ++i) {
    const std::string name = arguments[i];
    const Option* option = FindBy(known, name, &Option::name);
    if (!option) throw std::invalid_argument("there is no option " + name + "; --help lists them");
    if (option->flag) {
      options.*option->flag = true;
      continue;
    }
    // The next argument is taken as the value whatever it looks like, even when it begins with two
    // dashes.
    if (++i == count) throw std::invalid_argument(name + " needs a value after it");
    if (option->text)
      options.*option->text = arguments[i];
    else
      option->take(options, arguments[i]);
  }
  return options;
}

void RunOptions::Set(const std::string& key, const std::string& value) {
  // The equals sign belongs to the comparison: without it, setting "A" would also erase "AB=1".
  std::erase_if(settings, [&](const std::string& each) { return each.starts_with(key + "="); });
  settings.push_back(key + "=" + value);
}
