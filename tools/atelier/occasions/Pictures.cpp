#include "occasions/Pictures.h"

#include <sstream>

#include "backgrounds/Backgrounds.h"
#include "draw/Encoding.h"
#include "packing/HeaderPictures.h"
#include "posters/Poster.h"
#include "skin/Style.h"

namespace {

struct Layout {
  int width, height;
  bool isVeiled;
  Point crown = {};  // of the model's head
  double scale = 0;  // 0: without her
};

constexpr Layout LayoutOf(View which) {
  switch (which) {
    case View::Card:
    case View::Soon: return {1000, 560, true};
    case View::Banner: return {1080, 640, true};
    case View::FullBanner: return {1080, 640, true, {800, 140}, .86};
    case View::Stage: return {900, 700, false};
    case View::Portrait: return {960, 720, false, {480, 130}, .8};
    case View::Pack: return {900, 640, false, {450, 100}, .74};
    case View::WidePack: return {900, 460, false, {450, 70}, .74};
  }
  return {};
}

Drawing DrawVeil(Colour colour, const Layout& layout) {
  const Path all = Rectangle(0, 0, layout.width, layout.height);
  if (!layout.isVeiled) return Fill(all, colour, .18);
  return Fill(all, LinearGradient{
                       {0, 0},
                       {double(layout.width), 0},
                       {{0, Dark(colour, .4), .92}, {.3, colour, .76}, {.6, colour, .25}, {1, colour, .1}}});
}

// Butterflies and lanterns don't fly through the title.
Drawing DrawShadeForWords(Colour colour, const Layout& layout) {
  const Colour dark = Dark(colour, .4);
  return Fill(
      Rectangle(0, 0, layout.width, layout.height),
      LinearGradient{{0, 0}, {layout.width * .62, 0}, {{0, dark, .85}, {.7, dark, .7}, {1, dark, 0}}});
}

Drawing DrawGifts() {
  return DrawSticker({"glow", {760, 330}, 520}) + DrawSticker({"gift-gold", {660, 380}, 220, -8}) +
         DrawSticker({"gift-rose", {830, 350}, 290, 6});
}

// As high as usual, unless her hat needs room.
double CrownOf(const Look& star, double usual, double scale) {
  constexpr double edge = 6;
  return std::max(usual, edge + HeightAboveCrown(star) * scale);
}

// In the header of a list the purse lies above her, and the bar of stars below.
Layout BetweenPurseAndStars(Layout layout, const Look& star) {
  constexpr double purse = 118, room = 260, face = 210;
  const double hat = HeightAboveCrown(star);
  layout.scale = std::min(layout.scale, room / (hat + face));
  layout.crown.y = std::max(layout.crown.y, purse + hat * layout.scale);
  return layout;
}

size_t HashOf(const std::string& bytes) { return std::hash<std::string>()(bytes); }

}  // namespace

std::string PictureOf(const Occasion& occasion, View which) {
  Layout layout = LayoutOf(which);
  Drawing over = DrawVeil(occasion.colour, layout);
  Picture model;
  if (which == View::FullBanner) layout = BetweenPurseAndStars(layout, occasion.star);
  if (layout.scale > 0) {
    layout.crown.y = CrownOf(occasion.star, layout.crown.y, layout.scale);
    const Point heart = layout.crown + Point{0, 190};
    over += Fill(Circle(heart, 330), Glow(heart, 330, "#fff6e6", .6));
    model = CutOut({occasion.star, layout.crown, layout.scale}, layout.width, layout.height);
  }
  over += occasion.ornament(layout.width, layout.height);
  if (layout.isVeiled) over += DrawShadeForWords(occasion.colour, layout);
  if (which == View::Soon) over += DrawGifts();

  std::ostringstream all;
  all << HashOf(PictureOf(BackgroundNamed(occasion.place)).bytes) << ' ' << occasion.height << ' '
      << Fingerprint(over) << ' ' << model.x << ' ' << model.y << ' '
      << HashOf({reinterpret_cast<const char*>(model.pixels.data()), model.pixels.size() * sizeof(uint32_t)});
  return Kept("occasion-" + std::to_string(HashOf(all.str())),
              [&] {
                Picture picture = PartOf(occasion.place, occasion.height, layout.width, layout.height);
                Draw(picture, over);
                Lay(picture, model);
                return PictureFile{0, 0, picture.width, picture.height, EncodeWebp(picture)};
              })
      .bytes;
}

std::string ModelOf(const Occasion& occasion) {
  constexpr int width = 560, height = 640;
  constexpr double scale = .8;
  Picture picture(0, 0, width, height);
  const Point crown{width / 2.0, CrownOf(occasion.star, 90, scale)};
  Lay(picture, CutOut({occasion.star, crown, scale}, width, height));
  return EncodeWebp(picture);
}

// As the base levels have it, and the occasion's ornaments hang into it.
std::string HeaderOf(const Occasion& occasion, const OccasionLevel& level) {
  return HeaderPicture({occasion.id + level.level.id, &level.level, true},
                       occasion.ornament(headerWidth, headerHeight))
      .bytes;
}
