#pragma once

#include <optional>

#include "engine/Tween.h"
#include "engine/input/FingerListeners.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "minigames/wordconnect/LevelSaveData.h"
#include "minigames/wordconnect/screens/Framework.h"
#include "minigames/wordconnect/screens/UILine.h"

namespace ZelqPlugin::WordConnect {

// A letter on a wheel.
class LetterUI final : public Component {
 public:
  Ref<Text> letterText;
  Maybe<Image> selectedIndicator;
  Color normalTextColor{0, 0, 0, 1}, selectedTextColor;
  FIELDS(letterText, selectedIndicator, normalTextColor, selectedTextColor)

  void SetSelected(bool isSelected);
};

// The first at the top, the others against the clock.
Vec2 PlaceOnWheel(size_t index, size_t count, float radius);

// The letters across which the player draws a word.
class LetterWheel final : public Component, public PressListener, public DragListener {
 public:
  Ref<UILine> uiLine;
  Ref<LetterUI> letterUIPrefab;
  // How near the finger has to come to a letter of the usual size.
  float selectThreshold = 74;
  bool lineFollowsFinger = true;
  FIELDS(uiLine, letterUIPrefab, selectThreshold, lineFollowsFinger)

  Event<const std::string&> OnWordSelected, OnSelectedLettersUpdated;

  void Setup(const ActiveLevel& level);
  void Scramble(bool animate = true);
  // Until the next level.
  void Rest();
  // What is being drawn is dropped.
  void ClearSelection();

  void OnPress(const Finger& finger) override;
  void OnDrag(const Finger& finger) override;
  void OnRelease(const Finger& finger) override;
  // A word that she begins so early that the press didn't count is drawn all the same.
  void OnDragBegin(const Finger& finger) override;
  void OnDragEnd(const Finger& finger) override { OnRelease(finger); }

 private:
  bool CanBeShown(const std::vector<Ref<LetterUI>>& around) const;
  void Select(LetterUI& letter);
  std::string SelectedText() const;

  const LevelData* level_ = nullptr;
  ObjectPool<LetterUI> pool_;
  std::vector<Ref<LetterUI>> letterUIs_, selectedLetterUIs_;
  float radius_ = 0, reach_ = 0;
  std::optional<int> finger_;
  Tween moving_;
  bool rests_ = false;
};

// Shows the word while it is drawn, and then what has become of it.
class SelectedLetters final : public Component {
 public:
  Ref<CanvasGroup> container;
  Ref<Image> backgroundImage;
  Ref<Text> selectedLettersText, leavingText;
  FIELDS(container, backgroundImage, selectedLettersText, leavingText)

  void SetSelectedLetters(const std::string& text, Color packColor);
  void SetCorrect();
  void SetExtraWord(const Node& target);
  void SetWrong();
  Tween FadeOutContainer();

 private:
  Node& CopyText();
};

// Counts the words that the player has found beyond those of the board.
class ExtraWords : public Component {
 public:
  Ref<Node> extraWordsFace;
  Ref<Text> extraWordsText, extraWordsTextLabel;
  FIELDS(extraWordsFace, extraWordsText, extraWordsTextLabel)

  virtual void SetNumExtraWordsFound(int value);
  void Welcome();
  void ShakeContainer();
};

class ExtraWordsLocalised final : public ExtraWords {
 public:
  static std::string Caption(int value);
  void SetNumExtraWordsFound(int value) override;
};

}  // namespace ZelqPlugin::WordConnect
