#pragma once

#include <functional>
#include <string>

class Node;

// Finds the texts that scene files name by their keys: key="settings".
namespace TextKeys {

// Is also given the label, to attach whatever keeps its text up to date.
using Source = std::function<std::string(const std::string& key, Node& label)>;
void SetSource(Source source);

// Without a source, the key itself.
std::string Text(const std::string& key, Node& label);

}  // namespace TextKeys
