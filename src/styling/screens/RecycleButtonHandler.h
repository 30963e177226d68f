#pragma once

#include <string_view>

#include "engine/References.h"
#include "engine/ui/Text.h"

class EventInfo;
struct Table;

namespace Zelq::RecycledOutfit {

class RecycleEnvironment;

// The button of an upcycle level, with its two hints. While an upcycled item is worn, it opens the view that
// shows what that was made from.
class RecycleButtonHandler final : public Component {
 public:
  Ref<Node> recycleButton, activeButton, deactiveButton;
  Ref<Node> recycleToast, boxObj, boxObjDuplicate;
  Ref<Text> toastMessageText, toastMessageDuplicateText;
  Ref<Node> recycledPopup, recycledStage;
  // Parts of the styling screen.
  Ref<Node> pauseBtn, bottomPanel, stage;
  FIELDS(recycleButton, activeButton, deactiveButton, recycleToast, boxObj, boxObjDuplicate, toastMessageText,
         toastMessageDuplicateText, recycledPopup, recycledStage, pauseBtn, bottomPanel, stage,
         OnClickActiveButton, OnClickDeactiveButton, OnClickCloseToastMessage, OnClickBackButton)

  // Once the model stands.
  void InitRecycleOutfitAssets();
  // After every change of the tray or of what the figure wears.
  void OnCategoryChanged(const EventInfo& look);
  void TogglePanelShift(bool keepLeft);

  void OnClickActiveButton();
  void OnClickDeactiveButton();
  void OnClickCloseToastMessage();
  void OnClickBackButton() { CloseView("back"); }
  void CloseView(std::string_view buttonName);

 private:
  struct Hint {
    std::string_view key, status;
  };
  static constexpr Hint checkHint{"check_recycle_dress", "active"};
  static constexpr Hint applyHint{"plz_apply_dress_text", "inactive"};

  void CheckRecycleItemSelected(const EventInfo& look);
  void ToggleRecycleButton(bool active);
  void TurnOffAll();
  void ToggleButtonAndPanel(bool active);
  std::string_view GetItemName() const;
  void ReportTap() const;

  void ShowToast(Hint hint);
  Routine Present(Hint hint);
  Routine HideAfterSomeTime();

  Ref<RecycleEnvironment> recycleEnvironment;
  const Table* recycleItemData = nullptr;  // worn in the open category
  std::string_view toastTypeButton = checkHint.status;
  Running toasting_;
};

}  // namespace Zelq::RecycledOutfit
