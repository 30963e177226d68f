#pragma once

#include <initializer_list>
#include <string_view>
#include <vector>

#include "analytics/Vocabulary.h"
#include "platform/Analytics.h"

// What a report tells: a parameter, or by the name of a function what belongs together and is read from the
// game at that moment:
//
//   Send("tap_replay", {ContentName, ThemeTag, Level, {"source", source}});
class Detail {
 public:
  using Parameters = std::vector<Analytics::Parameter>;
  using Reader = void (*)(Parameters& parameters);

  // Tells nothing, until something is added.
  Detail() = default;
  Detail(Reader reader) : reader_(reader) {}
  Detail(std::string_view name, std::string_view text);
  Detail(std::string_view name, int number);
  Detail(std::string_view name, float number);
  Detail(std::string_view name, GameScreen screen) : Detail(name, WordFor(screen)) {}
  Detail(std::string_view name, GameAction action) : Detail(name, WordFor(action)) {}
  Detail(std::string_view name, ButtonName button) : Detail(name, WordFor(button)) {}

  void Add(std::initializer_list<Detail> more);
  void AddTo(Parameters& parameters) const;

 private:
  Reader reader_ = nullptr;
  Parameters parameters_;
  std::vector<Detail> more_;
};

// Several as one.
Detail All(std::initializer_list<Detail> details);
Detail When(bool condition, std::initializer_list<Detail> details);
// Left out when there is nothing to tell.
Detail IfAny(std::string_view name, std::string_view text);
Detail IfPositive(std::string_view name, int number);
// Which currencies, such as "coins_tickets".
Detail WhichCurrencies(bool coins, bool diamonds, bool tickets);
// Which, and how much of each.
Detail Currencies(int coins, int diamonds, int tickets);
