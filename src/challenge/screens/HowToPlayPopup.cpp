#include "analytics/catalogue/SetEvents.h"
#include "engine/ComponentKind.h"
#include "events/screens/HowToPlay.h"

namespace Zelq::SpecialChallenge {

// How a challenge is played.
class HowToPlayPopup final : public HowToPlay {
 public:
  HowToPlayPopup() : HowToPlay(GameMode::SpecialChallenge) {}

 private:
  void ReportTap(const char* button) override {
    ZelqFireBaseEvents::LogHowToPlay_MPC(false, GameAction::tap, button,
                                         ZelqFireBaseEvents::GetSpecialChallengeName(), "levelselect");
  }
};

static const ComponentType<HowToPlayPopup, HowToPlay> type;

}  // namespace Zelq::SpecialChallenge
