#include "posters/Posters.h"

#include <fstream>

#include "draw/Encoding.h"
#include "posters/Poster.h"
#include "skin/Skin.h"
#include "skin/Style.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

// The guests, each in one of her or his ten looks.
Look Gala() { return Dressed(ModelNamed("exotic_a"), 0); }
Look Princess() { return Dressed(ModelNamed("brdxl_a"), 0); }
Look Midnight() { return Dressed(ModelNamed("bms_a"), 0); }
Look Garden() { return Dressed(ModelNamed("brd_a"), 0); }
Look Paris() { return Dressed(ModelNamed("fg_a"), 1); }
Look Office() { return Dressed(ModelNamed("brd_a"), 1); }
Look Modest() { return Dressed(ModelNamed("brm_a"), 0); }
Look Velvet() { return Dressed(ModelNamed("brm_a"), 1); }
Look Picnic() { return Dressed(ModelNamed("fg_a"), 0); }
Look Weekend() { return Dressed(ModelNamed("male_a"), 0); }
Look Boho() { return Dressed(ModelNamed("exotic_a"), 1); }
Look City() { return Dressed(ModelNamed("mob_a"), 0); }
Look WeekendParis() { return Dressed(ModelNamed("fg_a"), 1); }

const Poster& Splash() {
  static const Poster splash{
      "title",
      "runway",
      rose,
      {{Gala(), {250, 800}, 0.84}, {Velvet(), {840, 800}, 0.84}, {Princess(), {545, 730}, 0.98}},
      {{"twinkle", {120, 980}, 90},
       {"twinkle", {960, 1240}, 120},
       {"twinkle", {330, 700}, 70},
       {"twinkle", {760, 690}, 100}}};
  return splash;
}

const std::vector<Poster>& Cards() {
  static const std::vector<Poster> cards{
      {"single-player", "boutique", "#ee6a8f", {{Garden(), {800, 66}, 0.86}}},
      {"multiplayer", "runway", "#7a3fc0", {{City(), {690, 92}, 0.78}, {Midnight(), {866, 66}, 0.86}}},
      {"superstar-studio", "premiere", "#8a1f4c", {{Gala(), {810, 66}, 0.86}}},
      {"special-event", "cherry-park", "#2f9a8c", {{Picnic(), {800, 66}, 0.86}}},
      {"special-challenge", "market", "#e0703a", {{Velvet(), {810, 66}, 0.86}}},
      {"voting", "beach", "#3f7fd0", {{Modest(), {690, 92}, 0.78}, {Boho(), {866, 66}, 0.86}}},
      {"word-connect", "library", "#3f8a5a", {{Office(), {810, 66}, 0.86}}, {{"stones", {380, 420}, 420, -4}}},
      {"spot-the-difference", "museum", "#c77a4a", {{Paris(), {700, 86}, 0.8}, {WeekendParis(), {870, 86}, 0.8}}},
      {"free-rewards",
       "party",
       "#a03a94",
       {},
       {{"gift-gold", {650, 350}, 210, -8},
        {"gift-rose", {880, 340}, 230, 8},
        {"gift-lilac-open", {770, 310}, 270},
        {"coins-few", {560, 420}, 130},
        {"diamonds-few", {960, 440}, 110}}},
      {"more-games", "funfair", "#5a4ac0", {{Weekend(), {810, 70}, 0.86}}},
      {"store-welcome",
       "ballroom",
       "#a8324f",
       {{Princess(), {840, 66}, 0.86}},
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
       {{Midnight(), {840, 66}, 0.86}},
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
      {Garden(), "#ffb3c5"}, {City(), "#c9b1f4"},     {Paris(), "#a9d4ee"},   {Velvet(), "#ffd98f"},
      {Gala(), "#f7a6a6"},   {Princess(), "#f9c6dc"}, {Weekend(), "#a9dcc6"}, {Modest(), "#c9e3b8"},
      {Office(), "#f0c9b0"}, {Midnight(), "#aab4f0"}, {Picnic(), "#ffe0a8"},  {Boho(), "#f3bfa0"},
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
