#include "games/Tableau.h"

#include <mutex>

#include "backgrounds/Backgrounds.h"
#include "draw/Random.h"
#include "posters/Cast.h"
#include "wardrobe/Kinds.h"

namespace {

using enum Change::Kind;

// From the measures of the figures to those of the picture.
constexpr double figureScale = .37;
// Where the feet of each row are.
constexpr double furnitureLine = 664, modelLine = 742, frontLine = 796;
constexpr double columns[] = {150, 410, 670, 930};

// Each differs from the one three places on in brightness too, for eyes that tell hues badly.
const Lines colours{"red", "pink", "teal", "yellow", "blue", "mint", "violet", "coral"};
const Lines prints{"bigdots:white", "bands:white,white", "checks:white",
                   "zigzag:white",  "hearts:white",      "stars:white"};
const Lines models{"brd_a", "fg_a", "bms_a", "exotic_a", "brm_a", "brdxl_a"};
const Lines skins{"porcelain", "peach", "honey", "caramel", "cocoa", "espresso"};
const Lines hairColours{"blonde", "chestnut", "black", "brown"};
const Lines hairstyles{"hair_bob",   "hair_beach_waves", "hair_two_braids",    "hair_curls",
                       "hair_sleek", "hair_bob_bangs",   "hair_vintage_waves", "hair_box_braids"};

// A line with its colour and its print.
struct Finish {
  std::string line;
  int colour = 0, print = -1;  // -1: plain

  bool Takes(char sign) const { return line.find(sign) != line.npos; }
  Finish InAnotherColour() const { return {line, colour + 3, print}; }
  Finish PlainOrPrinted() const { return {line, colour, print < 0 ? colour % 3 : -1}; }
  Finish InAnotherPrint() const { return {line, colour, print + 1}; }

  std::string Words() const {
    std::string words;
    for (const char letter : line) {
      if (letter == '$')
        words += colours[colour % colours.size()];
      else if (letter != '%')
        words += letter;
      else
        words += print < 0 ? "cotton" : prints[print % prints.size()];
    }
    return words;
  }
};

Look Sewn(const std::string& model, const Lines& lines) {
  static std::mutex oneAtATime;
  const std::scoped_lock lock(oneAtATime);
  return In(model, lines);
}

Drawing DrawAlone(const std::string& words) {
  constexpr std::string_view decor = "decor: ";
  if (words.starts_with(decor)) return DrawDecor(words.substr(decor.size()));
  static const Body inTray(FigureNamed("brd_a"), Body::Shown::InTray);
  return Sewn("brd_a", {words}).items.front()->DrawOn(inTray);
}

Drawing DrawShadow(Point foot, double halfWidth) {
  return Soft(Ellipse(foot - Point{0, 3}, halfWidth, 3 + halfWidth * .1), "#3a1a30", 3, .35);
}

// The room for a thing: it stands on the point, or hangs from it.
struct Room {
  Point at;
  double width, height;
  bool hangs = false;
};

class Arranger {
 public:
  Arranger(const Company& company, int seed) : company_(company), random_(seed), seed_(seed) {
    onBoards_ = Shuffled(company.onBoards);
    models_ = Shuffled(models);
    skins_ = Shuffled(skins);
    hairstyles_ = Shuffled(hairstyles);
    hairColours_ = Shuffled(hairColours);
    outfits_ = Shuffled(company.outfits);
    hats_ = Shuffled(company.hats);
    inHand_ = Shuffled(company.inHand);
  }

  std::vector<Thing> Things() && {
    // For each column: a model, a stand, a table or a rail.
    const std::string_view plans[] = {"SMTM", "MTMS", "RMMS", "TMSM", "MSMR", "SMMT", "MRTM", "TMMR"};
    const std::string_view plan = plans[seed_ % std::size(plans)];
    HangGarland();
    for (size_t i = 0; i < plan.size(); ++i) {
      const Point foot{columns[i], furnitureLine};
      if (plan[i] == 'S') SetUpStand(foot);
      if (plan[i] == 'T') LayTable(foot);
      if (plan[i] == 'R') FillRail(foot);
      if (plan[i] != 'M')
        Hang({columns[i] + random_.From(-50, 50), plan[i] == 'T' ? 230.0 : 122.0},
             plan[i] == 'T' ? 140 : 100);
    }
    for (size_t i = 0; i < plan.size(); ++i)
      if (plan[i] == 'M') Pose({columns[i], modelLine});
    FillFront(plan);
    return std::move(things_);
  }

