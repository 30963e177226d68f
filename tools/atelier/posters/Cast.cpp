#include "posters/Cast.h"

#include <list>

#include "wardrobe/Kinds.h"

Item Sew(const std::string& line) {
  size_t colon = line.find(": ");
  const Kind& kind = KindNamed(line.substr(0, colon));
  Made made = kind.make(ReadRecipe(line.substr(colon + 2)));
  return {.name = line,
          .slot = made.slot,
          .parts = made.parts,
          .behind = made.behind,
          .hides = made.hides,
          .category = kind.category,
          .placement = made.placement};
}

Look In(const std::string& model, const std::vector<std::string>& lines) {
  static std::list<Item> clothes;
  Look look{.model = model};
  for (const std::string& line : lines)
    look.items.push_back(line.find(": ") == line.npos ? &ItemNamed(line) : &clothes.emplace_back(Sew(line)));
  return look;
}

const Cast& People() {
  static const Cast cast{
      .gala = In("exotic_a", {"dress: mermaid satin ruby sweetheart offshoulder",
                              "jewellery: chandeliers:ruby", "lips_red"}),
      .princess =
          In("brdxl_a", {"dress: princess organza blush stardust sweetheart bardot:blush blossoms:rose",
                         "crown: tiara:ice silver", "jewellery: pearls"}),
      .midnight = In("fg_a", {"dress: ball satin midnight heart crystalhem", "crown: stars:gold",
                              "jewellery: danglers:pearl,pearldrop"}),
      .garden = In("brd_a", {"dress: tea cotton yellow roses:coral,white square puff",
                             "accessory: flowerband:pink,white", "jewellery: studs"}),
      .paris = In("fg_a", {"jacket: trench camel blouse:white", "trousers: slim jeans denim",
                           "accessory: beret red"}),
      .twin = In("fg_a", {"jacket: trench camel blouse:white", "trousers: slim jeans denim",
                          "accessory: sunhat cream"}),
      .office = In("brd_a", {"jacket: blazer pink blouse:white", "trousers: wide wool white crease",
                             "accessory: roundglasses black", "hair_bob"}),
      .modest = In("brm_a", {"hijabdress: gown satin teal crew long chainbelt"}),
      .velvet =
          In("brm_a", {"dress: sheath sequin gold deepv", "jewellery: hoops", "jewellery: choker:ice black"}),
      .picnic = In("bms_a", {"dress: tea cotton red gingham sweetheart straps", "accessory: sunhat cream"}),
      .weekend =
          In("male_a", {"top: boxy cotton white stripes:navy crew short", "trousers: slim jeans denim"}),
      .boho = In("exotic_a", {"dress: maxi cotton ivory v flutter embroidery:coral,teal",
                              "jewellery: bighoops", "jewellery: layers"}),
      .city = In("bms_a", {"jacket: biker leather black tee:white", "skirt: mini leather black",
                           "jewellery: hoops", "lips_red"}),
  };
  return cast;
}

const std::vector<Look>& Rivals() {
  const auto as = [](const char* skin, const char* hairColour, Look look) {
    look.skin = skin;
    look.hairColour = hairColour;
    return look;
  };
  static const std::vector<Look> rivals{
      as("cocoa", "black",
         In("brd_a", {"top: easy silk yellow v flutter", "hair_afro", "jewellery: bighoops"})),
      as("porcelain", "rose",
         In("bms_a", {"top: crop knit lilac crew loose", "hair_space_buns", "jewellery: studs"})),
      as("peach", "chestnut",
         In("brdxl_a", {"dress: tea velvet emerald sweetheart puff", "hair_vintage_waves", "lips_red"})),
      as("espresso", "black", In("male_a", {"jacket: blazer wine open tee:white", "hair_short_afro"})),
      as("caramel", "brown",
         In("fg_a", {"dress: maxi cotton white bardot straight", "hair_beach_waves", "jewellery: layers"})),
      as("honey", "black", In("brd_a", {"hijabdress: maxi chiffon rose high bishop hijab:blush"})),
      as("espresso", "black",
         In("brm_a", {"top: fitted jersey orange halter", "hair_box_braids", "jewellery: hoops"})),
      as("porcelain", "silver",
         In("exotic_a",
            {"jacket: blazer navy blouse:white", "hair_pixie", "jewellery: pearls", "lips_berry"})),
      as("peach", "blonde", In("fg_a", {"jacket: jeanjacket jeans sky open tee:white", "hair_two_braids"})),
      as("honey", "black",
         In("bms_a", {"dress: sheath satin red high cap", "hair_bob_bangs", "eyes_cat", "lips_red"})),
      as("peach", "blonde", In("male_a", {"top: boxy jersey sage hood loose", "hair_surfer"})),
      as("cocoa", "brown",
         In("brdxl_a", {"dress: tea cotton turquoise dots square puff", "hair_puffs", "jewellery: hoops"})),
      as("porcelain", "chestnut",
         In("brd_a",
            {"top: easy knit mustard rollneck high loose", "hair_curls", "accessory: roundglasses gold"})),
      as("caramel", "black",
         In("exotic_a",
            {"dress: column silk fuchsia v straps", "hair_sleek_bun", "jewellery: chandeliers:ruby"})),
      as("honey", "sky",
         In("mob_a", {"jacket: bomber satin black tee:white", "hair_slanted_bob", "jewellery: hoops"})),
      as("caramel", "black", In("male_a", {"jacket: biker leather black tee:white", "hair_quiff"})),
      as("peach", "blonde",
         In("brd_a", {"dress: tea chiffon sky sweetheart straps", "hair_crown_braid", "jewellery: pearls"})),
      as("cocoa", "chestnut",
         In("brm_a", {"dress: slip satin violet cowl straps", "hair_sleek", "jewellery: choker:ice black"})),
  };
  return rivals;
}
