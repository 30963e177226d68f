#include "posters/Poster.h"

#include "backgrounds/Backgrounds.h"
#include "skin/Skin.h"
#include "skin/Style.h"

namespace {

constexpr Box whole{0, 0, cardWidth, cardHeight};
constexpr double headroom = 80;
constexpr Slab body{shadowRoom, shadowRoom + headroom, cardWidth - 2 * shadowRoom,
                    cardHeight - 2 * shadowRoom - headroom, 46};

Picture Blank(const Box& frame) { return {0, 0, int(frame.Width()), int(frame.Height())}; }

void Draw(Picture& picture, const Drawing& drawing) {
  Lay(picture, Render(drawing, {0, 0, double(picture.width), double(picture.height)}));
}

// Leaves only what lies inside the shape.
void CutTo(Picture& picture, const Path& shape) {
  Picture mask(0, 0, picture.width, picture.height);
  Draw(mask, Fill(shape, white));
  auto* to = reinterpret_cast<uint8_t*>(picture.pixels.data());
  for (size_t i = 0; i < picture.pixels.size() * 4; ++i)
    to[i] = uint8_t((to[i] * (mask.pixels[i / 4] >> 24) + 127) / 255);
}

// A part of a background, as wide as the frame.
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

Drawing DrawFrame() {
  return Stroke(Outline(body.Inset(3)), white, 6) + Stroke(Outline(body.Inset(9)), "#ffd9a0", 2.5, 0.9);
}

}  // namespace

Picture CutOut(const Look& look, const Box& frame, Point crown, double scale) {
  const Body figure(FigureNamed(look.model));
  Point head = figure.Head()(Point{0, 0});
  Box seen{head.x - crown.x / scale, head.y - crown.y / scale, 0, 0};
  seen.right = seen.left + frame.Width() / scale;
  seen.bottom = seen.top + frame.Height() / scale;
  Picture picture = Blank(frame);
  for (const Layer& layer : LayersOf(look, figure)) Lay(picture, Render(layer.drawing, seen, scale));
  return picture;
}

Picture MakeCard(const Poster& poster) {
  Path outline = Outline(body);
  Picture picture = Blank(whole);
  Draw(picture, DropShadow(outline, "#5a1838", 0.5));

  Picture place = Blank(whole), part = PartOf(poster.place, poster.height, int(body.width), int(body.height));
  part.x = int(body.x);
  part.y = int(body.y);
  Lay(place, part);
  Colour deep = Dark(poster.colour, 0.35);
  Draw(place, Fill(outline, LinearGradient{{body.x, 0},
                                           {body.Right(), 0},
                                           {{0, deep, 0.95},
                                            {0.3, poster.colour, 0.82},
                                            {0.62, poster.colour, 0.2},
                                            {1, poster.colour, 0.05}}}));
  for (const Guest& guest : poster.guests)
    Draw(place, Fill(Circle(guest.crown + Point{0, 190}, 330),
                     Glow(guest.crown + Point{0, 190}, 330, "#fff6e6", 0.75)));
  CutTo(place, outline);
  Lay(picture, place);
  Draw(picture, DrawFrame());

  Path open = outline + Outline({body.x, -100, body.width, body.height, 0});
  for (const Guest& guest : poster.guests) {
    Picture figure = CutOut(guest.look, whole, guest.crown, guest.scale);
    CutTo(figure, open);
    Lay(picture, figure);
  }
  // The foot of the frame passes in front of the figures.
  Draw(picture, DrawFrame().Inside(Outline({0, body.Bottom() - body.radius * 1.3, cardWidth, 200, 0})));
  Drawing stickers;
  for (const Sticker& sticker : poster.stickers) stickers += DrawSticker(sticker);
  Draw(picture, stickers);
  return picture;
}

Picture MakePortrait(const Look& look, Colour colour) {
  constexpr Box frame{0, 0, 256, 256};
  Picture picture = Blank(frame);
  Draw(picture, Fill(Outline({0, 0, 256, 256, 0}), Downward(0, 256, Light(colour, 0.6), colour)) +
                    Fill(Circle({96, 80}, 190), Glow({96, 80}, 190, white, 0.7)));
  Lay(picture, CutOut(look, frame, {128, 44}, 0.82));
  return picture;
}
