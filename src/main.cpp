#include "core/start/Entrance.h"
#include "engine/app/App.h"

int main(int count, char** arguments) {
  return App::Run({.title = "The styling game",
                   .folder = "styling-game",
                   .firstScene = "Preloader",
                   .open = Entrance::Open,
                   .give = Entrance::Give,
                   .saved = Entrance::SavedPlayer},
                  count, arguments);
}
