#pragma once

#include <string>
#include <string_view>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/popups/PopupPanel.h"

// Tells the player what a pack has put into the closet.
class PackSuccessPopup : public PopupPanel {
 public:
  struct Details {
    std::string productId, price, title;
  };
  // The pack that was bought last.
  static inline Details offerdetails;

  Ref<Text> detailText;
  FIELDS(detailText, OnClickOkay, OnClickClose)

  static std::string_view TextKeyOf(std::string_view sku);
  void ShowPopup() override;
  void OnClickOkay() { Close("ok"); }
  void OnClickClose() { Close("close"); }

 protected:
  explicit PackSuccessPopup(GameMode mode) : mode_(mode) {}
  void OnDisable() override;

 private:
  void Close(std::string_view buttonName);

  const GameMode mode_;
};

class SEIAPSuccessPopup final : public PackSuccessPopup {
 public:
  SEIAPSuccessPopup() : PackSuccessPopup(GameMode::SpecialEvents) {}
};

namespace Zelq::SpecialChallenge {

class MPCIAPSuccessPopup final : public PackSuccessPopup {
 public:
  MPCIAPSuccessPopup() : PackSuccessPopup(GameMode::SpecialChallenge) {}
};

}  // namespace Zelq::SpecialChallenge
