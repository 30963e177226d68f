#include <cstdio>
#include <exception>
#include <string_view>

#include "sound/Album.h"

int main(int argc, char** argv) try {
  if (argc != 3 || std::string_view(argv[1]) != "--to") {
    std::puts("sounds --to FOLDER: plays and records all music and effects of the game");
    return 1;
  }
  sound::WriteAlbum(argv[2]);
} catch (const std::exception& error) {
  std::fprintf(stderr, "sounds: %s\n", error.what());
  return 1;
}
