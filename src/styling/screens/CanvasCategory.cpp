#include "styling/screens/CanvasCategory.h"

#include "analytics/catalogue/StylingEvents.h"
#include "engine/ComponentKind.h"
#include "styling/CanvasIconSO.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<CanvasCategory> type;

struct Kind {
  const char *textKey, *reportedAs;
  bool showsOwned = true;
};

Kind KindOf(MyGame::Category category, bool isShop) {
  using enum MyGame::Category;
  if (isShop) return {"tab_items", "items", false};
  switch (category) {
    case Hair: return {"tab_hairstyle", "hairstyle"};
    case Skintone: return {"tab_skintone", "mymakeup", false};
    case Eyes:
    case Lips:
    case Blush: return {"tab_makeup", "mymakeup"};
    case BG: return {"tab_bg", "mybg"};
    default: return {DynamicLocalization::Outfit_Closet_Key.c_str(), "mycloset"};
  }
}

}  // namespace

void CanvasCategory::initObject(MyGame::Category category, bool isShop) {
  const Kind kind = KindOf(category, isShop);
  reportedAs_ = kind.reportedAs;
  TextLocalization::GetText(kind.textKey, myText.get());
  canvasIcon->SetPicture(CanvasIconSO::OfTheGame().GetIcon(category));
  canvasIcon->node().SetActive(!kind.showsOwned);
  ownedIcon->SetActive(kind.showsOwned);
}

void CanvasCategory::setSelected(bool selected) {
  selectedSprite->SetActive(selected);
  myText->color = ownedIcon->Get<Image>()->color = selected ? selectedColor : unSelectedColor;
}

void CanvasCategory::ReportTap() const { ZelqFireBaseEvents::IngameButton(reportedAs_); }
