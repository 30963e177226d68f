// What happens between a tap in the list of voting and the screen with the looks.

#include <algorithm>
#include <utility>

#include "content/AssetBundleAPI.h"
#include "content/PreGameScript.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "core/data/Strings.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "levels/Mode.h"
#include "results/BotPreLoaderAssets.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "voting/VotingEventHandler.h"
#include "wardrobe/ModelDefaults.h"
#include "wardrobe/OutfitDatas.h"

namespace Zelq::Voting {

namespace {

using MyGame::GameVariables;
using Names = VotingEventHandler::Names;

// Null for a name that this version of the game doesn't know.
const OutfitInfo* OutfitOf(const std::string& item) {
  return GameDataManager::GetOutfitInfo(GameVariables::GetCategoryFromItemName(item), item);
}

void AddOnce(Names& names, std::string_view name) {
  if (!name.empty() && std::ranges::count(names, name) == 0) names.emplace_back(name);
}

Names ArchivesOf(int level, const Names& items) {
  Names archives;
  for (const std::string& item : items)
    if (const OutfitInfo* outfit = OutfitOf(item)) AddOnce(archives, outfit->assetBundleName);
  const auto backgrounds = Resources::Data<DefaultBGConfig>("DefaultBGConfig");
  const std::string_view theme = GameVariables::GetDefaultBG(GameMode::Voting, level);
  if (const auto* background = backgrounds ? backgrounds->GetBGData(theme) : nullptr)
    AddOnce(archives, background->bundleName);
  return archives;
}

std::vector<Table> RowsOf(const Names& look) {
  Names known;
  for (const std::string& item : look)
    if (OutfitOf(item)) AddOnce(known, item);
  return {known.begin(), known.end()};
}

// The level becomes the one in hand, and the player's figure will wear this.
void InitLeftPlayerData(const VotingEventData& level, const Names& look) {
  GameDatas& run = GameDatas::instance;
  ZelqPlayerState::SelectedEventID = run.VotingEventID = level.actualLevel;
  Mode::Of(GameMode::Voting).Open(level.indexLevel);
  ZelqGameConstants::CurrentModelName = VotingEventHandler::MoldelId(level.actualLevel);
  GameDataManager::GetRandomSkintoneAndInner(ZelqGameConstants::CurrentModelName);

  MatchState& match = GameManager::Instance();
  match.ItemCategory.clear();
  for (const std::string& item : look)
    match.ItemCategory.push_back(GameVariables::GetCategoryFromItemName(item));
  match.currentPlayerEvent = &VotingEventHandler::GetEventInfo(level.actualLevel);
  match.currentPlayerEvent->ResetItemId();
  for (const Table& row : RowsOf(look)) match.currentPlayerEvent->setValues(row);
}

void InitRightPlayerData(const Names& look) { GameDatas::instance.BotLook = RowsOf(look); }

void Remove(std::string_view scene) {
  if (Scenes::IsLoaded(scene)) LevelLoader::UnloadAdditive(scene);
}

}  // namespace

// ---- Beginning and end

void VotingEventHandler::StartVotingScreen(const VotingEventData& eventData, Callback onProcessComplete,
                                           bool refreshBundleCache) {
  const VotingEventData level = eventData;  // it may be the one in hand
  Begin(level, std::move(onProcessComplete));
  if (!GameManager::HasRoomForALevel() || !HasLooksToVoteOn(level.actualLevel)) return Finish(false);
  preparation_ = Start(PrepareVote(level, refreshBundleCache));
}

void VotingEventHandler::ShowResultScreen(const VotingEventData& resultData, Callback onLoadingFinished) {
  Begin(resultData, std::move(onLoadingFinished));
  const auto* look = ZelqGameConstants::VotingProgressInfo().GetEventsData(resultData.actualLevel);
  if (!look) return Finish(false);
  preparation_ = Start(PrepareResult(resultData, look->itemsApplied));
}

void VotingEventHandler::Begin(const VotingEventData& level, Callback callback) {
  Stop();
  answer_ = callback ? std::move(callback) : [](bool) {};
  GameDatas::instance.contestId = level.indexLevel;
}

void VotingEventHandler::Stop() {
  if (!IsPreparing()) return;
  preparation_.Stop();
  precaching_.Stop();
  Finish(false);
}

void VotingEventHandler::Finish(bool ready) {
  Remove(Strings::SCENE_VOTING_ASSET_DOWNLOADER);
  if (std::exchange(IsLoadingVotingScreen, false) && !ready) Remove(Strings::SCENE_LOADING);
  std::exchange(answer_, {})(ready);
}

// ---- The two ways

void VotingEventHandler::DrawPairs(int level) {
  const std::vector<AutoLooksData> looks = config().GetAutoLooksList(level, 2 * votesPerLevel);
  currentVotingEventDatasList.clear();
  for (size_t i = 0; i < looks.size(); i += 2)
    currentVotingEventDatasList.push_back({looks[i], looks[i + 1]});
}

Routine VotingEventHandler::PrepareVote(VotingEventData level, bool isNewVisit) {
  if (isNewVisit) totalVotingDone = 0;
  DrawPairs(level.actualLevel);
  Names items;
  for (const auto& pair : currentVotingEventDatasList)
    for (const AutoLooksData& look : pair)
      items.insert(items.end(), look.itemsApplied.begin(), look.itemsApplied.end());

  if (!co_await Fetch(level.actualLevel, std::move(items))) co_return Finish(false);
  co_await ShowOverlay();
  currentEventData = level;
  InitLeftPlayerData(level, CurrentPair()[0].itemsApplied);
  InitRightPlayerData(CurrentPair()[1].itemsApplied);
  if (!co_await OpenArchives(isNewVisit)) co_return Finish(false);
  BotPreLoaderAssets::InitBotPreLoaderAssets();
  co_await Until([] { return BotPreLoaderAssets::Instance->isInitialized; });
  Finish(true);
}

Routine VotingEventHandler::PrepareResult(VotingEventData level, Names look) {
  if (!co_await Fetch(level.actualLevel, look)) co_return Finish(false);
  co_await ShowOverlay();
  currentResultData = level;
  InitLeftPlayerData(level, look);
  Finish(co_await OpenArchives(true));
}

// ---- Their steps

RoutineFor<bool> VotingEventHandler::Fetch(int level, Names items) {
  constexpr std::string_view scene = Strings::SCENE_VOTING_ASSET_DOWNLOADER;
  assetBundleToDownload = ArchivesOf(level, items);
  if (AssetBundleAPIBehaviour::CheckAssetBundleContent(assetBundleToDownload)) co_return true;
  levelDownloading = level;
  IsDownloadingComplete = false;
  LevelLoader::LoadLevelAdditive(scene, "");
  co_await Until([=] { return Scenes::IsLoaded(scene); });
  co_await Until([=, this] { return IsDownloadingComplete || !Scenes::IsLoaded(scene); });
  Remove(scene);
  co_return IsDownloadingComplete;
}

// The loading screen must have seen the flag before anything can clear that.
Routine VotingEventHandler::ShowOverlay() {
  IsLoadingVotingScreen = true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING, "");
  co_await Until([] { return Scenes::IsLoaded(Strings::SCENE_LOADING); });
  co_await NextFrame();
}

RoutineFor<bool> VotingEventHandler::OpenArchives(bool refreshBundleCache) {
  votingMode = Step::VOTING_VOTE;
  if (refreshBundleCache) BotPreLoaderAssets::LetGo();
  co_await (precaching_ = PreGameScript::Instance().DoVotingPrecaching(refreshBundleCache));
  const bool areOpen = AssetBundleAPIBehaviour::instance->IsPreCachingDone;
  if (!areOpen) LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_DOWNLOAD_TIMEOUT);
  co_return areOpen;
}

const std::array<AutoLooksData, 2>& VotingEventHandler::CurrentPair() const {
  const auto& pairs = currentVotingEventDatasList;
  return pairs[std::min(static_cast<size_t>(totalVotingDone), pairs.size() - 1)];
}

Names VotingEventHandler::GetCategoriesForTheVoteLevel() const {
  if (currentVotingEventDatasList.empty() || !currentEventData) return {};
  Names categories;
  for (const AutoLooksData& look : CurrentPair())
    for (const std::string& item : look.itemsApplied)
      AddOnce(categories, GameVariables::GetCategoryNameFromItemName(item));
  return categories;
}

}  // namespace Zelq::Voting
