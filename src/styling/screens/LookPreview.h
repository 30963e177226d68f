#pragma once

#include <string_view>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"

class InCompleteStylingPopup;
class InGameScoreReport;
class LookCamera;
class ScreenPopup;

// The finished look without the controls of styling. From here the player goes back to it, takes a picture,
// or hands the look in.
class LookPreview final : public Component {
 public:
  // Before the preview opens and before a look is handed in: what wasn't paid for has to leave look and
  // figure.
  static inline Event<> OnDropUnpaidPieces;

  Ref<CanvasGroup> previewPanel;
  Ref<Node> lowerPanel, submitButton, submitButtonOnline, btnInstagram;
  Ref<LookCamera> lookCamera;
  Ref<InGameScoreReport> inGameScoreReport;
  Ref<InCompleteStylingPopup> inCompleteStylingPopup;
  Ref<ScreenPopup> sharePanel;
  FIELDS(sharePanel, hideSharePanel, previewPanel, lowerPanel, submitButton, submitButtonOnline, btnInstagram,
         lookCamera, inGameScoreReport, inCompleteStylingPopup, onClickPreviewButton, onClickRestyle,
         OnBackButtonHandler, SendToClient, Share, OnInstagramBtnClick)

  bool IsShown() const { return previewPanel->node().activeSelf(); }
  void onClickPreviewButton();
  void CallPreviewScreen();
  void hidePreviewPanel();
  void BackToStylingFromPreview();
  void onClickRestyle();
  // With a report of what was tapped for it.
  void Leave(std::string_view buttonName);
  void OnBackButtonHandler();

  void SendToClient();
  // From the tap on; nothing else can be done then, unless the look is refused.
  bool IsSubmitting() const { return isSubmitting_; }
  void Share();
  // The share panel takes the place of the preview's controls.
  void gotoNextSharePanel();
  void hideSharePanel();
  void OnInstagramBtnClick();

 protected:
  void OnStart() override;

 private:
  void Show(bool shown);
  // False: the player is shown what is missing.
  bool CheckAllOutfitApplied();
  void ShowControls(bool shown);
  void SetSubmitting(bool submitting);
  Routine Submit();
  Routine ShareWhenComplete();

  bool isSubmitting_ = false;
  Running sharing_;
};
