#include "rewards/card/PrizeList.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>

#include "base/Json.h"
#include "base/Log.h"
#include "base/Random.h"
#include "base/Text.h"
#include "engine/Resources.h"
#include "rewards/TimedGame.h"

namespace {

constexpr int mostCells = 36, mostOfADecoy = PrizeList::matches - 1;
constexpr int largestPrize = std::numeric_limits<int>::max() / 2;  // it may be doubled

bool IsFlag(const Json& value) { return value.Flag(false) == value.Flag(true); }

Result<PrizeItem> ParseItem(const Json& item) {
  using enum PrizeItem::Look;
  const auto refuse = Result<PrizeItem>::Failure;
  const Json &image = item["isImageOnly"], &text = item["isTextOnly"], &both = item["isComposite"];
  const double value = item["value"].Number(-1);
  if (!item["name"].IsText() || !item["probability"].IsNumber()) return refuse("lacks name or probability");
  if (value < 0 || value > largestPrize || value != std::floor(value)) return refuse("has no whole value");
  if (!IsFlag(image) || !IsFlag(text) || !IsFlag(both)) return refuse("lacks one of its flags");
  if (!image.Flag() && !text.Flag() && !both.Flag()) return refuse("shows nothing");

  PrizeItem prize{item["name"].Text(), static_cast<int>(value), item["label"].Text()};
  const PrizeItem::Look composite = value != 0 || prize.label.empty() ? ValueAndImage : LabelAndImage;
  prize.look = image.Flag() ? Image : text.Flag() ? Text : composite;
  return prize;
}

}  // namespace

bool PrizeItem::IsVoid() const { return ToLower(prizeName) == "void"; }

Wallet::Amount PrizeItem::Amount() const {
  using enum MyGame::CurrencyType;
  if (IsVoid()) return {};
  if (prizeName.empty() || Contains(prizeName, "Coin")) return {Coin, prizeValue};
  return {Contains(prizeName, "Ticket") ? Ticket : Diamond, prizeValue};
}

Result<PrizeList> PrizeList::Parse(std::string_view json) {
  const auto refuse = Result<PrizeList>::Failure;
  const Json data = Json::Parse(json)["scratchdata"];
  const int64_t cells = data["totalcardstodisplay"].Whole();
  if (cells < matches || cells > mostCells) return refuse("no card has " + ToText(cells) + " cells");

  PrizeList list{static_cast<int>(cells), {}};
  for (int number = 1; number <= std::ssize(data["items"].members()); ++number) {
    const Result<PrizeItem> item = ParseItem(data["items"][ToText(number)]);
    if (!item) return refuse("item " + ToText(number) + " " + item.error());
    if (std::ranges::count(list.allPrizes, item->prizeName, &PrizeItem::prizeName) > 0)
      return refuse("two items are called " + item->prizeName);
    list.allPrizes.push_back(*item);
  }
  if ((std::ssize(list.allPrizes) - 1) * mostOfADecoy < cells - matches) return refuse("too few items");
  return list;
}

PrizeList PrizeList::Current() {
  if (!ScratchCardVariables::ScratchCardRewardData.empty()) {
    const Result<PrizeList> remote = Parse(ScratchCardVariables::ScratchCardRewardData);
    if (remote) return *remote;
    LogWarning("the remote prizes of the scratch card are refused: " + remote.error());
  }
  const Result<PrizeList> builtIn = Parse(Resources::Text("scratchdata").value_or(""));
  if (!builtIn) throw std::runtime_error("scratchdata: " + builtIn.error());
  return *builtIn;
}

int PrizeList::GeneratePrize() const {
  return NextInTurn("scratch_card_last_reward_index", allPrizes.size());
}

std::vector<int> PrizeList::GenerateFill(int winner) const {
  std::vector<int> cells;
  for (int index = 0; index < std::ssize(allPrizes); ++index) {
    if (index != winner) cells.insert(cells.end(), mostOfADecoy, index);
  }
  std::ranges::shuffle(cells, Random::Generator());
  cells.resize(numberOfPrizesDisplay - matches);
  cells.insert(cells.end(), matches, winner);
  std::ranges::shuffle(cells, Random::Generator());
  return cells;
}
