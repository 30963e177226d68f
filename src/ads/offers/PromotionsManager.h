#pragma once

#include "base/Json.h"

// Where all that is on offer for real money takes its remote values.
class PromotionsManager {
 public:
  // Before any other remote value is read. A catalogue that makes no sense leaves the last one standing.
  static void OnRemoteConfigLoaded();
  // No offer shows before but those in a level's tray: one may have ended since the last run.
  static inline bool IsRemoteDataFetched = false;

  // Offers and recommendations come up without being asked for, unless the setting "offers.unasked" says no.
  static bool MayComeUnasked();
  static inline bool HasShownUpsellInCurrentSession = false;
  // The player has asked for an offer on the home screen. It gives way to word of a newer version.
  static inline bool ShowUpsellPopUp = false;

  // Packs and games to promote, by "1", "2", … The makers publish none at present.
  static inline Json UpsellSequence, PromotionSequence;

  static inline int FirebaseShowUpsellInStore = 1, runningOffer = 3;
};
