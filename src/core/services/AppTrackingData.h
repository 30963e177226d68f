#pragma once

#include <string>
#include <vector>

#include "base/Fields.h"

enum class ATTPrimerState { Show, Accepted, Denied };
enum class ATTPrimerSource { GDPR, Settings, GameOver };

// How often the player has been asked whether ads may follow her, and what she has said.
class AppTrackingData {
 public:
  AppTrackingData();

  ATTPrimerSource Source = ATTPrimerSource::GDPR;
  int MaxDisplayCount() const { return _maxCount; }

  ATTPrimerState AppTrackingTransparencyState() const;
  int AppTrackingTransparencyPopUpCount() const;
  void SetState(ATTPrimerState state);
  // The question is shown once more, in this run.
  void CountShowing();

  // She has agreed, or has been asked as often as she may be.
  bool IsCompleted() const;
  // Only another kind of phone has such a permission.
  static bool IsValidVersion() { return false; }

 private:
  int _maxCount;
};

// The ad networks, as the list of that other phone's app names them.
struct SKAdNetworkItemsCollection {
  struct SKAdNetworkItemData {
    std::string key = "SKAdNetworkIdentifier", value;
    FIELDS(key, value)
  };
  std::vector<SKAdNetworkItemData> sKAdNetworkItemDatas;
  FIELDS(sKAdNetworkItemDatas)
};
