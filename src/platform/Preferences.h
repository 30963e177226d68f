#pragma once

#include <string>
#include <string_view>

// Small things the game remembers by name: flags, counters, timers. A change counts at once and is on its way
// to the disk with the next save of a record, or else at the end of its frame.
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

// Off the frame; Jobs::FinishOrdered waits for it.
void Save();
// Saves what has changed, but neither piles writes up on a slow disk nor tries a full one in every frame.
void EndFrame();

// Reads them from the data folder. A damaged file is set aside.
void Load();

}  // namespace Preferences
