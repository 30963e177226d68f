#include "face/Face.h"

const std::vector<EyeLook>& EyeLooks() {
  static const std::vector<EyeLook> looks{
      // What the models wear when nothing is chosen.
      {.name = "natural", .shadow = "#a8604e", .strength = .55, .liner = .9},
      {.name = "plain", .liner = .42, .wing = -.6, .lashes = 0},

      {.name = "bare", .liner = .55, .wing = 0, .lashes = .6},
      {.name = "doll", .shadow = "#e8a59a", .strength = .6, .wing = .3, .lashes = 1.35, .under = "#f6c3b8"},
      {.name = "cat", .shadow = "#b0745c", .strength = .6, .liner = 1.35, .wing = 2.8},
      {.name = "double_wing", .shadow = "#c99a84", .strength = .5, .liner = 1.2, .wing = 2.2, .floating = "#1d1016"},
      {.name = "smoky", .shadow = "#4a3346", .lid = "#3a2638", .liner = 1.3, .under = "#4a3346"},
      {.name = "smoky_bronze", .shadow = "#6a3f22", .lid = "#a8703a", .glitter = "#f3c98a", .liner = 1.2, .under = "#6a3f22"},
      {.name = "smoky_navy", .shadow = "#26345e", .lid = "#3a5490", .liner = 1.3, .iris = "#5a8fc0", .under = "#26345e"},
      {.name = "gold", .shadow = "#a8682a", .lid = "#dcae52", .glitter = "#fff1c0"},
      {.name = "champagne", .shadow = "#c79a78", .lid = "#efd3ae", .glitter = "#fff6e0", .strength = .8, .lashes = 1.1},
      {.name = "copper", .shadow = "#9a4a2a", .lid = "#d07a48", .glitter = "#ffd2a8", .under = "#b8623a"},
      {.name = "sunset", .shadow = "#e8743a", .lid = "#f2b93a", .strength = .9, .liner = 1.1, .under = "#d8506a"},
      {.name = "rose", .shadow = "#c8607c", .lid = "#e79aaa", .glitter = "#ffe3ea"},
      {.name = "blossom", .shadow = "#f08aa8", .lid = "#fbd0d8", .lashes = 1.2, .under = "#f6b0c0", .stones = "#fff0f4"},
      {.name = "fuchsia", .shadow = "#c8287e", .lid = "#f060a8", .liner = 1.2, .wing = 1.8},
      {.name = "berry", .shadow = "#7a2444", .lid = "#a83a5e", .liner = 1.2, .under = "#7a2444"},
      {.name = "plum", .shadow = "#6a2f6e", .lid = "#a85fa8", .lashes = 1.15},
      {.name = "lavender", .shadow = "#9a7ac8", .lid = "#d0baf0", .glitter = "#f6f0ff", .iris = "#8a78b8"},
      {.name = "violet_wing", .shadow = "#c8a8c8", .strength = .5, .liner = 1.4, .wing = 2.6, .line = "#5a1f8a"},
      {.name = "ocean", .shadow = "#2f6fa8", .lid = "#6fb3d9", .glitter = "#e3f6ff"},
      {.name = "mermaid", .shadow = "#2a8a90", .lid = "#62c8b8", .glitter = "#e0fff4", .iris = "#4fa89a", .under = "#7a5ac0", .stones = "#bff0ea"},
      {.name = "ice", .shadow = "#9ac4e0", .lid = "#e6f4fc", .glitter = white, .iris = "#8ab8d0", .stones = "#dff2ff"},
      {.name = "cobalt_line", .shadow = "#d8b8a8", .strength = .45, .liner = 1.5, .wing = 2.2, .line = "#1f3fb0"},
      {.name = "emerald", .shadow = "#1f6a48", .lid = "#3fa070", .glitter = "#c8f6d8", .iris = "#4a8a58"},
      {.name = "mint", .shadow = "#8ac8b0", .lid = "#cdf0e0", .lashes = 1.1, .floating = white},
      {.name = "forest", .shadow = "#4a5a2a", .lid = "#8a8a3f", .liner = 1.15, .iris = "#6a7a3a", .under = "#4a5a2a"},
      {.name = "lemon", .shadow = "#f0c83a", .lid = "#fbe88a", .liner = 1.2, .wing = 1.8},
      {.name = "neon", .shadow = "#d8b0a0", .strength = .4, .liner = 1.1, .floating = "#ff3f9a", .stones = "#7af0e0"},
      {.name = "rainbow", .shadow = "#f06a8a", .lid = "#f8d04a", .liner = 1.1, .under = "#4ab0e0", .floating = "#8a5ad0"},
      {.name = "disco", .shadow = "#6a6a8a", .lid = "#c8cce0", .glitter = white, .liner = 1.3, .wing = 2, .stones = white},
      {.name = "midnight", .shadow = "#221f44", .lid = "#3a3470", .glitter = "#c0c8ff", .liner = 1.4, .wing = 2.2, .lashes = 1.2, .stones = "#c0c8ff"},
      {.name = "vamp", .shadow = "#6a1420", .lid = "#2a1218", .liner = 1.5, .wing = 2.2, .iris = "#8a2a2a", .under = "#6a1420"},
      {.name = "bridal", .shadow = "#d8a898", .lid = "#f8e0d8", .glitter = "#fffaf0", .strength = .75, .lashes = 1.25},
      {.name = "sixties", .shadow = "#a8c8e8", .lid = "#e0eefa", .liner = 1.4, .lashes = 1.45, .floating = "#1d1016"},
      {.name = "pearl", .shadow = "#c8a8b8", .lid = "#f2e4ec", .strength = .8, .stones = "#fff8f2"},
      {.name = "amber", .shadow = "#b06a34", .strength = .7, .liner = 1.1, .iris = "#c8842a"},
      {.name = "emerald_eyes", .shadow = "#a87060", .strength = .55, .iris = "#2f8a5a"},
      {.name = "sapphire_eyes", .shadow = "#a87a8a", .strength = .55, .iris = "#2f62c0"},
      {.name = "violet_eyes", .shadow = "#a8709a", .strength = .6, .iris = "#7a4ac0"},
  };
  return looks;
}

