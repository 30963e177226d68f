/*
 * Hands the command line and WriteAlbum to RunMaker, whose result becomes the exit code.
 */
#include "sound/Album.h"
#include "work/Maker.h"

int main(int argc, char** argv) {
  return RunMaker(argc, argv, "plays and records all music and effects of the game", sound::WriteAlbum);
}
