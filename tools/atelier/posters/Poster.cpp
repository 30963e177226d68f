#include "posters/Poster.h"

#include "backgrounds/Backgrounds.h"
#include "skin/Skin.h"
#include "skin/Style.h"
#include "work/PictureFile.h"

namespace {

struct Layout {
  int width, height;
  Slab body;
  Point veilFrom, veilTo;
  Point shift;  // of the guests, from their places on the card
  bool isFramed = true;
};

constexpr int wordsOnPage = 800, wordsOnTile = 590;  // from this row on
constexpr double highest = 54;  // a hat that came out further would lie on the card above

constexpr Layout LayoutOf(PosterForm form) {
  switch (form) {
    case PosterForm::Card: return {1032, 532, {16, 96, 1000, 420, 46}, {16, 0}, {1016, 0}, {}};
    case PosterForm::Tile: return {516, 652, {16, 96, 484, 540, 46}, {0, 636}, {0, 150}, {-512, 10}};
    case PosterForm::Page: return {916, 1212, {16, 96, 884, 1100, 46}, {0, 1196}, {0, 0}, {}};
    case PosterForm::Header: return {1080, 640, {0, 0, 1080, 640, 0}, {0, 0}, {1080, 0}, {0, 90}, false};
  }
  return {};
}

// Leaves only what lies inside the shape.
void CutTo(Picture& picture, const Path& shape) {
  Picture mask(0, 0, picture.width, picture.height);
  Draw(mask, Fill(shape, white));
  auto* to = reinterpret_cast<uint8_t*>(picture.pixels.data());
  for (size_t i = 0; i < picture.pixels.size() * 4; ++i)
    to[i] = uint8_t((to[i] * (mask.pixels[i / 4] >> 24) + 127) / 255);
}

Drawing DrawFrame(const Slab& body) {
  return Stroke(Outline(body.Inset(3)), white, 6) + Stroke(Outline(body.Inset(9)), "#ffd9a0", 2.5, 0.9);
}

std::vector<Guest> GuestsOn(const Poster& poster, PosterForm form) {
  std::vector<Guest> guests = poster.guests;
  if (guests.empty()) return {};
  if (form == PosterForm::Tile) guests = {{guests.back().look, {258, 72}, 0.88}};
  if (form == PosterForm::Tile || form == PosterForm::Card) {
    for (Guest& guest : guests)
      guest.crown.y = std::max(guest.crown.y, highest + HeightAboveCrown(guest.look) * guest.scale);
    return guests;
  }
  const double last = guests.back().crown.x;
  for (Guest& guest : guests) {
    guest.crown = guest.crown + LayoutOf(form).shift;
    // Between the title and the buttons at the right edge.
    if (form == PosterForm::Header) guest.crown.x = 800 - (last - guest.crown.x) * 0.85;
  }
  return guests;
}

// So far that small white type can be read on it.
Colour Deepened(Colour colour) {
  constexpr double brightest = 0.4;
  while (Brightness(colour) > brightest) colour = Dark(colour, 0.04);
  return colour;
}

// The place behind the guests, under a veil of the poster's colour, which is thickest where words stand.
Picture MakeGround(const Poster& poster, const Layout& layout, const std::vector<Guest>& guests) {
  const Slab& body = layout.body;
  Path outline = Outline(body);
  Picture ground(0, 0, layout.width, layout.height),
      place = PartOf(poster.place, poster.height, int(body.width), int(body.height));
  place.x = int(body.x);
  place.y = int(body.y);
  Lay(ground, place);
  for (const Guest& guest : guests) {
    Point heart = guest.crown + Point{0, 190};
    Draw(ground, Fill(Circle(heart, 330), Glow(heart, 330, "#fff6e6", 0.75)));
  }
  const Colour underWords = Deepened(poster.colour);
  Draw(ground, Fill(outline, LinearGradient{layout.veilFrom,
                                            layout.veilTo,
                                            {{0, Dark(underWords, 0.2), 0.97},
                                             {0.5, underWords, 0.92},
                                             {0.75, Mix(underWords, poster.colour, 0.5), 0.3},
                                             {1, poster.colour, 0.05}}}));
  CutTo(ground, outline);
  return ground;
}

// Over so many rows; nothing is left from the row `end` on.
void FadeOutAbove(Picture& picture, int end, int rows) {
  for (int y = end - rows; y < picture.height; ++y) {
    double left = std::max(0.0, double(end - y) / rows);
    uint32_t share = uint32_t(255 * left * left * (3 - 2 * left));
    auto* row = reinterpret_cast<uint8_t*>(picture.Row(y));
    for (int i = 0; i < picture.width * 4; ++i) row[i] = uint8_t(row[i] * share / 255);
  }
}

}  // namespace

void Draw(Picture& picture, const Drawing& drawing) {
  Lay(picture, Render(drawing, {0, 0, double(picture.width), double(picture.height)}));
}

