#include "content/Places.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <set>
#include <sstream>
#include <string_view>

#include "backgrounds/Backgrounds.h"
#include "content/Published.h"

namespace {

using Words = std::set<std::string, std::less<>>;

Words Things(const char* text) {
  std::istringstream stream(text);
  return {std::istream_iterator<std::string>(stream), {}};
}

const std::map<std::string_view, Words>& Places() {
  static const Words seaside = Things("surfboard icecream ball parasol pinwheel"),
                     garden = Things("wateringcan bouquet sunflower parasol teacup lantern"),
                     snow = Things("snowglobe snowboard candycane gift lantern coffee"),
                     stage = Things("microphone trophy fan rose bouquet popcorn"),
                     magic = Things("wand sceptre lantern mirror pumpkin"),
                     sports = Things("yogamat dumbbell hoop bottle ball racket"),
                     street = Things("skateboard phone umbrella coffee camera shopping lantern"),
                     feast = Things("balloons cake gift fan rose mirror");
  static const std::map<std::string_view, Words> places = {
      {"beach", seaside},
      {"sunset-beach", seaside},
      {"pool", seaside},
      {"harbour", seaside},
      {"aquarium", seaside},
      {"white-terrace", Things("icecream parasol coffee teacup book")},
      {"cherry-park", garden},
      {"rose-garden", garden},
      {"greenhouse", garden},
      {"palace-garden", garden},
      {"lavender", garden},
      {"snow-street", snow},
      {"ski-lodge", snow},
      {"winter-forest", snow},
      {"ice-rink", snow},
      {"premiere", stage},
      {"theatre", stage},
      {"runway", stage},
      {"festival", Things("guitar microphone flag ball balloons trophy")},
      {"enchanted-forest", magic},
      {"dreamland", magic},
      {"castle-hall", magic},
      {"ballroom", Things("fan rose mirror gift bouquet")},
      {"party", feast},
      {"wedding", Things("bouquet rose cake fan")},
      {"funfair", Things("lollipop popcorn balloons")},
      {"studio", Things("palette camera dumbbell yogamat laptop")},
      {"dance-studio", sports},
      {"autumn-park", Things("ball racket book umbrella coffee sunflower")},
      {"courtyard", Things("racket book coffee bouquet teacup")},
      {"mountain-lake", Things("camera guitar lantern book")},
      {"desert", Things("camera lantern guitar parasol")},
      {"station", Things("trolley coffee book phone umbrella")},
      {"office", Things("laptop folder phone coffee")},
      {"library", Things("book folder lantern")},
      {"museum", Things("camera book palette")},
      {"cafe-terrace", Things("coffee cake book teacup phone")},
      {"market", Things("bouquet sunflower shopping coffee")},
      {"boutique", Things("mirror shopping phone rose")},
      {"old-town", Things("camera umbrella coffee bouquet")},
      {"neon-street", street},
      {"rooftop", Things("camera coffee guitar phone lantern")},
  };
  return places;
}

}  // namespace

bool BelongsTo(const std::string& place, const std::vector<std::string>& tags) {
  const auto found = Places().find(place);
  return found != Places().end() && !tags.empty() && found->second.contains(tags.front());
}

const std::vector<std::string>& PlacesByNumber() {
  static const std::vector<std::string> places = [] {
    std::vector<std::string> names = PublishedLines("places");
    for (const Background& each : Backgrounds())
      if (std::ranges::count(names, each.name) == 0) names.push_back(each.name);
    return names;
  }();
  return places;
}

void PublishPlaces() {
  std::string text;
  for (const std::string& place : PlacesByNumber()) text += place + '\n';
  WritePublished("places", text);
}
