#include "posters/Offers.h"

#include "posters/Cast.h"
#include "posters/Poster.h"

namespace {

struct Offer {
  const char *name, *place;
  Colour colour;
  Look Cast::*model;
  const char *goods, *extra;  // pictures of the skin
};

constexpr Offer offers[] = {
    {"offers", "ballroom", "#b8325c", &Cast::princess, "coinpack4", "diamondpack1"},
    {"offers2", "sunset-beach", "#d8602f", &Cast::boho, "coinpack7", "diamondpack2"},
    {"offers3", "aquarium", "#2f62c0", &Cast::midnight, "diamondpack6", "coinpack1"},
    {"offers4", "party", "#8a1f4c", &Cast::gala, "coinpack6", "ticketpack2"},
    {"offers5", "rose-garden", "#27897c", &Cast::garden, "coinpack8", "diamondpack1"},
    {"offers6", "theatre", "#7a3fb0", &Cast::city, "diamondpack4", "ticketpack2"},
    {"offers7", "palace-garden", "#2c7598", &Cast::modest, "coinpack8", "diamondpack2"},
    {"offers8", "cherry-park", "#d6507e", &Cast::picnic, "coinpack3", "ticketpack1"},
    {"offers9", "rooftop", "#45459c", &Cast::paris, "diamondpack9", "coinpack3"},
    {"offers10", "castle-hall", "#5a3290", &Cast::velvet, "coinpack10", "diamondpack3"},
};

Poster StillLife(const Offer& offer) {
  return {offer.name,
          offer.place,
          offer.colour,
          {},
          {{"glow", {830, 330}, 380}, {offer.goods, {830, 350}, 370}, {offer.extra, {680, 420}, 200}}};
}

Poster WithModel(const Offer& offer) {
  return {offer.name,
          offer.place,
          offer.colour,
          {{People().*offer.model, {846, 66}, 0.86}},
          {{offer.goods, {690, 402}, 250}}};
}

Poster Page(const Offer& offer) {
  return {offer.name,
          offer.place,
          offer.colour,
          {{People().*offer.model, {458, 70}, 1.1}},
          {{offer.goods, {220, 580}, 400}, {offer.extra, {720, 620}, 320}}};
}

}  // namespace

std::vector<OfferPicture> OfferPictures() {
  std::vector<OfferPicture> pictures;
  for (const Offer& offer : offers) {
    const std::string name = offer.name, served = offersOnServer + ("/" + name);
    pictures.push_back(
        {"posters/" + name + ".webp", [&] { return MakePoster(StillLife(offer), PosterForm::Card); }});
    pictures.push_back(
        {served + "-store.webp", [&] { return MakePoster(WithModel(offer), PosterForm::Card); }});
    pictures.push_back({served + "-page.webp", [&] { return MakePoster(Page(offer), PosterForm::Page); }});
    pictures.push_back(
        {served + "-button.webp", [&] {
           return MakeStickers({{offer.goods, {200, 150}, 330}, {offer.extra, {84, 218}, 170}}, 360, 300);
         }});
  }
  return pictures;
}
