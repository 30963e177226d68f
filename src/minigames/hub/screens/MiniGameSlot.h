#pragma once

#include <string>
#include <vector>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "rewards/screens/TimedGameStatus.h"

// One game of the list. Its name is also the key of its title.
struct MiniGameSO {
  std::string name, description, bgImage;
  FIELDS(name, description, bgImage)
};

struct GameListSO {
  std::vector<MiniGameSO> miniGames;
  FIELDS(miniGames)
};

// A game's entry on the screen of free games, and the way into that game.
class MiniGameSlot final : public Component {
 public:
  Ref<Image> m_backgroundImage;
  Ref<Text> m_gameName, m_gameDescription;
  Ref<Node> m_PlayButton;
  // Only wheel and card have it; it shows its countdown in the place of description and button.
  Maybe<MiniGameTimeManager> statusHandler;
  // Only play and earn has them.
  Maybe<Node> onTickIcon, offTickIcon;
  FIELDS(m_backgroundImage, m_gameName, m_gameDescription, m_PlayButton, statusHandler, onTickIcon,
         offTickIcon, OnMiniGameClicked)

  void InitMiniGameDetails(const MiniGameSO& miniGame);
  void OnMiniGameClicked();

 private:
  void UpdateUI(bool canShowTimer);
  void OnPlayAndEarnClose();
  void ManageMiniGameRedirection();
  bool CanBePlayed() const;
  void EnterGame() const;

  std::string name_;
  MyGame::CurrentMiniGame game_ = MyGame::CurrentMiniGame::None;
};
