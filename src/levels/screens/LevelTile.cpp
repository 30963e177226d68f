#include "levels/screens/LevelTile.h"

#include <utility>

#include "analytics/catalogue/LevelEvents.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "levels/LevelTexts.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<LevelTile> type;

struct Looks {
  const char *frame, *medal;
  Color words;
};
constexpr Color ink{0.36f, 0.14f, 0.27f, 1}, faded{0.45f, 0.33f, 0.40f, 1}, white{1, 1, 1, 1};
constexpr Looks open{"ui/frame-level", "ui/round-rose", ink},
    due{"ui/frame-level-next", "ui/round-rose", white}, done{"ui/frame-level-done", "ui/round-rose", ink},
    locked{"ui/frame-level-locked", "ui/round-disabled", faded};

}  // namespace

void LevelTile::initObject(GameMode gameMode, int position) {
  const LevelList list(gameMode);
  const int level = list.mode().LevelAt(position);
  position_ = position;
  node().SetName("level" + std::to_string(position + 1));
  node().SetActive(true);
  levelNo->SetText(LevelTexts::Number(position));
  TextLocalization::GetText(LevelTexts::NameKey(gameMode, level), txtEvent.get());
  TextLocalization::GetText(LevelTexts::DescriptionKey(gameMode, level), txtDescription.get());
  themeTagHandler->HandleThemeTag(gameMode, level);
  header->Show(level, gameMode);
  list.CompleteIfOpenFromTheStart(position);
  ShowState(list);
  ShowFtueFingerClick(list);
}

void LevelTile::PutAway() {
  position_ = -1;
  header->Clear();
  node().SetActive(false);
}

void LevelTile::ShowState(const LevelList& list) {
  const float score = list.BestScore(position_);
  const bool isLocked = list.IsLocked(position_);
  const bool isDue = !isLocked && score <= 0 && position_ == list.mode().LevelsPlayed();
  const Looks& looks = isLocked ? locked : isDue ? due : score > 0 ? done : open;
  frame->SetPicture(Resources::Sprite(looks.frame));
  medal->SetPicture(Resources::Sprite(looks.medal));
  txtEvent->color = txtDescription->color = looks.words;
  levelNo->color = isLocked ? faded : white;
  inActivePanel->SetActive(isLocked);
  letsPlay->SetActive(isDue);
  scorePatch->SetActive(score > 0);
  if (score > 0) txtScore->SetText(LevelTexts::Score(score));
}

void LevelTile::ShowFtueFingerClick(const LevelList& list) {
  m_tapToStyle->SetActive(position_ == 0 && list.IsHintDue() && !list.IsLocked(0));
  if (!m_tapToStyle->activeSelf() || std::exchange(hasReportedHint_, true)) return;
  list.MarkHintAsShowing();
  ZelqFireBaseEvents::DisplayFtueLevelselect(list.mode().id, GameAction::shown);
}
