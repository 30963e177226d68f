#pragma once

#include <string>
#include <string_view>

// Small things the game remembers by name: flags, counters, timers. A change counts at once and reaches the
// disk with the next Save.
namespace Preferences {

// The caller's default stands for what is missing or was kept as another type.
int Int(std::string_view key, int otherwise = 0);
float Float(std::string_view key, float otherwise = 0);
// A number reads as an empty text.
std::string Text(std::string_view key, std::string_view otherwise = "");

void SetInt(std::string_view key, int value);
void SetFloat(std::string_view key, float value);
void SetText(std::string_view key, std::string_view value);

bool Has(std::string_view key);
void Delete(std::string_view key);
void DeleteAll();

// Off the frame; Jobs::FinishOrdered waits for it.
void Save();

// Reads them from the data folder. A damaged file is set aside.
void Load();

}  // namespace Preferences
