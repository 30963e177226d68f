#pragma once

#include <string>
#include <vector>

#include "work/Order.h"

// What players hold on to must stay as it was published, whatever is added to the game: the order of the
// levels and their pictures, the numbers and archives of things, the choice of hair, the prices. Each is a
// list in the folder published/. What a list doesn't know is new: it comes behind the rest by itself, until
// it is published too.

// A list's lines. "levels" is the file levels.txt.
std::vector<std::string> PublishedLines(const std::string& list);
void WritePublished(const std::string& list, const std::string& text);

// Writes down what is new, in all lists or in those named.
void Publish(const Order& order);
