#include <cstdio>
#include <string_view>

#include "games/Makers.h"

int main(int argc, char** argv) try {
  if (argc != 3 || std::string_view(argv[1]) != "--to") {
    std::puts("games --to FOLDER: the pictures of the free games");
    return 1;
  }
  MakeEntries(argv[2]);
} catch (const std::exception& error) {
  std::fprintf(stderr, "atelier: %s\n", error.what());
  return 1;
}
