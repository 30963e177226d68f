#pragma once

#include "state/records/PlayerStateScriptObj.h"

// Every level played and every item owned, with videos watched for each.
inline void PlayEverything(PlayerStateScriptObj& player) {
  const auto play = [](EventInfos& infos, int count) {
    for (int i = 0; i < count; ++i) {
      EventInfo info;
      info.eventID = i;
      info.isCracked = true;
      info.score = 8.7f;
      info.AccessoryToBeCleared = info.JewelleryToBeCleared = {12, 7, 31};
      infos.push_back(info);
    }
  };
  play(player.SinglePlayerEventInfos, 322);
  play(player.MultiPlayerEventInfos, 367);
  play(player.SuperStarEventInfos, 130);
  for (int i = 0; i < 900; ++i) player.levelsStarted.push_back(i);
  for (int category = 0; category < 23; ++category) {
    TableProgression::TableData table{.itemType = static_cast<MyGame::Category>(category), .itemDatas = {}};
    for (int item = 1; item <= 44; ++item) {
      table.itemDatas.push_back({item, 4, 3, 1, true, true});
      player.itemsUnlocked.push_back("jewellery_" + std::to_string(item));
    }
    player.tableProgression.tableDatas.push_back(table);
  }
}
