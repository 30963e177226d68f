#include <stdexcept>

#include "models/Model.h"

namespace {

// A soft oval, hazel eyes and an open, friendly look.
const Features heroine{.jaw = {{110, 150}, {107, 198}, {97, 244}, {76, 285}, {47, 318}, {20, 335}, {0, 338}},
                       .eyes = {.colour = "#76491f"},
                       .brows = {.inner = 150, .arch = 141, .outer = 153},
                       .lips = {.width = 74, .upper = 10, .lower = 15, .smile = 8, .open = 8}};

// Round cheeks, lids with a low fold, straight brows, a small nose, a quiet smile.
const Features gentle{.jaw = {{112, 150}, {111, 204}, {103, 248}, {83, 286}, {52, 316}, {22, 331}, {0, 334}},
                      .eyes = {.at = {50, 196},
                               .width = 74,
                               .above = 15.5,
                               .below = 11,
                               .tilt = 7,
                               .fold = 5,
                               .iris = 17.5,
                               .colour = "#4a2a1c"},
                      .brows = {.inner = 151, .arch = 146, .outer = 156, .width = 8, .colour = "#2a1c1e"},
                      .nose = {.at = 250, .width = 17, .bridge = 9, .tip = .9},
                      .lips = {.at = 284, .width = 66, .upper = 10, .lower = 15, .smile = 8},
                      .cheekbones = .6};

// A heart with a small chin, green eyes, freckles and half a smile.
const Features lively{
    .jaw = {{112, 148}, {107, 196}, {92, 243}, {68, 285}, {39, 320}, {15, 339}, {0, 342}},
    .eyes = {.at = {49, 193},
             .width = 71,
             .above = 19.5,
             .below = 14,
             .tilt = 4,
             .iris = 19,
             .colour = "#4f8050"},
    .brows = {.inner = 152, .arch = 139, .outer = 150, .width = 7, .colour = "#8a4a2a"},
    .nose = {.at = 246, .width = 15.5, .bridge = 7, .tip = 1.15},
    .lips = {.at = 283, .width = 74, .upper = 9, .lower = 14, .smile = 7, .wry = 3, .open = 7},
    .hasFreckles = true};

// High cheekbones, eyes that rise outwards, full lips: proud, with a warm smile.
const Features queenly{
    .jaw = {{111, 148}, {110, 194}, {99, 240}, {75, 286}, {46, 324}, {21, 343}, {0, 346}},
    .eyes =
        {.at = {50, 192}, .width = 75, .above = 16, .below = 12, .tilt = 9, .fold = 10, .colour = "#4a2818"},
    .brows = {.inner = 148, .arch = 138, .outer = 149, .width = 8, .colour = "#1c1214"},
    .nose = {.at = 252, .width = 23, .bridge = 9, .tip = 1.25},
    .lips = {.at = 290, .width = 82, .upper = 14, .lower = 18, .bow = 3, .smile = 9},
    .cheekbones = 1.3};

// A long oval, strong brows, large dark eyes and a mole; she laughs.
const Features radiant{.jaw = {{107, 150}, {104, 200}, {95, 248}, {76, 292}, {48, 326}, {21, 345}, {0, 348}},
                       .eyes = {.at = {49, 192},
                                .width = 76,
                                .above = 20,
                                .below = 13,
                                .tilt = 6,
                                .fold = 10,
                                .iris = 19.5,
                                .colour = "#3e2216"},
                       .brows = {.inner = 150, .arch = 139, .outer = 152, .width = 10.5, .colour = "#1e1416"},
                       .nose = {.at = 254, .width = 19, .bridge = 8.5, .tip = 1},
                       .lips = {.at = 288, .width = 76, .upper = 11, .lower = 15, .smile = 8, .open = 12},
                       .mole = Point{-44, 268}};

// Round and merry, with blue eyes and the widest smile of all.
const Features merry{.jaw = {{114, 150}, {115, 200}, {106, 246}, {83, 289}, {51, 320}, {21, 335}, {0, 338}},
                     .eyes = {.at = {51, 194},
                              .width = 73,
                              .above = 19,
                              .below = 12,
                              .tilt = 3,
                              .fold = 9,
                              .iris = 18.5,
                              .colour = "#4f86b4"},
                     .brows = {.inner = 152, .arch = 141, .outer = 153, .width = 8, .colour = "#8a6238"},
                     .nose = {.at = 249, .width = 18.5, .bridge = 9, .tip = 1.2},
                     .lips = {.at = 281, .width = 80, .upper = 10, .lower = 14, .smile = 10, .open = 15},
                     .cheekbones = .7};

// A strong jaw with a shaven beard, low straight brows, deep eyes.
const Features manly{
    .jaw = {{112, 150}, {110, 206}, {104, 252}, {88, 298}, {60, 332}, {30, 349}, {0, 352}},
    .eyes = {.at = {49, 196},
             .width = 62,
             .above = 13,
             .below = 8.5,
             .tilt = 4,
             .fold = 6,
             .iris = 15,
             .lashes = .35,
             .colour = "#6a7a5a"},
    .brows = {.inner = 162, .arch = 158, .outer = 168, .width = 11, .colour = "#2e201c"},
    .nose = {.at = 258, .width = 22, .bridge = 11, .tip = .9},
    .lips = {.at = 296, .width = 74, .upper = 6.5, .lower = 11, .bow = 1.4, .smile = 7, .wry = 2},
    .beard = .8,
    .cheekbones = 1.25};

// A broad forehead over a delicate jaw, grey eyes, a small straight nose.
const Features bright{.jaw = {{112, 146}, {110, 194}, {100, 236}, {80, 278}, {53, 313}, {25, 333}, {0, 337}},
                      .eyes = {.at = {52, 192},
                               .width = 72,
                               .above = 18,
                               .below = 14,
                               .tilt = 2,
                               .fold = 8,
                               .iris = 18.5,
                               .colour = "#6f8a92"},
                      .brows = {.inner = 150, .arch = 144, .outer = 156, .width = 9.5, .colour = "#3a2620"},
                      .nose = {.at = 247, .width = 17, .bridge = 7, .tip = .95},
                      .lips = {.at = 283, .width = 72, .upper = 10, .lower = 15, .smile = 6, .open = 8}};

}  // namespace

