#pragma once

#include "ads/offers/OfferPack.h"
#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// Fills in an offer, wherever one is shown: what it holds, what it costs, why that is a bargain and how long
// it lasts. A template has those of the parts that it has room for.
class OfferView final : public Component {
 public:
  // Which downloaded picture takes the built-in one's place.
  std::string imageKey = "store_creative_url";
  Maybe<Image> m_offerImage;
  // Where the built-in picture, which is a wide card, has no room.
  SpritePointer smallPicture;
  // Lies under the texts until the picture has been decoded.
  Maybe<Node> blankCard;
  Maybe<Text> m_offerTitleText, m_priceText;
  // "50%" and "off" apart, and both on one line.
  Maybe<Text> m_tagText, m_tagCaption, m_tagLine;
  // Offers of these kinds name a whole number.
  std::vector<MyGame::PromotionType> roundedDiscounts;
  Maybe<Node> m_coinPanel, m_diamondPanel, m_ticketPanel;
  Maybe<Text> m_coinText, m_diamondText, m_ticketText;
  // Struck through: the full price of a discount offer, the usual amounts of one with more value.
  Maybe<Text> m_originalPriceText, m_coinStrikeValue, m_diamondStrikeValue, m_ticketStrikeValue;
  // Those amounts as the makers list them: without gaps, and also where no discount is named.
  bool strikesAsListed = false;
  Maybe<Node> m_timePanel;
  Maybe<Text> offerTimeText;
  // "Time left" stands before the digits.
  bool namesTheTime = true;
  FIELDS(imageKey, m_offerImage, smallPicture, blankCard, m_offerTitleText, m_priceText, m_tagText,
         m_tagCaption, m_tagLine, roundedDiscounts, m_coinPanel, m_diamondPanel, m_ticketPanel, m_coinText,
         m_diamondText, m_ticketText, m_originalPriceText, m_coinStrikeValue, m_diamondStrikeValue,
         m_ticketStrikeValue, strikesAsListed, m_timePanel, offerTimeText, namesTheTime)

  void Show(const Zelq::SpecialOffer::OfferPack& offer);
  // Once, when the time of a limited offer is up.
  Event<> OnExpired;

 protected:
  void OnCreate() override;
  void OnEnable() override { Begin(); }

 private:
  void ShowPrice();
  void ShowWords();
  void ShowRewards();
  void ShowBargain();
  std::string Struck(float amount) const;
  void Begin();
  Routine ShowPicture();
  Routine CountDown();

  Zelq::SpecialOffer::OfferPack offer_;
  bool hasPicture_ = false, isOver_ = false;
};
