#pragma once

#include "analytics/catalogue/SetEvents.h"
#include "core/data/Strings.h"

// What the pack popups of events and those of challenges tell the reports.
struct PackWords {
  std::string& source;  // of the offer that is open
  std::string_view offerEvent, successEvent, purchaseSource, successPanel;
  decltype(&ZelqFireBaseEvents::MPCIapPopup) report;
  decltype(&ZelqFireBaseEvents::MPCIapPopupCombine) reportBoth;

  static const PackWords& Of(GameMode mode) {
    using namespace ZelqFireBaseEvents;
    static const PackWords events{
        SE_UnlockAllSource,       "display_se_spl_offer_iap_popup", "display_congrats_se_spl_offer_iap_popup",
        "se_ingame_sploffr",      Strings::POPUP_SE_IAP_SUCCESS,    SESplOfferIapPopup,
        SESplOfferIapPopupCombine};
    static const PackWords challenges{
        MPC_UnlockAllSource,  "display_ffo_spl_offer_iap_popup", "display_congrats_ffo_spl_offer_iap_popup",
        "ffo_ingame_sploffr", Strings::POPUP_MPC_IAP_SUCCESS,    MPCIapPopup,
        MPCIapPopupCombine};
    return mode == GameMode::SpecialEvents ? events : challenges;
  }
};
