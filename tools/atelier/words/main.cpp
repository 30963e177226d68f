#include <array>
#include <sstream>

#include "words/Levels.h"
#include "words/Pictures.h"
#include "work/Files.h"
#include "work/Maker.h"

namespace {

constexpr int levelsInCategory = 12;

// White letters must be readable on each colour.
constexpr struct Pack {
  const char *name, *color;
  std::array<const char*, 3> categories;
} packs[] = {{"First Stitches", "#ec5a85", {"Needle", "Thread", "Button"}},
             {"In Bloom", "#2fa57c", {"Daisy", "Tulip", "Orchid"}},
             {"By the Sea", "#2b9bd0", {"Shell", "Coral", "Lagoon"}},
             {"Sweet Shop", "#ea7a3c", {"Caramel", "Macaron", "Sorbet"}},
             {"Fine Fabrics", "#9168dc", {"Linen", "Velvet", "Silk"}},
             {"Grand Tour", "#1a9fa3", {"Paris", "Milan", "Tokyo"}},
             {"Jewel Box", "#d2445c", {"Pearl", "Ruby", "Sapphire"}},
             {"Starry Night", "#5a68d6", {"Twilight", "Moonbeam", "Aurora"}},
             {"Red Carpet", "#c48a1a", {"Spotlight", "Premiere", "Encore"}}};

std::string Catalogue(const std::vector<WordLevel>& levels) {
  std::ostringstream json;
  auto level = levels.begin();
  for (const Pack& pack : packs) {
    json << (&pack == packs ? "[" : ",\n") << R"({"packName":")" << pack.name << R"(","color":")"
         << pack.color << R"(","categoryInfos":[)";
    for (const char* category : pack.categories) {
      json << (category == pack.categories[0] ? "\n" : ",\n") << R"({"displayName":")" << category
           << R"(","levelFiles":[)";
      for (int i = 0; i < levelsInCategory; ++i)
        json << (i > 0 ? "," : "") << R"("wordconnect/levels/)" << level++->Id() << '"';
      json << "]}";
    }
    json << "]}";
  }
  return json.str() + "]\n";
}

void MakeAll(const std::filesystem::path& art) {
  const std::filesystem::path folder = art / "wordconnect";
  const Vocabulary words = Vocabulary::Read();
  const auto levels = MakeLevels(words, std::size(packs) * packs[0].categories.size() * levelsInCategory);
  for (const WordLevel& level : levels)
    WriteIfChanged(folder / "levels" / (level.Id() + ".json"), level.Json());
  WriteIfChanged(folder / "catalogue.json", Catalogue(levels));

  std::string lines;
  for (const std::string& word : words.known) lines += word + '\n';
  WriteIfChanged(folder / "words.txt", lines);
  WriteIfChanged(folder / "words-notice.txt", words.notice);
  DrawPictures(folder);
}

}  // namespace

int main(int argc, char** argv) {
  return RunMaker(argc, argv, "the levels, the word file and the pictures of the word puzzle", MakeAll);
}
