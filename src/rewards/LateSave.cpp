#include "rewards/LateSave.h"

#include "core/GameDatas.h"
#include "state/facades/ZelqPlayerState.h"

static Routine SaveLate(std::function<void()> saveTheRest) {
  while (!GameDatas::DiskSpaceAvailable()) co_await RealSeconds(0.5);
  if (saveTheRest) saveTheRest();
  ZelqPlayerState::Save(true);
}

void SaveWhenThereIsRoom(Component& keeper, std::function<void()> saveTheRest) {
  if (!GameDatas::DiskSpaceAvailable()) keeper.Start(SaveLate(std::move(saveTheRest)));
}
