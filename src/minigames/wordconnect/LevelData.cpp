#include "minigames/wordconnect/LevelData.h"

#include <algorithm>

#include "base/Json.h"
#include "base/Log.h"
#include "base/Text.h"
#include "engine/Resources.h"

namespace ZelqPlugin::WordConnect {
namespace {

int Whole(const Json& value) { return static_cast<int>(value.Whole()); }

WordData WordFrom(const Json& json, LevelData::Type type) {
  WordData word{.Word = json["word"].Text(), .AwardCoins = json["awardCoins"].Flag()};
  if (type == LevelData::Type::List) return word;
  word.IsVerticalOnBoard = json["vertical"].Flag();
  word.BoardRowStartIndex = Whole(json["rowIndex"]);
  word.BoardColStartIndex = Whole(json["colIndex"]);
  for (const Json& index : json["coinIndices"].items()) word.CoinIndices.push_back(Whole(index));
  return word;
}

const WordData* First(const std::vector<WordData>& words, auto fits) {
  const auto found = std::ranges::find_if(words, fits);
  return found == words.end() ? nullptr : &*found;
}

}  // namespace

Cell WordData::CellAt(int letterIndex) const {
  return IsVerticalOnBoard ? Cell{BoardRowStartIndex + letterIndex, BoardColStartIndex}
                           : Cell{BoardRowStartIndex, BoardColStartIndex + letterIndex};
}

int WordData::IndexAt(Cell cell) const {
  const int index = IsVerticalOnBoard ? cell.row - BoardRowStartIndex : cell.col - BoardColStartIndex;
  return index >= 0 && index < Length() && CellAt(index) == cell ? index : -1;
}

LevelData LevelData::FromText(std::string_view levelFileContents) {
  LevelData level("");
  level.contents_ = Parse(levelFileContents);
  return level;
}

LevelData::Contents LevelData::Parse(std::string_view text) {
  const Json json = Json::Parse(text);
  Contents level{.isLoaded = true, .id = json["id"].Text(), .letters = json["letters"].Text()};
  for (const Json& word : json["unfit"].items()) level.unfit.push_back(word.Text());
  level.levelType = json["type"].Whole() == 1 ? Type::List : Type::Grid;
  for (const Json& word : json["words"].items()) level.words.push_back(WordFrom(word, level.levelType));
  std::ranges::sort(level.words, {},
                    [](const WordData& each) { return std::pair(each.Length(), each.Word); });
  if (level.levelType == Type::Grid) {
    level.boardRows = Whole(json["rowCount"]);
    level.boardCols = Whole(json["colCount"]);
  }
  return level;
}

const LevelData::Contents& LevelData::Loaded() const {
  if (!contents_.isLoaded) contents_ = Parse(Resources::Text(levelFile_).value_or(""));
  return contents_;
}

bool LevelData::IsFit(const std::string& lettersAround) const {
  const std::string round = lettersAround + lettersAround, back(round.rbegin(), round.rend());
  return std::ranges::none_of(Loaded().unfit, [&](const std::string& word) {
    return round.find(word) != std::string::npos || back.find(word) != std::string::npos;
  });
}

const WordData* LevelData::GetLevelWordData(std::string_view word) const {
  return First(words(), [&](const WordData& each) { return ToLower(each.Word) == ToLower(word); });
}

const WordData* LevelData::GetLevelWordData(bool isVertical, Cell cell) const {
  return First(words(), [&](const WordData& each) {
    return each.IsVerticalOnBoard == isVertical && each.IndexAt(cell) >= 0;
  });
}

const WordData* LevelData::GetLevelWordData(Cell cell) const {
  return First(words(), [&](const WordData& each) { return each.IndexAt(cell) >= 0; });
}

Cell LevelData::CellOf(const WordData& word, int letterIndex) const {
  if (levelType() == Type::Grid) return word.CellAt(letterIndex);
  return {static_cast<int>(&word - words().data()), letterIndex};
}

Catalogue Catalogue::Read(std::string_view path) {
  Catalogue catalogue;
  int gameNumber = 0;
  for (const Json& packJson : Json::Parse(Resources::Text(path).value_or("")).items()) {
    PackInfo& pack = catalogue.PackInfos.emplace_back();
    pack.packName = packJson["packName"].Text();
    ParseColor(packJson["color"].Text(), pack.color);
    int packNumber = 0;
    for (const Json& categoryJson : packJson["categoryInfos"].items()) {
      CategoryInfo& category = pack.categoryInfos.emplace_back();
      category.displayName = categoryJson["displayName"].Text();
      for (const Json& file : categoryJson["levelFiles"].items()) {
        if (Resources::File(file.Text(), {".json"}).empty())
          LogError("Null level file in category: " + category.displayName);
        LevelData& level = category.LevelDatas.emplace_back(file.Text());
        level.PackIndex = static_cast<int>(catalogue.PackInfos.size()) - 1;
        level.CategoryIndex = static_cast<int>(pack.categoryInfos.size()) - 1;
        level.CategoryLevelNumber = static_cast<int>(category.LevelDatas.size());
        level.LevelIndex = level.CategoryLevelNumber - 1;
        level.PackLevelNumber = ++packNumber;
        level.GameLevelNumber = ++gameNumber;
      }
    }
  }
  return catalogue;
}

const LevelData* Catalogue::Level(int gameLevelNumber) const {
  int index = gameLevelNumber - 1;
  for (const PackInfo& pack : PackInfos) {
    for (const CategoryInfo& category : pack.categoryInfos) {
      if (index >= 0 && index < std::ssize(category.LevelDatas)) return &category.LevelDatas[index];
      index -= static_cast<int>(category.LevelDatas.size());
    }
  }
  return nullptr;
}

int Catalogue::LevelCount() const {
  size_t count = 0;
  for (const PackInfo& pack : PackInfos) {
    for (const CategoryInfo& category : pack.categoryInfos) count += category.LevelDatas.size();
  }
  return static_cast<int>(count);
}

}  // namespace ZelqPlugin::WordConnect
