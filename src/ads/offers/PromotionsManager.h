#pragma once

// Where all that is on offer for real money takes its remote values.
class PromotionsManager {
 public:
  // Before any other remote value is read. A catalogue that makes no sense leaves the last one standing.
  static void OnRemoteConfigLoaded();
  // No offer shows before: one may have ended since the last run.
  static inline bool IsRemoteDataFetched = false;

  static inline int FirebaseShowUpsellInStore = 1, runningOffer = 3;
};
