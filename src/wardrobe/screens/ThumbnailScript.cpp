/*
 * Runs one cell of the tray: its picture, its price, its tags and the clock that can free the
 * item. initObject binds the row and has to come first, since the other steps reach the item
 * through table_. LoadPicture then asks for the thumbnail, and the answer makes the button
 * tappable and settles the price. Whether the price is seen depends on isLocked_, which
 * InitilizeButton works out and ToggleHighlightSelection reads again when the selection changes.
 */
#include "wardrobe/screens/ThumbnailScript.h"

#include <algorithm>

#include "analytics/catalogue/ItemEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDatas.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/LookScores.h"
#include "state/facades/TunedValues.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/StylingState.h"
#include "wardrobe/HotPerfectColorManager.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/ItemShop.h"
#include "wardrobe/RelevantItemTimeHandler.h"
#include "wardrobe/model/HairColorConfiguration.h"
#include "wardrobe/screens/RelevantItemTimer.h"

namespace {

const ComponentType<ThumbnailScript> type;

using MyGame::Category;

// Hair is drawn in grey, and dyed where it is shown.
Material FirstHairColor() {
  Material dye;
  const std::vector<ColorOption>& colors = HairColorConfiguration::OfTheGame().defaultColorOptions;
  // Without configured colours, or while the options may not be shown, the plain material goes
  // back; the test for empty also guards front() below.
  if (colors.empty() || !LookScores::CanShowHairColorOptions()) return dye;
  dye.kind = Material::Kind::HairGradient;
  dye.SetRamp(colors.front().gradient);
  // At this size dark hair is a blot, unless its lights begin earlier.
  constexpr float lightsFrom = 0.62f;
  // Scaling keeps the stops in order: one at 0.5 moves to 0.31, and one at 1 to 0.62.
  for (float& position : dye.positions) position *= lightsFrom;
  return dye;
}

}  // namespace

ItemTags ItemTags::Of(Category category, std::string_view itemId) {
  const StylingState* level = StylingState::Current();
  const bool areShown =
      category == Category::Hair || TunedValues::CanShowHotPerfectInGameMode(GameDatas::instance.GameMode);
  // Hair skips the test of the game mode, but outside a level no item has a tag.
  if (!level || !areShown) return {};
  return {std::ranges::count(level->GetRecommended(), itemId) > 0,
          std::ranges::count(level->GetMustHave(), itemId) > 0};
}

void ThumbnailScript::initObject(Table& row) {
  table_ = &row;
  node().SetName(row.m_label);
  if (row.GetCategory == Category::Hair) image->material = FirstHairColor();
  InitHotPerfectTag();
  // The event covers timers that start later, and the direct call one that was already running
  // when the cell was set up.
  RelevantItemTimeHandler::OfTheRun().EnableTimer.Add(*this, &ThumbnailScript::EnableTimer);
  EnableTimer();
}

void ThumbnailScript::EnableTimer() {
  const auto end =
      RelevantItemTimeHandler::OfTheRun().GetRelevantItemTimer(table_->m_label, table_->GetCategory);
  // While the clock is up, a further event ends here, so the running countdown isn't set anew and
  // OnTimerFired isn't added again.
  if (!end || m_timerOn->node().activeSelf() || ZelqPlayerState::IsItemUnlockedByTime(table_->m_label))
    return;
  m_timerOn->node().SetActive(true);
  m_timerOn->onTimerFiredEvent.Add(*this, &ThumbnailScript::OnTimerFired);
  m_timerOn->SetTimer(*end);
}

void ThumbnailScript::ShowTimeUp() {
  m_timerOn->node().SetActive(false);
  Pop(*m_timeUp, true, 0.4f);
}

void ThumbnailScript::OnVideoWatchedCallback() {
  if (ZelqPlayerState::CanShowTimerForFreeRelevant()) ShowTimeUp();
}

void ThumbnailScript::OnTimerFired() {
  ShowTimeUp();
  // An item already unlocked by time only changes its look; the report, the save and the event
  // below are left out.
  if (ZelqPlayerState::IsItemUnlockedByTime(table_->m_label)) return;
  ZelqPlayerState::SetRelevantFreeunlocked(table_->m_label);
  ZelqFireBaseEvents::AssetsUnlockSpecific(table_->m_label, ToLower(NameOf(table_->GetCategory)), 0,
                                           MyGame::CurrencyType::None, "relevant_free");
  ZelqPlayerState::Save(false);
  RelevantItemTimeHandler::OfTheRun().OnTimerFired.Raise(table_->m_label);
}

void ThumbnailScript::InitHotPerfectTag() {
  using Colors = Zelq::HotPerfectColorManager;
  const ItemTags tags = ItemTags::Of(table_->GetCategory, table_->m_label);
  tagRecomnded->node().SetActive(tags.isHot);
  tagMusthave->node().SetActive(tags.isPerfect);
  perfectBack->SetActive(tags.isPerfect);
  if (!tags.isHot && !tags.isPerfect) return;
  tagRecomnded->color = Colors::GetHotImageColor();
  recommendedText->color = Colors::GetHotFontColor();
  tagMusthave->color = Colors::GetPerfectImageColor();
  musthaveText->color = Colors::GetPerfectFontColor();
}

void ThumbnailScript::LoadPicture() {
  if (image->picture) return;
  AssetBundleAPIBehaviour& loader = *AssetBundleAPIBehaviour::instance;
  const ItemCanvas canvas = MyGame::GameVariables::GetCanvasByCategory(table_->GetCategory);
  const std::string archive =
      GameDataManager::GetOutfitData(table_->GetCategory).GetAssetBundleName(table_->m_label);
  // Nothing is requested before the archive is cached. The picture stays empty, so a later call
  // gets past the first test and tries again.
  if (!loader.IsAssetBundleCached(canvas, archive)) return;
  loader.GetThumb(canvas, ItemId::ThumbnailOf(table_->m_label))
      .Then(*this, [this](const Request<SpritePointer>& arrival) { ShowPicture(arrival.answer()); });
}

// An item whose thumbnail is missing can still be worn.
void ThumbnailScript::ShowPicture(SpritePointer picture) {
  m_loadingImage->SetActive(false);
  // Must be set before InitilizeButton, which leaves the button's name alone while it can't be
  // tapped.
  btn->interactable = true;
  image->node().SetActive(picture != nullptr);
  image->SetPicture(std::move(picture));
  InitilizeButton();
}

void ThumbnailScript::InitilizeButton() {
  const ItemShop::Offer offer = ItemShop::OfferOf(*table_);
  isLocked_ = offer.IsLocked();
  if (isLocked_) price->Show(offer.price);
  // The price and the get button exclude each other, and an unlocked item shows no price at all.
  price->node().SetActive(isLocked_ && !m_getTag->node().activeSelf());
  if (!btn->interactable) return;
  const bool isOwned = offer.state == ItemShop::Offer::State::Owned;
  btn->node().SetName((isLocked_ ? ToLower(NameOf(offer.price.currency))
                       : isOwned ? "owned"
                                 : "free") +
                      "Item");
}

void ThumbnailScript::ToggleHighlightSelection(bool active, bool withGetTag) {
  Pop(*highLightSelection, active, 0.9f);
  Pop(m_getTag->node(), active && withGetTag, 0.6f);
  // Comes after Pop because it reads the tag's own active state.
  price->node().SetActive(isLocked_ && !m_getTag->node().activeSelf());
}
