#include "accessories/Pets.h"
#include "wardrobe/Kinds.h"
#include "work/Look.h"

namespace {

using enum Pet::Ears;
using Marks = Pet::Marks;
using Tail = Pet::Tail;

const std::map<std::string_view, Pet> pets = {
    {"cat",
     {.coat = "#e8a25c",
      .belly = "#fbeedd",
      .marks = Marks::Stripes,
      .markColour = "#b5682c",
      .eyes = "#6fae5f",
      .muzzle = .8,
      .hasWhiskers = true}},
    {"whitecat",
     {.coat = "#f6f1ee",
      .belly = white,
      .tail = Tail::Bushy,
      .eyes = "#6fb4e0",
      .muzzle = .8,
      .isFluffy = true,
      .collar = "#f48fb1",
      .charm = Charm::Heart,
      .hasBow = true,
      .hasWhiskers = true}},
    {"siamese",
     {.coat = "#f0dfc6",
      .belly = "#f7ecda",
      .marks = Marks::Points,
      .markColour = "#5b4238",
      .eyes = "#5b9fe0",
      .muzzle = .8,
      .collar = "#43bfc0",
      .hasWhiskers = true}},
    {"blackcat",
     {.coat = "#3a3440",
      .belly = "#4a4452",
      .eyes = "#e6c23c",
      .muzzle = .8,
      .collar = "#8250b8",
      .charm = Charm::Moon,
      .hasWhiskers = true}},
    {"puppy",
     {.coat = "#e6b878", .belly = "#fdf3e2", .ears = Floppy, .tail = Tail::Curled, .collar = "#2f62c0"}},
    {"dalmatian",
     {.coat = "#fbf8f4", .belly = white, .ears = Floppy, .marks = Marks::Spots, .markColour = "#33303a"}},
    {"poodle",
     {.coat = "#f7cdd0",
      .belly = "#fdeceb",
      .ears = Curly,
      .tail = Tail::Bobble,
      .muzzle = .85,
      .isFluffy = true,
      .collar = "#d9ad55",
      .charm = Charm::Gem,
      .hasBow = true}},
    {"husky",
     {.coat = "#8a93a6",
      .belly = "#fbfaf8",
      .marks = Marks::Socks,
      .tail = Tail::Bushy,
      .eyes = "#6fb4e0",
      .muzzle = 1.15,
      .isFluffy = true}},
    {"corgi",
     {.coat = "#e39a55",
      .belly = "#fffaf2",
      .marks = Marks::Socks,
      .tail = Tail::Bobble,
      .muzzle = 1.1,
      .collar = "#12805c",
      .charm = Charm::Clover}},
    {"terrier",
     {.coat = "#fbf6ee", .belly = white, .ears = Floppy, .marks = Marks::Patch, .markColour = "#a3592f"}},
    {"bunny",
     {.coat = "#e9dccb",
      .belly = "#fbf6ee",
      .ears = Long,
      .tail = Tail::Bobble,
      .muzzle = .75,
      .isFluffy = true,
      .collar = "#cdb6ea",
      .charm = Charm::Flower,
      .hasWhiskers = true}},
    {"fox",
     {.coat = "#e37b3c",
      .belly = "#fff4e6",
      .marks = Marks::Socks,
      .tail = Tail::Bushy,
      .eyes = "#8a5a24",
      .muzzle = .95,
      .collar = "#285943",
      .charm = Charm::Leaf}},
    {"panda",
     {.coat = "#fbfaf8",
      .belly = white,
      .ears = Round,
      .marks = Marks::Mask,
      .tail = Tail::Bobble,
      .markColour = "#35313a",
      .collar = "#3f9a5f",
      .charm = Charm::Leaf}},
    {"lamb",
     {.coat = "#fbf5ec",
      .belly = white,
      .ears = Curly,
      .tail = Tail::Bobble,
      .muzzle = .9,
      .isFluffy = true,
      .collar = "#a3cdf0",
      .charm = Charm::Flower}},
    {"tiger",
     {.coat = "#f0a04c",
      .belly = "#fff6e8",
      .ears = Round,
      .marks = Marks::Stripes,
      .markColour = "#3a2a28",
      .eyes = "#d9a53c",
      .muzzle = 1.1,
      .hasWhiskers = true}},
    {"kittycorn",
     {.coat = "#fbf6fb",
      .belly = white,
      .ears = Tufted,
      .tail = Tail::Bushy,
      .markColour = "#cdb6ea",
      .eyes = "#8a6fd0",
      .muzzle = 1.05,
      .size = 1.25,
      .collar = "#f48fb1",
      .charm = Charm::Star,
      .hasHorn = true}},
};

const std::map<std::string_view, Bird> birds = {
    {"owl", {Bird::Kind::Owl, "#a3784f", "#f6e7cd"}},
    {"parrot", {Bird::Kind::Parrot, "#d0273c", "#f8d451", "#2f62c0"}},
    {"penguin", {Bird::Kind::Penguin, "#35405c", white}},
    {"chick", {Bird::Kind::Chick, "#f8d86a", "#fdeeb0", "#f0822f"}},
    {"flamingo", {Bird::Kind::Flamingo, "#f58fa6", white, "#e06f88"}},
};

// Hats and glasses fit animals too, on a head of their size.
Drawing DrawWorn(const Recipe& accessory, double size, bool isBird) {
  Made made = MakeAccessory(accessory);
  bool isOnEyes = made.placement == "eyes";
  Figure figure = Figures().front();
  double crown = isBird ? (isOnEyes ? -294 : -240) : (isOnEyes ? -374 : -302);
  figure.head = {.crown = {0, crown * size}, .size = (isBird ? .58 : isOnEyes ? .8 : .76) * size, .tilt = 0};
  return DrawAll(made.parts, Body(figure));
}

// A friend is another model, dressed from the wardrobe: "friend fg_a BohoGirl_dress_3".
Made MakeFriend(const Recipe& recipe) {
  Part draw = [recipe](const Body&) {
    Look look{.model = recipe.at(1).name};
    for (size_t i = 2; i < recipe.size(); ++i) look.items.push_back(&ItemNamed(recipe[i].name));
    Drawing art;
    for (const Layer& layer : LayersOf(look, Body(FigureNamed(look.model)))) art += layer.drawing;
    return art;
  };
  return {Slot::Bag, {draw}};
}

}  // namespace

Made MakeCompanion(const Recipe& recipe) {
  const Word& word = recipe.at(0);
  if (word.name == "friend") return MakeFriend(recipe);
  Recipe accessory{recipe.begin() + 1, recipe.end()};
  auto drawn = [accessory](const Drawing& animal, double size, bool isBird) {
    return Made{Slot::Bag, {[=](const Body&) {
                  return (accessory.empty() ? animal : animal + DrawWorn(accessory, size, isBird))
                      .Moved(companionsPlace);
                }}};
  };
  if (auto bird = birds.find(word.name); bird != birds.end()) return drawn(bird->second.Draw(), 1, true);
  auto found = pets.find(word.name);
  if (found == pets.end()) RefuseWord(word);
  Pet pet = found->second;
  pet.collar = word.ColourAt(0, pet.collar);
  return drawn(pet.Draw(), pet.size, false);
}
