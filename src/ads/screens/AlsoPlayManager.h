#pragma once

#include <string>

#include "ads/offers/PromotedGames.h"
#include "ads/screens/PromotionCorners.h"
#include "ads/screens/StoredPicture.h"

// Decides what the result screen promotes after each level: another game, an offer, the end of ads. As the
// game is tuned, the streak of videos has that place.
class AlsoPlayManager final : public Component {
 public:
  static inline Ref<AlsoPlayManager> instance;

  Ref<Node> m_alsoPlayPanel;
  Ref<StoredPicture> m_alsoPlayRawImage;
  Ref<EndScreenOffer> endScreenOffer;
  FIELDS(m_alsoPlayPanel, m_alsoPlayRawImage, endScreenOffer, HandleDisplayedPromo, ShowOtherPromotion,
         ShowAlsoPlayPromotion, HideAlsoPlayPromotion, openPromotedApp)

  void HandleDisplayedPromo();
  // "alsoplay", "iap", "no_ads" or "multiplayer".
  void ShowOtherPromotion(const std::string& CurrentPromo);
  // The game of that campaign, whoever's turn it is.
  void ShowAlsoPlayPromotion(const std::string& obtainedAlsoPlayID);
  void HideAlsoPlayPromotion() { m_alsoPlayPanel->SetActive(false); }
  void openPromotedApp();

 protected:
  void OnCreate() override { instance = *this; }
  void OnStart() override;

 private:
  void ShowAlsoPlay();
  void ShowAlsoPlayOffline();
  void Show(const PromotedGame& game);

  PromotedGame game_;
};
