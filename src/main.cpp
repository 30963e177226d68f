#include "engine/app/App.h"

int main(int count, char** arguments) {
  return App::Run({.title = "The styling game", .folder = "styling-game", .firstScene = "Preloader"}, count,
                  arguments);
}
