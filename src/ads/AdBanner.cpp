#include "ads/AdBanner.h"

#include <algorithm>
#include <initializer_list>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/AdEvents.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "platform/Ads.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/StylingState.h"
#include "ui/BackKey.h"
#include "ui/Devices.h"

namespace {

const ComponentType<AdBanner> type;

constexpr float delay = 3;

bool NoneIsOpen(std::initializer_list<std::string_view> scenes) {
  return std::ranges::none_of(scenes, Scenes::IsLoaded);
}

bool Never() { return false; }
bool Always() { return true; }
bool WhileStyling() {
  using enum StylingPanel;
  constexpr StylingPanel covers[] = {Brief, Pause, Preview, SurpriseReward, PackOffer};
  return NoneIsOpen({Strings::SCENE_POPUP, Strings::SCENE_STORE, Strings::SCENE_MINI_GAME_LEVELSELECT}) &&
         !BackKey::IsTaken(BackRank::OpponentSearchChallenge) &&
         !BackKey::IsTaken(BackRank::SearchOpponent) && std::ranges::none_of(covers, StylingState::Shows);
}
bool WhileVoting() { return NoneIsOpen({Strings::SCENE_STORE, Strings::SCENE_MINI_GAME_LEVELSELECT}); }

// The first scene that is open decides; any other has no room.
constexpr struct Place {
  std::string_view scene;
  bool (*hasRoom)();
} places[] = {{Strings::SCENE_MAIN_MENU, Never},
              {Strings::SCENE_IN_GAME, WhileStyling},
              {Strings::SCENE_VOTING_RESULTS, Never},
              {Strings::SCENE_END_SCENE, Never},
              {Strings::SCENE_VOTING_SCREEN, WhileVoting},
              {Strings::SCENE_COMPARE_SCREEN_MPC, Always},
              {"AdGallery", Always}};

bool IsOnTitle() { return Scenes::Active() == Strings::SCENE_INTRO; }
bool IsHeldBack() {
  return IsOnTitle() || ZelqGameConstants::tutorialVisible || Scenes::IsLoaded(Strings::SCENE_CONSENT);
}

}  // namespace

bool AdBanner::HasRoom() {
  const auto* place = std::ranges::find_if(places, Scenes::IsLoaded, &Place::scene);
  return place != std::end(places) && place->hasRoom();
}

void AdBanner::OnCreate() {
  Scenes::Loaded().Add(*this, &AdBanner::OnSceneLoaded);
  Ads::On().bannerLoaded.Add(*this, [this] {
    if (!IsHeldBack()) Toggle(true);
  });
  Ads::On().bannerClicked.Add(*this, [] {
    ZelqFireBaseEvents::LogAdClick(AdType::banner);
    ZelqFireBaseEvents::TriggerAdsEvents(AdType::banner, AdStatus::AdClicked);
  });
}

void AdBanner::OnSceneLoaded(const std::string& /*scene*/) {
  LoadBanner();
  Toggle(!IsHeldBack());
}

void AdBanner::LoadBanner() {
  CancelCalls(&AdBanner::LoadBanner);
  if (isBannerCreated_ || !ZelqAdHelper::isAdSDKInitilized || ZelqAdHelper::AreAdsRemoved()) return;
  if (IsOnTitle() || Devices::GetDeviceType() == Devices::DeviceType::IPAD) return;
  if (ZelqGameConstants::tutorialVisible) return After(1, &AdBanner::LoadBanner);
  isBannerCreated_ = true;
  Ads::LoadBanner();
}

void AdBanner::Toggle(bool isOn) {
  if (!isBannerCreated_) return;
  CancelCalls(&AdBanner::ShowIfThereIsRoom);
  if (isOn && HasRoom() && !ZelqAdHelper::AreAdsRemoved())
    After(delay, &AdBanner::ShowIfThereIsRoom);
  else
    Ads::HideBanner();
}

void AdBanner::ShowIfThereIsRoom() {
  if (!ZelqGameConstants::tutorialVisible && HasRoom()) Ads::ShowBanner();
}

void AdBanner::Remove() {
  if (isBannerCreated_) Ads::DestroyBanner();
}
