#include "wardrobe/screens/PriceLabel.h"

#include <cmath>

#include "base/EnumNames.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"

static const ComponentType<PriceLabel> type;

void PriceLabel::Show(const Wallet::Amount& price) {
  icon->SetPicture(Resources::Sprite("ui/" + ToLower(NameOf(price.currency))));
  Tweens::FinishOf(*this);
  amount->SetText(ToText(shown_ = price.amount));
}

void PriceLabel::DropFrom(int before) {
  if (before == shown_ || !node().active()) return;
  Number(
      *this, static_cast<float>(before), static_cast<float>(shown_), 0.7f,
      [this](float now) { amount->SetText(ToText(Saturated<int>(std::round(now)))); }, Ease::OutQuad);
  Tweens::FinishOf(node());
  PunchScale(node(), {0.3f, 0.3f, 0}, 0.7f, 3);
}
