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

// People in front of a place, with room for words at the left.
struct Poster {
  const char* name;
  const char* place;
  Colour colour;  // of the veil on which the words stand
  std::vector<Guest> guests = {};
  std::vector<Sticker> stickers = {};
  double height = 620;  // of the part of the place that is shown, in the middle
};

// A card with a frame. Heads and hats reach out of it above.
constexpr int cardWidth = 1032, cardHeight = 532;
Picture MakeCard(const Poster& poster);

// The face in front of a soft colour, 256 pixels wide.
Picture MakePortrait(const Look& look, Colour colour);

// A dressed figure without anything behind it.
Picture CutOut(const Look& look, const Box& frame, Point crown, double scale);
