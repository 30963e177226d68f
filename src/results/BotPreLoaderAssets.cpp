#include "results/BotPreLoaderAssets.h"

#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "levels/EventInfo.h"
#include "state/facades/PlayerLooks.h"

static const ComponentType<BotPreLoaderAssets> type;

Ref<BotPreLoaderAssets> BotPreLoaderAssets::Instance;

void BotPreLoaderAssets::InitBotPreLoaderAssets() {
  LetGo();
  BotPreLoaderAssets& loader = TheOnlyOne(Instance, "BotPreLoaderAssets");
  loader.Start(loader.LoadBotsLooks());
}

void BotPreLoaderAssets::LetGo() {
  if (!Instance) return;
  Instance->StopRoutines();
  Instance->botSpriteHolderList.clear();
  Instance->isInitialized = false;
}

Routine BotPreLoaderAssets::LoadBotsLooks() {
  const GameDatas& run = GameDatas::instance;
  const int level = run.GameMode == GameMode::Voting ? run.VotingEventID : run.MultiPlayerEventID;
  EventInfo& look = *PlayerLooks::GetEventInfo(MyGame::EventCategory::BotLook, level, false);
  Zelq::GameManager::Instance().currentOpponentEvent = &look;
  look.ResetItemId();
  std::vector<std::pair<std::string, MyGame::Category>> pictures;
  for (const Table& row : run.BotLook) {
    look.setValues(row);
    pictures.emplace_back(row.GetImagePath.empty() ? look.GetPath(row.GetCategory) : row.GetImagePath,
                          row.GetCategory);
  }

  for (const auto& [path, category] : pictures)
    if (!path.empty()) co_await LoadBotContent(path, category);
  isInitialized = true;
}

Routine BotPreLoaderAssets::LoadBotContent(std::string path, MyGame::Category category) {
  const std::string fileName = path.substr(path.rfind('/') + 1);
  const Request<SpritePointer> picture = AssetBundleAPIBehaviour::instance->GetContentPiece(
      MyGame::GameVariables::GetCanvasByCategory(category), ToLower(fileName));
  co_await picture;
  if (picture.done()) botSpriteHolderList.push_back({fileName, picture.answer(), category});
}
