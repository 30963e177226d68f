#include "ui/popups/PanelScene.h"

#include <algorithm>
#include <utility>

#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/popups/PopupTransaction.h"

namespace {
const ComponentType<PopupPanel> panelType;
const ComponentType<PanelScene> type;

std::vector<PanelScene*> openScenes;  // the uppermost first

struct Coming {
  Scenes::Opening opening;
  std::string panel;
};
std::vector<Coming> comingScenes;  // in the next frame
}  // namespace

void PopupPanel::Leave(std::function<void()> then) { node().GetAbove<PanelScene>()->Leave(std::move(then)); }
void PopupPanel::Vanish() { node().GetAbove<PanelScene>()->Unload(); }
void PopupPanel::GiveWayTo(std::string_view panelName) {
  Vanish();
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panelName);
}

// ---- Open and about to open

void PanelScene::OpenFor(std::string_view scene, std::string_view panelName) {
  std::erase_if(comingScenes, [](const Coming& each) { return each.opening.ended(); });
  comingScenes.emplace_back(Scenes::LoadAdditive(scene), std::string(panelName));
  Hand(comingScenes.back().opening, panelName);
}

// The name travels with the opening: by the time a scene starts, a later one may have been asked for.
void PanelScene::Hand(const Scenes::Opening& opening, std::string_view panelName) {
  opening.ThenForever([panel = std::string(panelName)](const Scenes::Opening& opened) {
    if (auto* scene = opened.answer() ? opened.answer()->Get<PanelScene>() : nullptr) scene->asked_ = panel;
  });
}

void PanelScene::Dismiss(std::string_view panelName) {
  for (const auto& [opening, panel] : comingScenes)
    if (!opening.ended() && panel == panelName) Hand(opening, "");  // without a panel it closes by itself
  for (PanelScene* each : openScenes)
    if (each->asked() == panelName) each->Unload();
}

void PanelScene::OnCreate() { openScenes.insert(openScenes.begin(), this); }
void PanelScene::OnDestroy() { std::erase(openScenes, this); }

std::vector<PanelScene*> PanelScene::AllOpen(std::string_view scene) {
  std::vector<PanelScene*> found = openScenes;
  std::erase_if(found, [&](const PanelScene* each) { return each->scene_ != scene; });
  return found;
}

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

void PanelScene::TurnTo(std::string_view templatePath, std::string_view panelName) {
  panel_->node().SetActive(false);
  const auto known =
      std::ranges::find(panels->children(), panelName, [](const auto& each) { return each->name(); });
  if (known == panels->children().end()) return void(Show(templatePath, panelName));
  panel_ = (*known)->Get<PopupPanel>();
  (*known)->SetActive(true);
}

void PanelScene::Darken(float alpha) {
  Tweens::StopOf(*m_mainBlackPanel);
  Fade(*m_mainBlackPanel, alpha, 0.18f).InRealTime();
}

void PanelScene::Leave(std::function<void()> then) {
  if (std::exchange(isLeaving_, true)) return;
  Presses::Hold(*this);
  Start(Shrink(std::move(then)));
}

Routine PanelScene::Shrink(std::function<void()> then) {
  const Ref<PopupTransaction> transition = panel() ? panel()->node().GetBelow<PopupTransaction>() : nullptr;
  const auto isMoving = [&] { return transition && transition->isScaling(); };
  while (isMoving()) co_await NextFrame();
  if (transition && panel()) {
    transition->DisablePanel({});
    // With all its lights.
    Fade(panel()->node().GetOrAdd<CanvasGroup>(), 0, 0.15f).InRealTime();
    Darken(0);
  }
  while (isMoving()) co_await NextFrame();
  Unload();
  if (then) then();
}

void PanelScene::Unload() {
  isLeaving_ = true;
  if (scene_ == Strings::SCENE_POPUP) LevelLoader::activePanel.clear();
  Scenes::Unload(node());
}
