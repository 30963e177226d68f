#pragma once

#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"

// The scene "Loading": covers the screen on the way to a list of levels or to the profile, and takes the
// player there.
class LoadingScript final : public Component {
 public:
  static Ref<LoadingScript> Instance;

  // Comes up slowly, so that a quick load isn't a flicker.
  Ref<CanvasGroup> curtain;
  Ref<Text> loadingText;
  // In its place between two votes: no more than a spinner.
  Ref<CanvasGroup> fullLoadingPanel;
  FIELDS(curtain, loadingText, fullLoadingPanel, stopLoading)

  void stopLoading();
  void OnBackButtonHandler() { stopLoading(); }

 protected:
  void OnCreate() override;
  void OnStart() override;
};
