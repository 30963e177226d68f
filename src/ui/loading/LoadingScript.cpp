#include "ui/loading/LoadingScript.h"

#include <utility>

#include "base/Random.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

static const ComponentType<LoadingScript> type;

Ref<LoadingScript> LoadingScript::Instance;

void LoadingScript::OnCreate() {
  Instance = *this;
  BackKey::Take(BackRank::Loading, *this, &LoadingScript::OnBackButtonHandler);
}

void LoadingScript::OnStart() {
  curtain->alpha = 0;
  Fade(*curtain, 1, 0.25f).InRealTime();
  if (std::exchange(ZelqGameConstants::openProfile, false))
    return LevelLoader::LoadLevelAdditive(Strings::SCENE_PROFILE, "");
  TextLocalization::GetText("loadingtext_" + std::to_string(Random::Between(1, 5)), loadingText.get());
  const bool isVoting = GameDatas::instance.GameMode == GameMode::Voting;
  LevelLoader::LoadLevel(isVoting ? Strings::SCENE_VOTING_EVENTS_LISTS : Strings::SCENE_ONLINE_EVENTS_LISTS,
                         Strings::SCENE_MAIN_MENU);
}

void LoadingScript::stopLoading() { LevelLoader::UnloadAdditive(Strings::SCENE_LOADING); }
