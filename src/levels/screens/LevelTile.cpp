#include "levels/screens/LevelTile.h"

#include <cmath>

#include "analytics/catalogue/LevelEvents.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "levels/LevelTexts.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<LevelTile> type;

constexpr Color ink{0.36f, 0.14f, 0.27f, 1}, faded{0.45f, 0.33f, 0.40f, 1}, white{1, 1, 1, 1};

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
  // The diary and the duels name only a theme that is new.
  if (gameMode == GameMode::SinglePlayer || gameMode == GameMode::Multiplayer)
    themeTagHandler->themeTag->SetActive(false);
  header->Show(level, gameMode);
  list.CompleteIfOpenFromTheStart(position);
  ShowState(list);
  if (m_tapToStyle) ShowFtueFingerClick(list);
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
  frame->SetPicture(Resources::Sprite(isLocked    ? lockedFrame
                                      : isDue     ? dueFrame
                                      : score > 0 ? doneFrame
                                                  : openFrame));
  medal->SetPicture(Resources::Sprite(isLocked ? "ui/round-disabled" : "ui/round-rose"));
  txtEvent->color = txtDescription->color = isLocked ? faded : isDue ? dueInk : ink;
  levelNo->color = isLocked ? faded : white;
  inActivePanel->SetActive(isLocked);
  letsPlay->SetActive(isDue);
  scorePatch->SetActive(score > 0);
  if (score > 0) txtScore->SetText(LevelTexts::Score(list.IsOfASet() ? std::ceil(score) : score));
}

void LevelTile::ShowFtueFingerClick(const LevelList& list) {
  m_tapToStyle->SetActive(position_ == 0 && list.IsHintDue() && !list.IsLocked(0));
  if (list.IsOfASet() || !m_tapToStyle->activeSelf()) return;
  list.MarkHintAsShowing();
  ZelqFireBaseEvents::DisplayFtueLevelselect(list.mode().id, GameAction::shown);
}
