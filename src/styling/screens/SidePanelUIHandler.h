#pragma once

#include <vector>

#include "engine/ui/Text.h"
#include "styling/screens/CanvasOptions.h"

// The level's categories at the side of the screen, in two columns of which one is shown: clothes, and
// make-up or at least hair. The button at its end leads to the other, and tells what is missing there.
class SidePanelUIHandler final : public Component {
 public:
  Ref<Node> m_sidePanelDressup, m_sidePanelMakeup;
  Ref<Node> m_makeUpButton, m_makeupTag, m_dressupTag;
  Ref<Image> makeupIcon, dressupIcon;
  Ref<Text> makeupName;
  Ref<MandatoryMarks> otherColumnMarks;
  FIELDS(m_sidePanelDressup, m_sidePanelMakeup, m_makeUpButton, m_makeupTag, m_dressupTag, makeupIcon,
         dressupIcon, makeupName, otherColumnMarks)

  Event<MyGame::Category> OnTapped;

  // A button for each category of the level.
  void InitSidePanel();
  // A make-up level has no other column.
  static bool IsInMakeupColumn(MyGame::Category category);
  // The category's column, with its button selected.
  void Show(MyGame::Category category);
  // The button rests while the camera zooms.
  void CanEnableMakeupButton(bool isEnable);

 private:
  void InitPanelObject(bool makeup);
  void InitMandatoryItemIcon(bool canRefresh, int state);
  void ReportChecked() const;

  std::vector<Ref<CanvasOptions>> buttons_;
  MyGame::Category selected_ = MyGame::Category::None;
};
