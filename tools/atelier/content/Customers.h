#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

// What a customer, or the page of an event, is called and says.
struct Customer {
  std::string title, story;
};

// Has them speak the player's language, by the files of assets/texts/customers/. There is one a language,
// with a line each:
//   her English title | her title | her story
// Lines with "#" have the words on which the language has settled, and the parts of the game.
class Interpreter {
 public:
  // In English when nobody has written it yet.
  Customer Speak(const std::string& language, const Customer& english);
  // Who spoke English, for those who build the game.
  void TellWhatIsMissing() const;
  // The words of all others. Whoever makes what they belong to does so again only when these have changed.
  std::string Unspoken() const;

 private:
  std::set<std::string> spoken_;
  std::map<std::string, std::vector<std::string>> missing_;  // titles, by the language
};
