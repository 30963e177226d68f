#pragma once

#include <string>
#include <string_view>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "rewards/card/PrizeList.h"

// One cell of a scratch card. When the finger has been on all its hot spots, it tells what it shows.
class PrizeObject final : public Component {
 public:
  // The message, with the cell's value.
  static constexpr std::string_view PrizeReveal = "PrizeReveal";

  Ref<Image> background, displayImage;
  Ref<Text> valueText, labelText;
  Ref<Node> glowObject;
  SpritePointer selectedBG, coin1, diamond1, ticket1, blueprint, goldScratch;
  FIELDS(background, displayImage, valueText, labelText, glowObject, selectedBG, coin1, diamond1, ticket1,
         blueprint, goldScratch)

  void Show(const PrizeItem& prize);
  void PrizeBoxRevealed();
  void LightUp();
  SpritePointer IconOf(MyGame::CurrencyType currency) const;

 private:
  SpritePointer PictureFor(const std::string& name) const;

  int value_ = 0, counter_ = 0;
};

// A hot spot of the cell above it. The foil lies over it and takes the touches, so the card tells it of the
// finger.
class PointerOverScript final : public Component {
 public:
  bool displayed = false;
  void OnPointerEnter();
};
