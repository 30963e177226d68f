// Plays a script, and then reads what the game has told of it:
//   journey GAME ART --script FILE …

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>

#include <sys/wait.h>
#include <unistd.h>

#include "Listener.h"

namespace fs = std::filesystem;

static int Play(std::vector<char*> command) {
  const pid_t game = fork();
  if (game == 0) {
    command.push_back(nullptr);
    execv(command.front(), command.data());
    std::_Exit(127);
  }
  int status = 0;
  waitpid(game, &status, 0);
  return WIFEXITED(status) ? WEXITSTATUS(status) : 1;
}

int main(int count, char** arguments) {
  std::string data = fs::temp_directory_path() / "journey-XXXXXX", option = "--data";
  if (count < 3 || !mkdtemp(data.data())) return 2;
  std::vector<char*> command(arguments + 3, arguments + count);
  command.insert(command.begin(), arguments[1]);
  command.insert(command.end(), {option.data(), data.data()});
  int code = Play(command);

  Listener listener(arguments[2]);
  for (const char* file : {"outbox-older.jsonl", "outbox.jsonl"}) {
    std::ifstream outbox(fs::path(data) / ".device" / file);
    for (std::string line; std::getline(outbox, line);) listener.Hear(Json::Parse(line));
  }
  for (const std::string& each : listener.contradictions()) std::fprintf(stderr, "%s\n", each.c_str());
  if (!listener.contradictions().empty()) code = 1;
  fs::remove_all(data);
  return code;
}
