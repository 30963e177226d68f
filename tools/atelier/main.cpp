#include <chrono>
#include <cstdio>
#include "draw/Encoding.h"
#include "wardrobe/Item.h"
#include "hair/Hair.h"
#include "face/Face.h"
#include "garments/Underwear.h"
#include "work/Workers.h"
int main(int argc, char** argv) {
  Body body(FigureNamed("lena"));
  std::string out = argv[1];
  std::vector<std::pair<std::string, std::function<Drawing()>>> all;
  for (const Item& item : Wardrobe()) all.push_back({item.name, [&] { return item.DrawOn(body); }});
  all.push_back({"ground", [&] { return DrawGroundShadow(body); }});
  for (std::string s : {"peach", "cocoa"}) all.push_back({"body_" + s, [&body, s] { const Skin& k = SkinNamed(s); return DrawBody(body, k) + (DrawHead(k, body.Table().faceHalf) + DrawNose(k)).Placed(body.Head()); }});
  all.push_back({"under_top", [&] { return DrawUnderwearTop(body); }});
  all.push_back({"under_bottom", [&] { return DrawUnderwearBottom(body); }});
  all.push_back({"blush_peach", [&] { return DrawBlush(SkinNamed("peach")).Placed(body.Head()); }});
  for (auto& e : EyeLooks()) all.push_back({"eyes_" + e.name, [&] { return DrawEyes(SkinNamed("peach"), e).Placed(body.Head()); }});
  for (auto& e : LipLooks()) all.push_back({"lips_" + e.name, [&] { return DrawLips(SkinNamed("peach"), e).Placed(body.Head()); }});
  for (auto& e : HairStyles()) {
    all.push_back({"hair_" + e.name + "_brown", [&] { return DrawHairInFront(body, e, HairColourNamed("brown")); }});
    all.push_back({"hair_back_" + e.name + "_brown", [&] { return DrawHairBehind(body, e, HairColourNamed("brown")); }});
  }
  using C = std::chrono::steady_clock;
  auto ms = [](auto a, auto b) { return std::chrono::duration<double, std::milli>(b - a).count(); };
  double sums[3]{}; size_t bytes = 0;
  for (auto& [name, draw] : all) {
    if (argc > 2 && name.find(argv[2]) == std::string::npos) continue;
    auto t0 = C::now(); Drawing d = draw();
    auto t1 = C::now(); Picture p = Render(d, {-200, -200, 1280, 2120});
    auto t2 = C::now(); std::string w = p.width ? EncodeWebp(p) : "";
    auto t3 = C::now();
    if (p.width) { Picture whole(0, 0, 1480, 2320); Lay(whole, p); SavePng(whole, out + "/" + name + ".png"); }
    printf("%-24s draw %6.1f render %6.1f webp %6.1f  %4dx%-4d %zuk\n", name.c_str(), ms(t0, t1), ms(t1, t2), ms(t2, t3), p.width, p.height, w.size() / 1024);
    sums[0] += ms(t0, t1); sums[1] += ms(t1, t2); sums[2] += ms(t2, t3); bytes += w.size();
  }
  printf("draw %.0f render %.0f webp %.0f  %zuk\n", sums[0], sums[1], sums[2], bytes / 1024);
}
