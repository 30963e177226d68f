#include "wardrobe/ModelDefaults.h"

#include <algorithm>

#include "base/Random.h"

namespace {

template <class Info>
const Info* FindModel(const std::vector<Info>& infos, std::string_view model) {
  const auto found =
      std::ranges::find_if(infos, [&](const Info& info) { return NameOf(info.model) == model; });
  return found == infos.end() ? nullptr : &*found;
}

int DefaultOrRandom(int defaultValue, NumberRange range) {
  return defaultValue != 0 ? defaultValue : Random::Below(range.low, range.high);
}

}  // namespace

const DefaultBGConfig::BGData* DefaultBGConfig::GetBGData(std::string_view themeName) const {
  const auto found =
      std::ranges::find_if(datas, [&](const BGData& data) { return NameOf(data.themeName) == themeName; });
  return found == datas.end() ? nullptr : &*found;
}

int DefaultInnerWearConfig::GetDefaultInnerWear(std::string_view model, MyGame::SubCategory theme,
                                                GameMode gameMode) const {
  const DefaultInnerWearInfo* info = FindModel(defaultInnerWearInfos, model);
  if (!info) return 1;
  const GameMode mode = gameMode == GameMode::Voting ? GameMode::SuperstarStudio : gameMode;
  const auto data = std::ranges::find(info->defaultInnerWearDatas, theme, &DefaultInnerWearData::theme);
  if (data != info->defaultInnerWearDatas.end() && data->value != 0 &&
      std::ranges::find(data->gameModes, mode) != data->gameModes.end())
    return data->value;
  return DefaultOrRandom(info->defaultValue, info->rangeValue);
}

int DefaultSkintoneConfig::GetDefaultSkintone(std::string_view model, MyGame::SubCategory theme,
                                              GameMode /*gameMode*/) const {
  const DefaultSkintoneInfo* info = FindModel(defaultSkintoneInfos, model);
  if (!info) return 1;
  const auto data = std::ranges::find(info->defaultSkintoneDatas, theme, &DefaultSkintoneData::theme);
  return data == info->defaultSkintoneDatas.end() ? DefaultOrRandom(info->defaultValue, info->rangeValue)
                                                  : data->value;
}

bool MakeupSkintoneConfig::ModelExist(std::string_view modelID) const {
  return FindModel(makeupSkintoneInfos, modelID) != nullptr;
}

bool MakeupSkintoneConfig::CanHideSkintone(std::string_view modelID, std::string_view skintoneID,
                                           bool onMakeupLevel) const {
  const MakeupSkintoneInfo* info = FindModel(makeupSkintoneInfos, modelID);
  if (!info) return false;
  const auto& removed = onMakeupLevel ? info->removedSkintoneForMakeup : info->removedSkintoneForDressup;
  return std::ranges::find(removed, skintoneID) != removed.end();
}
