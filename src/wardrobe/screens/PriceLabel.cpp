#include "wardrobe/screens/PriceLabel.h"

#include "base/EnumNames.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"

static const ComponentType<PriceLabel> type;

void PriceLabel::Show(const Wallet::Amount& price) {
  icon->SetPicture(Resources::Sprite("ui/" + ToLower(NameOf(price.currency))));
  amount->SetText(ToText(price.amount));
}
