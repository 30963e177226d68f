#pragma once

#include "core/data/GameTypes.h"
#include "engine/References.h"

class CompanionModel;
class EventInfo;
class ToastMessage;

// The step between styling and preview in a level with a companion: the two slide in side by side, and the
// tray offers companions. The chosen one stays for the preview and the photograph.
class CompanionFlowHandler final : public Component {
 public:
  Ref<Node> companionBackButton, companionTitle;
  Ref<ToastMessage> companionToast;
  // What the camera watches in the place of the model while the two are shown.
  Ref<Node> pairMark;
  // Parts of the styling screen.
  Ref<Node> pauseBtn, upperTools, bottomPanel, m_gamelayArea;
  FIELDS(companionBackButton, companionTitle, companionToast, pairMark, pauseBtn, upperTools, bottomPanel,
         m_gamelayArea, OnClickCompanionBack)

  // Once the model stands. The companion waits unseen.
  void SetDefaultCompanion();
  // The player is choosing one.
  static bool isCompanionLoaded();

  void BeginCompanionView();
  // On to the preview.
  void ConfirmCompanion();
  // Back to the tab that was open; nothing without a companion on the stage.
  void EndCompanionView();
  void OnClickCompanionBack();

  // A look without a companion gets the default one.
  void Dress(EventInfo& look);

 private:
  static void SetDefaultCompanionSelect(EventInfo& look);
  Routine Introduce();
  void ReportTap(std::string_view buttonName) const;
  void ShowCompanion();
  void StartModelAnimation();
  void HideCompanion();
  void ShowControls(bool shown);
  void ShowChoice(bool shown);
  void LineUpTheDuplicate(float x);

  Ref<CompanionModel> m_companionCharacter;
  MyGame::Category m_prevCat = MyGame::Category::None;
  Running introducing_;
};
