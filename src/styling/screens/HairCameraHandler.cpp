#include "styling/screens/HairCameraHandler.h"

#include "engine/ComponentKind.h"
#include "state/facades/RunGlobals.h"
#include "styling/CameraTables.h"
#include "styling/screens/InGameScript.h"
#include "wardrobe/model/CharacterModel.h"

static const ComponentType<HairCameraHandler> type;

void HairCameraHandler::InitCameraPosition() {
  const Node& figure = InGameScript::instance->ingameModel().node();
  const CameraPropertiesByCanvas entry =
      CameraTables::OfTheGame().Of(RunGlobals::CurrentModelName, MyGame::Category::Hair);
  node().SetPosition(figure.world().Apply(entry.localPosition));
  makeUpCamera->orthographicSize = entry.HalfHeight() * figure.scale().y;
}