const std::vector<LipLook>& LipLooks() {
  static const std::vector<LipLook> looks{
      {.name = "natural", .colour = "#d0626a", .gloss = .7, .strength = .8},
      {.name = "bare", .colour = "#b4665a", .gloss = .2, .strength = .42},

      {.name = "nude", .colour = "#c07a68", .gloss = .5},
      {.name = "nude_lined", .colour = "#cf9482", .gloss = .9, .rim = "#8a4a3c"},
      {.name = "caramel", .colour = "#b0684a", .gloss = .9},
      {.name = "cocoa", .colour = "#7a3f30", .gloss = .4},
      {.name = "peach", .colour = "#f2957a", .gloss = 1.1},
      {.name = "coral", .colour = "#ee6f5a"},
      {.name = "apricot_gloss", .colour = "#f0a070", .gloss = 1.4, .strength = .85},
      {.name = "rose", .colour = "#d2596a"},
      {.name = "pink", .colour = "#f07fa0", .gloss = 1.2},
      {.name = "bubblegum", .colour = "#f79ac0", .gloss = 1.5},
      {.name = "fuchsia", .colour = "#d82a80"},
      {.name = "tint", .colour = "#e8909a", .gloss = .9, .heart = "#c82a48"},
      {.name = "cherry_tint", .colour = "#d87078", .gloss = 1.1, .heart = "#9a1230"},
      {.name = "red", .colour = "#c4122f"},
      {.name = "red_matte", .colour = "#b01024", .gloss = .12},
      {.name = "ruby_glitter", .colour = "#b0103a", .glitters = true},
      {.name = "brick", .colour = "#a33a28", .gloss = .3},
      {.name = "berry", .colour = "#8f1f4a"},
      {.name = "wine", .colour = "#6a1228", .gloss = .5},
      {.name = "plum", .colour = "#6f2748"},
      {.name = "vamp", .colour = "#5a0f20", .gloss = .9, .heart = "#a01a30"},
      {.name = "black_cherry", .colour = "#3a0f1c", .gloss = 1.1},
      {.name = "mauve", .colour = "#b0708a", .gloss = .5},
      {.name = "lilac", .colour = "#b88ad0", .gloss = 1.1},
      {.name = "violet", .colour = "#6a3aa0"},
      {.name = "gold", .colour = "#d0a048", .gloss = 1.3, .glitters = true},
      {.name = "rose_gold", .colour = "#d88a7a", .gloss = 1.2, .glitters = true},
      {.name = "pink_glitter", .colour = "#f070a8", .gloss = 1.3, .glitters = true},
      {.name = "ice_blue", .colour = "#7ab0d8", .gloss = 1.2, .glitters = true},
      {.name = "sunset", .colour = "#e8583a", .heart = "#f8b83a"},
  };
  return looks;
}

