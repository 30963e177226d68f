#include "wardrobe/screens/ThumbnailContentHolderHandler.h"

#include <algorithm>
#include <set>

#include "analytics/catalogue/StylingEvents.h"
#include "base/Random.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDatas.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Layout.h"
#include "state/facades/PlayerFlags.h"
#include "state/facades/PromptFlags.h"
#include "state/facades/TrayItems.h"
#include "styling/RecycleManager.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"
#include "wardrobe/ItemShop.h"
#include "wardrobe/TrayOrder.h"
#include "wardrobe/screens/TrayNotice.h"

namespace {

const ComponentType<ThumbnailContentHolderHandler> type;

using MyGame::Category;
using Rows = TrayOrder::Rows;

bool IsMakeup(Category category) {
  return Categories::IsMakeup(category) && category != Category::Skintone && category != Category::Hair;
}
bool IsCalledOwned() { return DynamicLocalization::Outfit_Closet_Key == "owned_text"; }

const char* EmptyKey(Category category) {
  if (GameDatas::instance.GameMode == GameMode::SuperstarStudio) return "SSS_closet";
  if (IsMakeup(category) || category == Category::Hair) return "nothinginthemakeup";
  return IsCalledOwned() ? "nothingintheownedtab" : "nothinginthecloset";
}

const char* ClosetNoticeKey(Category category) {
  if (IsMakeup(category)) return "makeup_alert";
  if (category == Category::BG) return "bg_alert";
  return IsCalledOwned() ? "owned_alert" : "closet_alert";
}

// What the player owns may come from any level.
void LoadClosetArchives(Category category, const Rows& rows) {
  std::set<std::string> archives;
  for (const Table* row : rows)
    archives.insert(GameDataManager::GetOutfitData(category).GetAssetBundleName(row->m_label));
  archives.erase("");
  for (const std::string& name : archives)
    AssetBundleAPIBehaviour::instance->LoadMyClosetBundle(
        MyGame::GameVariables::GetCanvasByCategory(category), name);
}

void AskTicketsForRelevantItems(Category category, const Rows& rows) {
  if (!PlayerFlags::CanShowTicketForFreeRelevant()) return;
  StylingState& level = *StylingState::Current();
  level.m_relevantFreeItemForTicket =
      ItemShop::GetRelevantFreeItemsListForTicket(category, level.GetRelevant());
  for (const Table* row : rows)
    if (std::ranges::count(level.m_relevantFreeItemForTicket, row->m_label) > 0)
      ItemShop::AskTicketsFor(*row);
}

// Few items stand in rows of five; from ten on, each panel's share the two rows evenly.
void Arrange(GridLayout& panel, Category category, size_t total) {
  constexpr size_t twoRowsFrom = 10;
  constexpr float skinToneScale = 0.88f;
  constexpr Vec2 companionCell{280, 350};
  if (category == Category::Skintone) {
    panel.columns = 6;
    panel.cell = panel.cell * skinToneScale;
  } else if (category == Category::Companion) {
    panel.rows = 1;
    panel.cell = companionCell;
  } else if (total < twoRowsFrom) {
    panel.columns = 5;
  } else {
    panel.rows = 2;
  }
}

}  // namespace

void ThumbnailContentHolderHandler::OnCreate() {
  AssetBundleAPIBehaviour::RefreshThumbnails.Add(*this, &ThumbnailContentHolderHandler::LoadPictures);
  AssetBundleAPIBehaviour::showToggleNoInternetPopup.Add(
      *this, &ThumbnailContentHolderHandler::showToggleNoInternetPopup);
  m_toggleClosetPopup->closed.Add(*this,
                                  [] { ZelqFireBaseEvents::TriggerFTUECloset(GameAction::tap, "close"); });
}

void ThumbnailContentHolderHandler::CreateThumbnailHolder(Category category, MyGame::SubCategory subCategory,
                                                          bool isShop) {
  const auto& archives = AssetBundleAPIBehaviour::instance->currentAssetBundleLevelInfoData.assetBundleList;
  const Rows rows =
      TrayItems::GetTablesV2(category, subCategory, archives, isShop, GameDatas::instance.GameMode);
  AskTicketsForRelevantItems(category, rows);
  Zelq::RecycledOutfit::RecycleManager::Instance().InitRecyclesItems(rows);

  ThumbnailContentHolder& holder = HolderFor(category, subCategory, isShop);
  if (!holder.panels || holder.thumbnailScriptList.size() != rows.size()) CreateThumbnail(holder, rows);
  Show(holder);

  m_noItemText->key = EmptyKey(category);
  m_noItemText->OnLocalize();
  emptyTray->SetActive(rows.empty());
  if (isShop) m_toggleNoInternetPopup->Hide();
  ToggleClosetPopup(category, isShop, !rows.empty());
  if (!isShop) LoadClosetArchives(category, rows);
}

ThumbnailContentHolderHandler::ThumbnailContentHolder& ThumbnailContentHolderHandler::HolderFor(
    Category category, MyGame::SubCategory subCategory, bool isShop) {
  for (ThumbnailContentHolder& each : m_thumbnailContentHolderList)
    if (each.category == category && each.subCategory == subCategory && each.isShop == isShop) return each;
  m_thumbnailContentHolderList.push_back({category, subCategory, isShop, {}, {}});
  return m_thumbnailContentHolderList.back();
}

