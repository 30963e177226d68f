#include "ui/loading/LoadingAssetsTextDisplay.h"

#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

namespace {
const ComponentType<LoadingAssetsTextDisplay> type;
constexpr int lines = 4;
}  // namespace

void LoadingAssetsTextDisplay::OnStart() {
  iter_ = Random::Between(1, lines);
  Every(0.1f, 7, &LoadingAssetsTextDisplay::DisplayText);
}

void LoadingAssetsTextDisplay::DisplayText() {
  if (iter_ > lines) iter_ = 1;
  TextLocalization::GetText("preloader_text_" + std::to_string(iter_), textBox.get());
  ++iter_;
}
