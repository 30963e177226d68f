#pragma once

#include "engine/References.h"
#include "engine/ui/Button.h"
#include "wardrobe/Table.h"
#include "wardrobe/screens/PriceLabel.h"

class RelevantItemTimer;

// The small tags by which a level recommends an item.
struct ItemTags {
  bool isHot = false, isPerfect = false;

  // As the tray shows them in the level being played.
  static ItemTags Of(MyGame::Category category, std::string_view itemId);
};

// One item in the tray: its picture, its price and its tags. The node has the item's id for a name, and its
// button, once it can be tapped, is "freeItem", "ownedItem", "coinItem", "diamondItem" or "ticketItem".
class ThumbnailScript final : public Component {
 public:
  Ref<Button> btn, m_getTag;
  Ref<Image> image, tagRecomnded, tagMusthave;
  Ref<Text> recommendedText, musthaveText;
  Ref<Node> highLightSelection, m_loadingImage, perfectBack, disableFader;
  Ref<PriceLabel> price;
  Ref<RelevantItemTimer> m_timerOn;
  Ref<Node> m_timeUp;
  FIELDS(btn, m_getTag, image, tagRecomnded, tagMusthave, recommendedText, musthaveText, highLightSelection,
         m_loadingImage, perfectBack, disableFader, price, m_timerOn, m_timeUp)

  void initObject(Table& row);
  Table& table() const { return *table_; }

  // As soon as its archive is open; until then it can't be tapped.
  void LoadPicture();
  // Shows what the item costs now.
  void InitilizeButton();
  // `withGetTag`: it is only tried on, and its price gives way to the button that leads to buying it.
  void ToggleHighlightSelection(bool active, bool withGetTag);
  // Under its cover a hair can't be tapped. Other items are left as they are.
  void DisableHair() { disableFader->SetActive(table_->GetCategory == MyGame::Category::Hair); }
  void EnableHair() { disableFader->SetActive(false); }
  // A video has spared the player the rest of the wait for this item.
  void OnVideoWatchedCallback();

 private:
  void InitHotPerfectTag();
  void EnableTimer();
  void OnTimerFired();
  void ShowTimeUp();
  void ShowPicture(SpritePointer picture);

  Table* table_ = nullptr;
  bool isLocked_ = false;
};
