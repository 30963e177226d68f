#include "posters/Cast.h"

#include <list>

#include "wardrobe/Kinds.h"

namespace {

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

// Clothes are sewn for the occasion, from lines as the wardrobe has them. Hair and make-up go by their names.
Look In(const std::string& model, const std::vector<std::string>& lines) {
  static std::list<Item> clothes;
  Look look{.model = model};
  for (const std::string& line : lines)
    look.items.push_back(line.find(": ") == line.npos ? &ItemNamed(line) : &clothes.emplace_back(Sew(line)));
  return look;
}

}  // namespace

const Cast& People() {
  static const Cast cast{
      .gala = In("exotic_a", {"dress: mermaid satin ruby sweetheart offshoulder",
                              "jewellery: chandeliers:ruby", "lips_red"}),
      .princess = In("brdxl_a", {"dress: princess organza blush stardust sweetheart bardot:blush blossoms:rose",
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
