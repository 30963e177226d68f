#include <algorithm>
#include <map>

#include "content/LevelRows.h"
#include "content/Prices.h"
#include "content/TableFile.h"
#include "draw/Encoding.h"
#include "occasions/Contents.h"
#include "occasions/Makers.h"
#include "occasions/Pictures.h"
#include "packing/Thumbnails.h"
#include "work/Files.h"

namespace fs = std::filesystem;

namespace {

using Items = GameLevel::Items;

constexpr const char* productPrefix = "com.morvane.qmst.";
constexpr const char* picturesFolder = "packs/";
constexpr double levelPrice = .99;
constexpr int inGameStore = 4;
constexpr size_t thumbnails = 6;  // as many as the popup shows

// What several themes have is bought once.
void Add(Items& items, const GameItem* item) {
  const auto isSame = [&](const GameItem* other) {
    return other == item || (!item->sameAs.empty() && other->sameAs == item->sameAs);
  };
  if (std::ranges::none_of(items, isSame)) items.push_back(item);
}

Items Only(Items items, std::initializer_list<std::string_view> categories) {
  std::erase_if(items,
                [&](const GameItem* item) { return std::ranges::count(categories, item->category) == 0; });
  return items;
}

// What costs something in an occasion's trays, but for what is worth more than a pack.
struct Goods {
  Items all, hotAndPerfect;
  std::vector<Items> ofLevel;

