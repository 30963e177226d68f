#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "events/packs/screens/PackPopup.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/screens/PurchaseWait.h"
#include "store/screens/ViewParts.h"
#include "ui/TextLocalization.h"

// One of the two packs that the player can choose between.
class ToggleButtonUI final : public Component {
 public:
  Ref<Text> m_titleText, m_priceText, m_priceTextGrey, m_originalPriceText, m_tagText;
  Ref<Text> m_totalNoOutfits, m_totalNoHairAcc, m_totalNoShoes, m_coinText, m_diamondText;
  Ref<Node> m_coinPanel, m_diamondPanel;
  Ref<Node> selectObject, discountTag, ownedObject, grayBG, greenBg, activePatch;
  Color selectedColor, unselectedColor, selectedCounts, unselectedCounts;
  FIELDS(m_titleText, m_priceText, m_priceTextGrey, m_originalPriceText, m_tagText, m_totalNoOutfits,
         m_totalNoHairAcc, m_totalNoShoes, m_coinText, m_diamondText, m_coinPanel, m_diamondPanel,
         selectObject, discountTag, ownedObject, grayBG, greenBg, activePatch, selectedColor, unselectedColor,
         selectedCounts, unselectedCounts, OnTap)

  Event<> OnChosen;
  const LevelIAPPack* pack = nullptr;
  std::string_view ProductTitle;

  void SetData(const LevelIAPPack& shown, std::string_view title);
  void SetSelected(bool selected);
  bool IsSelected() const { return activePatch->activeSelf(); }
  bool IsOwned() const { return ZelqPlayerState::IsIAPPurchased(pack->sku); }
  void OnTap() {
    if (!IsOwned()) OnChosen.Raise();
  }
};

// Sells the pack of the level in hand beside that of all levels. A first tap chooses one, a second buys it.
// One that gives her too little for its price isn't there.
class TwoPacksPopup : public PackPopup {
 public:
  Ref<ToggleButtonUI> levelPack, wholePack;
  FIELDS(levelPack, wholePack)

 protected:
  explicit TwoPacksPopup(GameMode mode) : PackPopup(mode, ItemPack::PROMO_IAP_IMAGE_OPTION_2_KEY) {}

 private:
  void InitSpecialOffer() override;
  void ShowTerms() override;
  const LevelIAPPack& PackOfLevel() const;
  void PurchaseIAP(const ToggleButtonUI& toggle);
  void Select(const ToggleButtonUI& toggle);
};

class SpecialEventMultipleIAPUI final : public TwoPacksPopup {
 public:
  SpecialEventMultipleIAPUI() : TwoPacksPopup(GameMode::SpecialEvents) {}
};

class MPCMultipleIAPUI final : public TwoPacksPopup {
 public:
  MPCMultipleIAPUI() : TwoPacksPopup(GameMode::SpecialChallenge) {}
};

static const ComponentType<ToggleButtonUI> toggleType;
static const ComponentType<TwoPacksPopup, PackPopup> type;
static const ComponentType<SpecialEventMultipleIAPUI, TwoPacksPopup> eventsType;
static const ComponentType<MPCMultipleIAPUI, TwoPacksPopup> challengesType;

void ToggleButtonUI::SetData(const LevelIAPPack& shown, std::string_view title) {
  pack = &shown;
  Get<PurchaseWait>()->sku = shown.sku;
  ProductTitle = title;
  TextLocalization::GetText(title, &*m_titleText);
  const auto count = [](const Ref<Text>& label, std::string_view key, int number) {
    label->SetText(Format(TextLocalization::Get(key), number));
  };
  count(m_totalNoOutfits, "count_outfits", shown.NoOfOutfits);
  count(m_totalNoHairAcc, "count_hair_acc", shown.NoOfHairAcc);
  count(m_totalNoShoes, "count_shoes", shown.NoOfShoes);
  PackPopup::ShowMoney(shown.sku, {m_coinPanel, m_coinText}, {m_diamondPanel, m_diamondText});
  for (const Ref<Text>& price : {m_priceText, m_priceTextGrey}) price->SetText(PackPopup::PriceText(shown));
  m_tagText->SetText(PackPopup::DiscountText(shown));
  discountTag->SetActive(shown.discount > 0 && !IsOwned());
  Label(m_originalPriceText, IsOwned() ? "" : PackPopup::StruckPriceText(shown));
  ownedObject->SetActive(IsOwned());
}

void ToggleButtonUI::SetSelected(bool selected) {
  constexpr float aside = 0.9f;
  Tweens::StopOf(*selectObject);
  if (selected)
    Scale(*selectObject, 1, 0.4f, Ease::OutBack);
  else
    selectObject->SetScale({aside, aside, 1});
  activePatch->SetActive(selected);
  greenBg->SetActive(selected);
  grayBG->SetActive(!selected && !IsOwned());
  m_titleText->color = selected ? selectedColor : unselectedColor;
  for (const Ref<Text>& count : {m_totalNoOutfits, m_totalNoHairAcc, m_totalNoShoes})
    count->color = selected ? selectedCounts : unselectedCounts;
}

const LevelIAPPack& TwoPacksPopup::PackOfLevel() const {
  return pack().levelIAPPacks.at(static_cast<size_t>(ZelqPlayerState::SelectedEventID));
}

void TwoPacksPopup::ShowTerms() {
  levelPack->SetData(PackOfLevel(), "unlock_this_level");
  wholePack->SetData(pack(), "unlock_all");
}

void TwoPacksPopup::InitSpecialOffer() {
  ShowTerms();
  for (const Ref<ToggleButtonUI>& toggle : {levelPack, wholePack}) {
    toggle->node().SetActive(toggle->IsOwned() || catalogue().IsWorthBuying(*toggle->pack));
    toggle->OnChosen.Add(*this, [this, toggle] { PurchaseIAP(*toggle); });
  }
  Select(levelPack->IsOwned() || !levelPack->node().activeSelf() ? *wholePack : *levelPack);
  words().reportBoth(words().offerEvent, GameAction::shown, words().source, ReportedPrice(pack()),
                     ReportedPrice(PackOfLevel()), m_offerTitleText->text, pack().sku, PackOfLevel().sku, "");
}

void TwoPacksPopup::PurchaseIAP(const ToggleButtonUI& toggle) {
  if (toggle.IsSelected()) return Buy(*toggle.pack);
  Select(toggle);
  words().report(words().offerEvent, GameAction::tap, words().source, PriceText(*toggle.pack),
                 toggle.ProductTitle, toggle.pack->sku, "swap");
}

void TwoPacksPopup::Select(const ToggleButtonUI& toggle) {
  for (const Ref<ToggleButtonUI>& each : {levelPack, wholePack}) each->SetSelected(&*each == &toggle);
}
