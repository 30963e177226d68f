#pragma once

#include <string>
#include <vector>

#include "base/Event.h"
#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// One mode in the bar under a result.
class SlotUI final : public Component {
 public:
  // No mode: more games.
  GameMode currentSlotMode = GameMode::NONE;
  Ref<Text> slotTitle, levelText;
  Ref<Node> lockParent, slotIndicator, selected;
  Ref<Image> m_selectedIcon, m_DeselctedIcon, patchColor;
  FIELDS(currentSlotMode, slotTitle, levelText, lockParent, slotIndicator, selected, m_selectedIcon,
         m_DeselctedIcon, patchColor, OnBUDSlotClick)

  enum class Presence { Shown, ReportedOnly, Absent };
  struct State {
    Presence presence = Presence::Shown;
    bool isLocked = false, hasNews = false;
    // What opens the mode.
    int levelsPlayed = 0, levelsNeeded = 0, levelsPending = 0;
  };
  void UpdateSlotUI(const State& state);
  void ShowMarks(const State& state);
  void SetSelectedTab(bool isEnabled);
  void OnBUDSlotClick();

 private:
  // False: the result screen stays, and no popup of the mode has opened.
  bool Enter();
  void LogSelect(std::string_view state) const;

  State state_;
};

// The bar under a result, which leads from mode to mode. Its template is ModeBar.
class SlotHandler final : public Component {
 public:
  // `ToggleNewBUDLayout` chooses: a card for each mode, or one strip for all.
  Ref<Node> oldLayout, newLayout;
  FIELDS(oldLayout, newLayout)

  // Every slot is selected, or none.
  static Event<bool> ToggleSelection;
  // A popup that a slot had opened has closed: the mode that was played is selected again.
  static Event<bool> ResetBUD;

 protected:
  void OnStart() override;

 private:
  void SelectPlayed();

  std::vector<Ref<SlotUI>> slots_;
  Ref<SlotUI> currentModeSlot_;
};
