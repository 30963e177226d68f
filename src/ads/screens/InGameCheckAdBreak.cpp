#include "ads/screens/InGameCheckAdBreak.h"

#include <algorithm>
#include <utility>

#include "ads/AdBreaks.h"
#include "ads/AdPacing.h"
#include "ads/ZelqAdHelper.h"
#include "ads/screens/PlayAndEarn.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "levels/Mode.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/StylingState.h"

namespace {

const ComponentType<InGameCheckAdBreak> type;

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;

bool IsPreviewShown() { return StylingState::Shows(StylingPanel::Preview); }

// The makers switch them by modes, and a challenge's level counts as one of the mode that it is played as.
bool HasBreaks() {
  const Mode& played = Mode::Played();
  const bool isChallenge = played.id == GameMode::SpecialChallenge;
  const GameMode mode = isChallenge ? played.PlayedAs(Player::SelectedEventID) : played.id;
  return (mode == GameMode::Multiplayer ? *Game::IngameInterstitialMP : *Game::IngameInterstitial) == 1 &&
         !ZelqAdHelper::AreAdsRemoved() && !AdPacing::IsSpared() && Device::IsOnline();
}

bool IsPlayerBusy() {
  using enum StylingPanel;
  constexpr StylingPanel panels[] = {Pause,          Promotion,        PackOffer,
                                     SurpriseReward, BeforeAfterAlert, PlayAndEarn};
  constexpr std::string_view scenes[] = {Strings::SCENE_STORE,           Strings::SCENE_SETTINGS,
                                         Strings::SCENE_VOTING_SCREEN,   Strings::SCENE_MINI_GAME_LEVELSELECT,
                                         Strings::SCENE_POPUP,           Strings::SCENE_NO_INTERNET,
                                         Strings::SCENE_OPPONENT_SEARCH, Strings::SCENE_OPPONENT_SEARCH_MPC};
  const StylingState* styling = StylingState::Current();
  return !styling || styling->isShowingAtLevelStart || Game::isWatchingVideo || Game::tutorialVisible ||
         ZelqAdHelper::IsInterstitialShowing || std::ranges::any_of(panels, StylingState::Shows) ||
         std::ranges::any_of(scenes, Scenes::IsLoaded);
}

bool IsYetToBeAsked() { return Player::CanShowPlayAndEarnFlow() && !*Player::PlayAndEarnPopupShown; }
bool HasDeclined() {
  return Player::CanShowPlayAndEarnFlow() && !IsYetToBeAsked() && !*Player::CanShowIngameAds;
}

}  // namespace

void InGameCheckAdBreak::OnStart() {
  ZelqAdHelper::OnInterstitialAdClosed.Add(*this, &InGameCheckAdBreak::OnInterstitialAdClosed);
  AdBreaks::OnVideoAsked.Add(*this, &InGameCheckAdBreak::Interrupt);
  // Only in the level in which she agrees does one come unannounced.
  AdBreaks::isFromLetsTry = false;
  ManagePlayAndEarn();
}

void InGameCheckAdBreak::ManagePlayAndEarn() {
  UpdateThumbnail();
  CallInvoke();
}

void InGameCheckAdBreak::CallInvoke() {
  CancelCalls(&InGameCheckAdBreak::CheckAdBreakAvailable);
  Every(1, 1, &InGameCheckAdBreak::CheckAdBreakAvailable);
}

void InGameCheckAdBreak::CheckAdBreakAvailable() {
  if (!announcing_.ended()) return;
  UpdateThumbnail();
  if (IsPlayerBusy() || !HasBreaks() || !ZelqAdHelper::AdTimerCompleted(true)) return;
  if (!Game::isInterstitialLoaded) return ZelqAdHelper::RequestForInterstitial();
  if (!HasDeclined()) announcing_ = Start(ShowAdBreak());
}

Routine InGameCheckAdBreak::ShowAdBreak() {
  const bool comesAtOnce = std::exchange(AdBreaks::isFromLetsTry, false) && Player::CanShowPlayAndEarnFlow();
  playAndEarnThumbnail->ActivateButton(false);
  removeAd->Hide();
  adIntimate->Announce();
  if (!comesAtOnce) co_await adIntimate->Countdown();
  CallInvoke();
  // Whatever was opened during the countdown isn't broken into; the break is announced anew afterwards.
  if (IsPlayerBusy() || HasDeclined()) co_return;
  if (IsYetToBeAsked()) co_return PlayAndEarn::instance->Show("auto");
  ZelqAdHelper::CheckForInterstitial(ButtonName::none);
  adIntimate->Report(GameAction::reward);
}

void InGameCheckAdBreak::Interrupt() {
  if (announcing_.ended()) return;
  announcing_.Stop();
  adIntimate->Hide();
  CallInvoke();
}

void InGameCheckAdBreak::CancelAdInvoke() {
  Interrupt();
  CancelCalls(&InGameCheckAdBreak::CheckAdBreakAvailable);
}

void InGameCheckAdBreak::OnInterstitialAdClosed() {
  if (Player::RemoveAds == 1) return;
  previewPurse->node().SetActive(IsPreviewShown());
  if (const auto* header = node().parent()->GetBelow<HeaderCoinHandler>())
    adIntimate->ClaimReward(*header, [purse = previewPurse] { purse->node().SetActive(false); });
  if (!Player::CanShowPlayAndEarnFlow()) removeAd->Show();
  CallInvoke();
}

void InGameCheckAdBreak::UpdateThumbnail() {
  playAndEarnThumbnail->ActivateButton(StylingState::Current() && announcing_.ended() && !IsPreviewShown() &&
                                       !StylingState::Shows(StylingPanel::UpcycledOutfit) &&
                                       Player::CanShowPlayAndEarnFlow());
}

void InGameCheckAdBreak::ChangeSides() {
  playAndEarnThumbnail->StopAnimationAndReset();
  adIntimate->StopAnimationAndReset();
  removeAd->StopAnimationAndReset();
}

void InGameCheckAdBreak::OnPreviewToggled() {
  previewPurse->node().SetActive(false);
  removeAd->Hide();
  UpdateThumbnail();
}
