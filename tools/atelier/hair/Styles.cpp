#include <algorithm>

#include "draw/Random.h"
#include "hair/Strands.h"

namespace {

// ---- building blocks, from which new styles start

struct Curtain {
  // How far down the hair reaches, and how far it stands out.
  double end, volume;
  Comb comb;
};

// Loose hair from the parting over one side of the face.
Locks DrawCurtain(int side, const Curtain& curtain, const HairColour& colour) {
  constexpr double part = -14;
  double s = side, end = curtain.end, out = curtain.volume;
  double half = 262 + (end - 262) * .5, lowHalf = 290 + (end - 290) * .5;
  Points inner{{part, 60}, {part + s * 36, 61}, {s * 82, 100}, {s * 107, 172}, {s * 110, 262}, {s * 92, half}, {s * 102, end}};
  Points middle{{part + 1, 28}, {part + s * 52, 22}, {s * 112, 84}, {s * 131, 184}, {s * (138 + out * .4), 290}, {s * (124 + out * .6), lowHalf}, {s * (114 + out * .3), end + 22}};
  Points outer{{part + 2, -17}, {s * 60 + part * .4, -17}, {s * 126, 44}, {s * 151, 164}, {s * (164 + out * .8), 290}, {s * (162 + out), lowHalf}, {s * (130 + out * .4), end - 8}};
  Comb comb = curtain.comb;
  comb.wave *= -s;
  return DrawLock({inner, middle, outer}, colour, comb);
}

// Long hair that falls behind the shoulders.
Locks DrawBehind(const HairColour& colour, double end, double volume, Comb comb) {
  comb.waves = 1.2;
  comb.tip = .3;
  double out = volume, half = 300 + (end - 300) * .5;
  return DrawLock({{{-60, 6}, {-128, 110}, {-156 - out * .8, 300}, {-160 - out, half}, {-140 - out * .6, end - 20}},
                   {{-10, 0}, {-40, 220}, {-52, 400}, {-44, end + 12}},
                   {{10, 0}, {40, 220}, {52, 400}, {44, end + 16}},
                   {{60, 6}, {128, 110}, {156 + out * .8, 300}, {160 + out, half}, {142 + out * .6, end - 10}}},
                  colour.Shaded(), comb);
}

// Hair combed back from the hairline over the skull.
Locks DrawCombedBack(const HairColour& colour) {
  return DrawLock({{{-109, 176}, {-124, 150}, {-130, 112}},
                   {{-104, 122}, {-122, 84}, {-116, 40}},
                   {{-80, 82}, {-92, 36}, {-74, 0}},
                   {{-44, 63}, {-48, 16}, {-34, -17}},
                   {{0, 57}, {0, 16}, {0, -21}},
                   {{44, 63}, {48, 16}, {36, -17}},
                   {{80, 82}, {92, 36}, {76, 0}},
                   {{104, 122}, {122, 84}, {118, 40}},
                   {{109, 176}, {124, 150}, {131, 112}}},
                  colour, {.strands = 70, .seed = 4, .clumps = 1, .tip = 0, .outline = 1.6, .gloss = 1.3});
}

// A wound ball of hair.
Locks DrawKnot(Point at, double radius, const HairColour& colour, int seed) {
  auto scaled = [&](Points points) { return (Move(at) * Scale(radius))(points); };
  auto arc = [&](double height) {
    return scaled({{-1, .28 * (1 - std::abs(height))}, {-.62, height * .74}, {0, height * .94}, {.62, height * .74}, {1, .1}});
  };
  Locks ball = DrawLock({arc(-1), arc(-.3), arc(.35), arc(.95)}, colour, {.strands = 34, .seed = seed, .clumps = 1, .tip = 0, .outline = .5});
  Locks wound = DrawLock({scaled({{-.9, .42}, {-.3, -.1}, {.35, -.62}, {.62, -.72}}), scaled({{-.55, .8}, {.1, .3}, {.7, -.22}, {.93, -.3}})},
                         colour, {.strands = 16, .seed = seed + 1, .clumps = 1, .tip = .2, .outline = 1.3});
  Path ground = Ellipse(at, radius * 1.02, radius * .93);
  return Locks{Outlined(ground, colour.darkest, colour.darkest, 4), ground} + ball + wound;
}

Locks DrawBangs(const HairColour& colour) {
  return DrawLock({{{-8, -14}, {-62, 20}, {-98, 90}, {-106, 168}},
                   {{-6, -12}, {-40, 30}, {-62, 86}, {-70, 136}},
                   {{-2, -10}, {-12, 40}, {-20, 90}, {-24, 134}},
                   {{2, -10}, {16, 40}, {24, 90}, {26, 134}},
                   {{6, -12}, {44, 30}, {66, 86}, {72, 138}},
                   {{8, -14}, {66, 20}, {100, 90}, {107, 170}}},
                  colour, {.strands = 64, .seed = 2, .clumps = 1, .tip = 0, .outline = 1.2});
}

// ---- loose hair

HairPictures LongWaves(const HairColour& colour) {
  Comb comb{.strands = 36, .seed = 4, .wave = 16, .waves = 1.9, .clumps = 4, .tip = .16};
  Comb other = comb;
  other.seed = 5;
  other.phase = .4;
  return {DrawBehind(colour, 700, 18, {.strands = 44, .seed = 3, .wave = 12, .clumps = 8}),
          DrawCurtain(1, {640, 14, comb}, colour) + DrawCurtain(-1, {610, 10, other}, colour)};
}

// Big curls: every clump swings on its own.
HairPictures Glam(const HairColour& colour) {
  struct Curl {
    double inner, outer, end, wave;
  };
  constexpr Curl curls[] = {{150, 188, 560, 20}, {104, 142, 600, 22}, {128, 170, 650, 24}};
  Locks front;
  for (int side : {1, -1}) {
    double s = side;
    for (int i = 0; i < 3; ++i) {
      const Curl& c = curls[i];
      Points inner{{-14, 58.0 - 22 * i}, {s * (44 + 8 * i), 56.0 - 24 * i}, {s * (96 + 10 * i), 104.0 - 20 * i}, {s * (112 + 10 * i), 190}, {s * (c.inner - 14), 300}, {s * (c.inner - 8), 440}, {s * (c.inner - 4), c.end}};
      Points outer{{-13, 36.0 - 22 * i}, {s * (52 + 8 * i), 30.0 - 22 * i}, {s * (114 + 12 * i), 88.0 - 22 * i}, {s * (134 + 10 * i), 186}, {s * (c.outer + 4), 300}, {s * (c.outer + 8), 440}, {s * (c.outer - 14), c.end + 14}};
      front += DrawLock({inner, outer}, colour,
                        {.strands = 15, .seed = (side > 0 ? 32 : 36) + i, .wave = c.wave, .waves = 2.5, .phase = i * 1.9 + (side > 0 ? .8 : 0), .clumps = 2, .tip = .2});
    }
  }
  return {DrawBehind(colour, 660, 34, {.strands = 44, .seed = 31, .wave = 18, .clumps = 9}), front};
}

HairPictures Sleek(const HairColour& colour) {
  auto comb = [](int seed) { return Comb{.strands = 32, .seed = seed, .wave = 2, .waves = 1.3, .clumps = 3, .tip = .2}; };
  return {DrawBehind(colour, 820, -6, {.strands = 44, .seed = 3, .wave = 2, .clumps = 9}),
          DrawCurtain(1, {420, -14, comb(4)}, colour) + DrawCurtain(-1, {420, -14, comb(5)}, colour)};
}

HairPictures SideSwept(const HairColour& colour) {
  Locks wide = DrawLock({{{-52, 76}, {0, 62}, {64, 86}, {104, 160}, {116, 260}, {92, 380}, {110, 500}, {112, 640}},
                         {{-50, 34}, {10, 14}, {96, 60}, {134, 174}, {150, 280}, {128, 400}, {142, 520}, {122, 690}},
                         {{-46, -10}, {30, -30}, {126, 34}, {160, 160}, {184, 290}, {166, 410}, {180, 530}, {136, 664}}},
                        colour, {.strands = 42, .seed = 13, .wave = 16, .waves = 1.9, .clumps = 4, .tip = .16});
  Locks narrow = DrawLock({{{-52, 76}, {-80, 96}, {-104, 150}, {-112, 214}, {-122, 300}},
                           {{-50, 34}, {-92, 50}, {-124, 130}, {-131, 214}, {-140, 310}},
                           {{-46, -10}, {-98, 4}, {-136, 90}, {-146, 200}, {-150, 300}}},
                          colour, {.strands = 24, .seed = 14, .wave = 3, .waves = 1, .clumps = 2, .tip = .3});
  return {DrawBehind(colour, 640, 4, {.strands = 44, .seed = 13, .wave = 10, .clumps = 8}), narrow + wide};
}

HairPictures HalfUp(const HairColour& colour) {
  auto comb = [](int seed, double phase) { return Comb{.strands = 26, .seed = seed, .wave = 14, .waves = 1.8, .phase = phase, .clumps = 3, .tip = .3}; };
  return {DrawBehind(colour, 700, 16, {.strands = 44, .seed = 15, .wave = 12, .clumps = 9}),
          DrawCurtain(1, {600, 8, comb(15, 0)}, colour) + DrawCurtain(-1, {580, 8, comb(16, .5)}, colour) + DrawCombedBack(colour)};
}

// ---- short hair

HairPictures Bob(const HairColour& colour) {
  Locks front;
  for (int side : {1, -1}) {
    double s = side;
    front += DrawLock({{{-10, 60}, {s * 40 - 8, 60}, {s * 84, 98}, {s * 108, 170}, {s * 112, 240}, {s * 104, 318}, {s * 86, 352}},
                       {{-9, 28}, {s * 56, 22}, {s * 114, 84}, {s * 137, 180}, {s * 145, 260}, {s * 134, 330}, {s * 104, 366}},
                       {{-8, -17}, {s * 62, -17}, {s * 130, 44}, {s * 158, 164}, {s * 170, 262}, {s * 160, 332}, {s * 126, 366}}},
                      colour, {.strands = 32, .seed = side > 0 ? 7 : 8, .wave = 2, .waves = 1, .clumps = 2, .tip = .16});
  }
  return {DrawBehind(colour, 372, 0, {.strands = 44, .seed = 7, .wave = 2, .clumps = 10}), front};
}

HairPictures BobWithBangs(const HairColour& colour) {
  HairPictures bob = Bob(colour);
  return {bob.behind, bob.front + DrawBangs(colour)};
}

HairPictures Crop(const HairColour& colour) {
  Locks front;
  for (double s : {1, -1})
    front += DrawLock({{{s * 104, 84}, {s * 112, 130}, {s * 108, 186}}, {{s * 118, 70}, {s * 124, 126}, {s * 113, 190}}}, colour,
                      {.strands = 10, .seed = 21, .clumps = 1, .tip = .1, .outline = 1.6});
  front += DrawLock({{{-104, 100}, {-118, 40}, {-70, -22}},
                     {{-78, 78}, {-70, 10}, {0, -40}},
                     {{-30, 66}, {0, -4}, {62, -42}},
                     {{24, 62}, {58, 8}, {108, -18}},
                     {{74, 70}, {102, 30}, {126, 22}},
                     {{104, 96}, {120, 72}, {126, 60}}},
                    colour, {.strands = 64, .seed = 21, .wave = 3, .waves = 1, .clumps = 7, .tip = .22});
  return {{}, front};
}

HairPictures Curls(const HairColour& colour) {
  struct Ringlet {
    double distance;
    Point at;
  };
  Random random(9);
  auto cloud = [&random](int count, double nearest, double farthest, const HairColour& tones, bool spareFace) {
    constexpr Point middle{0, 150};
    std::vector<Ringlet> ringlets;
    for (int i = 0; i < count; ++i) {
      double angle = random.From(0, 360), distance = nearest + (farthest - nearest) * std::pow(random.Share(), .6);
      Point out = Polar(distance, angle), at = middle + Point{out.x * 1.06, out.y * 1.08};
      bool isOnFace = std::hypot(at.x / 112, (at.y - 210) / 150) < 1;
      if (!spareFace || !isOnFace) ringlets.push_back({distance, at});
    }
    std::stable_sort(ringlets.begin(), ringlets.end(), [](const Ringlet& a, const Ringlet& b) { return a.distance > b.distance; });
    Drawing art;
    for (const Ringlet& ringlet : ringlets) {
      double turn = random.From(0, 360), radius = random.From(13, 21);
      Points spiral;
      for (int i = 0; i < 6; ++i) spiral.push_back(ringlet.at + Polar(radius * (1 - .13 * i), turn + i * 58));
      Colour tone = random.OneOf<Colour>({tones.dark, tones.middle, tones.middle, tones.light});
      art += Fill(Ribbon(spiral, {2, 12, 12, 9, 1}, 16), tones.darkest) + Fill(Ribbon(spiral, {1, 8.4, 8.6, 6, .5}, 16), tone) +
             Fill(Ribbon(Moved(Without(spiral, -2), {-1.4, -1.4}), {.2, 2.2, .2}, 10), tones.shine, .5);
    }
    return art;
  };
  Path ground = Shape({{-116, 200}, {-128, 100}, {-84, 10}, {0, -20}, {84, 10}, {128, 100}, {116, 200}, {104, 118}, {62, 74}, {0, 62}, {-62, 74}, {-104, 118}});
  Drawing behind = Fill(Circle({0, 150}, 190), colour.darkest) + cloud(420, 120, 216, colour.Shaded(), false);
  return {{behind, {}}, {Fill(ground, colour.darkest) + cloud(620, 80, 206, colour, true), ground}};
}

// ---- hair that is tied

HairPictures Ponytail(const HairColour& colour) {
  Locks tail = DrawLock({{{16, -8}, {60, -26}, {112, 14}, {132, 140}, {126, 300}, {150, 450}, {138, 600}},
                         {{8, -18}, {66, -52}, {142, -8}, {170, 140}, {166, 300}, {192, 450}, {176, 640}},
                         {{0, -24}, {66, -72}, {168, -30}, {208, 130}, {206, 300}, {226, 440}, {196, 600}}},
                        colour, {.strands = 34, .seed = 5, .wave = 12, .waves = 1.5, .clumps = 5, .tip = .3});
  Drawing band = Fill(Ellipse({2, -22}, 30, 11), colour.darkest) + Fill(Ellipse({2, -23}, 27, 8), HairLight(colour, Depth::Middle));
  Drawing wisps = DrawWisps({{{-92, 92}, {-112, 150}, {-108, 220}, {-118, 290}}, {{94, 94}, {114, 154}, {109, 226}, {119, 296}}}, colour);
  return {tail, DrawCombedBack(colour) + wisps + band};
}

HairPictures Bun(const HairColour& colour) {
  Drawing wisps = DrawWisps({{{-88, 90}, {-110, 140}, {-113, 200}, {-104, 262}}, {{90, 92}, {112, 142}, {114, 206}, {106, 270}}}, colour);
  return {DrawKnot({0, -54}, 52, colour, 6), DrawCombedBack(colour) + wisps};
}

HairPictures SpaceBuns(const HairColour& colour) {
  Drawing wisps = DrawWisps({{{-60, 66}, {-98, 120}, {-112, 200}, {-106, 290}}, {{60, 66}, {98, 120}, {113, 200}, {108, 290}}}, colour, 4);
  return {DrawKnot({-86, -22}, 42, colour, 6) + DrawKnot({86, -22}, 42, colour, 9), DrawCombedBack(colour) + wisps};
}

HairPictures Chignon(const HairColour& colour) {
  Locks knot = DrawLock({{{-70, 200}, {-40, 300}, {40, 300}, {74, 200}}, {{-112, 210}, {-70, 372}, {70, 372}, {112, 210}}},
                        colour.Shaded(), {.strands = 20, .seed = 8, .clumps = 1, .tip = 0});
  Locks right = DrawLock({{{-30, 62}, {20, 50}, {78, 88}, {106, 156}, {112, 214}},
                          {{-28, 24}, {40, 10}, {106, 66}, {128, 150}, {124, 226}},
                          {{-26, -16}, {50, -24}, {122, 36}, {142, 140}, {128, 232}}},
                         colour, {.strands = 32, .seed = 9, .wave = 2, .waves = 1, .clumps = 1, .tip = .1});
  Locks left = DrawLock({{{-30, 62}, {-62, 78}, {-94, 122}, {-109, 170}, {-113, 214}},
                         {{-28, 24}, {-76, 30}, {-116, 92}, {-126, 160}, {-124, 222}},
                         {{-26, -16}, {-86, -8}, {-130, 58}, {-141, 146}, {-128, 228}}},
                        colour, {.strands = 28, .seed = 10, .wave = 2, .waves = 1, .clumps = 1, .tip = .1});
  Drawing wisps = DrawWisps({{{104, 150}, {118, 210}, {106, 270}, {116, 330}}, {{-104, 160}, {-116, 220}, {-106, 280}}}, colour);
  return {knot, right + left + wisps};
}

Drawing DrawPlait(const Points& line, const HairColour& colour) {
  Drawing art;
  for (size_t i = 0; i + 1 < line.size(); ++i) {
    double width = std::min(33.0, 22 + 5.0 * i) - 1.1 * i;
    for (double s : sides) {
      Point root = line[i] + Point{s * width, -12}, bulge = line[i] + Point{s * width * .75, 20};
      Point tip = line[i + 1] + Point{-s * width * .2, 18}, back = line[i] + Point{-s * width * .1, 4};
      Path strand = Shape({root, bulge, Corner(tip), back});
      art += Outlined(strand, colour.darkest, colour.darkest, 3) + Fill(strand, HairLight(colour, s > 0 ? Depth::Middle : Depth::Low));
      for (double t : {.25, .5, .75})
        art += Fill(Ribbon({Mix(root, back, t), Mix(Mix(bulge, back, t), tip, .2), tip}, {.3, 3, .3}, 8), t == .5 ? colour.light : colour.dark, .6);
    }
  }
  return art;
}

HairPictures Braid(const HairColour& colour) {
  Points line = Sample({{100, 296}, {124, 372}, {130, 480}, {118, 600}, {112, 720}}, 14);
  Point end = line.back();
  Locks gathered = DrawLock({{{107, 170}, {116, 226}, {92, 300}}, {{126, 140}, {140, 226}, {130, 318}}}, colour,
                            {.strands = 14, .seed = 5, .clumps = 1, .tip = 0, .outline = 1.4});
  Locks tassel = DrawLock({Moved({{-14, 0}, {-22, 40}, {-8, 90}}, end), Moved({{14, 0}, {24, 40}, {6, 96}}, end)}, colour,
                          {.strands = 12, .seed = 3, .clumps = 2, .tip = .6});
  Drawing band = Outlined(Ribbon(Moved({{-16, 2}, {16, 2}}, end), 9), "#e9b7c0", colour.darkest, 1);
  Drawing wisps = DrawWisps({{{-92, 92}, {-112, 150}, {-108, 220}, {-116, 280}}}, colour);
  return {{}, DrawCombedBack(colour) + gathered + DrawPlait(line, colour) + tassel + band + wisps};
}

}  // namespace

const std::vector<HairStyle>& HairStyles() {
  static const std::vector<HairStyle> styles{
      {"long_waves", LongWaves}, {"glam", Glam},         {"sleek", Sleek},       {"bob", Bob},     {"bob_bangs", BobWithBangs},
      {"ponytail", Ponytail},    {"bun", Bun},           {"space_buns", SpaceBuns}, {"chignon", Chignon}, {"curls", Curls},
      {"braid", Braid},          {"side_swept", SideSwept}, {"half_up", HalfUp},   {"crop", Crop},
  };
  return styles;
}
