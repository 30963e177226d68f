#include "core/services/AppTrackingData.h"

#include "base/Saturate.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

constexpr const char *stateKey = "AppTrackingTransparencyState",
                     *countKey = "AppTrackingTransparencyPopUpCount",
                     *sessionKey = "AppTrackingTransparencySession";

}  // namespace

AppTrackingData::AppTrackingData() : _maxCount(ZelqGameConstants::ATTSessionCount) {}

ATTPrimerState AppTrackingData::AppTrackingTransparencyState() const {
  return static_cast<ATTPrimerState>(Preferences::Int(stateKey));
}
int AppTrackingData::AppTrackingTransparencyPopUpCount() const { return Preferences::Int(countKey); }
void AppTrackingData::SetState(ATTPrimerState state) {
  Preferences::SetInt(stateKey, static_cast<int>(state));
}

void AppTrackingData::CountShowing() {
  SetState(ATTPrimerState::Show);
  Preferences::SetInt(countKey, SaturatedSum(AppTrackingTransparencyPopUpCount(), 1));
  Preferences::SetInt(sessionKey, ZelqGameConstants::SessionCount);
}

bool AppTrackingData::IsCompleted() const {
  return AppTrackingTransparencyState() == ATTPrimerState::Accepted ||
         AppTrackingTransparencyPopUpCount() >= _maxCount;
}
