#include "ui/popups/PanelScene.h"

#include <utility>

#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/popups/PopupTransaction.h"

namespace {
const ComponentType<PopupPanel> panelType;
const ComponentType<PanelScene> type;
}  // namespace

void PanelScene::OnStart() {
  const float usual = m_mainBlackPanel->color.a;
  m_mainBlackPanel->color.a = 0;
  Darken(usual);
}

bool PanelScene::Shows(std::string_view panelName) const {
  return panel() && panel()->node().name() == panelName;
}

PopupPanel& PanelScene::Show(std::string_view templatePath, std::string_view panelName) {
  Node& shown = Resources::Instantiate(templatePath, *panels);
  shown.SetName(std::string(panelName));
  panel_ = shown.GetOrAdd<PopupPanel>();
  if (panel_->backdrop >= 0) Darken(panel_->backdrop);
  panel_->ShowPopup();
  return *panel_;
}

void PanelScene::Darken(float alpha) {
  Tweens::StopOf(*m_mainBlackPanel);
  Fade(*m_mainBlackPanel, alpha, 0.18f).InRealTime();
}

void PanelScene::Shrink(std::function<void()> then) {
  PopupTransaction* transition = panel() ? panel()->node().GetBelow<PopupTransaction>() : nullptr;
  if (!transition) return then();
  if (transition->isScaling()) return;
  transition->DisablePanel([then = std::move(then)](bool) { then(); });
  // With all its lights.
  Fade(panel()->node().GetOrAdd<CanvasGroup>(), 0, 0.15f).InRealTime();
  Darken(0);
}

void PanelScene::Leave() {
  Shrink([this] { Unload(); });
}
// Itself, also when another one of its kind is open.
void PanelScene::Unload() const {
  if (scene_ == Strings::SCENE_POPUP) LevelLoader::activePanel.clear();
  Scenes::Unload(node());
}