 private:
  template <class T>
  std::vector<T> Shuffled(const std::vector<T>& all) {
    return random_.Some(all, int(all.size()));
  }
  template <class T>
  static T TakeOne(std::vector<T>& from) {
    std::rotate(from.begin(), from.begin() + 1, from.end());
    return from.back();
  }
  Finish Finished(const std::string& line) {
    colour_ += 1 + random_.Below(2);
    return {line, colour_, random_.Below(3) == 0 ? -1 : random_.Below(int(prints.size()))};
  }

  template <class Draw>
  static void AddFinishes(Thing& thing, const Finish& finish, double area, const Draw& draw) {
    if (finish.Takes('$'))
      thing.changes.push_back(
          {Recoloured, finish.line, area, [=] { return draw(finish.InAnotherColour()); }});
    if (!finish.Takes('%')) return;
    thing.changes.push_back(
        {Patterned, finish.line, area * .7, [=] { return draw(finish.PlainOrPrinted()); }});
    // One print for another takes a close look, however large they are.
    if (finish.print >= 0)
      thing.changes.push_back({Patterned, finish.line, std::min(area * .3, 2000.0),
                               [=] { return draw(finish.InAnotherPrint()); }});
  }

  // Something that nothing else depends on, so that anything may happen to it.
  void Put(const std::string& line, const Room& room, const Drawing& holder = {}, double tilt = 0) {
    const Finish finish = Finished(line);
    const Box box = DrawAlone(finish.Words()).Bounds();
    const double scale = std::min(room.width / box.Width(), room.height / box.Height());
    // A pet has a shadow of its own, in whose middle it sits.
    const double foot = line.starts_with("companion: ") ? companionsPlace.y + 12 : box.bottom;
    const double side = random_.Below(2) ? 1 : -1, area = box.Width() * box.Height() * scale * scale * .55;
    const Drawing below = room.hangs ? holder : DrawShadow(room.at, box.Width() * scale * .42);
    const auto draw = [=](const Finish& as, double facing = 1) {
      return below + DrawAlone(as.Words())
                         .Placed(Move(room.at) * Turn(tilt) * Scale(scale * side * facing, scale) *
                                 Move({-box.Centre().x, room.hangs ? -box.top : 4 - foot}));
    };
    const auto gone = [holder] { return holder; };
    Thing thing{draw(finish),
                {{Missing, line, area * 1.4, gone},
                 {Added, line, area * 1.4, gone},
                 {Turned, line, area * .6, [=] { return draw(finish, -1); }}}};
    thing.countsAsOne = true;
    AddFinishes(thing, finish, area, draw);
    things_.push_back(std::move(thing));
  }

  void Furnish(const std::string& line, Point foot, double area) {
    const auto draw = [=](const Finish& as) {
      return DrawShadow(foot, 124) + DrawDecor(as.Words()).Placed(Move(foot) * Scale(figureScale));
    };
    const Finish finish = Finished(line);
    Thing thing{draw(finish)};
    if (area > 0) AddFinishes(thing, finish, area, draw);
    things_.push_back(std::move(thing));
  }

  void SetUpStand(Point foot) {
    Furnish("stand $", foot, 0);
    for (const double board : standBoards)
      for (const double x : {-53, 53})
        Put(TakeOne(onBoards_), {foot + Point{x, board * figureScale + 2}, 98, 104});
  }

  void LayTable(Point foot) {
    Furnish("table $ %", foot, 16000);
    for (const double x : {-60, 60})
      Put(TakeOne(onBoards_), {foot + Point{x, tableTop * figureScale + 6}, 104, 126});
  }

  void FillRail(Point foot) {
    Furnish("rail", foot, 0);
    const Lines clothes = Shuffled(Lines{"top: boxy cotton $ % crew short", "top: easy cotton $ % v flutter",
                                         "top: fitted cotton $ % square puff"});
    for (const int i : {0, 1}) {
      const Point hook = foot + Point{i * 120 - 60.0, railTop * figureScale};
      Put(clothes[i], {hook + Point{0, 11}, 116, 160, true},
          DrawDecor("hanger").Placed(Move(hook) * Scale(figureScale)));
    }
    things_.push_back({DrawDecor("board").Placed(Move(foot) * Scale(figureScale))});
    for (const double x : {-56, 56})
      Put(TakeOne(onBoards_), {foot + Point{x, railBoard * figureScale + 2}, 104, 112});
  }

