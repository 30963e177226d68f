#include "backgrounds/Backgrounds.h"

#include <fstream>

#include "draw/Encoding.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

const std::vector<Background>& Backgrounds() {
  static const std::vector<Background> all = [] {
    std::vector<Background> made;
    for (auto some : {Halls, Towns, Gardens, Shores})
      for (const Background& background : some()) made.push_back(background);
    return made;
  }();
  return all;
}

void MakeBackgrounds(const Order& order) {
  fs::path folder = order.folder / "backgrounds";
  fs::create_directories(folder);
  const std::vector<Background>& all = Backgrounds();
  InParallel(all.size(), [&](size_t i) {
    if (!order.Wants(all[i].name)) return;
    std::ofstream file(folder / (std::string(all[i].name) + ".webp"), std::ios::binary);
    file << EncodeWebp(TakePicture(all[i].make()));
    if (!file) throw std::runtime_error(std::string("can't write the background ") + all[i].name);
  });
}
