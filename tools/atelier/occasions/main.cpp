#include <functional>

#include "occasions/Makers.h"
#include "work/Files.h"
#include "work/Maker.h"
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

int main(int argc, char** argv) {
  return RunMaker(argc, argv, "the events and challenges, into a folder that has the game's tables", MakeAll);
}
