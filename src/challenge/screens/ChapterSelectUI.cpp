#include "challenge/screens/ChapterSelectUI.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "ui/popups/OnlineCheck.h"

namespace Zelq::SpecialChallenge {

namespace Events = ZelqFireBaseEvents;

static const ComponentType<ChapterSelectUI, SetHomeCard> fullType("ChallengeChapterSelectUI");
static const ComponentType<ChapterSelectDefaultUI> plainType;

static void Open(SetLoadingPopup& loading, int position, bool isWaitReported) {
  if (!IsOnlineFor("home", Events::SPECIAL_CHALLENGE)) return;
  if (!SetHandler::Of(GameMode::SpecialChallenge)->IsAvailable())
    return loading.Await([=, &loading] { Open(loading, position, isWaitReported); }, isWaitReported);
  GameDatas::instance.GameMode = GameMode::SpecialChallenge;
  Events::DisplaySpecialChallengeSource = "home";
  LevelLoader::LoadLevel(Strings::SCENE_SPECIAL_CHALLENGE, Strings::SCENE_MAIN_MENU);
  Events::LogSelectContent("unlocked", Events::SPECIAL_CHALLENGE, "home", position, "tap");
  Events::TapFtueChapterOfSet(GameMode::SpecialChallenge, "home");
}

void ChapterSelectUI::OpenSpecialChallenge() { Open(*specialChallengeLoading, 1, true); }

void ChapterSelectDefaultUI::OpenSpecialChallenge() { Open(*specialChallengeLoading, 2, false); }

}  // namespace Zelq::SpecialChallenge
