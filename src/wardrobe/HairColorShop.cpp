#include "wardrobe/HairColorShop.h"

#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "core/data/GameDataManager.h"
#include "events/SetMode.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/model/HairColorConfiguration.h"

namespace {

// The hair's entry in the table of purchases.
int EntryOf(std::string_view hairId) {
  constexpr ByMode<int> firstHair{1, 1, 1, 0, 1, 0};
  return ItemId::NumberOf(hairId) - firstHair[GameDatas::instance.GameMode];
}

int ValueOf(const GameDataManager::Names& values, size_t color) {
  return color < values.size() ? static_cast<int>(ParseWhole(values[color]).value_or(0)) : 0;
}

}  // namespace

std::vector<HairColorShop::Offer> HairColorShop::OffersFor(std::string_view hairId) {
  using enum ItemShop::Offer::State;
  using enum MyGame::CurrencyType;
  const HairColorConfiguration& colors = SetMode::HairColors();
  const std::vector<ColorOption>& options = colors.GetColorOptions(hairId);
  const std::string owner(&options == &colors.GetDefaultColorOptions() ? "default_1" : hairId);
  const int entry = EntryOf(hairId);
  const auto types = GameDataManager::GetHairColorType(entry), videos = GameDataManager::GetVideoCount(entry),
             currencies = GameDataManager::GetCurrencyType(entry),
             amounts = GameDataManager::GetHairColorAmount(entry);

  std::vector<Offer> offers(options.size());
  for (size_t i = 0; i < offers.size(); ++i) {
    Offer& offer = offers[i];
    offer.number = static_cast<int>(i) + 1;
    offer.option = &options[i];
    offer.listed = {owner + "_" + offer.Name(), ValueOf(currencies, i) == 0 ? Coin : Diamond,
                    ValueOf(amounts, i)};
    offer.videosNeeded = ValueOf(videos, i);
    offer.videosWatched = Zelq::GameManager::Instance().GetHairColorVideoAmount(offer.Name());
    if (ValueOf(types, i) == 1) offer.state = offer.videosWatched < offer.videosNeeded ? Locked : Owned;
  }
  return offers;
}

std::optional<HairColorShop::Offer> HairColorShop::Wearable(std::string_view hairId,
                                                            std::string_view colorName) {
  std::optional<Offer> found;
  for (const Offer& each : OffersFor(hairId))
    if (!each.IsLocked() && (!found || each.Name() == colorName)) found = each;
  return found;
}

bool HairColorShop::Buy(const Offer& color) {
  MatchState& match = Zelq::GameManager::Instance();
  const bool isLocked = color.IsLocked() && match.GetHairColorVideoAmount(color.Name()) < color.videosNeeded;
  if (!isLocked || color.listed.currencyValue < 1) return false;
  return ItemShop::Pay(color.listed, color.videosWatched, MyGame::Category::Hair,
                       [&] { match.UpdateHairColorVideoCount(color.Name(), color.videosNeeded); });
}
