#include "state/LateSave.h"

#include <optional>
#include <utility>
#include <vector>

#include "core/GameDatas.h"
#include "core/helpers/OnlyOne.h"
#include "platform/SavedTogether.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

// Until there is room all saves wait, the preferences' too: no mark of a prize may outlive the prize.
class LateSave final : public Component {
 public:
  void Add(std::function<void()> saveTheRest) {
    if (saveTheRest) rest_.push_back(std::move(saveTheRest));
    if (step_) return;
    step_.emplace();
    Start(WaitForRoom());
  }

  void Finish() {
    if (!step_) return;
    for (const auto& save : std::exchange(rest_, {})) save();
    ZelqPlayerState::Save(true);
    step_.reset();
  }

 private:
  Routine WaitForRoom() {
    while (!GameDatas::DiskSpaceAvailable()) co_await RealSeconds(0.5);
    Finish();
  }

  std::vector<std::function<void()>> rest_;
  std::optional<Preferences::OneSave> step_;
};

}  // namespace

void SaveWhenThereIsRoom(std::function<void()> saveTheRest) {
  static Ref<LateSave> keeper;
  if (!GameDatas::DiskSpaceAvailable())
    TheOnlyOne(keeper, "LateSave").Add(std::move(saveTheRest));
  else if (keeper)
    keeper->Finish();
}
