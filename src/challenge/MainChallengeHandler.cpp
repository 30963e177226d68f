#include "challenge/MainChallengeHandler.h"

#include "analytics/catalogue/SetEvents.h"
#include "base/Format.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "platform/Preferences.h"
#include "state/facades/PlayCounters.h"

namespace Zelq::SpecialChallenge {
namespace {

const ComponentType<MainChallengeHandler, BaseManager> type;

constexpr SetHandler::Twin challenges{
    .mode = GameMode::SpecialChallenge,
    .selectionScene = Strings::SCENE_SPECIAL_CHALLENGE,
    .config = {"specialChallengeSet", "SpecialChallengeConfigSet_Android.json", "SpecialChallengeConfigSet",
               "DefaultSpecialChallengeConfigSet", "SpecialChallenge_Config"},
    .metaAddress = "https://content.styling.example/vel_dq/15_4/android/special_challenge/set25/",
    .setObject = "SpecialChallengeSet",
    .titleKey = "_specialchallenges",
    .scoreKey = "_inGameScoreSC",
    .levelKeys = "mpc_",
    .defaultBanner = "posters/special-challenge-header",
    .defaultColor = "#9a6fe0"};

}  // namespace

Ref<MainChallengeHandler> MainChallengeHandler::instance;

MainChallengeHandler::MainChallengeHandler() : SetLookups(challenges) {}

void MainChallengeHandler::OnCreate() {
  instance = *this;
  SetHandler::OnCreate();
}

const SpecialChallengeMeta* MainChallengeHandler::GetChallengeMetaFromSet(int index) const {
  return static_cast<const SpecialChallengeMeta*>(Entry(index));
}

SpecialChallengeProgression* MainChallengeHandler::GetChallengeProgression(int index) const {
  return static_cast<SpecialChallengeProgression*>(Progress(index));
}

std::string MainChallengeHandler::SliderKey() const {
  return Format("CanShowSliderAnimation_{0}", Config().eventId);
}

bool MainChallengeHandler::CanShowSliderProgressionAnimation() const {
  return Preferences::Int(SliderKey()) == 1;
}

void MainChallengeHandler::SetCanShowSliderProgressionAnimation(bool can) const {
  Preferences::SetInt(SliderKey(), can ? 1 : 0);
  Preferences::Save();
}

SetProgression& MainChallengeHandler::Progression() const {
  return *PlayCounters::SpecialChallengeSetProgression;
}

bool MainChallengeHandler::IsRewardAvailableToCollect() const {
  const EntryProgression* progress = Current();
  if (!progress || !progress->hasUserEntered || !progress->isAllLevelsPlayed()) return false;
  for (int index = 0; index < std::ssize(Config().milestoneRewards); ++index)
    if (!progress->isRewardClaimedForIndex(index)) return true;
  return false;
}

SetHandler::SetReader MainChallengeHandler::Reader() const {
  return
      [](std::string_view json) { return EntrySet::Read(json, &SpecialChallengeSet::specialChallengeMetas); };
}

std::string MainChallengeHandler::LevelsObject(int eventId) const {
  return Format("Leveldata{0:00}", eventId);
}

void MainChallengeHandler::ReportDownload(bool isCancelled, std::string_view state) const {
  ZelqFireBaseEvents::LogSpecialChallengeContentDownload(isCancelled ? GameAction::cancel : GameAction::shown,
                                                         state, Config().levelsBundleName,
                                                         ZelqFireBaseEvents::GetSpecialChallengeName());
}

}  // namespace Zelq::SpecialChallenge
