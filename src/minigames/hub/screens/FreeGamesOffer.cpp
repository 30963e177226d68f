#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "store/DiscountBonusReward.h"
#include "styling/StylingState.h"

namespace {

GameScreen SourceOf(const StylingState& styling) {
  using enum GameScreen;
  using enum MyGame::CurrencyType;
  const bool lacks = styling.event_notEnoughOpen;
  const auto currency = styling.lockedItemCategory ? styling.lockedItemCategory->currencyType : Diamond;
  if (currency == Coin) return lacks ? insufficient_tray_coins : sufficient_tray_coins;
  if (currency == Ticket) return lacks ? insufficient_tray_tickets : sufficient_tray_tickets;
  return lacks ? insufficient_tray_diamonds : sufficient_tray_diamonds;
}

// On a lock panel, when videos can't lower the price any further: the way to win the money.
class FreeGamesOffer final : public Component {
 public:
  void OnClickOpenRewardsButton() {
    const StylingState* styling = StylingState::Current();
    if (styling && MiniGameLevelSelect::Open(SourceOf(*styling)))
      LevelLoader::OnSceneUnloadedAction.Add(*this, &FreeGamesOffer::OnSceneUnloaded);
  }
  FIELDS(OnClickOpenRewardsButton)

 private:
  void OnSceneUnloaded(const std::string& scene) {
    if (scene != Strings::SCENE_MINI_GAME_LEVELSELECT) return;
    LevelLoader::OnSceneUnloadedAction.RemoveAll(*this);
    Zelq::DiscountBonusReward::Handler::ToggleShowWinRewards();
  }
};

const ComponentType<FreeGamesOffer> type;

}  // namespace
