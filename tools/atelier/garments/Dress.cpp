#include "garments/Dress.h"

#include <algorithm>
#include <numbers>

#include "garments/Contact.h"
#include "garments/Skirt.h"
#include "garments/Top.h"
#include "trims/Trims.h"

namespace {

// The skirt's sides begin below the two rings of the bust.
constexpr int bodiceRings = 2;

Cut WholeCut(const Dress& dress) {
  Cut cut{{Ring::Bust, 3}, {Ring::Under, 3}};
  cut.insert(cut.end(), dress.cut.begin(), dress.cut.end());
  return cut;
}

// Row after row from the hem upwards, each laid over the one below.
Drawing DrawTiers(const Body& body, const Dress& dress, const Piece& piece) {
  constexpr int steps = 40, waves = 12;
  Points left = Sample(Without(piece.left, bodiceRings), steps),
         right = Sample(Without(piece.right, bodiceRings), steps);
  auto sag = [&dress](double across) { return dress.hem.sag * std::sin(std::numbers::pi * across); };
  int count = int(dress.tiers.size());
  Drawing art;
  for (int tier = count; tier > 0; --tier) {
    int from = steps * (tier - 1) / count, to = steps * tier / count;
    Points top, hem;
    for (double t : {0.0, .25, .5, .75, 1.0})
      top.push_back(Mix(left[from], right[from], t) + Point{0, sag(t) * from / steps});
    for (int i = 0; i <= waves; ++i) {
      double t = double(i) / waves;
      hem.push_back(Mix(left[to], right[to], t) + Point{0, sag(t) + (i % 2 ? 9 : -5)});
    }
    Folds folds;
    for (int i = 2; i < waves; i += 2) {
      Point start = Mix(top.front(), top.back(), double(i) / waves);
      folds.push_back({{start, Mix(start, hem[i], .6), hem[i]}, 9, .7, .6});
    }
    Cloth cloth = dress.cloth.In(dress.tiers[tier - 1]);
    art += DrawCloth(Strip(top, hem), cloth, {.folds = folds, .inside = ArmShadow(body, cloth.colour)});
  }
  return art;
}

Drawing DrawWaistSeam(const Body& body, Colour cloth) {
  Points seam = AcrossTrunk(body, 8, .16, 3);
  return Soft(Ribbon(Moved(seam, {0, 5}), 9), Dark(cloth, .6), 3, .4) +
         Fill(Ribbon(seam, {1.4, 2.2, 1.4}), Dark(cloth, .65));
}

// Thin cloth from the neck over the bust, under the dress proper.
Drawing DrawYoke(const Body& body, const Cloth& cloth, bool hasSleeves) {
  Piece yoke = CutBodice(
      body, {Neck::Crew, {{Ring::Bust, 1}, {Ring::Under, 1}}, {.sag = 0}, 3.9, hasSleeves ? .92 : .8});
  return DrawCloth(yoke.shape, cloth,
                   {.print = PrintOf(cloth, GrainOf(yoke, yoke.hem)), .outline = 1.6, .volume = .5});
}

// The leg steps out of the slit; in the tray the lining shows there.
Drawing CutSlit(const Body& body, const Piece& piece, const Drawing& dress, double from, Colour cloth) {
  constexpr Limb leg = Limb::RightLeg;
  Points inner{Corner(body.Axis(leg, from))}, outer{Corner(body.Axis(leg, from))};
  for (double at = from + .3; at < 2.6; at += .3) {
    double open = std::min(1.0, (at - from) / .75);
    inner.push_back(Mix(body.Axis(leg, at), body.Edge(leg, at, -1, -3), open));
    outer.push_back(Mix(body.Axis(leg, at), body.Edge(leg, at, 1, -3), open));
  }
  Path slit = Strip(inner, outer);
  Drawing edges =
      Fill(Ribbon(inner, {1, 3, 3}), Dark(cloth, .62)) + Fill(Ribbon(outer, {1, 3, 3}), Dark(cloth, .62));
  Drawing lining = body.IsInTray() ? Fill(slit, Dark(cloth, .55)) : Drawing{};
  return dress.Outside(slit) + (lining + edges).Inside(piece.shape);
}

}  // namespace

Drawing Dress::operator()(const Body& body) const {
  Piece piece = CutBodice(body, {neck, WholeCut(*this), hem, shoulder, sleeves ? .92 : .8});
  std::vector<Path> strapShapes = CutStraps(body, straps);

  Folds folds = Draped(Without(piece.left, bodiceRings), Without(piece.right, bodiceRings), drape);
  for (Fold& pull : WaistPulls(body)) folds.push_back(std::move(pull));
  if (neck == Neck::Cowl)
    for (Fold& fold : CowlFolds(body)) folds.push_back(std::move(fold));
  Drawing inside = Roundness(piece.left, piece.right, cloth) + BustUnderCloth(body, cloth.colour) +
                   DrawAll(prints, body, piece);
  if (!sleeves || !sleeves->IsLong()) inside += ArmShadow(body, cloth.colour);

  Drawing art = DrawFarSide(body, cut, hem, skirt.value_or(cloth)) +
                ShadowOnSkin(body, piece.shape + Union(strapShapes));
  if (yoke) art += DrawYoke(body, *yoke, sleeves.has_value());
  for (const Path& strap : strapShapes) art += DrawCloth(strap, cloth, {.outline = 1.8, .volume = .35});
  art += DrawCloth(piece.shape, cloth,
                   {.folds = folds, .print = PrintOf(cloth, GrainOf(piece, hem)), .inside = inside});
  if (skirt) art += Skirt{.cloth = *skirt, .cut = cut, .hem = hem, .drape = drape, .waistband = 0}(body);
  if (!tiers.empty()) art += DrawTiers(body, *this, piece);
  if (hasWaistSeam) art += DrawWaistSeam(body, cloth.colour);
  if (belt) art += DrawCloth(Ribbon(AcrossTrunk(body, 7.9, .18, 4), 15), {*belt, satin}, {.outline = 2});
  art += DrawAll(trims, body, piece);
  if (slit) art = CutSlit(body, piece, art, *slit, skirt.value_or(cloth).colour);

  art = BehindArms(body, art, sleeves ? .42 : .12);
  if (sleeves) art += DrawSleeves(body, *sleeves, yoke ? *yoke : cloth);
  return art;
}
