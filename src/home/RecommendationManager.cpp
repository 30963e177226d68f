#include "home/RecommendationManager.h"

#include <algorithm>

#include "base/Json.h"
#include "base/Log.h"
#include "core/helpers/JsonHelper.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "state/facades/ZelqPlayerState.h"

using Player = ZelqPlayerState;

namespace Zelq {
namespace {

RecommendationSet CurrentRecommenedSet;

RecommendationCollection& Collection() {
  static RecommendationCollection collection = [] {
    const auto builtIn = Resources::Data<RecommendationCollection>("RecommendationCollection");
    return builtIn ? *builtIn : RecommendationCollection();
  }();
  return collection;
}

bool IsSet(const Json& set) {
  const Json::Items& entries = set["RecommendationList"].items();
  return !entries.empty() &&
         std::ranges::all_of(entries, [](const Json& each) { return each["ModeOption"].IsWhole(); });
}

}  // namespace

void RecommendationManager::OnRemoteConfigLoaded() {
  UpdateRecommendationData(RemoteConfigManager::FetchString("recommendation_collection", ""));
}

void RecommendationManager::UpdateRecommendationData(std::string_view text) {
  const Json json = Json::Parse(text);
  const Json::Items& sets = json["list"].items();
  SerializableList<RecommendationSet> published;
  if (!sets.empty() && std::ranges::all_of(sets, IsSet) && FromJson(published, text))
    Collection().Recommendationset = std::move(published.list);
}

RecommendationSet RecommendationManager::GetCurrentRecommendation(bool isFTUE) {
  const std::vector<RecommendationSet>& sets = Collection().Recommendationset;
  if (!isFTUE) {
    Player::RecommendationCounter += 1;
    if (Player::RecommendationCounter < 1 || Player::RecommendationCounter >= std::ssize(sets)) {
      Player::RecommendationCounter = 1;
      Player::RecommendationPopupLoopCount += 1;
    }
  }
  const size_t index = isFTUE ? 0 : static_cast<size_t>(*Player::RecommendationCounter);
  if (index >= sets.size()) {
    LogWarning("[RecommendationManager:]  SOMETHING WENT WRONG.....Catch:::too few sets");
    return CurrentRecommenedSet;
  }
  if (!isFTUE) Player::Save(false);
  return CurrentRecommenedSet = sets[index];
}

const DataRequiredPerMode* RecommendationManager::GetDataPerMode(MODEOPTION modeOption, int index) {
  for (const DataRequiredPerMode& each : Collection().GetOtherRecommedationData)
    if (each.modeOption == modeOption && each.index == index) return &each;
  return nullptr;
}

}  // namespace Zelq
