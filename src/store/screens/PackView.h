#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "store/IAPProducts.h"

// Fills in a pack of coins, diamonds or tickets as the catalogues describe it. A template has those of the
// parts that it has room for.
class PackView final : public Component {
 public:
  Maybe<Text> m_priceText, m_valueText;
  // The heap, and the sign of its currency.
  Maybe<Image> m_packImage, m_currencyImage;
  Maybe<Node> m_tagPanel;
  Maybe<Text> m_tagText;
  // At most one of the three shows.
  Maybe<Node> m_discountTagOff, m_discountTagMore, m_discountTagX;
  Maybe<Text> discountOffValue, discountMoreValue, discountXValue;
  // In the place of all other tags, until the pack has been bought once.
  Maybe<Node> m_firstPurchaseTag;
  Maybe<Text> m_firstPurchaseTagText, m_firstPurchaseStrikeValueText;
  FIELDS(m_priceText, m_valueText, m_packImage, m_currencyImage, m_tagPanel, m_tagText, m_discountTagOff,
         m_discountTagMore, m_discountTagX, discountOffValue, discountMoreValue, discountXValue,
         m_firstPurchaseTag, m_firstPurchaseTagText, m_firstPurchaseStrikeValueText)

  // Any other product is left as it is.
  void Show(const std::string& sku);

 protected:
  void OnCreate() override;

 private:
  void ShowDiscount(const RemoteIPAProductSO::DiscountTag& tag);

  std::string sku_;
};
