#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"

namespace ZelqPlugin::WordConnect {

// On a grid, from its upper left corner; in a list, the word's place among the level's and the letter's.
struct Cell {
  int row = 0, col = 0;
  friend auto operator<=>(const Cell&, const Cell&) = default;
};

struct WordData {
  std::string Word;
  bool AwardCoins = false, IsVerticalOnBoard = false;
  int BoardRowStartIndex = 0, BoardColStartIndex = 0;
  std::vector<int> CoinIndices;

  int Length() const { return static_cast<int>(Word.size()); }
  // On a grid.
  Cell CellAt(int letterIndex) const;
  // -1: it doesn't pass there.
  int IndexAt(Cell cell) const;
};

// One level. Its file is read when something of it is first asked for.
class LevelData {
 public:
  enum class Type { Grid, List };

  explicit LevelData(std::string levelFile) : levelFile_(std::move(levelFile)) {}
  static LevelData FromText(std::string_view levelFileContents);

  int PackIndex = 0, CategoryIndex = 0, LevelIndex = 0;
  int GameLevelNumber = 0, PackLevelNumber = 0, CategoryLevelNumber = 0;

  const std::string& id() const { return Loaded().id; }
  Type levelType() const { return Loaded().levelType; }
  const std::string& letters() const { return Loaded().letters; }
  // Whether nobody who reads these letters around the wheel, in either direction, comes upon an unfit word.
  bool IsFit(const std::string& lettersAround) const;
  // The shorter first, then by the alphabet.
  const std::vector<WordData>& words() const { return Loaded().words; }
  int boardRows() const { return Loaded().boardRows; }
  int boardCols() const { return Loaded().boardCols; }

  // The first word that fits; null: none.
  const WordData* GetLevelWordData(std::string_view word) const;
  const WordData* GetLevelWordData(bool isVertical, Cell cell) const;
  const WordData* GetLevelWordData(Cell cell) const;
  // On either kind of board.
  Cell CellOf(const WordData& word, int letterIndex) const;

 private:
  struct Contents {
    bool isLoaded = false;
    std::string id, letters;
    // What the letters could spell, and shouldn't.
    std::vector<std::string> unfit;
    Type levelType = Type::Grid;
    std::vector<WordData> words;
    int boardRows = 0, boardCols = 0;
  };
  static Contents Parse(std::string_view text);
  const Contents& Loaded() const;

  std::string levelFile_;
  mutable Contents contents_;
};

// Packs and categories have English names, which are also the keys of their texts.
struct CategoryInfo {
  std::string displayName;
  std::vector<LevelData> LevelDatas;
};

struct PackInfo {
  std::string packName;
  Color color;
  std::vector<CategoryInfo> categoryInfos;
};

// All levels in the order of play.
struct Catalogue {
  std::vector<PackInfo> PackInfos;

  static Catalogue Read(std::string_view path);

  // Null: there is no level of that number.
  const LevelData* Level(int gameLevelNumber) const;
  int LevelCount() const;
  const PackInfo& PackOf(const LevelData& level) const { return PackInfos[level.PackIndex]; }
  const CategoryInfo& CategoryOf(const LevelData& level) const {
    return PackOf(level).categoryInfos[level.CategoryIndex];
  }
};

}  // namespace ZelqPlugin::WordConnect
