#include <cstdio>
#include <stdexcept>

#include "backgrounds/Backgrounds.h"
#include "content/Content.h"
#include "content/Published.h"
#include "icons/Icons.h"
#include "packing/Packing.h"
#include "posters/Posters.h"
#include "skin/Skin.h"
#include "work/KeptFiles.h"
#include "work/ProofSheets.h"
#include "work/Strip.h"

namespace {

constexpr Command commands[] = {
    {"backgrounds", "the places in which the figure stands", MakeBackgrounds},
    {"icons", "small coloured pictures of things", MakeIcons},
    {"posters", "the title, the modes' cards, the offers and the opponents' faces", MakePosters},
    {"skin", "the pictures of the game's controls", MakeSkin},
    {"content", "the tables of items, prices and levels", MakeContent},
    {"texts", "the table of all texts", MakeTexts},
    {"publish", "in the atelier's own lists, content/published/: what is new, which then stays", Publish},
    {"levels", "a sheet of what suits the first levels best", MakeLevelSheet},
    {"votes", "sheets of the looks that the player votes on", MakeVotingSheets},
    {"archives", "the content archives: items, thumbnails, backgrounds and the levels' headers",
     PackArchives},
    {"figures", "what the models wear by themselves, and the colours of hair", MakeFigures},
    {"models", "sheets of the models: portraits, figures and all poses", MakeModels},
    {"look", "one look: a model, and what she wears, as in 'top: easy silk' or 'hair_curls'", MakeLook},
    {"looks", "a sheet of each model in ten looks", MakeLooks},
    {"hair", "a sheet of the hair styles", MakeHair},
    {"makeup", "a sheet of the make-up, on all models in turn", MakeMakeUp},
    {"tray", "a sheet of all items as they lie in the tray", MakeTray},
    {"fittings", "a sheet of items on every body", MakeFittings},
    {"strip", "photographs of the game side by side: their files are its names", MakeStrip},
    {"sheet", "all these sheets but the last, and those of the backgrounds and the skin", MakeSheets},
};

const Command& CommandNamed(const std::string& name) {
  for (const Command& command : commands)
    if (command.name == name) return command;
  throw std::invalid_argument("No command is called " + name);
}

Order ReadOrder(const std::vector<std::string>& words) {
  Order order{.folder = "art", .names = {}};
  for (size_t i = 0; i < words.size(); ++i) {
    if (words[i] != "--to") {
      order.names.push_back(words[i]);
    } else if (++i < words.size()) {
      order.folder = words[i];
    } else {
      throw std::invalid_argument("--to needs a folder");
    }
  }
  return order;
}

void PrintHelp() {
  std::puts("atelier COMMAND [--to FOLDER] [beginnings of names…]\n");
  for (const Command& command : commands) std::printf("  %-11s %s\n", command.name, command.makes);
}

}  // namespace

int main(int argc, char** argv) try {
  if (argc < 2) return PrintHelp(), 1;
  const Command& command = CommandNamed(argv[1]);
  Order order = ReadOrder({argv + 2, argv + argc});
  std::filesystem::create_directories(order.folder);
  command.run(order);
  TidyKeptFiles();
} catch (const std::exception& error) {
  std::fprintf(stderr, "atelier: %s\n", error.what());
  return 1;
}
