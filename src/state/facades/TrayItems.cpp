#include "state/facades/TrayItems.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <set>

#include "base/Find.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "content/ArchiveStore.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "core/helpers/BetterList.h"
#include "engine/Resources.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"
#include "results/Scoring.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "wardrobe/ItemPriceConfig.h"
#include "wardrobe/ModelDefaults.h"

using MyGame::Category;
using MyGame::GameVariables;
using MyGame::SubCategory;

namespace {

using Names = TrayItems::Names;
using Rows = std::vector<Table*>;

// ---- Items that don't matter for the level, in the order in which they are thinned out
enum Kind { IrrelevantFree, IrrelevantLocked, RelevantFree, RelevantLocked, Kinds };
std::array<std::map<Category, Names>, Kinds> leftOut;

Kind KindOf(bool isRelevant, bool isFree) {
  if (isRelevant) return isFree ? RelevantFree : RelevantLocked;
  return isFree ? IrrelevantFree : IrrelevantLocked;
}

const ZelqPlugin::ItemReduction::PerTypeItemCount& TuningOf(Kind kind) {
  const auto& tuning = Zelq::GameManager::itemReduction.relvantIrrelevantItemData;
  switch (kind) {
    case IrrelevantFree: return tuning.nonRelevantFreeItemCount;
    case IrrelevantLocked: return tuning.nonRelevantLockedItemCount;
    case RelevantFree: return tuning.relevantFreeItemCount;
    default: return tuning.relevantLockedItemCount;
  }
}

size_t CountToKeep(Kind kind, size_t candidates) {
  const auto& [percentage, least, most] = TuningOf(kind);
  int keep = Saturated<int>(std::nearbyint((1 - percentage) * static_cast<float>(candidates)));
  keep = std::max(keep, least);
  if (keep > most && percentage > 0) keep = most;
  return static_cast<size_t>(std::max(keep, 0));
}

void ThinOut(Rows& rows, Kind kind, Category category, const Names& candidates) {
  Names& out = leftOut[kind][category];
  if (out.empty()) {
    const size_t keep = CountToKeep(kind, candidates.size());
    if (candidates.size() > keep) out.assign(candidates.begin(), candidates.end() - static_cast<int>(keep));
  }
  // What was bought since then is hers.
  std::erase_if(rows, [&](const Table* row) { return !row->IsUnlocked() && Holds(out, row->m_label); });
}

// One visit to one category of the tray.
class Selection {
 public:
  Selection(Category category, SubCategory theme, const Names& archives, GameMode mode)
      : category_(category),
        theme_(category == Category::BG && theme == SubCategory::BosssLady ? SubCategory::BossLady : theme),
        isSuperStar_(GameVariables::IsSuperStarStduioTheme(theme_)),
        archives_(archives),
        mode_(mode) {}

  Rows Shop() {
    for (Table& row : ZelqPlayerState::GetSourceTable(category_, true)) {
      if (!SuitsTheme(row)) continue;
      if (!row.IsUnlocked() && ZelqPlayerState::IsItemUnlocked(row.m_label, mode_)) row.UpdateStatus(true);
      if ((row.IsUnlocked() || IsOffered(row)) && IsOnSale(row))
        Show(row, GameDataManager::GetOutfitInfo(category_, row.m_label) ? &here_ : nullptr);
    }
    return Finish();
  }

  Rows Closet() {
    for (Table& row : ZelqPlayerState::GetSourceTable(category_, true)) {
      if (category_ == Category::Skintone ? IsOffered(row) && IsSkinOfModel(row)
                                          : row.IsUnlocked() && FitsModel(row))
        Show(row, &PlaceOf(ArchiveOf(row)));
    }
    ShowTwinsOnce();
    return Finish();
  }

 private:
  // An event's level may offer only some items. It takes none from the player.
  bool IsOffered(const Table& row) const {
    const SpecialEventLevelsData* levels = SetMode::LevelsOf(mode_);
    const OutfitFilter* filter =
        levels ? levels->Level(level_).getOutfitFilterForCateogory(category_) : nullptr;
    return !filter || filter->containsOutfit(row.m_label);
  }

  // What can't be shown before it is downloaded comes last.
  Rows& PlaceOf(const std::string& archive) {
    if (Holds(archives_, archive)) return here_;
    return ArchiveStore::Has(archive) ? elsewhere_ : notOnDevice_;
  }

  // The content archive that holds the item's pictures.
  std::string ArchiveOf(const Table& row) const {
    if (row.m_character == "none")
      return ToLower(row.m_category) + "_brd_a_" + std::string(GameVariables::GetCategoryName(category_)) +
             "_" + ToLower(row.m_assetBundleTag);
    const OutfitInfo* info = GameDataManager::GetOutfitInfo(category_, row.m_label);
    return info ? info->assetBundleName : std::string();
  }

