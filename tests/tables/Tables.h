#pragma once

#include "../state/StateTest.h"
#include "content/AssetBundleLevelInfo.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "engine/Resources.h"
#include "levels/Mode.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "wardrobe/ItemPriceConfig.h"

// The tables that the app ships with, read as the game reads them.
class Tables : public StateTest {
 protected:
  Tables() {
    Resources::AddFolder(ASSETS);
    Resources::AddFolder(ART);
    RestartGame();
    GameDatas::instance = {};
    GameDatas::instance.Init();
    static const AssetBundleLevelInfo archives;
  }

  static const EventsContestScriptableObject& Open(GameMode mode, int id) {
    GameDatas::instance.GameMode = mode;
    ZelqPlayerState::SelectedEventID = id;
    ZelqPlayerState::ClearIrrelevantItemCache();
    return GameDataManager::EventsContest(mode);
  }

  // What the open level offers of a category to a player who owns nothing.
  static std::vector<Table*> Tray(MyGame::Category category) {
    const GameMode mode = GameDatas::instance.GameMode;
    const int id = ZelqPlayerState::SelectedEventID;
    const EventsContestScriptableObject& contest = GameDataManager::EventsContest(mode);
    ZelqGameConstants::CurrentModelName = contest.m_eventDataList.at(id).model;
    return ZelqPlayerState::GetTablesV2(category, contest.SubCategory(id),
                                        AssetBundleLevelInfo::GetLevelInfoData(id + 1, mode)->assetBundleList,
                                        category != MyGame::Category::Skintone, mode);
  }
  static const LockedItemCategory* PriceOf(const Table* row) {
    return Zelq::GameManager::m_itemPriceConfig.GetItemCost(row->GetCategory, row->m_label);
  }
  // Not even tickets, in any level.
  static bool CostsNothing(const Table* row) { return !PriceOf(row); }

  static constexpr struct ModeFacts {
    GameMode mode;
    const char* textPrefix;

    int Levels() const { return Mode::Of(mode).MaxLevel(); }
  } modes[] = {
      {GameMode::SinglePlayer, ""}, {GameMode::Multiplayer, "mp_"}, {GameMode::SuperstarStudio, "vip_"}};
};
