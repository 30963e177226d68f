#include "minigames/wordconnect/BonusWordFinder.h"

#include <algorithm>

#include "base/Format.h"
#include "base/Log.h"
#include "platform/Files.h"

void ZelqPlugin::WordConnect::BonusWordFinder::FindBonusWordLevels(const Catalogue& catalogue) {
  constexpr const char* fileName = "BonusWordLevels.csv";
  if (catalogue.PackInfos.empty())
    return LogWarning("No Packs assigned. Please assign Packs in the Inspector.");
  std::string table =
      "Game Level Number,Pack Name,Pack Level Number,Category Name,Category Level Number,Bonus Word\n";
  for (int number = 1; const LevelData* level = catalogue.Level(number); ++number) {
    if (level->words().empty())
      LogError(Format("Error reading level file {0}: {1}", level->LevelIndex, "it has no words"));
    const auto bonus =
        std::ranges::find_if(level->words(), [](const WordData& each) { return !each.CoinIndices.empty(); });
    if (bonus == level->words().end()) continue;
    table += Format("{0},{1},{2},", number, catalogue.PackOf(*level).packName, level->PackLevelNumber) +
             Format("{0},{1},{2}\n", catalogue.CategoryOf(*level).displayName, level->CategoryLevelNumber,
                    bonus->Word);
  }
  const std::string path = Files::Data().PathOf(fileName);
  if (!Files::Data().Write(fileName, table)) return LogError("Failed to write CSV file: " + path);
  Log("Bonus Word Levels saved to " + path);
}
