#include "base/AppSettings.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "styling/StylingState.h"

namespace {

const AppSettings::Known settings({"sale.look", "sale.timed"});

// Shows the ways to an item that nothing in the game leads to, in the level of "AnyLevel":
//   ./play --scene SaleGallery --set sale.look=dress_25,shoes_1     somebody else's look, after the brief
//   ./play --scene SaleGallery --set sale.timed=dress_25            an item that is had for waiting
class SaleGallery final : public Component {
 protected:
  void OnStart() override {
    Scenes::Keep(node());
    Scenes::Load("AnyLevel");
    Start(Prepare());
  }

 private:
  Routine Prepare() {
    co_await Until([] { return StylingState::Shows(StylingPanel::Brief); });
    co_await Until([] { return !StylingState::Shows(StylingPanel::Brief); });
    StylingState::Current()->m_relevantFree = {AppSettings::Get("sale.timed", "")};
    if (const std::string look = AppSettings::Get("sale.look", ""); !look.empty()) {
      GameDatas::instance.purchasableItems.clear();
      for (const std::string& item : Split(look, ","))
        GameDatas::instance.purchasableItems.emplace_back(item);
      LevelLoader::LoadLevelAdditive(Strings::SCENE_ASSET_PURCHASE, "");
    }
    node().Destroy();
  }
};

const ComponentType<SaleGallery> type;

}  // namespace
