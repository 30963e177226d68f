#include "styling/screens/TryOn.h"

#include <algorithm>

#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/StylingEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "state/facades/LookScores.h"
#include "state/facades/PlayerItems.h"
#include "state/facades/RunGlobals.h"
#include "store/InGameScreenPromotionSeqHandler.h"
#include "styling/RecycleManager.h"
#include "styling/screens/CategoryTabs.h"
#include "styling/screens/CompanionFlowHandler.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LockPanels.h"
#include "styling/screens/LookPreview.h"
#include "styling/screens/RecycleButtonHandler.h"
#include "ui/sound/SoundManager.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/model/CharacterModel.h"
#include "wardrobe/screens/ColorSwatchHandler.h"
#include "wardrobe/screens/ThumbnailContentHolderHandler.h"

namespace {

const ComponentType<TryOn> type;

namespace Events = ZelqFireBaseEvents;
using MyGame::Category;
using Zelq::RecycledOutfit::RecycleManager;
using enum Category;

EventInfo& Look() { return InGameScript::myEvent(); }

void Undress(Category category) { Look().SetCatValue(category, category == Hair ? 0 : -1); }

bool HasDyedHair(const EventInfo& look) {
  return look.getDressIndex(Hair) > 0 && LookScores::CanShowHairColorOptions();
}

// New hair keeps the last colour, if the player may wear that.
void ChooseHairColor(EventInfo& look) {
  if (!HasDyedHair(look)) return;
  const auto color = HairColorShop::Wearable(look.GetOutfitID(Hair), look.GetHairColorValue());
  look.SetHairColorValue(color ? color->Name() : "none");
}

bool HasGetButton(const LockedItemCategory& listed) {
  return (listed.IsTicket() ? RunGlobals::ToggleIngameGetButtonForTicket
                            : RunGlobals::ToggleIngameGetButton) == 1;
}

bool IsWaitedFor(const Table& row) {
  return std::ranges::count(StylingScreen().m_relevantFree, row.m_label) > 0 &&
         !PlayerItems::IsItemUnlockedByTime(row.m_label);
}

std::string ItemTypeOf(const Table& row, const ItemShop::Offer& offer) {
  if (offer.IsLocked() && offer.listed->IsTicket()) return "relevant_free";
  const ItemTags tags = ItemTags::Of(row.GetCategory, row.m_label);
  const std::string kind = !offer.IsLocked() ? "free"
                           : tags.isPerfect  ? "perfect"
                           : tags.isHot      ? "hot"
                                             : "locked";
  return RecycleManager::IsUpcycleLevel() ? kind + "_recycled" : kind;
}

void TakeInHand(const Table& row, const ItemShop::Offer& offer) {
  StylingState& hand = StylingScreen();
  hand.currentItem = row.m_label;
  hand.ItemType = ItemTypeOf(row, offer);
  hand.PlacementName = Categories::IsWornSeveralTimes(row.GetCategory)
                           ? GameDataManager::GetOutfitPlacement(row.GetCategory, row.m_label)
                           : "";
  hand.currentRelevantFreeItem.clear();
  hand.lockedItemCategory = offer.IsLocked() ? offer.listed : std::nullopt;
  hand.VideoCount = row.VideoCount();
}

void TakeInHand(const HairColorShop::Offer& color) {
  StylingState& hand = StylingScreen();
  hand.currentItem = hand.currentHairApplied + "_" + color.Name();
  hand.ItemType = color.IsLocked() ? "locked" : "free";
  hand.lockedItemCategory = color.IsLocked() ? std::optional(color.listed) : std::nullopt;
  hand.VideoCount = color.videosWatched;
  hand.selectedHairColorID = color.number;
  hand.selectedHairColourUnlockVideoCount = color.videosNeeded;
}

void ReportClearButton(const Table& tapped) {
  Events::ClearButtonStatus(ToLower(NameOf(tapped.GetCategory)), tapped.m_label, StylingScreen().ItemType,
                            Zelq::GameManager::CanShowClearButton(tapped.GetCategory));
}

void ReportSelection(const HairColorShop::Offer& color) {
  const bool isOwned = color.state == ItemShop::Offer::State::Owned;
  const GameItemState state = color.IsLocked() ? GameItemState::locked_item
                              : isOwned        ? GameItemState::unlocked_mycloset
                                               : GameItemState::free;
  for (const GameAction action : {GameAction::tap, GameAction::close})
    Events::LogGameItemSelection(GameScreen::ingame, state, action, StylingScreen().currentHairApplied,
                                 {"hair_color_no", ToText(color.number)});
}

}  // namespace