Picture PartOf(const char* place, double middle, int width, int height) {
  Picture scene = PictureOf(BackgroundNamed(place)).Decoded();
  int rows = std::min(scene.height, height * scene.width / width);
  int top = std::clamp(int(middle - view.top) - rows / 2, 0, scene.height - rows);
  Picture part(0, 0, scene.width, rows);
  for (int y = 0; y < rows; ++y) std::copy_n(scene.Row(top + y), scene.width, part.Row(y));
  return Resized(part, width, height);
}

Drawing DrawSticker(const Sticker& sticker) {
  const SkinPicture& picture = SkinPictureNamed(sticker.name);
  double scale = sticker.size / std::max(picture.width, picture.height);
  return picture.drawing.Placed(Move(sticker.middle) * Turn(sticker.turn) * Scale(scale) *
                                Move({-picture.width / 2.0, -picture.height / 2.0}));
}

Picture CutOut(const Guest& guest, int width, int height) {
  const Body figure(FigureNamed(guest.look.model));
  Point head = figure.Head()(Point{0, 0});
  Box seen{head.x - guest.crown.x / guest.scale, head.y - guest.crown.y / guest.scale, 0, 0};
  seen.right = seen.left + width / guest.scale;
  seen.bottom = seen.top + height / guest.scale;
  Drawing dressed;
  for (const Layer& layer : LayersOf(guest.look, figure)) dressed += layer.drawing;
  return Drawn(dressed, seen, guest.scale).Decoded();
}

double HeightAboveCrown(const Look& look) {
  const Body figure(FigureNamed(look.model));
  const double crown = figure.Head()(Point{0, 0}).y;
  double top = crown;
  for (const Layer& layer : LayersOf(look, figure)) top = std::min(top, layer.drawing.Bounds().top);
  return crown - top;
}

Picture MakePoster(const Poster& poster, PosterForm form) {
  const Layout layout = LayoutOf(form);
  const Slab& body = layout.body;
  const std::vector<Guest> guests = GuestsOn(poster, form);
  Path outline = Outline(body);
  Picture picture(0, 0, layout.width, layout.height);
  if (layout.isFramed) Draw(picture, DropShadow(outline, "#5a1838", 0.5));
  Lay(picture, MakeGround(poster, layout, guests));
  // Heads come out over the frame's top; its sides and foot pass in front of the figures.
  const Path top = Rectangle(0, 0, layout.width, body.y + body.radius);
  if (layout.isFramed) Draw(picture, DrawFrame(body).Inside(top));

  Path open = outline + Outline({body.x, -100, body.width, body.height, 0});
  for (const Guest& guest : guests) {
    Picture figure(0, 0, layout.width, layout.height);
    Lay(figure, CutOut(guest, layout.width, layout.height));
    CutTo(figure, open);
    if (form == PosterForm::Page) FadeOutAbove(figure, wordsOnPage, 150);
    if (form == PosterForm::Tile) FadeOutAbove(figure, wordsOnTile, 130);
    Lay(picture, figure);
  }
  if (layout.isFramed) Draw(picture, DrawFrame(body).Outside(top));
  const bool isTile = form == PosterForm::Tile;
  for (Sticker sticker : poster.stickers) {
    if (isTile && !guests.empty()) break;  // there is room for one guest only
    if (isTile) sticker.middle = sticker.middle + layout.shift;
    Draw(picture, DrawSticker(sticker));
  }
  if (!layout.isFramed) FadeOutAbove(picture, picture.height, 130);
  return picture;
}

Picture MakeStickers(const std::vector<Sticker>& stickers, int width, int height) {
  Picture picture(0, 0, width, height);
  for (const Sticker& sticker : stickers) Draw(picture, DrawSticker(sticker));
  return picture;
}

Picture MakeSplash(const Poster& poster) {
  Picture picture = PictureOf(BackgroundNamed(poster.place)).Decoded();
  for (const Guest& guest : poster.guests) {
    Point heart = guest.crown + Point{0, 420};
    Draw(picture, Fill(Circle(heart, 620), Glow(heart, 620, "#fff0f4", 0.4)));
    Lay(picture, CutOut(guest, picture.width, picture.height));
  }
  for (const Sticker& sticker : poster.stickers) Draw(picture, DrawSticker(sticker));
  return picture;
}

Picture MakePortrait(const Look& look, Colour colour) {
  constexpr int side = 256;
  Picture picture(0, 0, side, side);
  Draw(picture, Fill(Outline({0, 0, side, side, 0}), Downward(0, side, Light(colour, 0.6), colour)) +
                    Fill(Circle({96, 80}, 190), Glow({96, 80}, 190, white, 0.7)));
  Lay(picture, CutOut({look, {128, 44}, 0.82}, side, side));
  CutTo(picture, Circle({side / 2.0, side / 2.0}, side / 2.0 - 1));
  return picture;
}
