#include "base/Json.h"
#include "platform/BuiltInServer.h"
#include "platform/web/WebServices.h"

namespace {

struct Promotion {
  const char *place, *number, *campaign;
};
constexpr Promotion promotions[] = {{"one", "1", "cupcake_lane"}, {"two", "2", "word_garden"}};

Json Entry(const Promotion& promotion) {
  const std::string campaign = promotion.campaign;
  return Json::Members{{"image_url", "https://content.styling.example/promotions/" + campaign + ".png"},
                       {"click_url", "https://store.styling.example/apps/" + campaign},
                       {"campaign", campaign}};
}

// The same games for the list of two and for the changing creatives.
WebReply Tell(const WebQuestion&) {
  Json moreGames, creatives;
  for (const Promotion& each : promotions) {
    moreGames.Set(each.place, Entry(each));
    creatives.Set(each.number, Entry(each));
  }
  const Json result = Json::Members{{"more_games", moreGames}, {"ingame_multi_promo", creatives}};
  return {200, Json(Json::Members{{"result", result}}).Write()};
}

}  // namespace

void WebServices::ServePromotions() {
  BuiltInServer::Serve("promotions", "https://promotions.styling.example/", Tell);
}
