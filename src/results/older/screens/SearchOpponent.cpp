#include <algorithm>

#include "core/GameDatas.h"
#include "core/data/GameVariables.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Layout.h"
#include "levels/Mode.h"
#include "results/screens/OpponentSearchChallenge.h"
#include "state/facades/TunedValues.h"
#include "styling/CanvasIconSO.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/ItemPrefab.h"

namespace {

using Zelq::SpecialChallenge::OpponentSearchChallenge;

// The older search, "OpponentSearch". It can also tell which categories a look must have.
class SearchOpponent final : public OpponentSearchChallenge {
 public:
  SearchOpponent() : OpponentSearchChallenge(BackRank::SearchOpponent) {}

  Ref<GridLayout> m_mandatoryGridLayoutGroup;
  Ref<Node> m_mandatoryItemsPanel;
  FIELDS(m_mandatoryGridLayoutGroup, m_mandatoryItemsPanel, CallGameplayScene, CancelFindingOpponent,
         InitMandatoryItems, ToggleMandatoryItems)

  void CallGameplayScene(const std::string& buttonName) { OpenGameplay(buttonName); }
  void CancelFindingOpponent() {
    if (!animSequencehandler->IsPlaying()) OnClickCloseButton();
  }

  void InitMandatoryItems() {
    ShowMandatoryItems(true);
    if (m_mandatoryGridLayoutGroup->node().children().empty()) MakeIcons();
  }
  void ToggleMandatoryItems() {
    m_mandatoryItemsPanel->activeSelf() ? ShowMandatoryItems(false) : InitMandatoryItems();
  }

 private:
  void StartLevel() override {
    if (InGameScript::instance) InGameScript::instance->StartOnlineTimer(false);
  }
  std::string_view ReportedSource() const override { return "start_level"; }
  void OnDestroy() override {}  // it leaves the banner alone

  void ShowMandatoryItems(bool areShown) {
    m_mandatoryItemsPanel->SetActive(areShown);
    customerRequestScrollRect->node().SetActive(!areShown);
  }

  void MakeIcons() {
    GridLayout& grid = *m_mandatoryGridLayoutGroup;
    const CatalogueRow row = Mode::Played().Row(Mode::Played().SelectedLevel());
    const std::vector<MyGame::Category> offered = row.catalogue.Category(row.id);
    for (const std::string& name : TunedValues::GetMandatoryItems(GameDatas::instance.GameMode)) {
      const MyGame::Category category = MyGame::GameVariables::GetCategoryByName(name);
      if (std::ranges::count(offered, category) == 0) continue;
      Resources::Instantiate("ItemPrefab", grid.node())
          .Get<ItemPrefab>()
          ->SetItemPrefab(CanvasIconSO::OfTheGame().GetIcon(category), category);
    }
    constexpr float toCanvas = 1080.f / 768;
    const size_t count = grid.node().children().size();
    const float side = count < 8 ? 115 : count == 8 ? 100 : 90;
    grid.cell = Vec2{side, side} * toCanvas;
    grid.spacing = Vec2{25, count > 8 ? 15.f : 25.f} * toCanvas;
    grid.padding.top = (count > 8 ? -10 : 25) * toCanvas;
  }
};

const ComponentType<SearchOpponent, OpponentSearchChallenge> type;

}  // namespace
