#include <algorithm>

#include "base/Format.h"
#include "base/Random.h"
#include "content/AssetsReferenceHolder.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "events/packs/PackCatalogue.h"
#include "events/packs/screens/PackPopup.h"
#include "state/facades/ItemVideos.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/screens/ViewParts.h"
#include "ui/TextLocalization.h"

// Sells one pack, and shows some of its items and the money that comes with them.
class SinglePackPopup final : public PackPopup {
 public:
  Ref<Text> m_priceText, m_originalPriceText, m_totalNoOfAssets, description, m_coinText, m_diamondText;
  Ref<Node> m_coinPanel, m_diamondPanel;
  // One of its children is shown, by chance.
  Ref<Node> tagOptions;
  // Each child is a tile with a picture on it.
  Ref<Node> thumbIcons, sparklesVFXParent;
  FIELDS(m_priceText, m_originalPriceText, m_totalNoOfAssets, description, m_coinText, m_diamondText,
         m_coinPanel, m_diamondPanel, tagOptions, thumbIcons, sparklesVFXParent, OnClickBuyProduct)

  SinglePackPopup() : PackPopup(ItemPack::PROMO_IAP_IMAGE_KEY) {}
  void OnClickBuyProduct() { Buy(pack()); }
  void OnClickBack() override { words().isEvent ? PackPopup::OnClickBack() : OnClickCloseButton(); }

 private:
  static std::vector<Node*> ChildrenOf(const Node& parent);
  void InitSpecialOffer() override;
  void ShowContents();
  void ShowTag();
  Routine AnimateThumbicons();
};

static const ComponentType<SinglePackPopup, PackPopup> type;

std::vector<Node*> SinglePackPopup::ChildrenOf(const Node& parent) {
  std::vector<Node*> children;
  for (int i = 0; Node* child = parent.child(i); ++i) children.push_back(child);
  return children;
}

void SinglePackPopup::InitSpecialOffer() {
  m_priceText->SetText(PriceText(pack()));
  Label(m_originalPriceText, StruckPriceText(pack()));
  ShowContents();
  ShowTag();
  Start(AnimateThumbicons());
  Report(GameAction::shown, pack(), "");
}

void SinglePackPopup::ShowContents() {
  const bool isHotAndPerfect = PackId(pack().sku).kind == PackId::Kind::HotAndPerfect;
  m_totalNoOfAssets->SetText(
      Format(TextLocalization::Get(isHotAndPerfect ? "unlock_all_hot_perfect_items" : "unlock_all_items"),
             pack().totalNoOfAssets));
  const bool isMakeup = ZelqPlayerState::GetLevelType() == MyGame::LevelType::Makeup;
  Label(description,
        words().isEvent ? "" : TextLocalization::Get(isMakeup ? "buy_now_makeup" : "unlock_all_item_desc"));
  for (const auto& [currency, amount] : pack().Grants()) {
    const bool isCoin = currency == MyGame::IapRewardType::Coin;
    (isCoin ? m_coinPanel : m_diamondPanel)->SetActive(true);
    (isCoin ? m_coinText : m_diamondText)->SetText("+" + ItemVideos::NumericFormat(amount));
  }
}

void SinglePackPopup::ShowTag() {
  const std::vector<Node*> tags = ChildrenOf(*tagOptions);
  Node& tag = *tags[static_cast<size_t>(Random::Below(0, static_cast<int>(tags.size())))];
  tag.SetActive(true);
  const std::string discount = DiscountText(pack());
  Label(*tag.Find("m_tagText")->Get<Text>(), discount);
  tag.Find("off")->SetActive(!discount.empty());
  const std::string_view praise = PackCatalogue::Of(GameDatas::instance.GameMode)->TagKeyOf(pack());
  Label(*tag.Find("praise")->Get<Text>(), discount.empty() ? TextLocalization::Get(praise) : "");
}

Routine SinglePackPopup::AnimateThumbicons() {
  const std::string folder = "SEThumbsIcons/";
  const bool hasOwn = words().isEvent && !Resources::File(folder + pack().IAPName, {".json"}).empty();
  const auto icons =
      Resources::Data<AssetsReferenceHolder>(folder + (hasOwn ? pack().IAPName : "DefaultItems"));
  std::vector<Node*> tiles = ChildrenOf(*thumbIcons);
  for (Node* tile : tiles) tile->SetScale({0, 0, 1});
  tiles.resize(std::min(tiles.size(), icons ? icons->GetObject().size() : 0));
  for (size_t i = 0; i < tiles.size(); ++i)
    tiles[i]->Find("icon")->Get<Image>()->SetPicture(icons->GetObject()[i]);

  co_await Seconds(0.5f);
  std::ranges::shuffle(tiles, Random::Generator());
  for (Node* tile : tiles) {
    Scale(*tile, 1, 0.25f, Ease::OutBack);
    co_await Seconds(0.025f);
  }
  sparklesVFXParent->SetActive(true);
}
