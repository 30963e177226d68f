#include <cstdio>
#include <functional>
#include <string_view>

#include "occasions/Makers.h"
#include "work/Files.h"
#include "work/Workers.h"

namespace {

void MakeAll(const std::filesystem::path& art) {
  std::vector<std::function<void()>> work;
  for (const OccasionSet& set : Sets()) {
    const bool comesWithApp = set.id == 1;
    work.push_back([&, comesWithApp] {
      const std::string archive = MetaArchiveOf(set);
      WriteIfChanged(art / "content" / set.Folder() / set.Archive(), archive);
      if (!comesWithApp) return;
      WriteIfChanged(art / "packed" / set.Archive(), archive);
      WriteConfiguration(set, art);
    });
    for (const Occasion& each : set.occasions) {
      work.push_back([&] {
        WriteIfChanged(art / "content" / set.LevelsFolder() / each.Archive(), LevelsArchiveOf(each, art));
      });
    }
  }
  InParallel(work.size(), [&](size_t i) { work[i](); });
  for (const OccasionSet& set : Sets())
    if (set.id == 1) WritePacks(set, art);
}

}  // namespace

int main(int argc, char** argv) try {
  if (argc != 3 || std::string_view(argv[1]) != "--to") {
    std::puts("occasions --to FOLDER: the events and challenges, into a folder that has the game's tables");
    return 1;
  }
  MakeAll(argv[2]);
} catch (const std::exception& error) {
  std::fprintf(stderr, "atelier: %s\n", error.what());
  return 1;
}
