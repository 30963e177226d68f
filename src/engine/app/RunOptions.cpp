#include "engine/app/RunOptions.h"

#include <cstdio>
#include <stdexcept>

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
  for (int i = 1; i < count; ++i) {
    const std::string option = arguments[i];
    const auto value = [&]() -> std::string {
      if (i + 1 >= count) throw std::invalid_argument(option + " needs a value after it");
      return arguments[++i];
    };
    if (option == "--script") {
      options.script = value();
    } else if (option == "--shots") {
      options.shots = value();
    } else if (option == "--data") {
      options.data = value();
    } else if (option == "--scene") {
      options.scene = value();
    } else if (option == "--real-time") {
      options.realTime = true;
    } else if (option == "--strict") {
      options.strict = true;
    } else if (option == "--help") {
      options.help = true;
    } else if (option == "--size") {
      const std::string size = value();
      int end = 0;
      const int numbers = std::sscanf(size.c_str(), "%dx%d%n", &options.width, &options.height, &end);
      if (numbers != 2 || end != static_cast<int>(size.size()) || options.width < 1 || options.height < 1)
        throw std::invalid_argument("--size is written like 1080x1920, not \"" + size + "\"");
    } else if (option == "--set") {
      const std::string setting = value();
      const size_t equals = setting.find('=');
      if (equals == 0 || equals == setting.npos)
        throw std::invalid_argument("--set is written like --set KEY=VALUE, not \"" + setting + "\"");
      options.Set(setting.substr(0, equals), setting.substr(equals + 1));
    } else {
      throw std::invalid_argument("there is no option " + option + "; --help lists them");
    }
  }
  return options;
}

void RunOptions::Set(const std::string& key, const std::string& value) {
  std::erase_if(settings, [&](const std::string& each) { return each.starts_with(key + "="); });
  settings.push_back(key + "=" + value);
}