  // Make-up, skin and the like suit every theme.
  bool SuitsTheme(const Table& row) const {
    using enum Category;
    constexpr Category themed[] = {Dress,     Top,       Bottom, Shoes, Bag,       Hair,
                                   Accessory, Jewellery, BG,     Beach, Wheelchair};
    if (theme_ == SubCategory::SpecialEvents || row.GetSubCategory == theme_) return true;
    return !Holds(themed, category_) || (category_ == Hair && isSuperStar_);
  }

  bool IsOnSale(const Table& row) const {
    const std::string archive = ArchiveOf(row);
    if (!Holds(archives_, archive)) return false;
    return !row.IsUnlocked() || ZelqGameConstants::ShowOwnedTag != 0 || Contains(archive, "companion");
  }

  bool IsSkinOfModel(const Table& row) const {
    const auto hidden = Resources::Data<MakeupSkintoneConfig>("MakeupSkintoneConfig");
    const bool isMakeup = hidden && ZelqPlayerState::GetLevelType() == MyGame::LevelType::Makeup;
    if (hidden && hidden->CanHideSkintone(row.m_character, row.m_label, isMakeup)) return false;
    return row.m_character == ZelqGameConstants::CurrentModelName;
  }

  // Divorevar Aravov has places of its own, and hair that also suits other models than its own.
  bool FitsModel(const Table& row) const {
    const std::string& model = row.m_character;
    const bool isLent = model == "brd_b" || model == "brd_c";
    const bool isItsOwn = GameVariables::IsSuperStarStduioTheme(row.GetSubCategory);
    if (category_ == Category::BG) return !isSuperStar_ || isItsOwn || !(isLent || model == "none");
    if (category_ == Category::Hair && isSuperStar_ && isLent) return isItsOwn;
    return model == ZelqGameConstants::CurrentModelName;
  }

  void Show(Table& row, Rows* where) {
    row.SetPaths();
    if (where) where->push_back(&row);
    Classify(row);
  }

  // What several themes have lies in the closet once: if it can as the level's own, which the tags name.
  void ShowTwinsOnce() {
    std::set<std::string_view> seen;
    for (Rows* rows : {&here_, &elsewhere_, &notOnDevice_})
      std::erase_if(*rows, [&](const Table* row) { return !seen.insert(row->PieceName()).second; });
  }

  void Classify(const Table& row) {
    if (row.IsUnlocked()) return;  // what she owns always matters
    constexpr Category neverThinned[] = {Category::Hair, Category::Skintone, Category::Companion};
    if (Holds(neverThinned, category_) || Holds(hot_, row.m_label) || Holds(perfect_, row.m_label)) return;
    const LockedItemCategory* price =
        Zelq::GameManager::m_itemPriceConfig.GetItemCost(row.GetCategory, row.m_label);
    const bool isFree = !price || price->currencyValue < 1;
    BetterList::AddSafely(candidates_[KindOf(Holds(relevant_, row.m_label), isFree)], row.m_label);
  }

  Rows Finish() {
    for (int kind = 0; kind < Kinds; ++kind)
      ThinOut(here_, static_cast<Kind>(kind), category_, candidates_[static_cast<size_t>(kind)]);
    for (const Rows* others : {&elsewhere_, &notOnDevice_})
      here_.insert(here_.end(), others->begin(), others->end());
    return std::move(here_);
  }

  const Category category_;
  const SubCategory theme_;
  const bool isSuperStar_;
  const Names& archives_;
  const GameMode mode_;

  const int level_ = ZelqPlayerState::SelectedEventID;
  const GameMode levelMode_ = GameDatas::instance.GameMode;
  const Names& hot_ = GameDataManager::GetHotItemsForLevel(level_, levelMode_);
  const Names& perfect_ = GameDataManager::GetPefectItemsForLevel(level_, levelMode_);
  const Names& relevant_ = GameDataManager::getRelevantItemsForLevel(level_, levelMode_);

  // In the level's own archives, and in others.
  Rows here_, elsewhere_, notOnDevice_;
  std::array<Names, Kinds> candidates_;
};

}  // namespace

std::vector<Table*> TrayItems::GetTablesV2(Category category, SubCategory theme, const Names& bundleIdList,
                                           bool isShop, GameMode gameMode) {
  Selection selection(category, theme, bundleIdList, gameMode);
  return isShop ? selection.Shop() : selection.Closet();
}

Names& TrayItems::GetIrrelevantItem(Category category, bool isFree) {
  return leftOut[KindOf(false, isFree)][category];
}
Names& TrayItems::GetRelevantItem(Category category, bool isFree) {
  return leftOut[KindOf(true, isFree)][category];
}
void TrayItems::AddIrrelevantItem(Category category, bool isFree, std::string_view item) {
  BetterList::AddSafely(GetIrrelevantItem(category, isFree), std::string(item));
}
void TrayItems::AddRelevantItem(Category category, bool isFree, std::string_view item) {
  BetterList::AddSafely(GetRelevantItem(category, isFree), std::string(item));
}
void TrayItems::ClearIrrelevantItemCache() {
  for (auto& kind : leftOut) kind.clear();
}
