#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"

// The scene "Loading": covers the screen on the way to a list of levels or to the profile, and takes the
// player there.
class LoadingScript final : public Component {
 public:
  static Ref<LoadingScript> Instance;

  Ref<Text> loadingText;
  FIELDS(loadingText, stopLoading)

  void stopLoading();
  void OnBackButtonHandler() { stopLoading(); }

 protected:
  void OnCreate() override { Instance = *this; }
  void OnStart() override;
};
