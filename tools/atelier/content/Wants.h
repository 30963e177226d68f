#pragma once

#include <string>
#include <string_view>
#include <vector>

// What a customer may want of a look, by one word: a colour, a cloth, a print, a cut or a thing. The player
// reads it as the text "want_" + word.
bool IsWant(std::string_view word);

// How well something made with these words answers the wants; 0 for not at all. The first colour counts most.
int Suits(const std::vector<std::string>& tags, const std::vector<std::string>& wants);
// How well two things go together in one look: in colours near each other or calm ones, and in one manner.
int GoTogether(const std::vector<std::string>& one, const std::vector<std::string>& other);
// The category that a thing belongs to ("hat": "accessory"); empty for what any clothes can be.
std::string_view CategoryOfWant(std::string_view word);

// Make-up that nobody looks at twice: right for every day.
bool IsSubtle(const std::vector<std::string>& tags);

// Whether one could have been sewn from the other: their lines go on alike after the cut.
bool AreOfOneCloth(const std::vector<std::string>& one, const std::vector<std::string>& other);
