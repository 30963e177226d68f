#include <algorithm>
#include <array>

#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/ScrollView.h"
#include "levels/LevelList.h"
#include "levels/screens/EventsLevelUIPrefab.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/BackKey.h"

// The levels of the mode being played as rows that only tell. A few rows serve for all of them.
class EventsListScreen final : public Component {
 public:
  Ref<ScrollView> scroll;
  Ref<Node> rows;
  float pitch = 290;
  FIELDS(scroll, rows, pitch, LoadNext, LoadPrev, OnClickBack)

  void LoadNext() { AutoScrollToItem(PositionAtTop() + page); }
  void LoadPrev() { AutoScrollToItem(PositionAtTop() - page); }

  void OnClickBack() {
    Zelq::GameManager::ResetAllDoOpenValue();
    ZelqGameConstants::ResetAllClickedOnValue(false);
    Zelq::GameManager::MainMenuScreenNum = 1;
    LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, "Intro");
  }

 protected:
  void OnStart() override {
    ZelqGameConstants::AppRatorShown = ZelqGameConstants::InstaPopupShown = false;
    BackKey::Take(BackRank::OfflineEventsLists, *this, &EventsListScreen::OnClickBack);
    count_ = Mode::Played().MaxLevel();
    rows->SetSize({rows->size().x, pitch * static_cast<float>(count_)});
    AutoScrollToItem(LevelList(Mode::Played().id).TakeOpeningPosition());
  }

  void OnLateFrame() override {
    const int poolSize = static_cast<int>(m_poolObjects.size());
    const int first = std::max(PositionAtTop() - 2, 0);
    for (int position = first; position < std::min(first + poolSize, count_); ++position) {
      Row& row = m_poolObjects[static_cast<size_t>(position % poolSize)];
      if (std::exchange(row.position, position) == position) continue;
      if (!row.tile) row.tile = *Resources::Instantiate("EventsListRow", *rows).Get<EventsLevelUIPrefab>();
      row.tile->node().SetName(std::to_string(position));
      row.tile->node().SetAnchoredPosition({0, -pitch * static_cast<float>(position)});
      row.tile->InitLevelDetails(position);
    }
  }

 private:
  static constexpr int page = 10;

  struct Row {
    Ref<EventsLevelUIPrefab> tile;
    int position = -1;
  };

  int PositionAtTop() const { return static_cast<int>(rows->anchoredPosition().y / pitch); }
  void AutoScrollToItem(int position) {
    const float end = std::max(rows->size().y - scroll->node().size().y, 0.f);
    rows->SetAnchoredPosition({0, std::clamp(pitch * static_cast<float>(position), 0.f, end)});
  }

  std::array<Row, 15> m_poolObjects;
  int count_ = 0;
};

static const ComponentType<EventsListScreen> type;
