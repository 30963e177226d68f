#pragma once

#include <string>

#include "base/Event.h"
#include "core/data/GameTypes.h"
#include "engine/References.h"

class CanvasCategory;
class SidePanelUIHandler;

// Decides what the tray shows: the category, by the side panel, and whether it is the level's items or the
// player's own, by the lower tabs.
class CategoryTabs final : public Component {
 public:
  struct Tray {
    MyGame::Category category = MyGame::Category::None;
    // The level's theme; Casual for skin tones, which have one tab only.
    MyGame::SubCategory subCategory = MyGame::SubCategory::Casual;
    bool isShop = true;
    std::string modelName;
    friend bool operator==(const Tray&, const Tray&) = default;
  };

  // ---- For the tray, in the order in which a tap on a tab raises them
  // `currentCategory` is still the one being left: lock panels close, and a piece on trial is put back.
  static inline Event<> OnLeavingTray;
  // `currentCategory` is the new one. Its archives may still be on their way; `GetThumb` waits for them.
  static inline Event<const Tray&> OnLoadTray;

  Ref<SidePanelUIHandler> m_sidePanelUIHandler;
  Ref<Node> lowerTabPanel, MaskInfoButton;
  Ref<CanvasCategory> itemsTab, closetTab;
  FIELDS(m_sidePanelUIHandler, lowerTabPanel, MaskInfoButton, itemsTab, closetTab, ToggleMakeup,
         OnLowerTabTap, OnClickMaskInfo)

  // Once: builds the side panel and opens the level's first category.
  void Open();
  const Tray& tray() const { return tray_; }

  void performSideCanvasClick(MyGame::Category category);
  void performLowerCanvasClick(bool isShop);
  // From anywhere: out of the preview, and in whichever column it is.
  void OpenSelectedCanvas(MyGame::Category category);
  void ToggleMakeup();
  // Nothing in a level that offers no backgrounds.
  void openBG();
  // The same tray anew, after a purchase.
  void RefreshThumbnails();
  // The lower tabs give way to a lock panel.
  void ToggleLowerTab(bool canActivate);

  void OnLowerTabTap(bool isShop);
  void OnClickMaskInfo();

 private:
  void LoadTray(bool isShop);
  MyGame::Category FirstIn(bool makeupColumn) const;
  void ShowHeadCoveringHint();
  Routine ShowMultipleAccessoriesHint();

  Tray tray_;
  // What was last open in each column.
  MyGame::Category sideCanvasSelected_DressUp = MyGame::Category::None;
  MyGame::Category sideCanvasSelected_MakeUp = MyGame::Category::None;
  Running hinting_;
};
