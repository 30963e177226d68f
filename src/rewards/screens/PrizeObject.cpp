#include "rewards/screens/PrizeObject.h"

#include <utility>

#include "base/Random.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Messenger.h"
#include "engine/Tween.h"

namespace {

const ComponentType<PrizeObject> type;
const ComponentType<PointerOverScript> hotSpotType;

constexpr int hotSpots = 4;

}  // namespace

void PrizeObject::Show(const PrizeItem& prize) {
  using enum PrizeItem::Look;
  // Cells that stand for nothing show amounts that don't match.
  value_ = prize.prizeName == "Void" ? Random::Between(1, 98) * 100 : prize.prizeValue;
  valueText->SetText(ToText(value_));
  valueText->node().SetActive(prize.look == ValueAndImage);
  labelText->SetText(prize.label);
  labelText->node().SetActive(prize.look == Text || prize.look == LabelAndImage);
  displayImage->SetPicture(PictureFor(prize.prizeName));
  displayImage->node().SetActive(prize.look != Text);
}

SpritePointer PrizeObject::PictureFor(const std::string& name) const {
  const std::pair<std::string_view, SpritePointer> pictures[] = {
      {"blueprint", blueprint}, {"Coins", coin1}, {"Diamonds", diamond1}, {"Ticket", ticket1}};
  for (const auto& [word, picture] : pictures) {
    if (Contains(name, word)) return picture;
  }
  return goldScratch;
}

SpritePointer PrizeObject::IconOf(MyGame::CurrencyType currency) const {
  if (currency == MyGame::CurrencyType::Ticket) return ticket1;
  return currency == MyGame::CurrencyType::Diamond ? diamond1 : coin1;
}

void PrizeObject::PrizeBoxRevealed() {
  if (++counter_ == hotSpots) Messenger::Broadcast(PrizeReveal, ToText(value_));
}

void PrizeObject::LightUp() {
  background->SetPicture(selectedBG);
  glowObject->SetActive(true);
  node().MoveToFront();
  PunchScale(node(), node().scale() * 0.18f, 0.45f, 4);
}

void PointerOverScript::OnPointerEnter() {
  if (std::exchange(displayed, true)) return;
  if (PrizeObject* cell = node().GetAbove<PrizeObject>()) cell->PrizeBoxRevealed();
}
