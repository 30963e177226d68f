#include "store/screens/BuyBotLook.h"

#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "state/facades/PlayerItems.h"
#include "wardrobe/ItemShop.h"

using MyGame::CurrencyType;

namespace {
const ComponentType<BuyBotLook> type;
}

void BuyBotLook::initObject(const std::string& itemName, MyGame::Category category, int videoCount) {
  itemId = itemName;
  const LockedItemCategory* price = Zelq::GameManager::m_itemPriceConfig.GetItemCost(category, itemName);
  m_lockedItemCategory.reset();
  if (price && price->currencyType != CurrencyType::None) m_lockedItemCategory = *price;

  const Table* row = PlayerItems::GetTable(category, itemName);
  isOwned_ = PlayerItems::IsItemUnlockedByCoin(itemName, GameDatas::instance.GameMode) ||
             (m_lockedItemCategory && row && row->IsUnlocked());
  const CurrencyType asked = m_lockedItemCategory && !isOwned_ ? price->currencyType : CurrencyType::None;
  ownedPatch->SetActive(isOwned_);
  coinPatch->SetActive(asked == CurrencyType::Coin);
  diamondPatch->SetActive(asked == CurrencyType::Diamond);
  ticketPatch->SetActive(asked == CurrencyType::Ticket);
  UpdateVideoCount(videoCount);
  selection->SetActive(false);
  ShowThumbnail();
}

void BuyBotLook::UpdateVideoCount(int count) {
  ItemVideoCount = count;
  const std::string price =
      m_lockedItemCategory ? ToText(ItemShop::PriceOf(*m_lockedItemCategory, count).amount) : "";
  for (const Ref<Text>& label : {coins, dimaonds, tickets}) label->SetText(price);
}

void BuyBotLook::ShowThumbnail() {
  const std::vector<std::string> parts = Split(itemId, "_");
  const std::string id = ToLower(parts.front()) + "_thumb_" + ToText(ParseWhole(parts.back()).value_or(0));
  AssetBundleAPIBehaviour::instance->GetThumb(MyGame::GameVariables::GetCanvasByName(parts.front()), id)
      .Then(*this, [this](const auto& thumbnail) {
        if (thumbnail.done())
          itemImage->SetPicture(thumbnail.answer());
        else
          node().SetActive(false);
      });
}

void BuyBotLook::Select() {
  if (isOwned_) return;
  std::vector<BuyBotLook*> tiles;
  node().parent()->Collect(tiles);
  for (BuyBotLook* each : tiles) each->selection->SetActive(each == this);
  OnSelected.Raise(*this);
}
