#include "skin/SkinPicture.h"
#include "skin/Style.h"

namespace {

struct Satin {
  const char* name;
  Colour top, bottom, lip, line, shadow;
};

// White words must be read on rose, mint and lilac.
constexpr Satin satins[] = {
    {"rose", "#ec6a8c", "#c83363", "#a82750", "#ffdca8", "#8f1f4a"},
    {"white", "#ffffff", "#fff0f4", "#ecc3d0", "#ffc9d7", "#7a2f4a"},
    {"gold", "#ffe19a", "#f2b44a", "#cf8a28", "#fff3cf", "#7d4a12"},
    {"mint", "#52a976", "#23784a", "#1d6a40", "#eaf9d8", "#1f5a41"},
    {"lilac", "#a98ae6", "#7853c2", "#6540b0", "#f6e4ff", "#3d2472"},
    {"disabled", "#efe3e8", "#dccbd3", "#c5b0ba", "#f8f0f3", "#7a5a68"},
};

// A button that rests has lost most of its colour, but its words keep theirs and must still be read.
Satin Resting(const Satin& satin) {
  constexpr Satin underDarkWords = satins[std::size(satins) - 1],
                  underWhiteWords = {"", "#a58a98", "#8c7081", "#72566a", "#ece0e6", "#5a3a4a"};
  constexpr double colourLeft = 0.2;
  const Satin& grey = Brightness(satin.bottom) < 0.6 ? underWhiteWords : underDarkWords;
  const auto mixed = [&](Colour Satin::*part) { return Mix(grey.*part, satin.*part, colourLeft); };
  return {satin.name, mixed(&Satin::top), mixed(&Satin::bottom), mixed(&Satin::lip), grey.line, grey.shadow};
}

struct Form {
  const char* name;
  int width, height;
  double lip, lineInset, lineWidth;
};

constexpr Form forms[] = {
    {"button", 160, 112, 6, 7, 3.5}, {"small", 120, 72, 4, 5, 2.5}, {"round", 96, 96, 5, 5.5, 3}};

Drawing DrawGloss(const Slab& face, double strength) {
  double top = face.y + face.height * 0.07, height = face.height * 0.42;
  Slab gloss{face.x + face.height * 0.2, top, face.width - face.height * 0.4, height, height / 2};
  return Fill(Outline(gloss), Downward(top, top + height, {{0, white, strength}, {1, white, strength / 10}}));
}

// A pillow of satin on a darker lip. A finger presses it down onto the lip.
Drawing DrawButton(const Form& form, const Satin& satin, bool isPressed, bool isGlossy = true) {
  Slab whole{shadowRoom, shadowRoom, double(form.width), double(form.height), form.height / 2.0};
  double sunk = isPressed ? form.lip * 0.8 : 0;
  Slab face = whole;
  face.y += sunk;
  face.height -= form.lip;
  Slab lip = whole;
  lip.y += sunk;
  lip.height -= sunk;

  // Under small words a dark satin is darker still.
  const bool isDeep = form.name == std::string_view("small") && Brightness(satin.lip) < 0.45;
  const Colour light = isDeep ? Mix(satin.top, satin.bottom, 0.9) : satin.top,
               dark = isDeep ? Mix(satin.bottom, satin.lip, 0.7) : satin.bottom;
  Colour top = isPressed ? Mix(light, dark, 0.55) : light;
  Colour bottom = isPressed ? Mix(dark, satin.lip, 0.25) : dark;
  Drawing drawing =
      DropShadow(Outline(lip), satin.shadow, isPressed ? 0.25 : 0.42, isPressed ? 3 : 5, isPressed ? 2 : 4) +
      Fill(Outline(lip), satin.lip) + Fill(Outline(face), Downward(face.y, face.Bottom(), top, bottom)) +
      Stroke(Outline(face.Inset(form.lineInset)), satin.line, form.lineWidth, 0.9);
  return isPressed || !isGlossy ? drawing : drawing + DrawGloss(face, isDeep ? 0.2 : 0.42);
}

Border BorderOf(const Form& form) {
  bool isRound = form.width == form.height;
  return isRound ? Border() : Border(shadowRoom + form.height / 2 + 14, shadowRoom + form.height / 2 - 2);
}

// A tab is a flat pill without a lip: rows of them must not outshine the buttons.
SkinPicture Tab(std::string name, const Paint& paint, Colour line, double shadow) {
  constexpr int width = 130, height = 60;
  Slab slab{shadowRoom, shadowRoom, width, height, height / 2.0};
  Drawing drawing = DropShadow(Outline(slab), "#7a2f4a", shadow, 4, 3) + Fill(Outline(slab.Inset(1)), paint) +
                    Stroke(Outline(slab.Inset(1.5)), line, 3, 0.9);
  return {std::move(name), width + 32, height + 32, drawing, Border(56, 44), shadowRoom};
}

// What marks the chosen category in the bar at the side.
SkinPicture ChosenCategory() {
  constexpr int side = 128;
  Slab slab{shadowRoom, shadowRoom, side, side, 28};
  Drawing drawing = DropShadow(Outline(slab), "#8f1f4a", 0.4) +
                    Fill(Outline(slab), Downward(shadowRoom, shadowRoom + side, "#d94f7b", "#b9305d")) +
                    Stroke(Outline(slab.Inset(4)), "#ffd9a0", 3);
  return {"category-selected", side + 32, side + 32, drawing, Border(60), shadowRoom};
}

// Small words of colour: a theme, an owned item, a price.
SkinPicture Chip(std::string name, Colour colour, Colour line, int scale = 1) {
  constexpr int width = 92, height = 44;
  Slab slab{shadowRoom, shadowRoom, width, height, height / 2.0};
  Drawing drawing = DropShadow(Outline(slab), "#7a2f4a", 0.28, 4, 3) + Fill(Outline(slab), colour) +
                    Stroke(Outline(slab.Inset(1.5)), line, 2.5, 0.95);
  return {std::move(name),
          (width + 32) * scale,
          (height + 32) * scale,
          drawing.Placed(Scale(scale)),
          Border(46 * scale, 37 * scale),
          shadowRoom * scale};
}

}  // namespace

SkinPictures Buttons() {
  SkinPictures pictures;
  for (const Form& form : forms) {
    for (const Satin& satin : satins) {
      const std::string name = std::string(form.name) + '-' + satin.name;
      const auto add = [&](const char* state, const Drawing& drawing) {
        pictures.push_back({name + state, form.width + 2 * shadowRoom, form.height + 2 * shadowRoom, drawing,
                            BorderOf(form), shadowRoom});
      };
      add("", DrawButton(form, satin, false));
      if (name.ends_with("disabled")) continue;
      add("-pressed", DrawButton(form, satin, true));
      add("-resting", DrawButton(form, Resting(satin), false, false));
    }
  }
  pictures.push_back(Tab("tab", Colour("#ffe9ee"), white, 0.26));
  pictures.push_back(Tab("tab-selected", Downward(16, 76, "#d94f7b", "#b9305d"), "#ffc4d1", 0.34));
  pictures.push_back(ChosenCategory());
  pictures.push_back(Chip("chip-rose", roseMist, white));
  pictures.push_back(Chip("chip-honey", honeyMist, white));
  pictures.push_back(Chip("chip-mint", mintMist, white));
  pictures.push_back(Chip("chip-lilac", lilacMist, white));
  pictures.push_back(Chip("price", white, "#fff4f7"));
  pictures.push_back(Chip("price-large", white, "#fff4f7", 2));
  return pictures;
}
