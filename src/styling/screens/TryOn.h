#pragma once

#include <optional>

#include "engine/References.h"
#include "levels/EventInfo.h"
#include "ui/popups/ScreenPopup.h"
#include "wardrobe/HairColorShop.h"

class ColorSwatchHandler;
class LockPanels;
class ThumbnailContentHolderHandler;

// Dresses the model in what the player taps, and undresses her again. What is locked is only tried on: the
// figure then shows a copy of the look that holds it, so the look itself never has anything unpaid.
class TryOn final : public Component {
 public:
  Ref<ThumbnailContentHolderHandler> itemTray;
  Ref<ColorSwatchHandler> colorSwatchHandler;
  Ref<LockPanels> lockPanels;
  Ref<Node> ButtonClear;
  // Asks whether an item that doesn't suit the theme is to stay on.
  Ref<ScreenPopup> otherCategoryPanel;
  FIELDS(otherCategoryPanel, hideOtherCategoryPanel, onClickOtherCategoryNO, itemTray, colorSwatchHandler,
         lockPanels, ButtonClear, OnClearButtonClick)

  // After each tap in the tray, with whether the item is locked.
  Event<bool> OnItemTried;

  // ---- The piece on trial: an item or a hair colour, or neither
  Table* itemOnTrial() const { return trial_ ? trial_->item : nullptr; }
  const HairColorShop::Offer* colorOnTrial() const {
    return trial_ && trial_->color ? &*trial_->color : nullptr;
  }
  // A colour has had one, be it the one on trial or not.
  void CountColorVideo();
  // The piece on trial has become the player's.
  void KeepTrial();
  // A hair whose colour was on trial stays, in its first free one.
  void RemoveLockedItem();

  // Puts it on without a panel or a report of the tap; no item is tinted. What is locked is only tried on.
  void takeActionWithColor(Table& row);
  void OnClearButtonClick();
  void hideOtherCategoryPanel();
  void onClickOtherCategoryNO();

 protected:
  void OnCreate() override;

 private:
  struct Trial {
    EventInfo look;
    Table* item = nullptr;
    std::optional<HairColorShop::Offer> color = {};
  };

  void OnLeavingTray();
  void OnItemTapped(Table& row);
  void takeAction(Table& row, const ItemShop::Offer& offer);
  void itsLocked(Table& row, const ItemShop::Offer& offer);
  void TimeLocked(Table& row, const ItemShop::Offer& offer);
  void TryBesidePanel(Table& row, void (LockPanels::*openPanel)());
  void takeActionFromThumbnail(Table& row, bool isLocked);
  void PutOn(Table& row, bool isLocked);
  void HandleColorPanel();
  void ApplyHairColor(const HairColorShop::Offer& color);

  // What the figure wears.
  EventInfo& Shown();
  void ResetCurrentEventValues();
  void TakeOff(MyGame::Category category);
  void loadActualImages();
  // Has everything else on the screen follow the look.
  void ShowChanges();
  // The tray and what stands beside it.
  void ShowWorn();
  Routine PopOnceShown(MyGame::Category category);

  std::optional<Trial> trial_;
  Running popping_;
};
