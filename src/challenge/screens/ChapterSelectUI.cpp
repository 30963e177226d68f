#include "challenge/screens/ChapterSelectUI.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"

namespace Zelq::SpecialChallenge {

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

static const ComponentType<ChapterSelectUI, SetHomeCard> fullType("ChallengeChapterSelectUI");
static const ComponentType<ChapterSelectDefaultUI> plainType;

static void Open(SetLoadingPopup& loading, int position, bool isWaitReported) {
  if (!Game::NetworkAvailableAlert()) return;
  if (!SetHandler::Of(GameMode::SpecialChallenge)->IsAvailable())
    return loading.Await([=, &loading] { Open(loading, position, isWaitReported); }, isWaitReported);
  GameDatas::instance.GameMode = GameMode::SpecialChallenge;
  Events::DisplaySpecialChallengeSource = "home";
  LevelLoader::LoadLevel(Strings::SCENE_SPECIAL_CHALLENGE, Strings::SCENE_MAIN_MENU);
  Events::LogSelectContent("unlocked", Events::SPECIAL_CHALLENGE, "home", position, "tap");
  Events::TapFtueChapterOfSet(GameMode::SpecialChallenge, "home");
}

void ChapterSelectUI::OpenSpecialChallenge() { Open(*specialChallengeLoading, 1, true); }

void ChapterSelectDefaultUI::OpenSpecialChallenge() {
  if (!Device::IsOnline()) {
    Game::Firebase_Event_No_Internet_Source = "home";
    Game::Firebase_Event_No_Internet_ButtonSource = Events::SPECIAL_CHALLENGE;
  }
  Open(*specialChallengeLoading, 2, false);
}

}  // namespace Zelq::SpecialChallenge
