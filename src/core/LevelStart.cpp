#include <utility>

#include "content/AssetBundleAPI.h"
#include "content/PreGameScript.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "levels/Mode.h"
#include "platform/Files.h"
#include "state/facades/PlayCounters.h"
#include "ui/popups/PopUp.h"

namespace Zelq {

namespace {

constexpr int megabytesForALevel = 20;

std::function<void(bool)> waiting;
Running starting;

// The popup prepares the level itself when all has arrived.
Routine Download() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_ASSET_DOWNLOADER, "");
  co_await NextFrame();
  co_await Until([] { return !Scenes::IsLoaded(Strings::SCENE_ASSET_DOWNLOADER); });
  GameManager::OnLevelAssetsReady(false);
}

// A tap in the frame before the panel is there must not bring a second one.
Routine Refuse() {
  GameManager::OnLevelAssetsReady(false);
  co_await NextFrame();
}

}  // namespace

bool GameManager::HasRoomForALevel() {
  if (Files::FreeMegabytes() >= megabytesForALevel) return true;
  if (!PopUp::IsShowing(Strings::POPUP_NOT_ENOUGH_SPACE))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_NOT_ENOUGH_SPACE);
  return false;
}

void GameManager::StartLevel(std::function<void(bool)> onLevelAssetsReady) {
  if (IsStartingLevel()) return;
  waiting = std::move(onLevelAssetsReady);
  const Mode& mode = Mode::Played();
  if (!HasRoomForALevel())
    starting = Start(Refuse());
  else if (!AssetBundleAPIBehaviour::CheckAssetBundleContent(mode.LevelAt(mode.Position()) + 1, mode.id))
    starting = Start(Download());
  else
    PreGameScript::Instance().DoPrecaching(OnLevelAssetsReady);
}

bool GameManager::IsStartingLevel() { return !starting.ended() || PreGameScript::IsPreparing(); }

void GameManager::OnLevelAssetsReady(bool ready) {
  if (ready)
    ++PlayCounters::GamePlayCount;
  else
    LevelLoader::IsLevelLoading = false;
  if (const auto answer = std::exchange(waiting, {})) answer(ready);
}

}  // namespace Zelq
