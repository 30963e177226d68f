#pragma once

#include "draw/Picture.h"
#include "work/Look.h"

// Somebody on a poster. The crown of the head is at the point.
struct Guest {
  Look look;
  Point crown;
  double scale;
};

// A picture of the skin that lies on a poster.
struct Sticker {
  const char* name;
  Point middle;
  double size;
  double turn = 0;
};

// People in front of a place, with room for words at the left. Measures are those of the card.
struct Poster {
  const char* name;
  const char* place;
  Colour colour;  // of the veil on which the words stand
  std::vector<Guest> guests = {};
  std::vector<Sticker> stickers = {};
  double height = 620;  // of the part of the place that is shown, in the middle
};

// The same poster in four forms.
//   Card: framed, as wide as the screen. Tile: framed, half as wide, with room for words below; only the
//   first guest is on it. Header: it fills the top of a screen and fades out below. Page: framed and upright,
//   with room for words below; measures are its own.
enum class PosterForm { Card, Tile, Header, Page };
Picture MakePoster(const Poster& poster, PosterForm form);

// With nothing behind them.
Picture MakeStickers(const std::vector<Sticker>& stickers, int width, int height);

// What greets the player while the game starts: guests in a place, from head to foot, on a tall screen.
Picture MakeSplash(const Poster& poster);

// The face in front of a soft colour: a round picture, 256 pixels wide.
Picture MakePortrait(const Look& look, Colour colour);

// ---- What posters are laid together from

void Draw(Picture& picture, const Drawing& drawing);
// A part of a background, as wide as the frame.
Picture PartOf(const char* place, double middle, int width, int height);
Drawing DrawSticker(const Sticker& sticker);
// A dressed figure without anything behind it.
Picture CutOut(const Guest& guest, int width, int height);
// How far hair and hat rise above the head, in the figure's own measure.
double HeightAboveCrown(const Look& look);
