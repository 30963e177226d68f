#pragma once

#include <cstdint>
#include <optional>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Text.h"
#include "wardrobe/Table.h"

// Counts the wait for a free item down, whenever it is seen.
class RelevantItemTimer final : public Component {
 public:
  Ref<Text> time;
  FIELDS(time)

  // In seconds of the game's clock.
  void SetTimer(int64_t endTime);
  void ResetTimer() { endTime_.reset(); }
  Event<> onTimerFiredEvent;

 protected:
  void OnFrame() override;

 private:
  std::optional<int64_t> endTime_;
  int64_t shown_ = -1;
};

// The lock panel's button that begins that wait.
class IngameRelevantFreeTimer final : public Component {
 public:
  Ref<RelevantItemTimer> countdown;
  Ref<Text> m_buttonText;
  Ref<Node> m_deActiveState;
  FIELDS(countdown, m_buttonText, m_deActiveState, OnClickStartButton)

  void InitButton(const Table& row);
  void OnClickStartButton();
  Event<> OnStarted;

 private:
  const Table* row_ = nullptr;
};
