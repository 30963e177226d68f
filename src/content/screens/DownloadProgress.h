#pragma once

#include "engine/References.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"

// The window that tells how many archives have come.
class DownloadProgress final : public Component {
 public:
  Ref<Slider> progressBar;
  Ref<Text> percentageText, loadingText;
  FIELDS(progressBar, percentageText, loadingText)

  void Show(int current, int total);

 protected:
  void OnStart() override;
};
