#include "garments/Dress.h"

#include <algorithm>
#include <numbers>

#include "draw/Random.h"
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
  Points left = Sample(Without(piece.left, bodiceRings), steps), right = Sample(Without(piece.right, bodiceRings), steps);
  auto sag = [&dress](double across) { return dress.hem.sag * std::sin(std::numbers::pi * across); };
  int count = int(dress.tiers.size());
  Drawing art;
  for (int tier = count; tier > 0; --tier) {
    int from = steps * (tier - 1) / count, to = steps * tier / count;
    Points top, hem;
    for (double t : {0.0, .25, .5, .75, 1.0}) top.push_back(Mix(left[from], right[from], t) + Point{0, sag(t) * from / steps});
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

Drawing DrawBlossoms(const Blossoms& blossoms, const Piece& piece) {
  constexpr int steps = 40;
  struct Placed {
    double height;
    Drawing art;
  };
  Random random(4);
  Points left = Sample(piece.left, steps), right = Sample(piece.right, steps);
  std::vector<Placed> flowers;
  for (const Blossoms::Patch& patch : blossoms.patches) {
    for (int i = 0; i < patch.count; ++i) {
      int row = int(steps * random.From(patch.top, patch.bottom));
      Point at = Mix(left[row], right[row], patch.left + (patch.right - patch.left) * (i + random.Share()) / patch.count);
      double radius = blossoms.size * random.From(.6, 1.25);
      Colour petals = random.OneOf<Colour>({blossoms.colour, Light(blossoms.colour, .35), Light(blossoms.colour, .7)});
      flowers.push_back({at.y, DrawFlower(at, radius, {.petals = petals, .leaves = "#9fbf98", .turn = random.From(0, 72)})});
    }
  }
  std::stable_sort(flowers.begin(), flowers.end(), [](const Placed& a, const Placed& b) { return a.height < b.height; });
  Drawing art;
  for (const Placed& flower : flowers) art += flower.art;
  return art.Inside(piece.shape);
}

Drawing DrawWaistSeam(const Body& body, Colour cloth) {
  Points seam = AcrossTrunk(body, 8, .16, 3);
  return Soft(Ribbon(Moved(seam, {0, 5}), 9), Dark(cloth, .6), 3, .4) + Fill(Ribbon(seam, {1.4, 2.2, 1.4}), Dark(cloth, .65));
}

}  // namespace

Drawing Dress::operator()(const Body& body) const {
  Piece piece = CutBodice(body, {neck, WholeCut(*this), hem, shoulder, sleeves ? .92 : .8});
  std::vector<Path> strapShapes = CutStraps(body, straps);

  Folds folds = Draped(Without(piece.left, bodiceRings), Without(piece.right, bodiceRings), drape);
  for (Fold& pull : WaistPulls(body)) folds.push_back(std::move(pull));
  Drawing inside = Roundness(piece.left, piece.right, cloth) + BustUnderCloth(body, cloth.colour) + DrawAll(prints, body);
  if (!sleeves || !sleeves->IsLong()) inside += ArmShadow(body, cloth.colour);

  Drawing art = DrawFarSide(body, cut, hem, cloth) + ShadowOnSkin(body, piece.shape + Union(strapShapes));
  for (const Path& strap : strapShapes) art += DrawCloth(strap, cloth, {.outline = 1.8, .volume = .35});
  art += DrawCloth(piece.shape, cloth, {.folds = folds, .grain = GrainOf(piece, hem), .inside = inside});
  if (!tiers.empty()) art += DrawTiers(body, *this, piece);
  if (blossoms) art += DrawBlossoms(*blossoms, piece);
  if (hasWaistSeam) art += DrawWaistSeam(body, cloth.colour);
  if (belt) art += DrawCloth(Ribbon(AcrossTrunk(body, 7.9, .18, 4), 15), {*belt, satin}, {.outline = 2});
  art += DrawAll(trims, body);

  art = BehindArms(body, art, sleeves ? .42 : .12);
  if (sleeves) art += DrawSleeves(body, *sleeves, cloth);
  return art;
}
