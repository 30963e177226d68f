/*
 * Draws the pictures of the free games' window: eight game entries, a wheel, a ring and the home
 * screen's tile, saved as WebP under games/. Entries() describes each game as a place, a colour,
 * guests and things, and PictureOf paints these from back to front before Trimmed rounds the
 * corners. The small Draw functions build their art around a point of their own and then place it,
 * so that the entries and the home tile can share them at different sizes. MakeEntries paints the
 * entries in parallel, each into a file of its own, and the rest one by one.
 */
#include "draw/Encoding.h"
#include "games/Makers.h"
#include "posters/Cast.h"
#include "posters/Poster.h"
#include "skin/Lettering.h"
#include "skin/Skin.h"
#include "skin/Style.h"
#include "work/Files.h"
#include "work/Workers.h"

namespace {

// Every position in Entries() counts in pixels of this size, so another width or height means
// placing all guests and things anew.
constexpr int width = 464, height = 320;

// A game's picture: somebody or something in front of a place.
struct Entry {
  const char* name;
  const char* place;
  Colour colour;
  std::vector<Guest> guests;
  Drawing things;
};

Drawing Stickers(const std::vector<Sticker>& stickers) {
  Drawing art;
  for (const Sticker& sticker : stickers) art += DrawSticker(sticker);
  return art;
}

Drawing DrawCard(const Slab& slab, Colour colour) {
  return DropShadow(Outline(slab), ink, .45) +
         Fill(Outline(slab), Downward(slab.y, slab.Bottom(), white, colour));
}

// Each sector is a triangle reaching out to `size`, well past the rim at .43 of it, and the circle
// then cuts them all round. They begin at 15 degrees, so that the middle of a sector, not a
// border, lies under the pointer at the top. Twelve is a multiple of the six colours, so the
// pattern closes without two equal neighbours.
Drawing DrawWheel(Point middle, double size) {
  constexpr Colour colours[] = {"#f67c9e", "#fff6ee", "#b79bf0", "#fff6ee", "#ffd070", "#fff6ee"};
  const double radius = size * .43;
  Drawing sectors;
  for (int i = 0; i < 12; ++i)
    sectors += Fill(Polygon({middle, middle + Polar(size, i * 30 + 15), middle + Polar(size, i * 30 + 45)}),
                    colours[i % std::size(colours)]);
  return sectors.Inside(Circle(middle, radius)) +
         Stickers({{"wheel-rim", middle, size},
                   {"wheel-hub", middle, size * .22},
                   {"wheel-pointer", middle - Point{0, radius * .92}, size * .2}});
}

Drawing DrawScratchCard(Point middle, double scale, double turn) {
  Drawing card = DrawCard({-170, -105, 340, 210, 26}, "#ffd98f");
  for (const double x : {-104, 0, 104})
    card += Fill(Outline({x - 47, -72, 94, 144, 16}), "#fff4f7") + DrawSticker({"diamond-large", {x, 0}, 82});
  const Path scratched = Ribbon({{-160, 50}, {-110, -40}, {-60, 36}, {-10, -30}, {30, 26}, {74, -8}}, 92);
  // The foil goes over the three diamonds, which show only where the ribbon is cut out of it. All
  // this is drawn about the card's middle at 0, 0, so scale and turn leave that point where Move
  // puts it.
  card += DrawSticker({"foil", {0, 0}, 320}).Inside(Outline({-153, -76, 306, 152, 18})).Outside(scratched);
  return card.Placed(Move(middle) * Turn(turn) * Scale(scale));
}

Drawing DrawLetters(const std::string& word, Point first) {
  Drawing art;
  for (size_t i = 0; i < word.size(); ++i) {
    // Even letters tilt by -6 degrees and sit 7 higher, odd ones the other way. Tiles 76 wide
    // follow each other every 80: "WORD" from x = 62 has its middles at 62, 142, 222 and 302. A
    // tile takes one char, so the word must be ASCII.
    const double swing = i % 2 ? 1 : -1;
    const Drawing tile = DrawCard({-38, -38, 76, 76, 18}, honeyMist) +
                         Fill(Letters({word[i]}, {"Quicksand", 60}, {0, 21}), ink);
    art += tile.Placed(Move(first + Point{i * 80.0, swing * 7}) * Turn(swing * 6));
  }
  return art;
}

Drawing DrawLens(Point middle, double radius) {
  // The handle comes before the rim, which covers its inner end. The light stroke of 11 on the
  // dark one of 18 leaves 3.5 dark on either side.
  const Path handle = Line({middle + Polar(radius, 50), middle + Polar(radius * 1.9, 50)});
  return Fill(Circle(middle, radius), white, .2) + Stroke(handle, ink, 24) +
         Stroke(Circle(middle, radius), Dark(honey), 18) + Stroke(Circle(middle, radius), Light(honey), 11);
}

Drawing DrawCalendar(Point middle) {
  const Slab sheet{-130, -120, 260, 240, 26};
  Drawing art = DrawCard(sheet, roseMist) + Fill(Rectangle(-130, -120, 260, 58), rose).Inside(Outline(sheet));
  for (const double x : {-70, 70}) art += Stroke(Line({{x, -134}, {x, -102}}), honey, 14);
  // Three columns at x = -78, 0 and 78, in two rows. Day 4, for one, gets 4 % 3 * 78 - 78 = 0 and
  // the lower row, and a star, as only days 0 to 3 are done.
  for (int day = 0; day < 6; ++day)
    art += DrawSticker({day < 4 ? "mark-done" : "star", {day % 3 * 78.0 - 78, day < 3 ? -12.0 : 66.0}, 62});
  return art.Placed(Move(middle) * Turn(-6));
}

Drawing DrawScreen(Point middle) {
  const Drawing art = DrawCard({-140, -96, 280, 192, 30}, lilacMist) +
                      Fill(Outline({-124, -80, 248, 160, 18}), Downward(-80, 80, "#b79bf0", "#7a55cf")) +
                      DrawSticker({"icon-play", {0, 0}, 120});
  return art.Placed(Move(middle) * Turn(4));
}

std::vector<Entry> Entries() {
  const Cast& cast = People();
  const Drawing glints = Stickers({{"twinkle", {56, 60}, 60}, {"twinkle", {410, 74}, 76}});
  return {
      {"word_connect", "library", "#3f8a5a", {{cast.office, {340, 26}, .74}}, DrawLetters("WORD", {62, 246})},
      {"spot_the_difference",
       "museum",
       "#c77a4a",
       {{cast.paris, {130, 62}, .7}, {cast.twin, {330, 62}, .7}},
       DrawLens({330, 84}, 72)},
      {"spin_wheel",
       "funfair",
       "#7a3fc0",
       {},
       DrawWheel({232, 196}, 370) + glints +
           Stickers({{"coins-few", {64, 268}, 130}, {"diamonds-few", {406, 274}, 110}})},
      {"scratch_card",
       "neon-street",
       "#d8466e",
       {},
       DrawScratchCard({228, 156}, 1.08, -7) + glints + Stickers({{"coin-large", {384, 246}, 104, 14}})},
      {"special_gift",
       "party",
       "#a03a94",
       {},
       glints + Stickers({{"gift-mint", {106, 224}, 160, -9},
                          {"gift-gold", {362, 224}, 160, 9},
                          {"gift-rose", {232, 176}, 260}})},
      {"daily_reward",
       "cherry-park",
       "#2f9a8c",
       {},
       DrawCalendar({200, 172}) + glints + Stickers({{"gift-lilac", {366, 228}, 170, 8}})},
      {"play_and_earn",
       "rooftop",
       "#e0703a",
       {},
       DrawScreen({216, 146}) +
           Stickers({{"coins-many", {356, 246}, 190}, {"diamonds-few", {84, 262}, 116}})},
      {"vote_n_win",
       "beach",
       "#3f7fd0",
       {{cast.modest, {112, 40}, .7}, {cast.boho, {352, 40}, .7}},
       Stickers({{"heart", {232, 220}, 124, -6}})}};
}

// Leaves what lies inside the shape.
Picture Trimmed(Picture picture, const Path& shape) {
  Picture mask(0, 0, picture.width, picture.height);
  Draw(mask, Fill(shape, white));
  for (size_t i = 0; i < mask.pixels.size(); ++i) {
    const uint32_t share = mask.pixels[i] >> 24, pixel = picture.pixels[i];
    // Scales two channels at a time, and alpha along with the colours, so that they keep their
    // proportion. With share + 1 a full share of 255 multiplies by 256 and changes nothing, and a
    // share of 0 leaves 0; at 128 a channel of 200 becomes 200 * 129 >> 8 = 100.
    picture.pixels[i] = ((pixel & 0xff00ff) * (share + 1) >> 8 & 0xff00ff) |
                        ((pixel >> 8 & 0xff00ff) * (share + 1) & 0xff00ff00);
  }
  return picture;
}

Picture PictureOf(const Entry& entry) {
  constexpr Point middle{width / 2.0, height / 2.0};
  Picture picture = PartOf(entry.place, 700, width, height);
  // The tint mutes the place only, because guests and things come after it. The glow's radius of
  // 260 ends short of the corners, which are about 282 away.
  Draw(picture, Fill(Rectangle(0, 0, width, height), entry.colour, .5) +
                    Fill(Circle(middle, 260), Glow(middle, 260, "#fff6e6", .7)));
  for (const Guest& guest : entry.guests) Lay(picture, CutOut(guest, width, height));
  Draw(picture, entry.things);
  return Trimmed(picture, Outline({0, 0, width, height, 36}));
}

// White, so that the game can colour it; its dark edge sets it off from any ground.
Picture MakeRing() {
  // The white stroke reaches out to 112 + 7 = 119, which leaves 9 pixels of the 256 wide picture
  // for the dark edge.
  const Path ring = Circle({128, 128}, 112);
  Picture picture(0, 0, 256, 256);
  Draw(picture, SoftStroke(ring, black, 19, 3, .6) + Stroke(ring, white, 14));
  return picture;
}

Picture MakeHomeTile() {
  Picture tile = MakePoster({"", "funfair", "#5a4ac0"}, PosterForm::Tile);
  Draw(tile,
       DrawWheel({258, 246}, 410) + DrawScratchCard({352, 420}, .66, 9) + DrawLetters("WIN", {80, 440}));
  return tile;
}

}  // namespace

void MakeEntries(const std::filesystem::path& art) {
  const auto save = [&](const std::string& name, const Picture& picture) {
    WriteIfChanged(art / "games" / (name + ".webp"), EncodeWebp(picture));
  };
  const std::vector<Entry> entries = Entries();
  InParallel(entries.size(), [&](size_t i) { save(entries[i].name, PictureOf(entries[i])); });
  save("wheel", Render(DrawWheel({80, 80}, 160), {0, 0, 160, 160}));
  save("ring", MakeRing());
  save("mini-games-tile", MakeHomeTile());
  WriteMeasures({{.name = "mini-games-tile", .shadow = shadowRoom}}, art / "games" / "sprites.json");
}