void TryOn::OnCreate() {
  itemTray->OnItemTapped.Add(*this, &TryOn::OnItemTapped);
  colorSwatchHandler->OnColorTapped.Add(*this, [this](const HairColorShop::Offer& color) {
    SoundManager::PlayOneShot("sounds/put_on");
    TakeInHand(color);
    ApplyHairColor(color);
    if (color.IsLocked() && color.listed.currencyValue > 0) lockPanels->DisplayHairLockPanel();
  });
  CategoryTabs::OnLeavingTray.Add(*this, &TryOn::OnLeavingTray);
  CategoryTabs::OnLoadTray.Add(*this, [this](const CategoryTabs::Tray& tray) {
    if (tray.category != Hair) colorSwatchHandler->Disable();
    itemTray->CreateThumbnailHolder(tray.category, tray.subCategory, tray.isShop);
    ShowWorn();
  });
  LookPreview::OnDropUnpaidPieces.Add(*this, [this] {
    OnLeavingTray();
    itemTray->HideNotices();
  });
}

void TryOn::OnLeavingTray() {
  lockPanels->OnBackHideLockScreen();
  RemoveLockedItem();
}

// ---- Taps

void TryOn::OnItemTapped(Table& row) {
  const ItemShop::Offer offer = ItemShop::OfferOf(row);
  const bool isWaitedFor = offer.listed && IsWaitedFor(row);
  TakeInHand(row, offer);
  if (isWaitedFor)
    TimeLocked(row, offer);
  else
    offer.IsLocked() ? itsLocked(row, offer) : takeAction(row, offer);
  OnItemTried.Raise(isWaitedFor || offer.IsLocked());
}

void TryOn::takeAction(Table& row, const ItemShop::Offer& offer) {
  const std::string_view category = NameOf(row.GetCategory);
  if (offer.listed && offer.listed->currencyValue < 1) Events::UnlockItemFree(category, row.m_label);
  takeActionFromThumbnail(row, false);
  if (offer.listed && !StylingScreen().tabs->tray().isShop)
    Events::TapClosetItem("tap", category, "locked", row.m_label);
}

void TryOn::takeActionWithColor(Table& row) {
  const ItemShop::Offer offer = ItemShop::OfferOf(row);
  TakeInHand(row, offer);
  takeActionFromThumbnail(row, offer.IsLocked());
}

void TryOn::itsLocked(Table& row, const ItemShop::Offer& offer) {
  if (HasGetButton(*offer.listed)) return takeActionFromThumbnail(row, true);
  if (!offer.listed->IsTicket() || !ItemShop::CanAfford(offer.price))
    return TryBesidePanel(row, &LockPanels::OfferTappedItem);
  takeActionFromThumbnail(row, true);
  InGameScreenPromotionSeqHandler::NextTurn(true);
  lockPanels->unlockSpecificItem();
}

void TryOn::TimeLocked(Table& row, const ItemShop::Offer& offer) {
  StylingScreen().currentRelevantFreeItem = row.m_label;
  StylingScreen().ItemType = RecycleManager::IsUpcycleLevel() ? "relevant_recycled" : "relevant_free";
  StylingScreen().lockedItemCategory = offer.listed;
  TryBesidePanel(row, &LockPanels::DisplayRelevantItemScreen);
}

// The panel is told of before the tap's effect on the look.
void TryOn::TryBesidePanel(Table& row, void (LockPanels::*openPanel)()) {
  PutOn(row, true);
  (lockPanels.get()->*openPanel)();
  ReportClearButton(row);
}

void TryOn::takeActionFromThumbnail(Table& row, bool isLocked) {
  ReportClearButton(row);
  PutOn(row, isLocked);
}

void TryOn::PutOn(Table& row, bool isLocked) {
  const Category category = row.GetCategory;
  ResetCurrentEventValues();
  if (isLocked) {
    trial_ = Trial{Look(), &row};
    Undress(category);
  }
  Shown().setValues(row);
  if (category == Hair) ChooseHairColor(Shown());
  loadActualImages();
  if (category == Hair) HandleColorPanel();
  ShowChanges();

  SoundManager::PlayOneShot("sounds/put_on");
  popping_.Stop();
  popping_ = Start(PopOnceShown(category));
}

Routine TryOn::PopOnceShown(Category category) {
  CharacterModel& model = StylingScreen().ingameModel();
  if (!model.IsComplete()) co_await Until([&model] { return model.IsComplete(); });
  model.AnimateCategoryItem(category);
}

// ---- Hair colours

// The strip is for a hair that the player may wear.
void TryOn::HandleColorPanel() {
  StylingScreen().currentHairApplied = Look().getDressIndex(Hair) > 0 ? Look().GetOutfitID(Hair) : "";
  if (!HasDyedHair(Look())) return colorSwatchHandler->Disable();
  if (!colorSwatchHandler->Enable(StylingScreen().currentHairApplied)) return;
  if (const auto color =
          HairColorShop::Wearable(StylingScreen().currentHairApplied, Look().GetHairColorValue()))
    ReportSelection(*color);
}

void TryOn::ApplyHairColor(const HairColorShop::Offer& color) {
  ReportSelection(color);
  ResetCurrentEventValues();
  if (color.IsLocked()) {
    trial_ = Trial{Look(), nullptr, color};
    Look().SetCatValue(Hair, -1);
    Look().SetHairColorValue("none");
  }
  Shown().SetHairColorValue(color.Name());
  loadActualImages();
  ShowChanges();
}

