#include "levels/screens/EventsLevelUIPrefab.h"

#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "levels/LevelList.h"
#include "levels/LevelTexts.h"
#include "ui/TextLocalization.h"

static const ComponentType<EventsLevelUIPrefab> type;

void EventsLevelUIPrefab::InitLevelDetails(int position) {
  const GameMode mode = Mode::Played().id;
  const LevelList list(mode);
  const int level = list.mode().LevelAt(position);
  m_levelNoText->SetText(LevelTexts::Number(position));
  TextLocalization::GetText(LevelTexts::NameKey(mode, level), m_eventNameText.get());
  TextLocalization::GetText(LevelTexts::DescriptionKey(mode, level), m_eventDescriptionText.get());
  header->Show(level, mode);

  list.CompleteIfOpenFromTheStart(position);
  const float score = list.BestScore(position);
  m_scoreText->SetText(ToText(score));
  m_tickImage->SetActive(score > 0);
  m_lockedPanel->SetActive(score <= 0 && !list.IsReachable(position));
}
