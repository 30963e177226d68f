#pragma once

#include <filesystem>

// The game's own tables, in the forms in which it reads them: what there is to wear, how it is worn and what
// it costs; the levels, their order, demands and rewards.
void WriteWardrobe(const std::filesystem::path& folder);
void WriteLevels(const std::filesystem::path& folder);
// The texts in assets/texts, where a row may end after any language, and what customers say, a file a
// language.
void WriteTexts(const std::filesystem::path& folder);
