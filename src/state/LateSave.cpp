#include "state/LateSave.h"

#include <utility>
#include <vector>

#include "core/GameDatas.h"
#include "core/helpers/OnlyOne.h"
#include "platform/SavedTogether.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

class LateSave final : public Component {
 public:
  void Add(std::function<void()> saveTheRest) {
    if (saveTheRest) rest_.push_back(std::move(saveTheRest));
    if (waiting_.ended()) waiting_ = Start(WaitForRoom());
  }

 private:
  Routine WaitForRoom() {
    // What the preferences say of a prize mustn't outlive it either.
    const Preferences::OneSave step;
    while (!GameDatas::DiskSpaceAvailable()) co_await RealSeconds(0.5);
    for (const auto& save : std::exchange(rest_, {})) save();
    ZelqPlayerState::Save(true);
  }

  std::vector<std::function<void()>> rest_;
  Running waiting_;
};

}  // namespace

void SaveWhenThereIsRoom(std::function<void()> saveTheRest) {
  static Ref<LateSave> keeper;
  if (!GameDatas::DiskSpaceAvailable()) TheOnlyOne(keeper, "LateSave").Add(std::move(saveTheRest));
}
