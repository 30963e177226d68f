#include "core/start/Entrance.h"

#include <utility>

#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"

namespace {

enum class Start { NotYet, UnderWay, Over } start = Start::NotYet;
std::string wanted;

}  // namespace

void Entrance::Open(const std::string& scene) {
  if (start == Start::Over) return void(Scenes::Load(scene));
  if (scene != Strings::SCENE_PRELOADER && scene != Strings::SCENE_INTRO) wanted = scene;
  if (std::exchange(start, Start::UnderWay) == Start::NotYet) Scenes::Load(Strings::SCENE_PRELOADER);
}

std::string Entrance::TakeSceneAfterTitle() {
  start = Start::Over;
  return wanted.empty() ? std::string(Strings::SCENE_MAIN_MENU) : std::exchange(wanted, {});
}

void Entrance::Give(const Json& player) {
  for (const std::string record : {"PlayerState", "GameData"}) {
    if (player[record]) Files::Data().Write(record + ".bin", PackText(player[record].Write()));
  }
  for (const auto& [name, record] : player["files"].members())
    Files::Data().Write(name, PackText(record.Write()));
  for (const auto& [key, value] : player["preferences"].members()) {
    if (value.IsText())
      Preferences::SetText(key, value.Text());
    else if (value.IsWhole())
      Preferences::SetInt(key, static_cast<int>(value.Whole()));
    else
      Preferences::SetFloat(key, static_cast<float>(value.Number()));
  }
  Preferences::Save();
}

Json Entrance::SavedPlayer() {
  return Json::Parse(UnpackText(Files::Data().Read("PlayerState.bin").value_or("")).value_or(""));
}
