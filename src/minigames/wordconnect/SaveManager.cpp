#include "minigames/wordconnect/SaveManager.h"

#include <algorithm>
#include <set>

#include "base/Jobs.h"
#include "base/Json.h"
#include "base/Saturate.h"
#include "platform/Files.h"

namespace ZelqPlugin::WordConnect::SaveManager {
namespace {

constexpr const char *fileName = "save.json", *soundId = "sound_manager";

// Before version 2 each level had a mark in place of the one number.
int LastCompletedIn(const Json& save, const Catalogue& catalogue) {
  std::set<std::string> completed;
  for (const Json& level : save["levels"].items()) {
    if (level["data"]["completed"].Flag()) completed.insert(level["id"].Text());
  }
  if (save["version"].Whole() == 2 || completed.empty())
    return std::clamp(Saturated<int>(save["last_completed_level_number"].Whole()), 0, catalogue.LevelCount());
  int number = catalogue.LevelCount();
  while (number > 0 && !completed.contains(catalogue.Level(number)->id())) --number;
  return number;
}

}  // namespace

void HandOverOldProgress(const Catalogue& catalogue, const std::function<void(const OldProgress&)>& keep) {
  const std::optional<std::string> text = Files::Data().Read(fileName);
  if (!text) return;
  const Json save = Json::Parse(*text);
  if (!save.IsObject()) return Files::Data().SetAside(fileName);
  const OldProgress old{Saturated<int>(save["game_points"].Whole()), LastCompletedIn(save, catalogue)};
  keep(old);
  if (old.lastCompletedLevelNumber > 0) Jobs::FinishOrdered();
  Files::Data().Delete(fileName);
}

SoundSettings LoadSave() {
  SoundSettings settings;
  const Json save = Json::Parse(Files::Data().Read(fileName).value_or(""));
  if (save[soundId]) FromJson(settings, save[soundId].Write());
  return settings;
}

void Save(const SoundSettings& settings) {
  Files::Data().WriteLater(fileName, Json(Json::Members{{soundId, Json::Parse(ToJson(settings))}}).Write());
}

}  // namespace ZelqPlugin::WordConnect::SaveManager
