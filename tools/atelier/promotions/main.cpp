#include <functional>

#include "draw/Encoding.h"
#include "posters/Cast.h"
#include "posters/Poster.h"
#include "skin/Lettering.h"
#include "skin/Style.h"
#include "work/Files.h"
#include "work/Maker.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

// ---- Each game's emblem, about 300 wide around the origin

Drawing DrawCupcake(Colour cream, Colour paper) {
  const Path cup = Polygon({{-104, 14}, {104, 14}, {76, 146}, {-76, 146}});
  Drawing drawing = DropShadow(cup, "#5a1838", 0.5, 9, 8) + Stroke(cup, Dark(paper, 0.2), 12) +
                    Fill(cup, Downward(14, 146, Light(paper, 0.3), paper));
  for (int i = -2; i <= 2; ++i)
    drawing += Stroke(Polyline({{i * 38.0, 30}, {i * 28.0, 140}}), white, 7, 0.45);
  for (const auto& [y, half] : {std::pair{-4.0, 124.0}, {-52.0, 94.0}, {-94.0, 58.0}}) {
    const Path swirl = Rectangle(-half, y - 34, half * 2, 68, 34);
    drawing += DropShadow(swirl, Dark(cream, 0.5), 0.45) +
               Fill(swirl, Downward(y - 34, y + 34, Light(cream, 0.65), cream));
  }
  for (const auto& [at, colour] : {std::pair<Point, Colour>{{-80, 6}, "#ffd34f"},
                                   {{-24, 14}, "#6fc7f0"},
                                   {{34, 8}, white},
                                   {{86, 2}, "#8fdc9a"},
                                   {{-48, -42}, "#b48cf0"},
                                   {{14, -38}, "#ffd34f"},
                                   {{60, -50}, "#6fc7f0"}})
    drawing += Fill(Ellipse(at, 11, 5, at.x * 3), colour);
  return drawing + Fill(Circle({4, -142}, 27), Downward(-169, -115, "#ff6b7d", "#c81e45")) +
         Fill(Ellipse({-5, -152}, 9, 6, -30), white, 0.8);
}

Drawing DrawCupcakes() { return DrawCupcake("#ff8fb3", "#58c2b0"); }

Drawing DrawLetterStones() {
  Drawing drawing;
  for (const auto& [letter, at] : {std::pair<const char*, Point>{"L", {-68, -68}},
                                   {"O", {70, -60}},
                                   {"O", {-64, 70}},
                                   {"M", {72, 76}}}) {
    const Path stone = Rectangle(-62, -62, 124, 124, 28);
    drawing += (DropShadow(stone, "#1d3a2a", 0.55, 7, 7) + Fill(stone, "#d9a760").Moved({0, 7}) +
                Fill(stone, Downward(-62, 62, "#fffaf0", "#ffe3ae")) +
                Fill(Letters(letter, {"Quicksand", 96}, {0, 34}), "#7a4510"))
                   .Placed(Move(at) * Turn((at.x + at.y / 2) / 14));
  }
  return drawing;
}

Drawing DrawMagnifier() {
  const Path lens = Circle({-24, -24}, 104), handle = Polyline({{56, 56}, {132, 132}});
  return Stroke(handle, "#7a2f55", 40) + Stroke(handle, "#c4578a", 24) + Fill(lens, "#e8f6ff", 0.75) +
         Fill(Heart({-24, -20}, 56), Downward(-80, 40, "#ff9db8", "#e0407a")) + Stroke(lens, "#b9812c", 30) +
         Stroke(lens, Downward(-130, 80, "#fff0b8", "#f0b84a"), 20);
}

struct Game {
  const char *campaign, *first, *second;  // the two words of its name
  const char* place;
  Colour colour;
  Look Cast::*model;
  Drawing (*emblem)();
};

constexpr Game games[] = {
    {"cupcake_lane", "Cupcake", "Lane", "cafe-terrace", "#d6507e", &Cast::picnic, DrawCupcakes},
    {"letter_loom", "Letter", "Loom", "greenhouse", "#27897c", &Cast::garden, DrawLetterStones},
    {"twin_boutique", "Twin", "Boutique", "boutique", "#7a3fb0", &Cast::twin, DrawMagnifier},
};

// ---- Its pictures

Drawing DrawWords(const std::string& words, double size, Point middle, Colour colour) {
  const Path letters = Letters(words, {"Noto Serif Display", size, true}, middle);
  const Box box = letters.Bounds();
  return Soft(letters, "#3a122a", 9, 0.6).Moved({0, 9}) + Stroke(letters, Dark(colour, 0.45), size / 5.5) +
         Stroke(letters, white, size / 30) + Fill(letters, Downward(box.top, box.bottom, white, "#ffe3a0"));
}

Drawing Emblem(const Game& game, Point middle, double scale, double turn) {
  return game.emblem().Placed(Move(middle) * Turn(turn) * Scale(scale));
}