const std::vector<BlushLook>& BlushLooks() {
  using enum BlushShape;
  static const std::vector<BlushLook> looks{
      {"natural", "#e87468", .32, Lifted}, {"peach", "#f2865e", .42, Apples},      {"rose", "#e0607c", .42, Lifted},     {"pink", "#f2709a", .46, Apples},
      {"coral", "#ee6a50", .42, Lifted},   {"sunkissed", "#e07050", .42, Sunkissed}, {"berry", "#b83a5a", .42, Lifted},    {"plum", "#a0406a", .3, Lifted},
      {"bronze", "#b0603a", .34, Contour}, {"doll", "#f26a8a", .6, Apples},        {"cold", "#e8607a", .46, Sunkissed},  {"hearts", "#ee5a80", .56, Hearts},
  };
  return looks;
}

const std::vector<FaceLook>& FaceLooks() {
  using enum FacePaint;
  static const std::vector<FaceLook> looks{
      {"starlight", "midnight", "pink", "natural", Stars, "#fff3c0", "#f0c24a"},
      {"valentine", "rose", "cherry_tint", "doll", Hearts, "#e83a62", "#f79ab0"},
      {"spring", "mint", "peach", "pink", Flowers, "#f79ac0", "#fff0f4"},
      {"fairy", "emerald", "rose", "peach", Vine, "#f6c3e0", "#fff6d8"},
      {"festival", "disco", "fuchsia", "pink", Gems, "#7ae0e8", "#f79ad0"},
      {"butterfly", "lavender", "lilac", "rose", Butterfly, "#8a6ad8", "#5ac0e8"},
      {"kitten", "cat", "tint", "doll", Cat, "#2a1a20"},
      {"snow_queen", "ice", "ice_blue", "cold", Snow, "#f2faff"},
      {"pierrot", "sixties", "red", "natural", Tears, "#8ac8f0", "#e0f2ff"},
      {"moon_child", "smoky_navy", "mauve", "plum", Moon, "#f6e6b0", "#fff9e6"},
      {"champion", "bare", "natural", "sunkissed", Stripes, "#e83a4a", "#fdfaf6"},
      {"golden_hour", "gold", "rose_gold", "bronze", Glitter, "#f6d27a", "#fff6d8"},
      {"mermaid", "mermaid", "pink_glitter", "cold", Gems, "#7af0d8", "#b89af0"},
      {"red_carpet", "cat", "red", "natural"},
      {"bride", "bridal", "rose", "peach"},
      {"rock", "vamp", "black_cherry", "plum"},
      {"holiday", "sunset", "coral", "sunkissed"},
      {"gala", "champagne", "wine", "bronze"},
  };
  return looks;
}
