/*
 * Answers any question to the promotions service with the same fixed games, told twice in one
 * reply: under "more_games" by place and under "ingame_multi_promo" by number, each with a picture
 * of its own.
 */
#include "base/Json.h"
#include "platform/BuiltInServer.h"
#include "platform/web/WebServices.h"

namespace {

struct Promotion {
  const char *place, *number, *campaign;
};
constexpr Promotion promotions[] = {
    {"one", "1", "cupcake_lane"}, {"two", "2", "letter_loom"}, {"three", "3", "twin_boutique"}};

// The campaign names both the picture and the store page: "cupcake_lane" with "-small.webp" gives
// the file "cupcake_lane-small.webp", which has to exist under the content service's promotions.
Json Entry(const Promotion& promotion, const char* picture) {
  const std::string campaign = promotion.campaign;
  return Json::Members{{"image_url", "https://content.styling.example/promotions/" + campaign + picture},
                       {"click_url", "https://store.styling.example/apps/" + campaign},
                       {"campaign", campaign}};
}

// The same games for the list and for the changing creatives.
WebReply Tell(const WebQuestion&) {
  Json moreGames, creatives;
  for (const Promotion& each : promotions) {
    moreGames.Set(each.place, Entry(each, "-small.webp"));
    creatives.Set(each.number, Entry(each, "-creative.png"));
  }
  const Json result = Json::Members{{"more_games", moreGames}, {"ingame_multi_promo", creatives}};
  return {200, Json(Json::Members{{"result", result}}).Write()};
}

}  // namespace

void WebServices::ServePromotions() {
  BuiltInServer::Serve("promotions", "https://promotions.styling.example/", Tell);
}
