#include "ads/screens/AlsoPlayManager.h"

#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "content/PromotionPictures.h"
#include "core/GameDatas.h"
#include "engine/ComponentKind.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<AlsoPlayManager> type;

constexpr const char *ALSOPLAY_PROMOTION = "alsoplay", *IAP_PROMOTION = "iap", *NO_ADS_PROMOTION = "no_ads",
                     *MP_PROMOTION = "multiplayer";

// The places in the sequence and among the games, for the whole run.
size_t EndScreenCounter = 0, AlsoPlayCounter = 0;

std::string WhoseTurn() {
  const std::vector<std::string> sequence = Game::AlsoPlaySeq();
  if (EndScreenCounter >= sequence.size()) EndScreenCounter = 0;
  return sequence.empty() ? "" : sequence[EndScreenCounter];
}

}  // namespace

void AlsoPlayManager::OnStart() {
  if (GameDatas::instance.DynamicBUDVisibilityData["endscreen"].Whole() == 0) HandleDisplayedPromo();
}

void AlsoPlayManager::HandleDisplayedPromo() {
  if (WhoseTurn() == NO_ADS_PROMOTION && ZelqPlayerState::RemoveAds == 1) ++EndScreenCounter;
  if (WhoseTurn() == MP_PROMOTION && Game::MultiPlayerUnlocked == 1)
    ShowOtherPromotion(ALSOPLAY_PROMOTION);
  else if (!Game::CanShowRewardStreak)
    ShowOtherPromotion(WhoseTurn());
}

void AlsoPlayManager::ShowOtherPromotion(const std::string& CurrentPromo) {
  const bool isGame = CurrentPromo == ALSOPLAY_PROMOTION, isOffer = CurrentPromo == IAP_PROMOTION;
  const bool isReady = isGame ? PromoCaching::alsoplayLoaded : !isOffer || PromoCaching::upsellLoaded;
  if (!isReady || !Device::IsOnline()) return ShowAlsoPlayOffline();
  ++EndScreenCounter;
  if (isOffer && !SpecialOfferHandler::CanShowSpecialOfferInEndScreen()) return ShowAlsoPlayOffline();

  m_alsoPlayPanel->SetActive(false);
  if (isGame) ShowAlsoPlay();
  if (isOffer) endScreenOffer->SelectOfferSequence();
  if (CurrentPromo == NO_ADS_PROMOTION) endScreenOffer->ShowRemoveAd();
  if (CurrentPromo == MP_PROMOTION) Events::LogEndscreenPromotions("shown", MP_PROMOTION);
}

void AlsoPlayManager::ShowAlsoPlay() {
  const std::vector<PromotedGame> games = PromotedGames::All();
  if (games.empty()) return ShowAlsoPlayOffline();
  if (AlsoPlayCounter >= games.size()) AlsoPlayCounter = 0;
  Show(games[AlsoPlayCounter++]);
}

void AlsoPlayManager::ShowAlsoPlayPromotion(const std::string& obtainedAlsoPlayID) {
  for (const PromotedGame& game : PromotedGames::All())
    if (game.campaign == obtainedAlsoPlayID) return Show(game);
}

void AlsoPlayManager::ShowAlsoPlayOffline() {
  AlsoPlayCounter = 0;
  Show(PromotedGames::Offline());
}

void AlsoPlayManager::Show(const PromotedGame& game) {
  game_ = game;
  m_alsoPlayPanel->SetActive(true);
  m_alsoPlayRawImage->Show(game.picture);
  Events::AlsoPlayEndscreen("shown", game.campaign);
  Events::DisplayPromotions("shown", game.campaign, WordFor(GameScreen::endscreen));
}

void AlsoPlayManager::openPromotedApp() {
  Events::AlsoPlayEndscreen("tap", game_.campaign);
  Events::TapPromotions(GameAction::tap, game_.campaign, WordFor(GameScreen::endscreen));
  PromotedGames::OpenLink(game_.click_url);
}
