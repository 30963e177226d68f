#pragma once

#include <vector>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/ScrollView.h"
#include "wardrobe/screens/ThumbnailScript.h"

class TextLocalize;
class TrayNotice;

// The item tray: what the level offers of a category, or what the player owns of it. Each tray is built once
// and kept, with its pictures and its order, for as long as its items stay the same in number.
class ThumbnailContentHolderHandler final : public Component {
 public:
  static constexpr size_t TOTAL_THUMBNAIL = 12;  // in a panel

  Ref<ScrollView> canvasItemView;
  Ref<Node> emptyTray;
  Ref<TextLocalize> m_noItemText;
  Ref<TrayNotice> m_toggleClosetPopup, m_toggleNoInternetPopup;
  FIELDS(canvasItemView, emptyTray, m_noItemText, m_toggleClosetPopup, m_toggleNoInternetPopup)

  Event<Table&> OnItemTapped;
  Event<> OnClickGetButton;

  void CreateThumbnailHolder(MyGame::Category category, MyGame::SubCategory subCategory, bool isShop);
  // Marks the item of that number, and no other.
  void HighLightThumbNail(int index, bool withGetTag);
  // The item's thumbnail in the tray that is shown; null when it isn't there.
  ThumbnailScript* ThumbnailOf(const Table& row) const;
  // After a purchase or a video.
  void RefreshPrices();
  void HideNotices();

  // ---- For a lesson on hair, in every tray that was built
  void DisableAllThumbnails();
  void EnableAllThumbnails();
  // The first hair; null while there is none.
  ThumbnailScript* GetThumbail() const;

 protected:
  void OnCreate() override;

 private:
  using Rows = std::vector<Table*>;
  struct ThumbnailContentHolder {
    MyGame::Category category = MyGame::Category::None;
    MyGame::SubCategory subCategory = MyGame::SubCategory::Casual;
    bool isShop = false;
    Ref<Node> panels;
    std::vector<Ref<ThumbnailScript>> thumbnailScriptList;
  };

  ThumbnailContentHolder& HolderFor(MyGame::Category category, MyGame::SubCategory subCategory, bool isShop);
  void CreateThumbnail(ThumbnailContentHolder& holder, Rows rows);
  void Show(const ThumbnailContentHolder& holder);
  void ToggleClosetPopup(MyGame::Category category, bool isShop, bool hasItems);
  void LoadPictures();
  void showToggleNoInternetPopup();

  std::vector<ThumbnailContentHolder> m_thumbnailContentHolderList;
  ThumbnailContentHolder shown_;
};
