#include "face/Face.h"

const std::vector<EyeLook>& EyeLooks() {
  static const std::vector<EyeLook> looks{
      {.name = "natural", .shadow = "#a8604e", .strength = .55, .liner = .9},
      {.name = "bare", .liner = .55, .wing = 0, .lashes = .6},
      {.name = "plain", .liner = .42, .wing = -.6, .lashes = 0},
      {.name = "smoky", .shadow = "#4a3346", .lid = "#3a2638", .liner = 1.3},
      {.name = "cat", .shadow = "#b0745c", .strength = .6, .liner = 1.35, .wing = 2.8},
      {.name = "gold", .shadow = "#a8682a", .lid = "#dcae52", .glitter = "#fff1c0"},
      {.name = "ocean", .shadow = "#2f6fa8", .lid = "#6fb3d9", .glitter = "#e3f6ff"},
      {.name = "rose", .shadow = "#c8607c", .lid = "#e79aaa", .glitter = "#ffe3ea"},
      {.name = "plum", .shadow = "#6a2f6e", .lid = "#a85fa8", .lashes = 1.15},
  };
  return looks;
}

const std::vector<LipLook>& LipLooks() {
  static const std::vector<LipLook> looks{
      {.name = "natural", .colour = "#d0626a", .gloss = .7, .strength = .8},
      {.name = "rose", .colour = "#d2596a"},
      {.name = "red", .colour = "#c4122f"},
      {.name = "nude", .colour = "#c07a68", .gloss = .5},
      {.name = "berry", .colour = "#8f1f4a"},
      {.name = "coral", .colour = "#ee6f5a"},
      {.name = "pink", .colour = "#f07fa0", .gloss = 1.2},
      {.name = "plum", .colour = "#6f2748"},
      {.name = "bare", .colour = "#b4665a", .gloss = .2, .strength = .42},
  };
  return looks;
}

const std::vector<BlushLook>& BlushLooks() {
  static const std::vector<BlushLook> looks{{.name = "peach", .colour = "#ee8070", .strength = .34}, {.name = "rose", .colour = "#e0607c", .strength = .4}};
  return looks;
}
