#pragma once

#include <string>
#include <string_view>
#include <vector>

struct GameItem;

// What a customer may want of a look, by one word: a colour, a cloth, a print, a cut or a thing. The player
// reads it as the text "want_" + word.
bool IsWant(std::string_view word);
bool IsColourWant(std::string_view word);
// The category that a thing belongs to ("hat": "accessory"); empty for what any clothes can be.
std::string_view CategoryOfWant(std::string_view word);

bool Answers(const GameItem& item, std::string_view want);
// How many of the cloths, prints and cuts that are asked for it has.
int MannersAskedFor(const GameItem& item, const std::vector<std::string>& wants);
// How well an item answers the wants; 0 for not at all. A wished colour counts most, then a thing that was
// asked for, then cloth, print and cut.
int Suits(const GameItem& item, const std::vector<std::string>& wants);
// Whether it has a wished colour, and is the thing that was asked for of its category. Where the wants say
// nothing of either, everything does.
bool IsAsWished(const GameItem& item, const std::vector<std::string>& wants);
// Whether the wants say what to choose of a category besides clothes. A colour is also meant for the shoes.
bool SpeakOf(std::string_view category, const std::vector<std::string>& wants);
// Whether it has a wished colour or is a thing that was asked for.
bool AnswersAtSight(const GameItem& item, const std::vector<std::string>& wants);
// Whether all its colours are calm or wished ones, or belong to a print that was asked for.
bool IsAllOfFittingColours(const GameItem& item, const std::vector<std::string>& wants);
// Whether half a bikini or a tie is of a colour that is neither calm nor wished.
bool HasForeignPart(const GameItem& item, const std::vector<std::string>& wants);
// Whether her story names its very print: roses, not just any flowers.
bool IsCalledByName(const GameItem& item, const std::vector<std::string>& wants, const std::string& story);
// Whether it is of a calm colour, with a wished one in a print that was asked for: white with red dots.
bool ShowsInPrint(const GameItem& item, const std::vector<std::string>& wants);
// In how many cloths, prints and cuts two things are alike, or go with each other.
int MannersInCommon(const GameItem& one, const GameItem& other);
// How well two things go together in one look: in colours near each other or calm ones, and in one manner.
int GoTogether(const GameItem& one, const GameItem& other);

// Make-up that nobody looks at twice: right for every day.
bool IsSubtle(const std::vector<std::string>& tags);

// Whether one could have been sewn from the other: their lines go on alike after the cut.
bool AreOfOneCloth(const std::vector<std::string>& one, const std::vector<std::string>& other);
