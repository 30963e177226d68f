#include "gallery/FinishedLevel.h"

#include "content/PreGameScript.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "levels/Mode.h"
#include "results/BotPreLoaderAssets.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"

Routine FinishLevel(float playerScore, float botScore) {
  GameDatas& run = GameDatas::instance;
  MatchState& match = Zelq::GameManager::Instance();
  const Mode& mode = Mode::Played();
  const CatalogueRow row = mode.Row(mode.SelectedLevel());
  RunGlobals::CurrentModelName = row.catalogue.ModelId(row.id);
  match.ItemCategory = row.catalogue.Category(row.id);
  co_await PreGameScript::Instance().DoVotingPrecaching(true, {});

  match.currentPlayerEvent = PlayerLooks::GetEventInfo(mode.family, mode.SelectedLevel(), false);
  match.currentPlayerEvent->ResetItemId();
  const auto looks = row.catalogue.BestScoreList(row.id, 1);
  if (!looks.empty()) {
    for (const std::string& item : looks.front()) match.currentPlayerEvent->setValues(Table(item));
    run.BotLook = std::vector<Table>(looks.back().begin(), looks.back().end());
  }
  BotPreLoaderAssets::InitBotPreLoaderAssets();
  run.myCurrentScore = playerScore;
  run.botScore = botScore;
}
