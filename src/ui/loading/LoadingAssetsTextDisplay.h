#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"

// A line that passes the time of a long load with something to read.
class LoadingAssetsTextDisplay final : public Component {
 public:
  Ref<Text> textBox;
  FIELDS(textBox)

  // The next of four.
  void DisplayText();

 protected:
  void OnStart() override;
  void OnDisable() override { CancelCalls(); }

 private:
  int iter_ = 1;
};
