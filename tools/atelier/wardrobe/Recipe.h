#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "cloth/Cloth.h"
#include "garments/Detail.h"
#include "trims/Charms.h"

// One word of a line such as "mermaid satin ruby bow:ivory"; some have values.
struct Word {
  std::string name;
  std::vector<std::string> values = {};

  bool Has(size_t i) const { return i < values.size(); }
  // The colour at this place among its colours, or the other one if there are fewer.
  Colour ColourAt(size_t i, Colour otherwise) const;
  // The charm among its values.
  std::optional<Charm> FindCharm() const;
};

using Recipe = std::vector<Word>;
Recipe ReadRecipe(std::string_view line);

// Throws if no colour is called so.
Colour ColourNamed(std::string_view name);
bool IsColour(std::string_view name);

// Colour, fabric and pattern. False if it is a word for something else.
bool TakeClothWord(Cloth& cloth, const Word& word);
// Thin cloth has a lining where it covers the body.
inline void Line(Cloth& cloth) { cloth.fabric.opacity = 1; }

// What can be sewn to any garment of this cloth.
bool TakeDetailWord(Details& prints, Details& trims, const Cloth& cloth, const Word& word);

// What each word does to a garment of some kind.
template <typename Garment>
using Vocabulary = std::map<std::string_view, std::function<void(Garment&, const Word&)>>;

template <typename Garment>
bool TakeWord(const Vocabulary<Garment>& vocabulary, Garment& garment, const Word& word) {
  auto entry = vocabulary.find(word.name);
  if (entry == vocabulary.end()) return false;
  entry->second(garment, word);
  return true;
}

[[noreturn]] void RefuseWord(const Word& word);
