#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/packs/PackCatalogue.h"
#include "events/packs/screens/PackWords.h"

// Offers a pack over the styling screen, from `Open` until it is bought or turned down; then it destroys
// itself. This is what its two forms share: title, picture, buying and closing.
class PackPopup : public Component {
 public:
  Ref<Text> m_offerTitleText;
  Ref<Image> m_offerImage, backGradientPopupColor;
  Ref<Node> m_loadingImage;
  FIELDS(m_offerTitleText, m_offerImage, backGradientPopupColor, m_loadingImage, OnClickCloseButton,
         OnClickLaterButton)

  void Open(const ItemPack& pack);
  void OnClickCloseButton() { Decline("close"); }
  void OnClickLaterButton() { Decline("later"); }
  virtual void OnClickBack() { Close(); }

  // ---- For the parts of a pack's price
  static std::string PriceText(const LevelIAPPack& pack);
  // Both are empty without a discount.
  static std::string DiscountText(const LevelIAPPack& pack);
  static std::string StruckPriceText(const LevelIAPPack& pack);

  // The coins or the diamonds that come with a pack, hidden where there are none.
  struct MoneyLine {
    const Ref<Node>& panel;
    const Ref<Text>& amount;
  };
  static void ShowMoney(std::string_view sku, const MoneyLine& coins, const MoneyLine& diamonds);

 protected:
  PackPopup(GameMode mode, std::string_view imageKey) : mode_(mode), imageKey_(imageKey) {}
  virtual void InitSpecialOffer() = 0;
  // What it costs, and the money that comes with it.
  virtual void ShowTerms() = 0;
  void OnDisable() override;
  void OnDestroy() override;

  const ItemPack& pack() const { return pack_; }
  const PackWords& words() const { return PackWords::Of(mode_); }
  PackCatalogue& catalogue() const { return *PackCatalogue::Of(mode_); }
  static std::string ReportedPrice(const LevelIAPPack& pack);
  void Report(GameAction action, const LevelIAPPack& pack, std::string_view buttonName) const;
  void Buy(const LevelIAPPack& chosen);

 private:
  Routine LoadImage();
  void Decline(std::string_view buttonName);
  void Close();
  void Cover(bool covers);

  const GameMode mode_;
  const std::string_view imageKey_;
  // A copy: the catalogue may be replaced while the player makes up her mind.
  ItemPack pack_;
  Running loading_;
  bool isOpen_ = false, hasAskedAgain_ = false;
};
