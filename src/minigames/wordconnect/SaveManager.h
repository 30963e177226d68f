#pragma once

#include <functional>

#include "minigames/wordconnect/LevelData.h"

// The puzzle's own file, "save.json". Today it holds the sound's settings; older versions kept the player's
// progress in it, which is now in the player's record.
namespace ZelqPlugin::WordConnect::SaveManager {

struct OldProgress {
  int gamePoints = 0, lastCompletedLevelNumber = 0;
};
// The file is deleted once `keep` has stored what it says. A damaged one is set aside.
void HandOverOldProgress(const Catalogue& catalogue, const std::function<void(const OldProgress&)>& keep);

struct SoundSettings {
  bool is_music_on = true, is_sound_effects_on = true;
  FIELDS(is_music_on, is_sound_effects_on)
};
SoundSettings LoadSave();
void Save(const SoundSettings& settings);

}  // namespace ZelqPlugin::WordConnect::SaveManager
