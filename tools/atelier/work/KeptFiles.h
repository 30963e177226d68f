#pragma once

#include <optional>
#include <string>

// What was made once and is used again by all clones of the project on this machine. It lies in the folder
// ATELIER_CACHE, or else in the user's cache folder. A name tells all that its bytes depend on.
std::optional<std::string> FindKept(const std::string& name);
void Keep(const std::string& name, const std::string& bytes);

// Forgets what nothing has asked for in a month.
void TidyKeptFiles();