  explicit Goods(const Occasion& occasion) {
    for (const OccasionLevel& each : LevelsOf(occasion)) {
      Items& locked = ofLevel.emplace_back();
      for (const GameLevel::Tray& tray : each.level.trays)
        std::ranges::copy_if(each.Shown(tray, occasion), std::back_inserter(locked),
                             [](const GameItem* item) { return IsLocked(*item) && !IsShowpiece(*item); });
      for (const GameItem* item : locked) {
        Add(all, item);
        if (std::ranges::count(each.level.hot, item) + std::ranges::count(each.level.perfect, item) > 0)
          Add(hotAndPerfect, item);
      }
    }
  }
  const Items& SoldBy(const PackPlan& pack) const { return pack.isHotAndPerfect ? hotAndPerfect : all; }
};

// As products and the table of their items call it.
std::string NameOf(const Occasion& occasion) {
  return occasion.IsEvent() ? occasion.Archive() : "faceoff" + std::to_string(occasion.id);
}

// The largest that is true. Singly all this costs as much as its coins, diamonds and tickets do in the
// store's smallest packs.
int DiscountOn(double price, const Items& items, int coins, int diamonds) {
  constexpr double inStore[] = {.99 / 6000, .99 / 10, .99 / 10};
  double singly = coins * inStore[int(Currency::Coin)] + diamonds * inStore[int(Currency::Diamond)];
  for (const GameItem* item : items)
    if (const std::optional<Cost> cost = PriceOf(*item))
      singly += cost->amount * inStore[int(cost->currency)];
  for (const int discount : {50, 40, 30, 20})
    if (price * 100 / (100 - discount) < singly) return discount;
  return 0;
}

JsonText Offer(const std::string& name, const std::string& product, const Items& items, double price,
               int coins = 0, int diamonds = 0) {
  const int discount = DiscountOn(price, items, coins, diamonds);
  const size_t outfits = Only(items, {"dress", "top", "bottom", "swim"}).size(),
               shoes = Only(items, {"shoes"}).size(), places = Only(items, {"bg"}).size();
  return {{"IAPName", name},
          {"sku", productPrefix + product},
          {"NoOfOutfits", outfits},
          {"NoOfHairAcc", items.size() - outfits - shoes - places},
          {"NoOfShoes", shoes},
          {"type", 0},
          {"promotionType", 0},
          {"DiscountParameter", 0},
          {"price", price},
          {"discount", discount},
          {"discountToDisplay", discount},
          {"showOfferAt", ListOf(std::vector{inGameStore})}};
}

JsonText Creative(const Occasion& occasion, const fs::path& art) {
  const bool isWide = occasion.pack.layout == PackPlan::WithLevels;
  const std::string file = picturesFolder + NameOf(occasion) + "-pack.webp";
  WriteIfChanged(art / "content" / file, PictureOf(occasion, isWide ? View::WidePack : View::Pack));
  return {{"urlType", isWide ? "promo_creative_option_2_url" : "promo_creative_url"},
          {"url", contentServer + file}};
}

JsonText Pack(const Occasion& occasion, const fs::path& art) {
  const PackPlan& plan = occasion.pack;
  const Goods goods(occasion);
  const std::string name = NameOf(occasion);
  std::vector<JsonText> rewards, levels;
  if (plan.coins > 0) rewards.push_back({{"rewardType", 0}, {"quantity", plan.coins}});
  if (plan.diamonds > 0) rewards.push_back({{"rewardType", 1}, {"quantity", plan.diamonds}});
  for (size_t i = 0; plan.layout == PackPlan::WithLevels && i < goods.ofLevel.size(); ++i) {
    const std::string level = name + ".level" + std::to_string(i + 1);
    levels.push_back(Offer(level, level, goods.ofLevel[i], levelPrice));
  }
  JsonText pack = Offer(name, plan.isHotAndPerfect ? name + "hp" : name, goods.SoldBy(plan), plan.price,
                        plan.coins, plan.diamonds);
  AddMember(pack, "titleKey",
            std::to_string(occasion.id) + (occasion.IsEvent() ? "_specialevents" : "_specialchallenges"));
  AddMember(pack, "isActive", 1);
  AddMember(pack, "totalNoOfAssets", goods.SoldBy(plan).size());
  AddMember(pack, "OfferNameTitleColor", occasion.colour);
  AddMember(pack, "BackGradientPopupColor", occasion.colour);
  AddMember(pack, "layoutId", int(plan.layout));
  AddMember(pack, "creativeURLs", ListOf(std::vector{Creative(occasion, art)}));
  AddMember(pack, "rewards", ListOf(rewards));
  AddMember(pack, "levelIAPPacks", ListOf(levels));
  return pack;
}

JsonText RestoreRow(const Occasion& occasion) {
  const Goods goods(occasion);
  std::vector<JsonText> canvases;
  for (const GameCategory& category : GameCategories()) {
    const auto ids = [&](const Items& items) { return IdsOf(Only(items, {category.word})); };
    if (Only(goods.all, {category.word}).empty()) continue;
    canvases.push_back({{"category", int(&category - GameCategories().data())},
                        {"lockedItemList", ids(goods.all)},
                        {"hotAndPerfectList", ids(goods.hotAndPerfect)},
                        {"levelWiseItemIDList", ListOf(goods.ofLevel,
                                                       [&](const Items& items) -> JsonText {
                                                         return {{"itemIDs", ids(items)}};
                                                       })},
                        {"totalLevels", goods.ofLevel.size()}});
  }
  return {{occasion.IsEvent() ? "SpecialEventName" : "name", NameOf(occasion)},
          {"canvasItemList", ListOf(canvases)}};
}

// Where it is shown askew, a picture that ends with its content would have little stairs for an edge.
std::string WithAirAround(const PictureFile& thumbnail) {
  constexpr int air = 2;
  Picture picture = thumbnail.Decoded();
  Picture all(0, 0, picture.width + 2 * air, picture.height + 2 * air);
  picture.x = picture.y = air;
  Lay(all, picture);
  return EncodeWebp(all);
}

// First what the occasion has for itself, and then one of each category in turn.
void WriteThumbnails(const std::string& name, Items items, const fs::path& art) {
  std::erase_if(items,
                [](const GameItem* item) { return item->category == "bg" || item->category == "hair"; });
  std::map<std::string, int> seen;
  std::map<const GameItem*, std::pair<bool, int>> turn;
  std::ranges::sort(items);  // the finest of what is its own comes first
  for (const GameItem* item : items) turn[item] = {item->exclusiveIn.empty(), seen[item->category]++};
  std::ranges::stable_sort(items, {}, [&](const GameItem* item) { return turn.at(item); });
  items.resize(std::min(items.size(), thumbnails));
  WriteTable(art, "SEThumbsIcons/" + name, {{"m_assetsObjectsList", ListOf(items, [&](const GameItem* item) {
                                               const std::string path = "SEThumbsIcons/" + item->Id();
                                               WriteIfChanged(art / (path + ".webp"),
                                                              WithAirAround(ThumbnailOf(*item)));
                                               return path;
                                             })}});
}

}  // namespace

void WritePacks(const OccasionSet& set, const fs::path& art) {
  for (const Occasion& each : set.occasions)
    WriteThumbnails(NameOf(each), Goods(each).SoldBy(each.pack), art);
  const JsonText packs = ListOf(set.occasions, [&](const Occasion& each) { return Pack(each, art); });
  const JsonText rows = ListOf(set.occasions, RestoreRow);
  if (set.twin == Twin::Challenge) {
    WriteTable(art, "MPC/MPC_IAPSO_Android", {{"iAPPacks", {{"version", 1}, {"iapDatas", packs}}}});
    WriteTable(art, "MPC/MPCItemRestoreConfig", {{"itemDatas", rows}});
    WriteThumbnails("DefaultItems", Goods(set.occasions.front()).all, art);
    return;
  }
  const JsonText catalogue{{"version", 1}, {"specialEventIAPPacks", packs}};
  WriteTable(art, "SpecialEventIAPSO_Android",
             {{"specialEventIAPPack", catalogue}, {"remoteJsonData", catalogue.text}});
  WriteTable(art, "SEItemRestoreConfig", {{"specialEventItemData", rows}});
}
