/*
 * Sorts the items of a look into lists by price, origin and relevance. A new look begins with
 * ResetModelAppliedItem, then each item goes through InitModelAppliedItem, and UpdateAllItemsList
 * comes last, as it appends whatever the lists hold by then. One item can be in several lists at
 * once: in a general one, in one by relevance, and in that of its own family.
 */
#include "core/AppliedItems.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Text.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "core/helpers/BetterList.h"
#include "state/facades/PlayerItems.h"
#include "styling/StylingState.h"

using MyGame::Category;

namespace {

using Family = AppliedItems::Family;
// Total and UpdateAllItemsList go through the lists of a family by way of this table; a list that
// isn't named here is neither counted nor joined.
constexpr AppliedItems::List Family::*kinds[] = {&Family::free, &Family::locked, &Family::hot,
                                                 &Family::perfect, &Family::closet};

std::string Listed(const AppliedItems::Names& names) { return names.empty() ? "none" : Join(names, ","); }

std::string OrModelsOwn(std::string_view item, Category category) {
  if (!item.empty()) return std::string(item);
  // Other categories have nothing of the model's own, so their name stays empty.
  return category == Category::Skintone ? "skintone_0" : category == Category::Hair ? "hair_0" : "";
}

}  // namespace

std::string AppliedItems::List::Ids() const { return Listed(ids); }
std::string AppliedItems::List::Placements() const { return Listed(placements); }

int AppliedItems::Family::Total() const {
  int total = 0;
  for (const auto kind : kinds) total += (this->*kind).Count();
  return total;
}

void AppliedItems::ResetModelAppliedItem() {
  applied = {};
  AllAppliedItemsList.clear();
}

void AppliedItems::InitModelAppliedItem(std::string_view applied_Item, Category category) {
  const LockedItemCategory* price = Zelq::GameManager::m_itemPriceConfig.GetItemCost(category, applied_Item);
  const std::string item = OrModelsOwn(applied_Item, category);
  // An item without a price entry, or with a price below 1, is free. The price is looked up under
  // the name as given, before the model's own hair or skin is put in for an empty one.
  if (!price || price->currencyValue < 1) {
    // This enters the item in the general free list too, which is why no line here does so.
    SortByRelevance(item, true);
    return AddToItsFamily(&Family::free, item, category);
  }
  // Only items with a price get this far. One that is both hot and perfect counts as hot.
  if (const bool isHot = MatchState::IsItemHot(item); isHot || MatchState::IsItemPerfect(item)) {
    const auto kind = isHot ? &Family::hot : &Family::perfect;
    if (!Categories::IsWornSeveralTimes(category)) (applied.general.*kind).ids.push_back(item);
    return AddToItsFamily(kind, item, category);
  }
  // Bought in this level means `locked`; any other item with a price was the player's before and
  // means `closet`.
  const bool isNew = Holds(purchased_, item);
  // An accessory from before the level is left out here and in the next line: it is listed in its
  // own family's closet and nowhere else.
  if (isNew || !Categories::IsWornSeveralTimes(category)) SortByRelevance(item, false);
  if (!isNew && !Categories::IsWornSeveralTimes(category)) applied.general.closet.ids.push_back(item);
  AddToItsFamily(isNew ? &Family::locked : &Family::closet, item, category);
}

// If it has one beside the general one.
void AppliedItems::AddToItsFamily(List Family::*kind, const std::string& item, Category category) {
  if (Categories::IsWornSeveralTimes(category)) {
    // What is worn several times and is no accessory counts as jewellery. Id and placement are
    // added together, so equal positions in the two lists belong to the same item.
    List& list = (category == Category::Accessory ? applied.accessories : applied.jewelleries).*kind;
    list.ids.push_back(item);
    list.placements.push_back(GameDataManager::GetOutfitPlacement(category, item));
  } else if (const Table* row = PlayerItems::GetTable(category, item); row && row->IsRecycledItem()) {
    BetterList::AddSafely((applied.recycled.*kind).ids, item);
  }
}

void AppliedItems::SortByRelevance(const std::string& item, bool isFree) {
  const StylingState* styling = StylingState::Current();
  // Without a current styling there is nothing to be relevant to, and the item counts as
  // irrelevant.
  const bool isRelevant = styling && Holds(styling->GetRelevant(), item);
  List& byRelevance = isFree ? (isRelevant ? applied.relevantFree : applied.irrelevantFree)
                             : (isRelevant ? applied.relevant : applied.irrelevant);
  BetterList::AddSafely(byRelevance.ids, item);
  BetterList::AddSafely((isFree ? applied.general.free : applied.general.locked).ids, item);
}

void AppliedItems::UpdateAllItemsList() {
  Names& all = AllAppliedItemsList;
  // The recycled family is left out, because its items are in the general lists already.
  for (const Family* family : {&applied.general, &applied.accessories, &applied.jewelleries}) {
    for (const auto kind : kinds)
      all.insert(all.end(), (family->*kind).ids.begin(), (family->*kind).ids.end());
  }
  // "hair_0" and "skintone_0" are what OrModelsOwn puts in for no item, so they aren't reported as
  // worn. One entry is removed for each name.
  for (const char* nothing : {"hair_0", "hair_-1", "skintone_0", "skintone_-1"}) {
    if (const auto found = std::ranges::find(all, nothing); found != all.end()) all.erase(found);
  }
}
