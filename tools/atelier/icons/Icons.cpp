/*
 * Makes the icons as square PNG files in the folder "icons" of an order. Signs are drawn with
 * cairo from an emoji font, garments are sewn from a line of text and drawn on a body, and hair
 * and face are taken from the first model. They all pass through save in MakeIcons, which stops at
 * an empty picture and centres the rest. Names become file names, so a name used twice would
 * overwrite a picture.
 */
#include "icons/Icons.h"

#include <stdexcept>

#include <cairo.h>

#include "draw/Encoding.h"
#include "models/Model.h"
#include "posters/Cast.h"
#include "work/Look.h"
#include "work/Workers.h"

namespace fs = std::filesystem;

namespace {

// A sign is a single code point, so emoji joined from several do not fit.
struct Icon {
  const char* name;
  char32_t sign;
};

// The signs are pictures in the font "Noto Color Emoji".
constexpr Icon icons[] = {
    // the wardrobe's categories
    {"eyes", U'👁'},
    {"lips", U'👄'},
    {"bg", U'🖼'},
    {"skintone", U'🎨'},
    {"wheelchair", U'🦽'},
    {"companion", U'🐩'},
    {"addons", U'✨'},
    {"blush", U'🌸'},
    {"makeup", U'💄'},
    {"silhouette", U'💃'},
    // more to wear
    {"hijab", U'🧕'},
    {"gloves", U'🧤'},
    {"thread", U'🧵'},
    {"mirror", U'🪞'},
    // rewards and play
    {"gift", U'🎁'},
    {"trophy", U'🏆'},
    {"medal", U'🏅'},
    {"first", U'🥇'},
    {"second", U'🥈'},
    {"third", U'🥉'},
    {"party", U'🎉'},
    {"confetti", U'🎊'},
    {"star", U'🌟'},
    {"heart", U'💖'},
    {"love", U'😍'},
    {"sad", U'😢'},
    {"wave", U'👋'},
    {"target", U'🎯'},
    {"dice", U'🎲'},
    {"puzzle", U'🧩'},
    {"wheel", U'🎡'},
    {"scratch", U'🪙'},
    {"card", U'💳'},
    {"key", U'🔑'},
    {"lock", U'🔒'},
    {"bell", U'🔔'},
    {"letter", U'💌'},
    {"camera", U'📸'},
    {"film", U'🎬'},
    {"television", U'📺'},
    {"calendar", U'📅'},
    {"hourglass", U'⏳'},
    {"settings", U'⚙'},
    {"shopping", U'🛍'},
    {"alarm", U'⏰'},
    {"search", U'🔍'},
    {"idea", U'💡'},
    {"magic", U'🪄'},
    {"rocket", U'🚀'},
    {"globe", U'🌍'},
    {"phone", U'📱'},
    {"diary", U'📔'},
    {"music", U'🎵'},
    {"broken-heart", U'💔'},
    {"vote", U'🗳'},
    {"swords", U'⚔'},
    // places and themes
    {"rose", U'🌹'},
    {"city", U'🌆'},
    {"night", U'🌃'},
    {"cupcake", U'🧁'},
    {"dog", U'🐕'},
    {"tree", U'🎄'},
};

// What is worn comes from the wardrobe.
struct Garment {
  const char* name;
  // The text that Sew reads; its first word names the kind of garment.
  const char* sewnFrom;
};
constexpr Garment garments[] = {
    {"dress", "dress: tea cotton turquoise dots:white sweetheart puff"},
    {"top", "top: easy silk sky v flutter"},
    {"bottom", "trousers: wide jeans denim"},
    {"shoes", "shoes: pumps kitten satin royal round"},
    {"bag", "bag: satchel wine"},
    {"accessory", "accessory: sunhat:coral,white,flower sand"},
    {"jewellery", "jewellery: ring:ice gold"},
    {"prop", "prop: bouquet:pink,white"},
    {"umbrella", "prop: parasol:lilac,white"},
    {"beach", "swim: onepiece red dots sweetheart"},
    {"crown", "crown: royal:ruby gold"},
    {"kimono", "dress: kaftan silk turquoise ikat:coral,gold v bell"},
    {"sari", "dress: mermaid satin ruby sweetheart offshoulder"},
    {"coat", "jacket: trench camel blouse:white"},
    {"scarf", "accessory: scarf red"},
    {"shirt", "top: boxy cotton white stripes:navy crew short"},
    {"suit", "jacket: blazer navy shirt"},
    {"shorts", "trousers: shorts jeans sky turnups"},
    {"top-hat", "accessory: tophat black"},
    {"glasses", "accessory: squareglasses black"},
    {"sunglasses", "accessory: cateyes:black red"},
    {"clutch", "bag: clutch satin purple bow:white"},
    {"boots", "shoes: boots cognac laces"},
    {"flats", "shoes: ballerinas navy stripes bow:white"},
    {"trainers", "shoes: sneakers white with:pink"},
};

// At this size the font's pictures are shown pixel for pixel.
constexpr int fontSize = 109, side = 136;

// Writes three or four bytes and no shorter form, so a sign must be at least U+0800. U+2699
// becomes e2 9a 99: the top four bits, then twice six bits. The shifts bind tighter than & and |,
// so they need no brackets.
std::string Utf8(char32_t sign) {
  auto rest = [&](int shift) { return char(0x80 | (sign >> shift & 0x3f)); };
  if (sign < 0x10000) return {char(0xe0 | sign >> 12), rest(6), rest(0)};
  return {char(0xf0 | sign >> 18), rest(12), rest(6), rest(0)};
}

Picture Centred(const Picture& picture) {
  // Works on a copy, as the place is changed. Halves are whole numbers: a picture 131 wide gets 2
  // empty columns on the left and 3 on the right.
  Picture whole(0, 0, side, side), moved = picture;
  moved.x = (side - picture.width) / 2;
  moved.y = (side - picture.height) / 2;
  Lay(whole, moved);
  return whole;
}

Picture DrawSign(char32_t sign) {
  // The canvas is twice the icon's size, and the text starts at (68, 204), which leaves room on
  // all sides of the sign until it is cut out.
  Picture picture(0, 0, side * 2, side * 2);
  auto* pixels = reinterpret_cast<unsigned char*>(picture.pixels.data());
  // Cairo paints straight into the picture's own pixels, four bytes each, so the picture must stay
  // in place until the surface is gone.
  cairo_surface_t* surface = cairo_image_surface_create_for_data(pixels, CAIRO_FORMAT_ARGB32, picture.width,
                                                                 picture.height, picture.width * 4);
  cairo_t* brush = cairo_create(surface);
  cairo_select_font_face(brush, "Noto Color Emoji", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
  cairo_set_font_size(brush, fontSize);
  cairo_move_to(brush, side * 0.5, side * 1.5);
  cairo_show_text(brush, Utf8(sign).c_str());
  cairo_destroy(brush);
  // The brush holds on to the surface, so both must be released before the pixels are read: only
  // then is all drawing sure to have arrived.
  cairo_surface_destroy(surface);
  return CutToContent(picture);
}

// What the font has no good picture for is taken from the models.
Drawing DrawHairIcon() {
  // Takes the first model, so there must be at least one.
  const Model& model = Models().front();
  const Body body(FigureNamed(model.name), Body::Shown::InTray);
  const HairStyle& style = HairStyleNamed(model.hair);
  const HairColour& colour = HairColourNamed("chestnut");
  // No head is drawn between the two, so the hair stands alone.
  return DrawHairBehind(body, style, colour) + DrawHairInFront(body, style, colour);
}

Drawing DrawFaceIcon() {
  const Model& model = Models().front();
  const Body body(FigureNamed(model.name));
  // The point is given in the head's own measures, and Head() brings it to where this body's head
  // is, so the circle follows the figure.
  Point middle = body.Head()(Point{0, 180});
  Path medal = Circle(middle, 118);
  Drawing dressed;
  for (const Layer& layer : LayersOf({.model = model.name}, body)) dressed += layer.drawing;
  // The ring comes last, to cover the edge where the figure is cut off.
  return Fill(medal, "#ffd3de") + dressed.Inside(medal) + Stroke(medal, "#f0668a", 9);
}

Picture Fitted(const Drawing& drawing) {
  Picture picture = Render(drawing, drawing.Bounds());
  // The longer side becomes 132, which leaves 2 pixels at each end: 264 by 100 turns into 132 by
  // 50. One scale for both keeps the proportions.
  double scale = double(side - 4) / std::max(picture.width, picture.height);
  return Resized(picture, int(picture.width * scale), int(picture.height * scale));
}

}  // namespace

void MakeIcons(const Order& order) {
  fs::path folder = order.folder / "icons";
  fs::create_directories(folder);
  // Called by several workers at once. It only reads what it shares, and each call writes its own
  // file.
  auto save = [&](const std::string& name, const Picture& picture) {
    if (picture.width == 0) throw std::runtime_error("there is no picture for the icon " + name);
    SavePng(Centred(picture), folder / (name + ".png"));
  };
  InParallel(std::size(icons), [&](size_t i) { save(icons[i].name, DrawSign(icons[i].sign)); });
  // One body serves all the garments; it is const, as the workers share it.
  const Body tray(FigureNamed("brd_a"), Body::Shown::InTray);
  InParallel(std::size(garments),
             [&](size_t i) { save(garments[i].name, Fitted(Sew(garments[i].sewnFrom).DrawOn(tray))); });
  save("hair", Fitted(DrawHairIcon()));
  save("face", Fitted(DrawFaceIcon()));
}
