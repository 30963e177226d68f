#pragma once

#include <optional>
#include <string>
#include <vector>

#include "analytics/ZelqFireBaseEvents.h"

namespace Zelq::SpecialOffer {
struct OfferPack;
}
namespace Zelq {
struct RecommendationList;
}

// Offers that come to the player, recommendations, and the makers' other games.
namespace ZelqFireBaseEvents {

// The carousel's page, counted from 1; none while it is closed.
inline std::optional<int> CarouselPage;

// ---- Offers
void UpsellPopup(std::string_view actionType, std::string_view promotionType, std::string_view currentIAPName,
                 std::string_view imageLink, int appearanceCounter);
void LogSpecialOffersDisplay(std::string_view action, int pageNumber, std::string_view source,
                             const Zelq::SpecialOffer::OfferPack& offer);
inline void FloatingButtonTapped() { Send("upsell_popup_shown", {{"source", "float_button"}}); }
// A pack in the pause. The newer modes don't tell it.
void PauseScreenPromotions(std::string_view productId);

// ---- Other games
void DisplayMoreGames(GameAction action, std::string_view buttonName,
                      const std::vector<std::string>& campaign, std::string_view source);
void DisplayPromotions(std::string_view action, std::string_view campaign, std::string_view source);
void TapPromotions(GameAction action, std::string_view campaign, std::string_view source);
// A page of the carousel.
void LogDisplayPromotions(std::string_view action, std::string_view source, std::string_view campaignType,
                          std::string_view campaign);
void LogTapPromotions(std::string_view action, std::string_view source, std::string_view campaignType,
                      std::string_view campaign);
// The newer modes don't tell these two.
void AlsoPlayEndscreen(std::string_view action, std::string_view campaign);
void CrossPromotion(int slot, std::string_view imageUrl);
// The game that the result screen shows.
void PromoClicked(std::string_view imageUrl);

// ---- Recommendations. Positions count from 1; 0: of the whole popup
void TriggerModeUpsellPopup(GameAction action, const std::vector<Zelq::RecommendationList>& data,
                            int buttonPos, std::string buttonName);

}  // namespace ZelqFireBaseEvents
