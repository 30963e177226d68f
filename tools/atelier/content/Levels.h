#pragma once

#include <functional>
#include <string>
#include <vector>

#include "content/Catalogue.h"
#include "content/LevelLines.h"

// A level worked out: what its tray offers, and what of it suits.
struct GameLevel {
  using Items = std::vector<const GameItem*>;

  const LevelLine* line = nullptr;
  int id = 0;
  int position = 0;  // in its mode's order
  std::string model;
  std::vector<std::string> categories;  // in the order of their buttons
  std::vector<std::string> archives;
  Items offered;  // without skins

  // What is offered in one category: first all that is as wished, and each part from what suits best to what
  // suits least.
  struct Tray {
    std::string category;
    Items items;
    size_t finest = 0;          // so many of them are good enough to be perfect
    size_t wished = 0;          // so many may be pointed out
    size_t suiting = 0;         // so many plainly answer the wish; none where it has nothing to say
    bool isAskedFor = false;    // else nothing in it can be wrong
    bool isPointedOut = false;  // by tags, also what is free
  };
  std::vector<Tray> trays;

  Items perfect, hot, relevant;
  Items picture;             // what the customer sees before her when she says her wish
  std::vector<Items> looks;  // for opponents, from the best to the plainest
};

// The first rivals are there to be beaten.
constexpr int easyDuels = 2;

// By their ids. Prices follow from what the levels offer, and what is perfect follows from the prices: so
// `Offers` has the levels before any item is judged.
const std::vector<GameLevel>& Offers(Mode mode);
const std::vector<GameLevel>& Levels(Mode mode);
// As the player meets them.
std::vector<const GameLevel*> InOrder(Mode mode);

// All that could be offered in it: what its theme has, and what is made for its occasion.
GameLevel::Items ItemsFor(const LevelLine& line);
// The same two steps for a level outside the three modes, which may leave out some of its theme's things.
GameLevel OfferFor(const LevelLine& line, int id, const std::function<bool(const GameItem&)>& isOffered);
GameLevel Judged(GameLevel offer);

// Whether most gowns that suit would cover her shoes.
bool HidesShoes(const GameLevel& level);
// Whether one sees on a customer's picture that her wish came true.
bool Shows(const GameLevel::Items& look, std::string_view want);
// Her picture ends at her knees, unless what she asked for is only at the hem of a long skirt.
bool IsForTheHem(const GameLevel& level);
// Whether she wears a hat, glasses, a mask or wings that these wants don't ask for.
bool IsDisguised(const GameLevel::Items& look, const std::vector<std::string>& wants);
