#include "minigames/wordconnect/screens/WordBoard.h"

#include <algorithm>

#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/GraphicTweens.h"

namespace ZelqPlugin::WordConnect {
namespace {

const ComponentType<WordBoardCell> cellType;
const ComponentType<WordBoard> boardType;
const ComponentType<WordBoardGrid, WordBoard> gridType;
const ComponentType<WordBoardList, WordBoard> listType;

constexpr float cardMargin = 28, shakeAmount = 10;

}  // namespace

void Shake(Node& node, Vec2 amount) {
  constexpr float stepSeconds = 0.05f;
  Sequence steps(node);
  for (const float direction : {1.f, -1.f, 1.f, -1.f, 0.f})
    steps.Append(Move(node, amount * direction, stepSeconds));
}

// ---- A cell

void WordBoardCell::Setup(char letter, Color packColor) {
  Tweens::StopOf(*this);
  Tweens::StopOf(*face);
  state_ = State::Blank;
  face->SetAnchoredPosition({});
  face->SetScale(1);
  letterText->SetText(std::string(1, letter));
  letterText->node().SetActive(false);
  letterBackground->color = packColor;
  letterBackground->node().SetActive(false);
  coinObject->SetActive(false);
}

// The cell turns over, and what it has become is on its back.
void WordBoardCell::SetState(State state, float seconds, float delay) {
  if (state <= state_) return;
  state_ = state;
  coinObject->SetActive(false);
  Sequence turn(*this);
  turn.Wait(delay).Append(ScaleX(*face, 0, seconds / 3, Ease::InQuad)).Call([this] {
    const bool isFound = state_ == State::Found;
    letterBackground->node().SetActive(isFound);
    letterText->color = isFound ? foundTextColor : normalTextColor;
    letterText->node().SetActive(true);
  });
  turn.Append(ScaleX(*face, 1, seconds * 2 / 3, Ease::OutBack));
}

// ---- Both boards

void WordBoard::Clear() {
  pool_.ReturnAllObjectsToPool();
  cells_.clear();
  node().SetActive(false);
}

void WordBoard::Setup(const ActiveLevel& level, bool isReplay) {
  Clear();
  level_ = level.levelData;
  for (const WordData& word : level_->words()) {
    for (int i = 0; i < word.Length(); ++i) {
      const Cell place = level_->CellOf(word, i);
      Ref<WordBoardCell>& cell = cells_[place];
      if (!cell) {
        cell = pool_.GetObject(*wordBoardCellPrefab);
        cell->node().SetName(Format("cell_{0}_{1}", place.row, place.col));
        cell->Setup(word.Word[i], level.packInfo->color);
        cell->OnCellClicked = [this, place] { OnWordBoardCellClicked.Raise(place); };
      }
      if (CarriesCoin(word, i, isReplay)) cell->coinObject->SetActive(true);
    }
  }
  node().SetActive(true);
  Canvases::LayOut();  // only then is its room known, when the screen has just opened
  Arrange();
  card->SetScale(0.9f);
  Scale(*card, 1, animationDuration, Ease::OutBack);
}

void WordBoard::OnLateFrame() {
  if (node().size() != arrangedFor_) Arrange();
}

void WordBoard::Arrange() {
  arrangedFor_ = node().size();
  Vec2 last;
  for (const auto& [place, cell] : cells_)
    last = {std::max(last.x, PlaceOf(place).x), std::max(last.y, PlaceOf(place).y)};
  const auto fitting = [this](float room, float count) { return (room - cellSpacing * (count + 1)) / count; };
  const float size =
      std::min({maxCellSize, fitting(arrangedFor_.x, last.x + 1), fitting(arrangedFor_.y, last.y + 1)});
  const float step = size + cellSpacing;
  for (const auto& [place, cell] : cells_) {
    cell->node().SetAnchoredPosition((PlaceOf(place) - last * 0.5f) * Vec2{step, -step});
    cell->node().SetScale(size / cell->node().size().x);
  }
  card->SetSize(last * step + Vec2{1, 1} * (size + 2 * cardMargin));
}

void WordBoard::ShowWord(const WordData& word) {
  std::vector<Node*> coins;
  for (int i = 0; i < word.Length(); ++i) {
    WordBoardCell& cell = CellOf(word, i);
    if (cell.HasCoin()) coins.push_back(cell.coinObject.get());
    cell.SetState(WordBoardCell::State::Found, animationDuration, delayBetweenCells * static_cast<float>(i));
  }
  if (!coins.empty()) OnCoinsUncovered.Raise(coins);
}

void WordBoard::ShowLetterForHint(const WordData& word, int index) {
  WordBoardCell& cell = CellOf(word, index);
  if (cell.HasCoin()) OnCoinsUncovered.Raise({cell.coinObject.get()});
  cell.SetState(WordBoardCell::State::Hint, animationDuration, 0);
}

void WordBoard::ShakeWord(const WordData& word) {
  const Vec2 across = word.IsVerticalOnBoard ? Vec2{shakeAmount, 0} : Vec2{0, shakeAmount};
  for (int i = 0; i < word.Length(); ++i) Shake(*CellOf(word, i).face, across * (i % 2 == 0 ? 1.f : -1.f));
}

// ---- The two kinds

bool WordBoardGrid::CarriesCoin(const WordData& word, int index, bool isReplay) const {
  return !isReplay && std::ranges::count(word.CoinIndices, index) > 0;
}

Vec2 WordBoardGrid::PlaceOf(Cell cell) const {
  return {static_cast<float>(cell.col), static_cast<float>(cell.row)};
}

// The first columns take a word more. The last word of each is its longest.
Vec2 WordBoardList::PlaceOf(Cell cell) const {
  const int count = static_cast<int>(level().words().size());
  const int columns =
      std::min(maxNumberOfColumns, (count + preferredWordsPerColumn - 1) / preferredWordsPerColumn);
  float left = 0;
  for (int column = 0, first = 0;; ++column) {
    const int end = first + count / columns + (column < count % columns ? 1 : 0);
    if (cell.row < end)
      return {left + static_cast<float>(cell.col),
              static_cast<float>(cell.row - first) * (1 + spaceBetweenRows)};
    left += static_cast<float>(level().words()[end - 1].Length()) + spaceBetweenColumns;
    first = end;
  }
}

}  // namespace ZelqPlugin::WordConnect
