#include "content/Headers.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "content/LevelOrder.h"
#include "content/Wants.h"

namespace {

// The first levels of each mode have a header of their own.
constexpr int packedLevels = 12;
// So many levels in a row all look different.
constexpr size_t apart = 10;

struct Gallery {
  std::vector<Header> headers;
  std::map<const GameLevel*, size_t> ofLevel;
};

// Nobody swims in a gown: alike are also the first of their categories, which for make-up is hair.
bool AreAlike(const GameLevel& one, const GameLevel& other) {
  return one.line->theme == other.line->theme && one.line->place == other.line->place &&
         one.categories.front() == other.categories.front() && IsForTheHem(one) == IsForTheHem(other);
}

// Whether its garments are what this level's customer wants too, and it answers all that a picture of her own
// would.
bool ShowsAsMuch(const Header& header, const GameLevel& level) {
  const GameLevel::Items &shown = header.level->picture, &own = level.picture;
  const std::vector<std::string>& wants = level.line->wants;
  const auto isRight = [&](const GameItem* item) {
    return !IsGarment(item->category) || (IsAsWished(*item, wants) && !HasForeignPart(*item, wants));
  };
  if (IsDisguised(shown, wants) && !IsDisguised(own, wants)) return false;
  return std::ranges::all_of(shown, isRight) && std::ranges::all_of(wants, [&](const std::string& want) {
           return Shows(shown, want) || !Shows(own, want);
         });
}

// Of the headers that would do, the one whose clothes suit best. Null when there is none.
const Header* FindShared(const std::vector<Header>& headers, const GameLevel& level, Mode mode,
                         const std::vector<size_t>& before) {
  const auto lately = before.end() - std::ptrdiff_t(std::min(before.size(), apart));
  const Header* best = nullptr;
  const auto suits = [&](const Header& header) {
    return Suits(*header.level->picture.front(), level.line->wants);
  };
  for (size_t i = 0; i < headers.size(); ++i) {
    // The first level that has a picture is the one on it, also when both are published.
    if (headers[i].mode > mode || !AreAlike(*headers[i].level, level) || !ShowsAsMuch(headers[i], level) ||
        std::find(lately, before.end(), i) != before.end())
      continue;
    if (!best || suits(headers[i]) > suits(*best)) best = &headers[i];
  }
  return best;
}

// In the first round those of published levels are hung as they were.
Gallery Hang() {
  Gallery gallery;
  const auto add = [&](int number, const GameLevel& level, Mode mode) {
    return &gallery.headers.emplace_back(Header{number, &level, level.position < packedLevels, mode});
  };
  const auto hang = [&](const GameLevel& level, const Header* header) {
    gallery.ofLevel[&level] = size_t(header - gallery.headers.data());
  };
  for (Mode mode : modes) {
    for (const PublishedLevel& published : PublishedLevels(mode)) {
      const GameLevel& level = Levels(mode)[size_t(published.id)];
      const auto found = std::ranges::find(gallery.headers, published.picture, &Header::number);
      if (found != gallery.headers.end() && found->level->line->theme != level.line->theme)
        throw std::invalid_argument("levels.txt: \"" + published.title +
                                    "\" has the picture of another theme");
      hang(level, found == gallery.headers.end() ? add(published.picture, level, mode) : &*found);
    }
  }
  int last = gallery.headers.empty() ? 0 : std::ranges::max(gallery.headers, {}, &Header::number).number;
  for (Mode mode : modes) {
    std::vector<size_t> list;
    for (const GameLevel* level : InOrder(mode)) {
      if (!gallery.ofLevel.contains(level)) {
        const Header* header =
            level->position < packedLevels ? nullptr : FindShared(gallery.headers, *level, mode, list);
        hang(*level, header ? header : add(++last, *level, mode));
      }
      list.push_back(gallery.ofLevel.at(level));
    }
  }
  return gallery;
}

const Gallery& TheGallery() {
  static const Gallery gallery = Hang();
  return gallery;
}

}  // namespace

const std::vector<Header>& Headers() { return TheGallery().headers; }
const Header& HeaderOf(const GameLevel& level) { return Headers()[TheGallery().ofLevel.at(&level)]; }
