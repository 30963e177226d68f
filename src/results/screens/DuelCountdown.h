#pragma once

#include "engine/References.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// The seconds before a face-off: their numbers punch in while a ring of lights fills. Its template has the
// same name.
class DuelCountdown final : public Component {
 public:
  Ref<CanvasGroup> countDownPanel;
  Ref<Node> dial, sparkParent;
  Ref<Text> countDownText;
  Ref<Image> progressBar;
  Ref<AudioSource> beep;
  FIELDS(countDownPanel, dial, sparkParent, countDownText, progressBar, beep)

  // Ends while its veil is still lifting.
  Routine Count();

 private:
  void DisplayTime(float elapsed, int seconds);
  void FillValue(float elapsed, int seconds);

  int countDownValue_ = -100;
};
