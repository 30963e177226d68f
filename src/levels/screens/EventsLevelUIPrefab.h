#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "levels/screens/LevelHeader.h"

// A level of the mode being played as a low row that only tells, and takes no tap. Its template has the same
// name.
class EventsLevelUIPrefab final : public Component {
 public:
  Ref<LevelHeader> header;
  Ref<Text> m_levelNoText, m_eventNameText, m_eventDescriptionText, m_scoreText;
  Ref<Node> m_lockedPanel, m_tickImage;
  FIELDS(header, m_levelNoText, m_eventNameText, m_eventDescriptionText, m_scoreText, m_lockedPanel,
         m_tickImage)

  // By its position.
  void InitLevelDetails(int position);
  bool IsActive() const { return !m_lockedPanel->activeSelf(); }
};
