#include "styling/screens/RecycleEnvironment.h"

#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "styling/RecycleManager.h"
#include "styling/screens/CanvasCamera.h"
#include "styling/screens/InGameScript.h"
#include "wardrobe/ItemId.h"
#include "wardrobe/Table.h"
#include "wardrobe/model/CharacterModel.h"

namespace Zelq::RecycledOutfit {

static const ComponentType<RecycleEnvironment> type;

RecycleEnvironment& RecycleEnvironment::SpawnEnvironment(Node& parent) {
  Node& made = Resources::Instantiate(RecycleManager::Instance().GetConfig().environment, parent);
  RecycleEnvironment& environment = *made.Get<RecycleEnvironment>();
  environment.leftModelCamera->viewport = {0, 0, 0.5f, 1};
  environment.rightModelCamera->viewport = {0.5f, 0, 0.5f, 1};
  environment.SpawnCharacter();
  return environment;
}

void RecycleEnvironment::SpawnCharacter() {
  characterModel = InGameScript::instance->CreateModel();
  characterModel->node().SetName("sourceModel");
  characterModel->node().SetLayer(node().layer());
}

void RecycleEnvironment::CopyModelItems(EventInfo look, const Table& upcycled) {
  look.setValues(upcycled.GetCategory, ItemId::NumberOf(upcycled.m_recycledFrom));
  const ColorOption* dye = CharacterModel::CurrentHairColor();
  if (!dye) characterModel->ApplyHairColor(nullptr);
  characterModel->ActualImageLoader(look, dye);
}

void RecycleEnvironment::ToggleRecycleAssets(bool active) {
  leftModelCamera->SetEnabled(active);
  rightModelCamera->SetEnabled(active);
}

// Each shows the middle of what the screen's own camera sees, so the background fills both.
void RecycleEnvironment::OnLateFrame() {
  const Camera& lens = *InGameScript::instance->canvasCamera->lens;
  for (Camera* each : {leftModelCamera.get(), rightModelCamera.get()}) {
    each->node().SetPosition(lens.node().position());
    each->orthographicSize = lens.orthographicSize;
  }
}

}  // namespace Zelq::RecycledOutfit
