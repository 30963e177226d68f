#include <algorithm>
#include <sstream>

#include "content/TableFile.h"
#include "draw/Encoding.h"
#include "garments/Underwear.h"
#include "models/Model.h"
#include "packing/Packing.h"
#include "wardrobe/Kinds.h"
#include "work/Files.h"
#include "work/Frame.h"
#include "work/PictureFile.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

struct Piece {
  const char* name;
  Drawing drawing;
  double detail = 1;  // pixels for each one of the screen
};
constexpr double near = 2;  // for what is looked at from near

Drawing DrawShoes(const Model& model, const Body& body) {
  const bool isSporty = model.stance.isSeated;
  const char* recipe = !model.build.hasBust ? "loafers chocolate"
                       : isSporty           ? "sneakers white with:pink"
                                            : "ballerinas cream";
  return DrawAll(MakeShoes(ReadRecipe(recipe)).parts, body);
}

// By herself a woman is a little less made up than by what the trays call natural, or that would seem to do
// nothing.
const EyeLook herEyes{.shadow = "#a8604e", .strength = .55, .liner = .9};
const LipLook herLips{.colour = "#d0626a", .gloss = .7, .strength = .8};

std::vector<Piece> PiecesOf(const Model& model) {
  const Body body(FigureNamed(model.name));
  const auto worn = [&](const std::string& item) { return ItemNamed(item).DrawOn(body); };
  const bool isMan = !model.build.hasBust;
  const Drawing eyes = isMan ? worn("eyes_" + model.eyes) : DrawEyes(model.face, herEyes).Placed(body.Head()),
                lips = isMan ? worn("lips_" + model.lips) : DrawLips(model.face, herLips).Placed(body.Head());
  const Item& hair = ItemNamed("hair_" + model.hair);
  std::vector<Piece> pieces = {
      {"default_hair", hair.DrawOn(body), near},
      {"default_hair_back", hair.DrawBehind(body), near},
      {"default_eyes", eyes, near},
      {"default_eyes_cancer", worn("eyes_bare"), near},
      {"default_lips", lips, near},
      {"default_shoe", DrawShoes(model, body)},
      {"undergarment_top", DrawUnderwearTop(body)},
      {"undergarment_bottom", DrawUnderwearBottom(body)},
  };
  if (model.stance.isSeated)
    pieces.push_back({"default_wheelchair",
                      DrawAll(MakeWheelchair(ReadRecipe("sport:white black frame:rose")).parts, body)});
  // What some events put into their hands.
  const auto hold = [&](const char* name, const char* recipe) {
    pieces.push_back({name, DrawAll(MakeProp(ReadRecipe(recipe)).parts, body)});
  };
  if (model.name == "exotic_a") hold("prop_mic", "microphone gold"), hold("prop_flag", "flag rose");
  if (model.name == "male_a") hold("prop_trophy", "trophy gold");
  return pieces;
}

// A picture hangs by the point that stands in the middle of the screen.
JsonText Describe(const PictureFile& picture, double detail) {
  const double x = (margin + screenWidth / 2) * detail - picture.x,
               y = (margin + screenHeight / 2) * detail - picture.y;
  return {{"pivot", ListOf(std::vector{x / picture.width, 1 - y / picture.height})},
          {"pixelsPerUnit", 100 * detail}};
}

JsonText Json(Colour colour) {
  return {{"r", colour.red}, {"g", colour.green}, {"b", colour.blue}, {"a", 1}};
}

// Hair is drawn in grey; each tone of that becomes one of the colour's.
JsonText GradientOf(const HairColour& colour) {
  const HairColour& grey = HairColourNamed("grey");
  constexpr Colour HairColour::*tones[] = {&HairColour::darkest, &HairColour::middle, &HairColour::light,
                                           &HairColour::shine};
  return {{"keys", ListOf(tones, [&](Colour HairColour::*tone) -> JsonText {
             return {{"time", (grey.*tone).red}, {"color", Json(colour.*tone)}};
           })}};
}

void MakeFigure(const fs::path& art, const Model& model) {
  const std::string folder = "All_Character/" + model.name;
  fs::create_directories(art / folder);
  std::ostringstream places;
  const char* before = "{";
  for (const Piece& piece : PiecesOf(model)) {
    PictureFile picture = Drawn(piece.drawing, frame, piece.detail);
    if (picture.IsEmpty()) picture = {0, 0, 4, 4, EncodeWebp(Picture(0, 0, 4, 4))};
    WriteIfChanged(art / folder / (std::string(piece.name) + ".webp"), picture.bytes);
    places << before << '"' << piece.name << "\": " << Describe(picture, piece.detail).text;
    before = ",\n";
  }
  places << "}\n";
  WriteIfChanged(art / folder / "sprites.json", places.str());
  WriteTable(art, folder + "/hair", GradientOf(HairColourNamed(model.hairColour)));
}

// A lock of hair in a round swatch.
Drawing DrawSwatch(const HairColour& colour) {
  const Path round = Circle({64, 64}, 56);
  Drawing strands =
      Fill(round,
           LinearGradient{{20, 10}, {108, 118}, {{0, colour.light}, {.5, colour.middle}, {1, colour.dark}}});
  for (int i = 0; i < 7; ++i) {
    const double x = 8 + i * 18.0;
    strands += Stroke(Line({{x, -4}, {x + 16, 44}, {x + 2, 84}, {x + 14, 132}}),
                      i % 2 ? colour.dark : colour.light, 3, .6);
  }
  strands += SoftStroke(Line({{4, 52}, {44, 34}, {92, 38}, {124, 60}}), colour.shine, 10, 4, .75);
  return strands.Inside(round);
}

void WriteHairColours(const fs::path& art) {
  std::vector<const HairColour*> colours;
  for (const HairColour& colour : HairColours())
    if (colour.name != "grey") colours.push_back(&colour);
  int number = 0;
  for (const HairColour* colour : colours) {
    const std::string name = "default_thumb_1_color_" + std::to_string(++number) + ".webp";
    WriteIfChanged(art / "HairColors" / name, Drawn(DrawSwatch(*colour), {0, 0, 128, 128}).bytes);
  }
  number = 0;
  WriteTable(art, "HairColorConfiguration",
             {{"hairColorData", ListOf(std::vector<int>())},
              {"defaultColorOptions", ListOf(colours, [&](const HairColour* colour) -> JsonText {
                 return {{"thumbnailName", number++}, {"gradient", GradientOf(*colour)}};
               })}});
}

}  // namespace

void MakeFigures(const Order& order) {
  InParallel(Models().size(), [&](size_t i) { MakeFigure(order.folder, Models()[i]); });
  WriteHairColours(order.folder);
}
