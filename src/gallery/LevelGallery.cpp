#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "levels/Mode.h"
#include "levels/screens/EventsLevelUIPrefab.h"
#include "levels/screens/LevelInfoPanel.h"
#include "ui/BackKey.h"

namespace {

using Zelq::Voting::RewardsPack;
using enum MyGame::CurrencyType;

const std::vector<RewardsPack> prizes = {{"pack_1", {{Ticket, 1}}},
                                         {"pack_2", {{Coin, 500}}},
                                         {"pack_3", {{Coin, 1005}, {Diamond, 2}}},
                                         {"pack_4", {{Coin, 2500}, {Diamond, 5}, {Ticket, 3}}}};

// What belongs to levels and is hard to come by in the game: `./play --scene LevelGallery`.
class LevelGallery final : public Component {
 public:
  Ref<LevelInfoPanel> brief;
  std::vector<Ref<EventsLevelUIPrefab>> rows;
  Ref<LevelInfoRewardPatch> prize;
  Ref<HeaderCoinHandler> currencyHeader;
  FIELDS(brief, rows, prize, currencyHeader, ShowBrief, Collect, DownloadAll)

  void ShowBrief(const std::string& mode) {
    Mode::Of(mode == "duel"   ? GameMode::Multiplayer
             : mode == "vote" ? GameMode::Voting
                              : GameMode::SinglePlayer)
        .Select(0);
    Zelq::GameManager::Instance().opponentName = "Marguerite";
    Zelq::GameManager::Instance().opponentProfile = Resources::Sprite("posters/opponent-1");
    brief->InitCustomerRequest();
    brief->InitRewardsPanel(mode == "vote" ? prizes : std::vector<RewardsPack>());
    brief->ShowTipPanel(true, mode == "start");
  }

  void Collect() {
    prize->CollectRewards({}, *currencyHeader, [this] { prize->SetActiveTickIcon(true); });
  }

  void DownloadAll() {
    Mode::Of(GameMode::SinglePlayer).Select(0);
    LevelLoader::LoadLevelAdditive("AssetPackDownloader", "");
  }

 protected:
  void OnStart() override {
    BackKey::Take(BackRank::InGame, *this, [this] { brief->HandleDeviceBackButton(); });
    for (size_t i = 0; i < rows.size(); ++i) rows[i]->InitLevelDetails(static_cast<int>(i) * 40);
    prize->InitRewardData(prizes[2].packType, prizes[2].awards);
  }
};

const ComponentType<LevelGallery> type;

}  // namespace
