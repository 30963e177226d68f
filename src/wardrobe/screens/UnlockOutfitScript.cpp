/*
 * Fetches a thumbnail from the item's id alone: the word in the id picks the canvas, and the
 * picture is set when the answer arrives, so the cell keeps its former look until then.
 */
#include "wardrobe/screens/UnlockOutfitScript.h"

#include "content/AssetBundleAPI.h"
#include "core/data/GameVariables.h"
#include "engine/ComponentKind.h"
#include "wardrobe/ItemId.h"

static const ComponentType<UnlockOutfitScript> type;

void UnlockOutfitScript::initObject(std::string_view itemID) {
  if (ItemId::NumberOf(itemID) < 1) return;
  const ItemCanvas canvas = MyGame::GameVariables::GetCanvasByName(ItemId::WordOf(itemID));
  AssetBundleAPIBehaviour::instance->GetThumb(canvas, ItemId::ThumbnailOf(itemID))
      .Then(*this,
            [this](const Request<SpritePointer>& arrival) { itemImage->SetPicture(arrival.answer()); });
}
