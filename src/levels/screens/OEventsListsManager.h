#pragma once

#include <vector>

#include "engine/References.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Slider.h"
#include "levels/screens/LevelChoice.h"
#include "levels/screens/LevelTile.h"
#include "levels/screens/ScrollContentHandler.h"
#include "ui/popups/ScreenPopup.h"

// The list of a mode's levels, scrolled to the one that is due. However long it is, it has at most fifteen
// tiles, which are placed around what is seen.
class OEventsListsManager : public Component {
 public:
  // Empty while another screen is open.
  static inline Ref<OEventsListsManager> instance;

  GameMode gameMode = GameMode::SinglePlayer;
  Ref<ScrollView> scroll;
  std::string tileTemplate = "LevelTile";
  // From one tile to the next, and the room before the first and after the last.
  float pitch = 980, margin = 40;
  Ref<Node> place, backButton, startButton, nextButton, m_prevButton;
  Maybe<Slider> progressBar;
  Maybe<Text> progressText;
  Ref<ScreenPopup> m_oopsPanel;
  Ref<CanvasGroup> loadingPatchGameObject;
  Ref<Node> googlePlayerImage, FTUE_ScrollView;
  FIELDS(gameMode, scroll, tileTemplate, pitch, margin, place, backButton, startButton, nextButton,
         m_prevButton, progressBar, progressText, m_oopsPanel, loadingPatchGameObject, googlePlayerImage,
         FTUE_ScrollView, LoadNext, LoadPrev, OpenLastPlayedLevel, HideOopsPanel, ShowPlayerImage,
         OpenProfile, OpenStore, Back, FTUEScrollView)

  // ---- Its controls
  void LoadNext() { pages_.TurnPages(1); }
  void LoadPrev() { pages_.TurnPages(-1); }
  void OpenLastPlayedLevel();
  void HideOopsPanel();
  // On the way to her profile.
  void ShowPlayerImage() { googlePlayerImage->SetActive(true); }
  void OpenProfile();
  void OpenStore();
  void Back();
  // Darkens all but the first level.
  void FTUEScrollView();

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnLateFrame() override;

  virtual int OpeningPosition() { return LevelList(gameMode).TakeOpeningPosition(); }
  // Without a tile.
  virtual int RowsAtTheEnd() const { return 0; }
  virtual void HandleBackButton();
  virtual void GoHome();

  // Null while it is far out of sight.
  const LevelTile* TileAt(int position) const;
  void scrollToPos(int position, float seconds) { pages_.GlideTo(position, seconds); }
  bool MayLeave() const;
  static void LeaveFor(std::string_view scene, std::string_view previous);

 private:
  LevelTile& MakeTile(Node& parent);
  void ShowProgress();
  void AddButtonToContest();
  void LoadEventDetails();
  void PresentTiles();

  void Choose(int position, LevelChoice::By by);
  void ShowLoading(bool shown);

  ScrollContentHandler pages_;
  std::vector<Ref<LevelTile>> PrefabPool;
};
