#include <algorithm>
#include <array>

#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/ScrollView.h"
#include "levels/Mode.h"
#include "levels/screens/EventsLevelUIPrefab.h"
#include "levels/screens/ScrollContentHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"

// The levels of the mode being played as rows that only tell. A few rows serve for all of them.
class EventsListScreen final : public Component {
 public:
  Ref<ScrollView> scroll;
  Ref<Node> prevButton, nextButton;
  float pitch = 290, margin = 20;
  FIELDS(scroll, prevButton, nextButton, pitch, margin, LoadNext, LoadPrev, OnClickBack)

  void LoadNext() { m_scrollContentHandler.TurnPages(1); }
  void LoadPrev() { m_scrollContentHandler.TurnPages(-1); }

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
    m_scrollContentHandler.ExpandContainer(*scroll, Mode::Played().MaxLevel(), pitch, margin);
    m_scrollContentHandler.AutoScrollToItem(TakeOpeningPosition());
  }

  void OnLateFrame() override {
    const ScrollContentHandler::Window needed = m_scrollContentHandler.Needed();
    for (int position = needed.first; position <= needed.last; ++position) {
      Row& row = m_poolObjects[static_cast<size_t>(position) % m_poolObjects.size()];
      if (std::exchange(row.position, position) == position) continue;
      if (!row.tile)
        row.tile = *Resources::Instantiate("EventsListRow", *scroll->content).Get<EventsLevelUIPrefab>();
      row.tile->node().SetName(std::to_string(position));
      row.tile->node().SetAnchoredPosition(m_scrollContentHandler.PlaceOf(position));
      row.tile->InitLevelDetails(position);
    }
    prevButton->SetActive(m_scrollContentHandler.HasMoreAbove());
    nextButton->SetActive(m_scrollContentHandler.HasMoreBelow());
  }

 private:
  struct Row {
    Ref<EventsLevelUIPrefab> tile;
    int position = -1;
  };

  // The level that is due; in the studio, and where all are open, the one last played. Votes have none that
  // is due, and the very first visit begins at the top, too.
  static int TakeOpeningPosition() {
    using Game = ZelqGameConstants;
    const Mode& mode = Mode::Played();
    if (ZelqPlayerState::IsFirstStyleDiary) {
      ZelqPlayerState::IsFirstStyleDiary = false;
      return 0;
    }
    if (mode.id == GameMode::Voting) return 0;
    if (mode.id == GameMode::SuperstarStudio) return std::max(Game::LAST_PLAYED_SUPERSTARSTUDIO_LEVEL - 1, 0);
    const bool areAllOpen =
        mode.id == GameMode::Multiplayer && Game::Default_MP_LevelsUnlocked == mode.MaxLevel();
    return areAllOpen ? std::max(Game::LAST_PLAYED_LEVEL - 1, 0) : mode.LevelsPlayed();
  }

  ScrollContentHandler m_scrollContentHandler;
  std::array<Row, ScrollContentHandler::poolSize> m_poolObjects;
};

static const ComponentType<EventsListScreen> type;
