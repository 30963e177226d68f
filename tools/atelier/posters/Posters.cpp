#include "posters/Posters.h"

#include "draw/Encoding.h"
#include "posters/Cast.h"
#include "posters/Offers.h"
#include "posters/Poster.h"
#include "skin/Skin.h"
#include "skin/Style.h"
#include "work/Files.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

const Poster& Splash() {
  static const Poster splash{"title",
                             "runway",
                             rose,
                             {{People().gala, {250, 800}, 0.84},
                              {People().velvet, {840, 800}, 0.84},
                              {People().princess, {545, 730}, 0.98}},
                             {{"twinkle", {120, 980}, 90},
                              {"twinkle", {960, 1240}, 120},
                              {"twinkle", {330, 700}, 70},
                              {"twinkle", {760, 690}, 100}}};
  return splash;
}

const std::vector<Poster>& Cards() {
  static const std::vector<Poster> cards{
      {"single-player", "boutique", "#d6336c", {{People().garden, {800, 66}, 0.86}}},
      {"multiplayer",
       "runway",
       "#7a3fc0",
       {{People().city, {690, 92}, 0.78}, {People().midnight, {866, 66}, 0.86}}},
      {"superstar-studio", "premiere", "#8a1f4c", {{People().gala, {810, 66}, 0.86}}},
      {"special-event", "cherry-park", "#2f9a8c", {{People().picnic, {800, 66}, 0.86}}},
      {"special-challenge", "market", "#c2500f", {{People().velvet, {810, 66}, 0.86}}},
      {"voting", "beach", "#3f7fd0", {{People().modest, {690, 92}, 0.78}, {People().boho, {866, 66}, 0.86}}},
      {"word-connect",
       "library",
       "#3f8a5a",
       {{People().office, {810, 66}, 0.86}},
       {{"stones", {380, 420}, 420, -4}}},
      {"spot-the-difference",
       "museum",
       "#a85524",
       {{People().paris, {700, 86}, 0.8}, {People().twin, {870, 86}, 0.8}}},
      {"free-rewards",
       "party",
       "#a03a94",
       {},
       {{"gift-gold", {650, 350}, 210, -8},
        {"gift-rose", {880, 340}, 230, 8},
        {"gift-lilac-open", {770, 310}, 270},
        {"coins-few", {560, 420}, 130},
        {"diamonds-few", {960, 440}, 110}}},
      {"more-games", "funfair", "#5a4ac0", {{People().weekend, {810, 70}, 0.86}}},
  };
  return cards;
}

struct Opponent {
  Look look;
  Colour colour;
};

const std::vector<Opponent>& Opponents() {
  static const std::vector<Opponent> opponents = [] {
    std::vector<Opponent> all{
        {People().garden, "#ffb3c5"},   {People().city, "#c9b1f4"},   {People().paris, "#a9d4ee"},
        {People().velvet, "#ffd98f"},   {People().gala, "#f7a6a6"},   {People().princess, "#f9c6dc"},
        {People().weekend, "#a9dcc6"},  {People().modest, "#c9e3b8"}, {People().office, "#f0c9b0"},
        {People().midnight, "#aab4f0"}, {People().picnic, "#ffe0a8"}, {People().boho, "#f3bfa0"},
    };
    const size_t colours = all.size();
    for (const Look& look : Rivals()) all.push_back({look, all[all.size() % colours].colour});
    return all;
  }();
  return opponents;
}

void Save(const Picture& picture, const fs::path& file) { WriteIfChanged(file, EncodeWebp(picture)); }

}  // namespace

void MakePosters(const Order& order) {
  fs::path folder = order.folder / "posters";
  fs::create_directories(folder);
  fs::create_directories(order.folder / offersOnServer);
  std::vector<std::function<void()>> work{[&] {
    SavePng(Render(DrawHeadline(), {0, 0, headlineWidth, headlineHeight}), folder / "headline.png");
  }};
  SkinPictures framed;
  auto add = [&](const std::string& name, const std::function<Picture()>& make) {
    if (!order.Wants(name)) return;
    work.push_back([=] { Save(make(), folder / (name + ".webp")); });
  };
  add("title", [] { return MakeSplash(Splash()); });
  for (const Poster& poster : Cards()) {
    std::string name = poster.name;
    add(name, [&] { return MakePoster(poster, PosterForm::Card); });
    framed.push_back({.name = name, .shadow = shadowRoom});
    add(name + "-tile", [&] { return MakePoster(poster, PosterForm::Tile); });
    framed.push_back({.name = name + "-tile", .shadow = shadowRoom});
    if (poster.guests.empty()) continue;
    add(name + "-header", [&] { return MakePoster(poster, PosterForm::Header); });
  }
  for (size_t i = 0; i < Opponents().size(); ++i)
    add("opponent-" + std::to_string(i + 1),
        [&, i] { return MakePortrait(Opponents()[i].look, Opponents()[i].colour); });
  for (const OfferPicture& each : OfferPictures())
    if (order.Wants(each.file.stem()))
      work.push_back([&order, each] { Save(each.make(), order.folder / each.file); });
  WriteMeasures(framed, folder / "sprites.json");
  InParallel(work.size(), [&](size_t i) { work[i](); });
}
