#include "posters/Posters.h"

#include <fstream>

#include "draw/Encoding.h"
#include "posters/Poster.h"
#include "skin/Skin.h"
#include "skin/Style.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

const Look gala{
    .name = "gala", .model = "exotic_a", .items = {"gown_crimson", "ruby_chain", "ear_ruby"}, .lips = "red"};
const Look princess{
    .name = "princess", .model = "brdxl_a", .items = {"gown_blush", "tiara", "ear_pearl", "pearls"}};
const Look midnight{.name = "midnight", .model = "fg_a", .items = {"gown_midnight", "tiara", "ear_pearl"}};
const Look garden{.name = "garden", .model = "brd_a", .items = {"dress_sun", "flower_crown", "ear_pearl"}};
const Look paris{.name = "paris", .model = "fg_a", .items = {"jeans_slim", "trench", "beret", "tote"}};
const Look office{.name = "office",
                  .model = "brd_a",
                  .items = {"trousers_navy", "blazer_pink", "glasses_round", "ear_pearl"},
                  .hair = "bob"};
const Look modest{.name = "modest", .model = "brm_a", .items = {"dress_teal", "hijab_rose"}};
const Look velvet{.name = "velvet", .model = "brm_a", .items = {"dress_gold", "ear_hoop", "choker"}};
const Look picnic{.name = "picnic", .model = "bms_a", .items = {"dress_gingham", "hat_straw", "ear_pearl"}};
const Look weekend{.name = "weekend", .model = "male_a", .items = {"tee_stripe", "jeans_slim"}};
const Look boho{.name = "boho", .model = "exotic_a", .items = {"dress_boho", "ear_hoop", "bangles"}};
const Look city{.name = "city",
                .model = "bms_a",
                .items = {"leather_jacket", "skirt_leather", "ear_hoop"},
                .lips = "red"};

const Look weekendParis{
    .name = "paris", .model = "fg_a", .items = {"jeans_slim", "trench", "tote", "sunglasses", "hat_straw"}};

const Poster& Splash() {
  static const Poster splash{
      "title",
      "runway",
      rose,
      {{gala, {250, 800}, 0.84}, {velvet, {840, 800}, 0.84}, {princess, {545, 730}, 0.98}},
      {{"twinkle", {120, 980}, 90},
       {"twinkle", {960, 1240}, 120},
       {"twinkle", {330, 700}, 70},
       {"twinkle", {760, 690}, 100}}};
  return splash;
}

const std::vector<Poster>& Cards() {
  static const std::vector<Poster> cards{
      {"single-player", "boutique", "#ee6a8f", {{garden, {800, 66}, 0.86}}},
      {"multiplayer", "runway", "#7a3fc0", {{city, {690, 92}, 0.78}, {midnight, {866, 66}, 0.86}}},
      {"superstar-studio", "premiere", "#8a1f4c", {{gala, {810, 66}, 0.86}}},
      {"special-event", "cherry-park", "#2f9a8c", {{picnic, {800, 66}, 0.86}}},
      {"special-challenge", "market", "#e0703a", {{velvet, {810, 66}, 0.86}}},
      {"voting", "beach", "#3f7fd0", {{modest, {690, 92}, 0.78}, {boho, {866, 66}, 0.86}}},
      {"word-connect", "library", "#3f8a5a", {{office, {810, 66}, 0.86}}, {{"stones", {380, 420}, 420, -4}}},
      {"spot-the-difference", "museum", "#c77a4a", {{paris, {700, 86}, 0.8}, {weekendParis, {870, 86}, 0.8}}},
      {"free-rewards",
       "party",
       "#a03a94",
       {},
       {{"gift-gold", {650, 350}, 210, -8},
        {"gift-rose", {880, 340}, 230, 8},
        {"gift-lilac-open", {770, 310}, 270},
        {"coins-few", {560, 420}, 130},
        {"diamonds-few", {960, 440}, 110}}},
      {"more-games", "funfair", "#5a4ac0", {{weekend, {810, 70}, 0.86}}},
      {"store-welcome",
       "ballroom",
       "#a8324f",
       {{princess, {840, 66}, 0.86}},
       {{"coins-many", {580, 390}, 230}, {"diamonds-few", {700, 430}, 150}}},
      {"store-coins",
       "desert",
       "#d9812f",
       {},
       {{"coins-many", {800, 300}, 400}, {"coins-few", {560, 410}, 190}}},
      {"store-diamonds",
       "aquarium",
       "#2f6fc8",
       {},
       {{"diamonds-many", {800, 300}, 400}, {"diamonds-few", {560, 410}, 190}}},
      {"store-tickets",
       "theatre",
       "#b8284c",
       {},
       {{"tickets-many", {800, 300}, 400}, {"tickets-few", {560, 410}, 190}}},
      {"store-vip",
       "castle-hall",
       "#5a3f9a",
       {{midnight, {840, 66}, 0.86}},
       {{"gift-gold", {620, 390}, 190, -6}, {"diamonds-few", {500, 430}, 120}}},
  };
  return cards;
}

struct Opponent {
  Look look;
  Colour colour;
};

const std::vector<Opponent>& Opponents() {
  static const std::vector<Opponent> opponents{
      {garden, "#ffb3c5"}, {city, "#c9b1f4"},     {paris, "#a9d4ee"},   {velvet, "#ffd98f"},
      {gala, "#f7a6a6"},   {princess, "#f9c6dc"}, {weekend, "#a9dcc6"}, {modest, "#c9e3b8"},
      {office, "#f0c9b0"}, {midnight, "#aab4f0"}, {picnic, "#ffe0a8"},  {boho, "#f3bfa0"},
  };
  return opponents;
}

}  // namespace

void MakePosters(const Order& order) {
  fs::path folder = order.folder / "posters";
  fs::create_directories(folder);
  std::vector<std::function<void()>> work{[&] {
    SavePng(Render(DrawHeadline(), {0, 0, headlineWidth, headlineHeight}), folder / "headline.png");
  }};
  SkinPictures framed;
  auto add = [&](const std::string& name, const std::function<Picture()>& make) {
    if (!order.Wants(name)) return;
    work.push_back([=] { std::ofstream(folder / (name + ".webp"), std::ios::binary) << EncodeWebp(make()); });
  };
  add("title", [] { return MakeSplash(Splash()); });
  for (const Poster& poster : Cards()) {
    std::string name = poster.name;
    add(name, [&] { return MakePoster(poster, PosterForm::Card); });
    framed.push_back({.name = name, .shadow = shadowRoom});
    if (name.starts_with("store") || poster.guests.empty()) continue;
    add(name + "-tile", [&] { return MakePoster(poster, PosterForm::Tile); });
    framed.push_back({.name = name + "-tile", .shadow = shadowRoom});
    add(name + "-header", [&] { return MakePoster(poster, PosterForm::Header); });
  }
  for (size_t i = 0; i < Opponents().size(); ++i)
    add("opponent-" + std::to_string(i + 1),
        [&, i] { return MakePortrait(Opponents()[i].look, Opponents()[i].colour); });
  WriteMeasures(framed, folder / "sprites.json");
  InParallel(work.size(), [&](size_t i) { work[i](); });
}
