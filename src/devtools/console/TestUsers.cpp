#include "devtools/console/TestUsers.h"

#include <algorithm>

#include "base/AppSettings.h"
#include "base/Find.h"
#include "base/Format.h"
#include "base/Random.h"
#include "base/Text.h"
#include "content/AssetBundleLevelInfo.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "ui/TextLocalization.h"
#include "voting/VotingUtils.h"

namespace ZelqPlugin::DevConsole {

static const AppSettings::Known settings({"dev.social-prefix", "dev.picture"});

UserDetails::UserDetails(int number)
    : username(Format("TestUser_{0:D3}", number)),
      userSocialIds(Format("{0}{1:D3}", AppSettings::Get("dev.social-prefix", "test_social_"), number)) {}

std::string TestPictureLink() {
  return AppSettings::Get("dev.picture", "https://content.styling.example/test-user.png");
}

void UserDetails::UpdateAppliedItemList(UserEventPlayed played) {
  UserEventPlayed* known = FindBy(userEventPlayedList, played.eventId, &UserEventPlayed::eventId);
  (known ? *known : userEventPlayedList.emplace_back()) = std::move(played);
}

std::string UserEventPlayed::Describe() const {
  if (appliedItems.empty()) return "APPLIED ITEMS IS EMPTY";
  std::string text = Format("EVENT ID: {0}\nLEVEL NO: {1}\nLEVEL NAME: {2}\n\nAPPLIED ITEMS\n", eventId,
                            levelNo, LevelNameOf(levelNo, levelType));
  for (size_t i = 0; i < appliedItems.size(); ++i) text += Format("{0}. {1}\n", i + 1, appliedItems[i]);
  return text;
}

std::string LevelNameOf(int levelNo, const std::string& mode) {
  using Zelq::Voting::VotingUtils;
  const VotingUtils::LevelType type = VotingUtils::ConverAPIModeToLevelType(mode);
  const char* prefix = type == VotingUtils::LevelType::MP   ? "mp_"
                       : type == VotingUtils::LevelType::SS ? "vip_"
                                                            : "";
  return TextLocalization::GetTextInEnglish(Format("{0}eventname_{1}", prefix, int64_t{levelNo} - 1));
}

std::vector<std::string> DrawLook(int levelNo, std::set<std::string>& previousItemApplied) {
  // Without its end an archive's name is also that of its neighbours.
  constexpr size_t ending = 7;
  const auto* level = AssetBundleLevelInfo::GetLevelInfoData(levelNo, GameMode::SuperstarStudio);
  if (!level) return {};
  std::vector<std::string> look;
  std::set<MyGame::Category> handled;
  for (const std::string& archive : level->assetBundleList) {
    const MyGame::Category category = MyGame::GameVariables::GetCategoryFromItemName(archive);
    if (!handled.insert(category).second) continue;
    const std::string stem = archive.substr(0, archive.size() - std::min(ending, archive.size()));
    std::vector<std::string> unused;
    for (const OutfitInfo& item : GameDataManager::GetOutfitData(category).outfitLayerDatas)
      if (Contains(item.assetBundleName, stem) && !previousItemApplied.contains(item.id))
        unused.push_back(item.id);
    if (unused.empty()) continue;
    look.push_back(Random::OneOf(unused));
    previousItemApplied.insert(look.back());
  }
  return look;
}

}  // namespace ZelqPlugin::DevConsole
