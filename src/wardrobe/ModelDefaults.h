#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// What a figure wears and where it stands before the player has chosen anything.

struct DefaultBGConfig {
  struct BGData {
    MyGame::SubCategory themeName = MyGame::SubCategory::Casual;
    std::string fileName, spriteAtlasName, bundleName;
    FIELDS(themeName, fileName, spriteAtlasName, bundleName)
  };
  std::vector<BGData> datas;
  FIELDS(datas)

  // Null: the theme has none.
  const BGData* GetBGData(std::string_view themeName) const;
};

// From the first number up to, but without, the second.
struct NumberRange {
  int low = 0, high = 0;
  FIELDS(low, high)
};

struct DefaultInnerWearConfig {
  struct DefaultInnerWearData {
    MyGame::SubCategory theme = MyGame::SubCategory::Casual;
    int value = 0;
    std::vector<GameMode> gameModes;
    FIELDS(theme, value, gameModes)
  };
  struct DefaultInnerWearInfo {
    MyGame::CharacterPose model = MyGame::CharacterPose::brd_a;
    NumberRange rangeValue;
    int defaultValue = 0;
    std::vector<DefaultInnerWearData> defaultInnerWearDatas;
    FIELDS(model, rangeValue, defaultValue, defaultInnerWearDatas)
  };
  std::vector<DefaultInnerWearInfo> defaultInnerWearInfos;
  FIELDS(defaultInnerWearInfos)

  // The number of its underwear; 1 for a model that isn't listed.
  int GetDefaultInnerWear(std::string_view model, MyGame::SubCategory theme, GameMode gameMode) const;
};

struct DefaultSkintoneConfig {
  struct DefaultSkintoneData {
    MyGame::SubCategory theme = MyGame::SubCategory::Casual;
    int value = 0;
    FIELDS(theme, value)
  };
  struct DefaultSkintoneInfo {
    MyGame::CharacterPose model = MyGame::CharacterPose::brd_a;
    NumberRange rangeValue;
    int defaultValue = 0;
    std::vector<DefaultSkintoneData> defaultSkintoneDatas;
    FIELDS(model, rangeValue, defaultValue, defaultSkintoneDatas)
  };
  std::vector<DefaultSkintoneInfo> defaultSkintoneInfos;
  FIELDS(defaultSkintoneInfos)

  int GetDefaultSkintone(std::string_view model, MyGame::SubCategory theme, GameMode gameMode) const;
};

// Skin tones that some levels don't offer.
struct MakeupSkintoneConfig {
  struct MakeupSkintoneInfo {
    MyGame::CharacterPose model = MyGame::CharacterPose::brd_a;
    std::vector<std::string> removedSkintoneForMakeup, removedSkintoneForDressup;
    FIELDS(model, removedSkintoneForMakeup, removedSkintoneForDressup)
  };
  std::vector<MakeupSkintoneInfo> makeupSkintoneInfos;
  FIELDS(makeupSkintoneInfos)

  bool ModelExist(std::string_view modelID) const;
  bool CanHideSkintone(std::string_view modelID, std::string_view skintoneID, bool onMakeupLevel) const;
};
