#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "analytics/Vocabulary.h"
#include "core/data/GameTypes.h"
#include "engine/References.h"

// The window of free games, laid over whichever screen has opened it: an entry for each game of the list.
class MiniGameLevelSelect final : public Component {
 public:
  // Empty while it is closed.
  static Ref<MiniGameLevelSelect> Instance;

  // False: offline, and the player has been told. A game that is named opens by itself, if it can be played.
  static bool Open(GameScreen source, MyGame::CurrentMiniGame game = MyGame::CurrentMiniGame::None);
  // Closes the scene of a game, and has the list made anew.
  static void ReturnFrom(std::string_view gameScene);

  std::string gameList;
  // One for each game, in the order of the list.
  std::vector<Ref<Node>> miniGameButtonPrefabList;
  Ref<Node> m_moreGameComingSoon, buttonContainer, popupParent;
  FIELDS(gameList, miniGameButtonPrefabList, m_moreGameComingSoon, buttonContainer, popupParent, OnBackClick)

  void OnBackClick() { Leave("back"); }
  void HandleDeviceBackButton() { Leave("device_backbutton"); }
  void ShowPlayAndEarn();

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  void MakeEntries();
  void Leave(std::string_view button);

  Ref<Node> playAndEarnPopup_;
};