const std::vector<Model>& Models() {
  static const std::vector<Model> models{
      {"brd_a", SlimBuild(), StanceNamed("poised"), heroine, "peach", "long_waves", "brown"},
      {"bms_a", PetiteBuild(), StanceNamed("relaxed"), gentle, "porcelain", "long_bangs", "black"},
      {"fg_a", SlimBuild(), StanceNamed("stepping"), lively, "porcelain", "side_swept", "chestnut"},
      {"brm_a", AthleticBuild(), Turned(StanceNamed("poised")), queenly, "espresso", "curls", "black"},
      {"exotic_a", SlimBuild(), StanceNamed("graceful"), radiant, "caramel", "glam", "black"},
      {"brdxl_a", FullBuild(), StanceNamed("cheerful"), merry, "peach", "half_up", "blonde"},
      {"male_a", MansBuild(), StanceNamed("upright"), manly, "honey", "crop", "brown", "plain", "bare", {}},
      {"mob_a", PetiteBuild(), StanceNamed("seated"), bright, "honey", "bob", "brown"},
  };
  return models;
}

const Model& ModelNamed(const std::string& name) {
  for (const Model& model : Models())
    if (model.name == name) return model;
  throw std::invalid_argument("No model is called " + name);
}

Figure Model::In(const Stance& other) const {
  Figure figure = Posed(build, other, face);
  figure.name = name;
  return figure;
}

const std::vector<Figure>& Figures() {
  static const std::vector<Figure> figures = [] {
    std::vector<Figure> all;
    for (const Model& model : Models()) all.push_back(model.In(model.stance));
    return all;
  }();
  return figures;
}

const Figure& FigureNamed(const std::string& name) {
  for (const Figure& figure : Figures())
    if (figure.name == name) return figure;
  throw std::invalid_argument("No body is called " + name);
}
