#include "wardrobe/screens/ColorSwatchHandler.h"

#include "analytics/catalogue/ItemEvents.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/RunGlobals.h"
#include "styling/StylingState.h"
#include "wardrobe/model/HairColorConfiguration.h"

static const ComponentType<ColorThumbnailPrefab> swatchType;
static const ComponentType<ColorSwatchHandler> stripType;

void ColorThumbnailPrefab::Init(const HairColorShop::Offer& offer) {
  color_ = offer;
  node().SetName(offer.Name());
  image->SetPicture(offer.option->Swatch());
  const int option = RunGlobals::UnlockHairColorOption;
  const bool showsPrice = (option == 0 || option == 2) && offer.listed.currencyValue > 0;
  lockedItemPatch->Show(offer.Price());
  lockedItemPatch->node().SetActive(offer.IsLocked() && showsPrice);
  lockedImage->SetActive(offer.IsLocked() && !showsPrice);
}

bool ColorSwatchHandler::Enable(const std::string& selectedHairID) {
  if (LoadedHairID == selectedHairID) return false;
  if (!IsEnabled()) {
    ZelqFireBaseEvents::LogGameItemAction(GameScreen::ingame, GameAction::shown, selectedHairID);
    SetOpen(true);
  }
  LoadedHairID = selectedHairID;
  RefreshThumbnails();
  return true;
}

void ColorSwatchHandler::Disable() {
  if (!IsEnabled()) return;
  ZelqFireBaseEvents::LogGameItemAction(GameScreen::ingame, GameAction::hide, LoadedHairID);
  LoadedHairID.clear();
  SetOpen(false);
}

void ColorSwatchHandler::SetOpen(bool open) {
  StylingState::SetShown(StylingPanel::ColorStrip, open);
  const float height = strip->size().y;
  for (const Ref<Node>& panel : {sidePanel, toolPanel})
    panel->SetOffsets(panel->offsetMin() + Vec2{0, open ? height : -height}, panel->offsetMax());
  Tweens::StopOf(*strip);
  strip->SetActive(open);
  if (!open) return;
  strip->SetAnchoredPosition({0, -height});
  MoveY(*strip, 0, 0.3f, Ease::OutBack);
}

void ColorSwatchHandler::RefreshThumbnails() {
  const std::vector<HairColorShop::Offer> offers = HairColorShop::OffersFor(LoadedHairID);
  while (thumbnailScriptList.size() < offers.size()) {
    auto& swatch = *Resources::Instantiate("ColorSwatch", *m_content).Get<ColorThumbnailPrefab>();
    swatch.Get<Button>()->tap.Add(
        *this, [this, &swatch] { OnColorTapped.Raise(HairColorShop::Offer(swatch.color())); });
    thumbnailScriptList.emplace_back(swatch);
  }
  for (size_t i = 0; i < thumbnailScriptList.size(); ++i) {
    thumbnailScriptList[i]->node().SetActive(i < offers.size());
    if (i < offers.size()) thumbnailScriptList[i]->Init(offers[i]);
  }
}

void ColorSwatchHandler::HighLightThumbNail(int number) {
  for (const auto& each : thumbnailScriptList)
    each->highLightSelection->SetActive(each->color().number == number);
}

void ColorSwatchHandler::SetSelectable(bool selectable) {
  for (const auto& each : thumbnailScriptList) each->Get<Button>()->interactable = selectable;
}
