#include <cstdio>
#include <string_view>

#include "games/Makers.h"

int main(int argc, char** argv) try {
  if (argc != 4 || std::string_view(argv[2]) != "--to") {
    std::puts(
        "games entries|differences --to FOLDER: the pictures of the free games, or the levels of spot the "
        "difference");
    return 1;
  }
  std::string_view(argv[1]) == "entries" ? MakeEntries(argv[3]) : MakeSpotLevels(argv[3]);
} catch (const std::exception& error) {
  std::fprintf(stderr, "atelier: %s\n", error.what());
  return 1;
}
