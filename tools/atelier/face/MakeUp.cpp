#include "face/Face.h"

const std::vector<EyeLook>& EyeLooks() {
  static const std::vector<EyeLook> looks{
      {.name = "natural"},
      {.name = "smoky", .iris = "#5f8f8a", .shadow = "#4a3346", .lid = "#3a2638", .liner = 1.25},
      {.name = "cat", .iris = "#5a7a3a", .shadow = "#c08a72", .liner = 1.3, .wing = 2.6},
      {.name = "gold", .iris = "#7a4a22", .shadow = "#b5813a", .lid = "#d9ad55", .glitter = "#fff1c0"},
      {.name = "ocean", .iris = "#3f7fb0", .shadow = "#3f7fb0", .lid = "#6fb3d9", .glitter = "#e3f6ff"},
      {.name = "rose", .iris = "#6a4326", .shadow = "#d07088", .lid = "#e79aaa", .glitter = "#ffe3ea"},
      {.name = "plum", .iris = "#6f6a9a", .shadow = "#7a3a7a", .lid = "#a85fa8", .lashes = 1.15},
      {.name = "plain",
       .iris = "#4f6a6a",
       .shadow = "#b98a72",
       .liner = .5,
       .lashes = 0,
       .wing = -.6,
       .openness = .86,
       .brows = "#3a2820",
       .browWeight = 1.5},
  };
  return looks;
}

const std::vector<LipLook>& LipLooks() {
  static const std::vector<LipLook> looks{
      {.name = "rose", .colour = "#d2596a"},
      {.name = "red", .colour = "#c4122f"},
      {.name = "nude", .colour = "#c98272", .gloss = .5},
      {.name = "berry", .colour = "#8f1f4a"},
      {.name = "coral", .colour = "#ee6f5a"},
      {.name = "pink", .colour = "#f07fa0", .gloss = 1.2},
      {.name = "plum", .colour = "#6f2748"},
      {.name = "plain", .colour = "#c98a76", .gloss = .25, .smile = 1, .fullness = .8},
  };
  return looks;
}