  // Two swags along the upper edge.
  void HangGarland() {
    constexpr double span = tableauWidth / 2.0, sag = 34;
    const auto at = [](double x) { return Point{x, 6 + sag * std::abs(std::sin(x / span * Radians(180)))}; };
    Points cord;
    for (double x = 0; x <= tableauWidth; x += span / 12) cord.push_back(at(x));
    things_.push_back({Stroke(Polyline(cord), "#fff6ee", 3)});
    const std::string& line = company_.onGarland[seed_ % company_.onGarland.size()];
    const bool isFlag = line.find("pennant") != line.npos;
    const int count = 10 + seed_ % 2 * 2;
    for (int i = 0; i < count; ++i) {
      const double x = (i + .5) * tableauWidth / count, slope = at(x + 1).y - at(x).y;
      Put(line, {at(x) - Point{0, 3}, 72, 80, true}, {}, isFlag ? slope / Radians(1) : 0);
    }
  }

  void Hang(Point top, double size) {
    const std::string& line = company_.inAir[(seed_ + hung_++) % company_.inAir.size()];
    const bool flies = line.find("kite") != line.npos || line.find("balloon") != line.npos ||
                       line.find("butterfly") != line.npos;
    if (!flies)
      things_.insert(things_.begin(), {Stroke(Line({{top.x, 0}, top + Point{0, size * .3}}), "#fff6ee", 2)});
    Put(line, {top, size, size, true});
  }

  void Pose(Point foot) {
    std::vector<Finish> worn;
    for (const std::string& line : TakeOne(outfits_)) worn.push_back(Finished(line));
    const size_t clothes = worn.size();
    const bool isVeiled = worn.front().line.starts_with("hijab");
    worn.push_back(Finished(TakeOne(inHand_)));
    if (!isVeiled) worn.push_back(Finished(TakeOne(hats_)));
    const std::string model = TakeOne(models_), skin = TakeOne(skins_), hair = TakeOne(hairstyles_),
                      hairColour = TakeOne(hairColours_);
    // What she holds is on the side of the picture's middle.
    const Transform place = Move(foot) *
                            Scale(foot.x < tableauWidth / 2.0 ? figureScale : -figureScale, figureScale) *
                            Move({-540, -1760});
    const auto draw = [=](const std::vector<Finish>& pieces) {
      Lines lines{hair};
      for (const Finish& piece : pieces) lines.push_back(piece.Words());
      Look look = Sewn(model, lines);
      look.skin = skin;
      look.hairColour = hairColour;
      Drawing art;
      for (const Layer& layer : LayersOf(look, Body(FigureNamed(model)))) art += layer.drawing;
      return art.Placed(place);
    };

    Thing thing{draw(worn)};
    for (size_t i = 0; i < worn.size(); ++i) {
      AddFinishes(thing, worn[i], i < clothes ? 11000 : 3000, [=](const Finish& as) {
        std::vector<Finish> pieces = worn;
        pieces[i] = as;
        return draw(pieces);
      });
      if (i < clothes) continue;
      std::vector<Finish> others = worn;
      others.erase(others.begin() + long(i));
      for (const auto kind : {Missing, Added})
        thing.changes.push_back({kind, worn[i].line, 4200, [=] { return draw(others); }});
    }
    things_.push_back(std::move(thing));
  }

  // Pets and things take turns before the furniture, and leave the models' feet free.
  void FillFront(std::string_view plan) {
    Lines pets = Shuffled(company_.pets), props = Shuffled(company_.onFloor);
    bool petFirst = seed_ % 2;
    for (size_t i = 0; i < plan.size(); ++i) {
      if (plan[i] == 'M') continue;
      const double side = (petFirst = !petFirst) ? -1 : 1;
      const std::string pet = TakeOne(pets);
      const std::string hat = random_.Below(2) && pet != "flamingo"
                                  ? " " + random_.OneOf(Lines{"partyhat $", "beret $", "tophat $"})
                                  : "";
      Put(TakeOne(props), {{columns[i] - side * 72, frontLine - 6}, 116, 124});
      Put("companion: " + pet + hat, {{columns[i] + side * 66, frontLine}, 136, hat.empty() ? 146.0 : 166.0});
    }
  }

  const Company& company_;
  Random random_;
  int seed_, colour_ = seed_, hung_ = 0;
  Lines onBoards_, models_, skins_, hairstyles_, hairColours_, hats_, inHand_;
  std::vector<Lines> outfits_;
  std::vector<Thing> things_;
};

// A background with all in focus but what drifts before the lens.
Drawing DrawSharp(const Scene& scene) {
  constexpr double nearTheLens = 11.5;
  Drawing art;
  for (const Depth& depth : scene.behind) art += depth.things + depth.lights;
  art += scene.ground.drawing;
  for (const Depth& depth : scene.before)
    if (depth.blur < nearTheLens) art += depth.things + depth.lights;
  return art;
}

}  // namespace

Tableau Arrange(const Setting& setting, int seed) {
  return {setting.name, DrawSharp(BackgroundNamed(setting.place).make()),
          Arranger(setting.company, seed).Things()};
}
