#include <algorithm>

#include "base/Format.h"
#include "base/Random.h"
#include "content/AssetsReferenceHolder.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "events/packs/PackCatalogue.h"
#include "events/packs/screens/PackPopup.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/screens/PurchaseWait.h"
#include "store/screens/ViewParts.h"
#include "ui/TextLocalization.h"

// Sells one pack, and shows some of its items and the money that comes with them.
class SinglePackPopup : public PackPopup {
 public:
  Ref<Text> m_priceText, m_originalPriceText, m_totalNoOfAssets, description, m_coinText, m_diamondText;
  Ref<Node> m_coinPanel, m_diamondPanel;
  // One of its children is shown, by chance.
  Ref<Node> tagOptions;
  // Each child is a tile with a picture on it.
  Ref<Node> thumbIcons, sparklesVFXParent;
  FIELDS(m_priceText, m_originalPriceText, m_totalNoOfAssets, description, m_coinText, m_diamondText,
         m_coinPanel, m_diamondPanel, tagOptions, thumbIcons, sparklesVFXParent, OnClickBuyProduct)

  void OnClickBuyProduct() { Buy(pack()); }

 protected:
  explicit SinglePackPopup(GameMode mode) : PackPopup(mode, ItemPack::PROMO_IAP_IMAGE_KEY) {}
  virtual std::string_view CountKey() const { return "unlock_all_items"; }
  virtual std::string Description() const { return ""; }
  std::string ThumbIcons() const;

 private:
  static std::vector<Node*> ChildrenOf(const Node& parent);
  void InitSpecialOffer() override;
  void ShowTerms() override;
  void ShowContents();
  void ShowTag();
  Routine AnimateThumbicons();
};

// An event's pack may hold only the hot and perfect items.
class SpecialEventIAPUI final : public SinglePackPopup {
 public:
  SpecialEventIAPUI() : SinglePackPopup(GameMode::SpecialEvents) {}

 private:
  std::string_view CountKey() const override {
    const bool isHotAndPerfect = PackId(pack().sku).kind == PackId::Kind::HotAndPerfect;
    return isHotAndPerfect ? "unlock_all_hot_perfect_items" : SinglePackPopup::CountKey();
  }
};

namespace Zelq::SpecialChallenge {

// A challenge's pack has a line of praise, and reports the back key.
class MPCIAPPopup final : public SinglePackPopup {
 public:
  MPCIAPPopup() : SinglePackPopup(GameMode::SpecialChallenge) {}
  void OnClickBack() override { OnClickCloseButton(); }

 private:
  std::string Description() const override {
    const bool isMakeup = ZelqPlayerState::GetLevelType() == MyGame::LevelType::Makeup;
    return TextLocalization::Get(isMakeup ? "buy_now_makeup" : "unlock_all_item_desc");
  }
};

}  // namespace Zelq::SpecialChallenge

static const ComponentType<SinglePackPopup, PackPopup> type;
static const ComponentType<SpecialEventIAPUI, SinglePackPopup> eventsType;
static const ComponentType<Zelq::SpecialChallenge::MPCIAPPopup, SinglePackPopup> challengesType;

std::vector<Node*> SinglePackPopup::ChildrenOf(const Node& parent) {
  std::vector<Node*> children;
  for (int i = 0; Node* child = parent.child(i); ++i) children.push_back(child);
  return children;
}

void SinglePackPopup::ShowTerms() {
  m_priceText->SetText(PriceText(pack()));
  Label(m_originalPriceText, StruckPriceText(pack()));
  ShowMoney(pack().sku, {m_coinPanel, m_coinText}, {m_diamondPanel, m_diamondText});
}

void SinglePackPopup::InitSpecialOffer() {
  node().GetBelow<PurchaseWait>(true)->sku = pack().sku;
  ShowTerms();
  ShowContents();
  ShowTag();
  Start(AnimateThumbicons());
  Report(GameAction::shown, pack(), "");
}

void SinglePackPopup::ShowContents() {
  m_totalNoOfAssets->SetText(Format(TextLocalization::Get(CountKey()), pack().totalNoOfAssets));
  Label(description, Description());
}

void SinglePackPopup::ShowTag() {
  const std::vector<Node*> tags = ChildrenOf(*tagOptions);
  Node& tag = *Random::OneOf(tags);
  tag.SetActive(true);
  const std::string discount = DiscountText(pack());
  Label(*tag.Find("m_tagText")->Get<Text>(), discount);
  tag.Find("off")->SetActive(!discount.empty());
  const std::string_view praise = catalogue().GetIAPTagKey(pack());
  Label(*tag.Find("praise")->Get<Text>(), discount.empty() ? TextLocalization::Get(praise) : "");
}

// Of the pack's own items, if there are such pictures.
std::string SinglePackPopup::ThumbIcons() const {
  const std::string own = "SEThumbsIcons/" + pack().IAPName;
  return Resources::File(own, {".json"}).empty() ? "SEThumbsIcons/DefaultItems" : own;
}

Routine SinglePackPopup::AnimateThumbicons() {
  const auto icons = Resources::Data<AssetsReferenceHolder>(ThumbIcons());
  std::vector<SpritePointer> pictures = icons ? icons->GetObject() : std::vector<SpritePointer>();
  std::erase(pictures, nullptr);
  std::vector<Node*> tiles = ChildrenOf(*thumbIcons);
  for (Node* tile : tiles) tile->SetScale({0, 0, 1});
  tiles.resize(std::min(tiles.size(), pictures.size()));
  for (size_t i = 0; i < tiles.size(); ++i) tiles[i]->Find("icon")->Get<Image>()->SetPicture(pictures[i]);

  co_await Seconds(0.5f);
  std::ranges::shuffle(tiles, Random::Generator());
  for (Node* tile : tiles) {
    Scale(*tile, 1, 0.25f, Ease::OutBack);
    co_await Seconds(0.025f);
  }
  sparklesVFXParent->SetActive(true);
}
