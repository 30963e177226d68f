#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"

namespace {

// Lets a button of a makers' scene open a panel that nothing in the game opens.
class PanelOpener final : public Component {
 public:
  std::string panel;
  FIELDS(panel, OpenPanel)

  void OpenPanel() { LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel); }
};

const ComponentType<PanelOpener> type;

}  // namespace