Picture MakeWide(const Game& game) {
  Picture picture = MakePoster(
      {game.campaign, game.place, game.colour, {{People().*game.model, {856, 66}, 0.86}}}, PosterForm::Card);
  Draw(picture, Emblem(game, {690, 384}, 0.72, -8) + DrawWords(game.first, 108, {290, 226}, game.colour) +
                    DrawWords(game.second, 108, {330, 330}, game.colour));
  return picture;
}

Picture MakePage(const Game& game) {
  Picture picture = MakePoster(
      {game.campaign, game.place, game.colour, {{People().*game.model, {458, 70}, 1.1}}}, PosterForm::Page);
  Draw(picture, Emblem(game, {200, 620}, 1, -9) + Emblem(game, {730, 650}, 0.8, 10) +
                    DrawWords(std::string(game.first) + " " + game.second, 104, {458, 890}, game.colour));
  return picture;
}

Picture MakeCreative(const Game& game) {
  Picture picture(0, 0, 192, 192);
  const Path tile = Rectangle(8, 6, 176, 176, 46);
  Draw(picture, DropShadow(tile, "#3a122a", 0.5, 3, 3) +
                    Fill(tile, Downward(6, 182, Light(game.colour, 0.55), game.colour)) +
                    Emblem(game, {96, 96}, 0.46, 0) + Stroke(tile, white, 6));
  return picture;
}

// ---- Those that belong to no game

Picture MakeFollowPage() {
  Picture picture = MakePoster({"follow_us",
                                "studio",
                                "#b8327c",
                                {{People().city, {458, 70}, 1.1}},
                                {{"heart", {170, 560}, 190, -14},
                                 {"heart", {750, 470}, 130, 12},
                                 {"heart", {720, 670}, 200, 10},
                                 {"heart", {130, 350}, 100, -8}}},
                               PosterForm::Page);
  Draw(picture, DrawWords("#Styling", 124, {458, 890}, "#b8327c"));
  return picture;
}

Picture MakePlainPage() {
  return MakePoster({"offer-page",
                     "party",
                     "#8a1f6c",
                     {},
                     {{"glow", {458, 460}, 760},
                      {"gift-rose", {240, 590}, 280, -8},
                      {"gift-lilac", {690, 590}, 280, 8},
                      {"gift-gold-open", {458, 480}, 460}}},
                    PosterForm::Page);
}

// Of the recommendations: there is room for a title and a button at their left.
std::vector<Poster> Banners() {
  const Cast& cast = People();
  return {
      {"voting", "beach", "#3f7fd0", {{cast.modest, {700, 92}, 0.78}, {cast.boho, {856, 66}, 0.86}}},
      {"voting-event", "premiere", "#b8325c", {{cast.gala, {810, 66}, 0.86}}},
      {"word-connect",
       "library",
       "#3f8a5a",
       {{cast.office, {836, 66}, 0.86}},
       {{"stones", {600, 430}, 380, -4}}},
      {"spot-the-difference",
       "museum",
       "#c77a4a",
       {{cast.paris, {700, 86}, 0.8}, {cast.twin, {870, 86}, 0.8}}},
      {"wheel",
       "funfair",
       "#7a3fb0",
       {{cast.weekend, {846, 66}, 0.86}},
       {{"coins-many", {660, 400}, 220}, {"diamonds-few", {540, 440}, 120}}},
  };
}

void MakeAll(const fs::path& art) {
  const fs::path app = art / "promotions", server = art / "content" / "promotions";
  fs::create_directories(app);
  fs::create_directories(server);
  const auto save = [](const Picture& picture, const fs::path& file) {
    WriteIfChanged(file, EncodeWebp(picture));
  };
  std::vector<std::function<void()>> work{[&] { save(MakeFollowPage(), server / "follow_us-page.webp"); },
                                          [&] { save(MakePlainPage(), app / "offer-page.webp"); }};
  for (const Poster& banner : Banners())
    work.push_back([&, banner] {
      save(MakePoster(banner, PosterForm::Card), app / (std::string(banner.name) + ".webp"));
    });
  for (const Game& game : games) {
    work.push_back([&, name = std::string(game.campaign)] {
      const Picture wide = MakeWide(game);
      save(wide, app / (name + ".webp"));
      save(wide, server / (name + ".webp"));
      save(Resized(wide, 780, 402), server / (name + "-small.webp"));
      save(MakePage(game), server / (name + "-page.webp"));
      SavePng(MakeCreative(game), server / (name + "-creative.png"));
    });
  }
  InParallel(work.size(), [&](size_t i) { work[i](); });
  SavePng(MakeCreative(games[0]), app / "cupcake_lane-creative.png");
}

}  // namespace

int main(int argc, char** argv) {
  return RunMaker(argc, argv, "the pictures of the other games, for the app and for the content server",
                  MakeAll);
}