void ThumbnailContentHolderHandler::CreateThumbnail(ThumbnailContentHolder& holder, Rows rows) {
  if (holder.isShop) {
    const StylingState& level = *StylingState::Current();
    std::ranges::shuffle(rows, Random::Generator());
    TrayOrder::SortHotPerfectItems(rows, level.GetMustHave(), level.GetRecommended());
  }
  if (holder.panels) holder.panels->DestroyNow();
  holder.panels = Resources::Instantiate("ThumbnailHolder", canvasItemView->node());
  holder.thumbnailScriptList.clear();

  Node* panel = nullptr;
  for (size_t i = 0; i < rows.size(); ++i) {
    if (i % TOTAL_THUMBNAIL == 0) {
      panel = &Resources::Instantiate("ThumbnailPanel", *holder.panels);
      Arrange(*panel->Get<GridLayout>(), holder.category, rows.size());
    }
    auto& thumbnail = *Resources::Instantiate("Thumbnail", *panel).Get<ThumbnailScript>();
    thumbnail.initObject(*rows[i]);
    thumbnail.btn->tap.Add(*this, [this, row = rows[i]] { OnItemTapped.Raise(*row); });
    thumbnail.m_getTag->tap.Add(*this, [this] { OnClickGetButton.Raise(); });
    holder.thumbnailScriptList.emplace_back(thumbnail);
  }
}

// The same tray stays where the player has scrolled it; another glides in from its beginning.
void ThumbnailContentHolderHandler::Show(const ThumbnailContentHolder& holder) {
  if (shown_.panels.get() != holder.panels.get()) {
    if (shown_.panels) shown_.panels->SetActive(false);
    Node& panels = *holder.panels;
    panels.SetActive(true);
    canvasItemView->content = panels;
    canvasItemView->SetVelocity({});
    panels.SetAnchoredPosition({0, panels.anchoredPosition().y});
    CanvasGroup& group = *panels.Get<CanvasGroup>();
    group.alpha = 0.3f;
    Fade(group, 1, 0.18f);
  }
  shown_ = holder;
  RefreshPrices();
  LoadPictures();
}

void ThumbnailContentHolderHandler::RefreshPrices() {
  for (const auto& each : shown_.thumbnailScriptList) each->InitilizeButton();
}

void ThumbnailContentHolderHandler::LoadPictures() {
  for (const auto& each : shown_.thumbnailScriptList) each->LoadPicture();
}

void ThumbnailContentHolderHandler::HighLightThumbNail(int index, bool withGetTag) {
  for (const auto& each : shown_.thumbnailScriptList)
    each->ToggleHighlightSelection(each->table().index == index, withGetTag);
}

ThumbnailScript* ThumbnailContentHolderHandler::ThumbnailOf(const Table& row) const {
  for (const auto& each : shown_.thumbnailScriptList)
    if (&each->table() == &row) return each.get();
  return nullptr;
}

// ---- A lesson on hair

void ThumbnailContentHolderHandler::DisableAllThumbnails() {
  for (const ThumbnailContentHolder& holder : m_thumbnailContentHolderList)
    for (const auto& each : holder.thumbnailScriptList) each->DisableHair();
}

void ThumbnailContentHolderHandler::EnableAllThumbnails() {
  for (const ThumbnailContentHolder& holder : m_thumbnailContentHolderList)
    for (const auto& each : holder.thumbnailScriptList) each->EnableHair();
}

ThumbnailScript* ThumbnailContentHolderHandler::GetThumbail() const {
  for (const ThumbnailContentHolder& holder : m_thumbnailContentHolderList)
    if (holder.category == Category::Hair && !holder.thumbnailScriptList.empty())
      return holder.thumbnailScriptList.front().get();
  return nullptr;
}

// ---- Notices

// The closet is explained once in the player's life.
void ThumbnailContentHolderHandler::ToggleClosetPopup(Category category, bool isShop, bool hasItems) {
  if (isShop || !hasItems) return m_toggleClosetPopup->Hide();
  if (category == Category::Skintone) return;
  ++PromptFlags::ClosetAlertCount;
  if (PromptFlags::ClosetAlertCount > 1) return;
  ZelqFireBaseEvents::TriggerFTUECloset(GameAction::shown, "");
  m_toggleClosetPopup->Show(ClosetNoticeKey(category));
}

void ThumbnailContentHolderHandler::showToggleNoInternetPopup() {
  Node& notice = m_toggleNoInternetPopup->node();
  if (shown_.category == Category::Skintone || notice.activeSelf()) return;
  // Upon the closet's, while that is there.
  constexpr float gap = 12;
  const Node& below = m_toggleClosetPopup->node();
  const float lift = below.activeSelf() ? below.size().y + gap : 0;
  notice.SetAnchoredPosition(below.anchoredPosition() + Vec2{0, lift});
  m_toggleNoInternetPopup->Show("nointernetpopuptext");
}

void ThumbnailContentHolderHandler::HideNotices() {
  m_toggleClosetPopup->Hide();
  m_toggleNoInternetPopup->Hide();
}
