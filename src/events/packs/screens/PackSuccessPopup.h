#pragma once

#include <string>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/popups/PopupPanel.h"

// Tells the player what a pack has put into the closet.
class PackSuccessPopup final : public PopupPanel {
 public:
  struct Details {
    std::string productId, price, title;
  };
  // Of the pack that was bought last.
  static inline Details offerdetails;

  GameMode mode = GameMode::SpecialEvents;
  Ref<Text> detailText;
  FIELDS(mode, detailText, OnClickOkay, OnClickClose)

  void ShowPopup() override;
  bool HandleBackButton() override;
  void OnClickOkay() { Close("ok"); }
  void OnClickClose() { Close("close"); }

 protected:
  void OnDisable() override;

 private:
  void Close(std::string_view buttonName);
};
