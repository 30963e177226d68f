#include "content/PreGameScript.h"

#include <algorithm>

#include "content/AssetBundleAPI.h"
#include "content/AssetBundleDownloader.h"
#include "content/PromotionPictures.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "levels/Mode.h"
#include "results/BotPreLoaderAssets.h"
#include "state/facades/PlayerLooks.h"
#include "voting/VotingEventHandler.h"

namespace {

using Zelq::Voting::VotingEventHandler;

const ComponentType<PreGameScript> type;

Ref<PreGameScript> instance;

// No model stands without them.
constexpr ItemCanvas everyLevels[] = {ItemCanvas::Skintone, ItemCanvas::InnerwearTop,
                                      ItemCanvas::InnerwearBottom};

void LoadScenes() {
  if (GameDatas::instance.GameMode == GameMode::NONE) return;
  const Mode& mode = Mode::Played();
  LevelLoader::LoadLevel(Strings::SCENE_IN_GAME, mode.listScene);
  if (mode.HasOpponent(PlayerLooks::SelectedEventID))
    LevelLoader::LoadLevelAdditive(Strings::SCENE_OPPONENT_SEARCH_MPC, mode.listScene);
}

}  // namespace

PreGameScript& PreGameScript::Instance() { return TheOnlyOne(instance, "PreGameScript"); }

bool PreGameScript::IsPreparing() { return instance && !instance->entering_.ended(); }

void PreGameScript::GetCategories() {
  const CatalogueRow row = Mode::Played().Row(PlayerLooks::SelectedEventID);
  eventTheme = row.catalogue.SubCategory(row.id);
  unsigned canvases = 0;
  for (const ItemCanvas canvas : everyLevels) canvases |= static_cast<unsigned>(canvas);
  std::vector<std::string> categories = row.catalogue.Canvas(row.id);
  if (VotingEventHandler::IsShowingLooks())
    std::ranges::copy(VotingEventHandler::Instance().GetCategoriesForTheVoteLevel(),
                      std::back_inserter(categories));
  for (const std::string& name : categories)
    canvases |= static_cast<unsigned>(MyGame::GameVariables::GetCanvasByName(name));
  itemCanvases = static_cast<ItemCanvas>(canvases);
}

Running PreGameScript::DoPrecaching(Callback callback) {
  if (entering_.ended()) entering_ = Start(Enter(std::move(callback)));
  return entering_;
}

Running PreGameScript::DoVotingPrecaching(bool refreshBundleCache, Callback callback) {
  return Start(PrepareForVoting(refreshBundleCache, std::move(callback)));
}

Routine PreGameScript::Enter(Callback callback) {
  BotPreLoaderAssets::LetGo();
  co_await OpenArchives(true, false);
  const bool ready = AssetBundleAPIBehaviour::instance->IsPreCachingDone;
  if (ready)
    LoadScenes();
  else
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_DOWNLOAD_TIMEOUT);
  if (callback) callback(ready);
  // Until the scenes are there, this level still counts as being prepared.
  co_await NextFrame();
  // The next one comes while the player styles.
  if (ready) AssetBundleDownloader::Instance().DownloadNextLevel();
}

Routine PreGameScript::PrepareForVoting(bool refreshBundleCache, Callback callback) {
  co_await OpenArchives(refreshBundleCache, true);
  if (callback) callback(AssetBundleAPIBehaviour::instance->IsPreCachingDone);
}

Routine PreGameScript::OpenArchives(bool closeOthers, bool allCanvases) {
  const GameMode mode = GameDatas::instance.GameMode;
  AssetBundleAPIBehaviour& loader = *AssetBundleAPIBehaviour::instance;
  PromoCaching::StopPromotionDataCoroutine();
  GetCategories();
  if (closeOthers) co_await loader.DelayedUnloadBundles();
  Zelq::GameManager::Instance().GetBGSprite(mode, PlayerLooks::SelectedEventID, [](SpritePointer picture) {
    if (instance) instance->background_ = std::move(picture);
  });
  co_await loader.PreCacheBundlesForLevel(eventTheme, itemCanvases, mode, allCanvases);
}
