#include "levels/Mode.h"

#include <algorithm>
#include <array>

#include "analytics/ReportedLevel.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "core/data/GameDataManager.h"
#include "levels/LevelTexts.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"

namespace {

constinit std::array<Mode*, modeCount> modes{};

// Tables may be shorter than a mode has levels: the last entry counts for the rest.
template <class T>
T AtOrLast(const std::vector<T>& list, int position, T otherwise) {
  if (list.empty()) return otherwise;
  return list[std::min(static_cast<size_t>(std::max(position, 0)), list.size() - 1)];
}

}  // namespace

Mode::Mode(GameMode mode, MyGame::EventCategory looks, std::string_view scene, std::string_view folder)
    : id(mode), family(looks), listScene(scene), photographs(folder) {
  modes.at(static_cast<size_t>(mode)) = this;
}

Mode& Mode::Of(GameMode mode) {
  return *modes.at(static_cast<size_t>(mode == GameMode::NONE ? GameMode::SinglePlayer : mode));
}

Mode& Mode::Played() { return Of(GameDatas::instance.GameMode); }

Mode* Mode::Keeping(MyGame::EventCategory family) {
  const auto found = std::ranges::find(modes, family, &Mode::family);
  return found == modes.end() ? nullptr : *found;
}

const EventsContestScriptableObject& Mode::Catalogue() const {
  static const EventsContestScriptableObject none;
  return Tables().catalogue ? *Tables().catalogue : none;
}

int Mode::LevelAt(int position) const { return AtOrLast(Tables().order, position, 0); }

int Mode::PositionOf(int level) const {
  for (int position = 0; position < std::ssize(Tables().order); ++position) {
    if (LevelAt(position) == level) return position;
  }
  return 0;
}

float Mode::CoinMultiplier(int position) const { return AtOrLast(Tables().coinMultipliers, position, 1.f); }
float Mode::ScoreMultiplier(int position) const { return AtOrLast(Tables().scoreMultipliers, position, 1.f); }

int Mode::Position() const { return GameDatas::instance.contestId; }

void Mode::Open(int position) {
  opened = position;
  GameDatas::instance.eventName = LevelTexts::ReportedName(id, LevelAt(position));
  GameDatas::instance.ThemeTagName = ReportedLevel::Of(id, position).theme;
}

void Mode::Select(int position) {
  GameDatas& run = GameDatas::instance;
  run.GameMode = id;
  run.contestId = position;
  Open(position);
  PlayerLooks::SelectedEventID = SelectedLevel() = LevelAt(position);
  const CatalogueRow row = Row(SelectedLevel());
  GameDatas::AssignEventHeaderSprite(SelectedLevel(), id);
  GameDataManager::GetRandomSkintoneAndInner(row.catalogue.ModelId(row.id));
}

bool Mode::IsProgress(bool wasCompleted) const {
  return wasCompleted ? LevelsPlayed() == MaxLevel() - 1 : LevelsPlayed() < MaxLevel();
}

void Mode::TurnToNextLevel() const {
  if (LevelsPlayed() < MaxLevel()) TurnToPageAfter(LevelsPlayed());
}

void Mode::TurnToPageAfter(int levels) {
  PlayCounters::CurrentPageNum = levels / RunGlobals::SinglePlayerLevelPool + 1;
}