void TryOn::CountColorVideo() {
  if (colorOnTrial()) trial_->color->videosWatched = StylingScreen().VideoCount;
  if (colorSwatchHandler->IsEnabled()) colorSwatchHandler->RefreshThumbnails();
}

// ---- Keeping and taking off

void TryOn::KeepTrial() {
  if (!trial_) return;
  const bool isHair = trial_->item && trial_->item->GetCategory == Hair;
  Look() = trial_->look;
  trial_.reset();
  if (isHair) HandleColorPanel();
  if (colorSwatchHandler->IsEnabled()) colorSwatchHandler->RefreshThumbnails();
  StylingScreen().tabs->RefreshThumbnails();
  StylingState::OnUpdateMandatoryItem.Raise(false, 0);
  popping_.Stop();
  popping_ = Start(PopOnceShown(StylingScreen().currentCategory));
}

void TryOn::ResetCurrentEventValues() {
  if (colorOnTrial()) {
    Look().SetCatValue(Hair, trial_->look.getDressIndex(Hair));
    ChooseHairColor(Look());
  }
  trial_.reset();
}

void TryOn::RemoveLockedItem() {
  if (!trial_) return;
  ResetCurrentEventValues();
  loadActualImages();
  ShowChanges();
}

void TryOn::OnClearButtonClick() {
  const Category category = StylingScreen().currentCategory;
  const std::string worn = Shown().GetOutfitID(category);
  const Table* row = PlayerItems::GetTable(category, worn);
  Events::TapClearEvent("tap", ToLower(NameOf(category)), worn,
                        row ? ItemTypeOf(*row, ItemShop::OfferOf(*row)) : StylingScreen().ItemType);
  TakeOff(category);
  itemTray->HighLightThumbNail(-1, false);  // not even what is left of several pieces
}

void TryOn::hideOtherCategoryPanel() {
  Events::IncorrectItemPopupAction(true, "");
  otherCategoryPanel->Hide();
}

void TryOn::onClickOtherCategoryNO() {
  Events::IncorrectItemPopupAction(false, "");
  otherCategoryPanel->Hide();
  TakeOff(StylingScreen().currentCategory);
}

void TryOn::TakeOff(Category category) {
  SoundManager::PlayOneShot("sounds/take_off");
  lockPanels->HideAll();
  colorSwatchHandler->Disable();

  const bool onlyTheTrial = trial_ && Categories::IsWornSeveralTimes(category);
  ResetCurrentEventValues();
  if (!onlyTheTrial) {
    StylingScreen().ingameModel().ClearAccessory(Look(), category);
    Undress(category);
  }
  if (category == Hair) Look().SetHairColorValue("none");
  loadActualImages();
  ShowChanges();
}

// ---- Showing it

EventInfo& TryOn::Shown() { return trial_ ? trial_->look : Look(); }

void TryOn::loadActualImages() {
  if (StylingScreen().currentCategory == Companion) return StylingScreen().companionFlow->Dress(Shown());
  CharacterModel& model = StylingScreen().ingameModel();
  EventInfo& look = Shown();
  const ColorOption* dye = nullptr;
  GameDatas::instance.HairColorNo = HasDyedHair(look) ? ItemId::NumberOf(look.GetHairColorValue()) : 0;
  if (HasDyedHair(look)) {
    for (const HairColorShop::Offer& each : HairColorShop::OffersFor(look.GetOutfitID(Hair)))
      if (each.number == GameDatas::instance.HairColorNo) dye = each.option;
  }
  if (!dye) model.ApplyHairColor(nullptr);
  model.ActualImageLoader(look, dye);

  if (StylingScreen().currentCategory != BG || look.getDressIndex(BG) > 0) return;
  model.ResetModelDress(look, BG);
  StylingScreen().SetDefaultBg();
}

void TryOn::ShowChanges() {
  ShowWorn();
  StylingState::OnUpdateMandatoryItem.Raise(false, 0);
}

void TryOn::ShowWorn() {
  InGameScript& screen = StylingScreen();
  const Category category = screen.currentCategory;
  const int worn = Shown().getDressIndex(category);
  screen.isItemLocked = itemOnTrial() != nullptr;
  screen.lockedItemApplied = trial_.has_value();

  itemTray->HighLightThumbNail(worn, itemOnTrial() && HasGetButton(*screen.lockedItemCategory));
  colorSwatchHandler->HighLightThumbNail(GameDatas::instance.HairColorNo);
  ButtonClear->SetActive(worn > 0 && Zelq::GameManager::CanShowClearButton(category));

  const ItemTags tags = worn > 0 ? ItemTags::Of(category, Shown().GetOutfitID(category)) : ItemTags();
  Zelq::GameManager::Instance().UpdateParticleEffectDict(category, tags.isHot || tags.isPerfect ? 1 : 0);
  screen.ToggleParticleEffect();
  screen.recycleButtonHandler->OnCategoryChanged(Shown());
}
