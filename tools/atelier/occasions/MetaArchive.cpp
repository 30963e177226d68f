#include <cstdio>

#include "EventLayouts.h"
#include "content/TableFile.h"
#include "occasions/Contents.h"
#include "occasions/Makers.h"
#include "occasions/Pictures.h"

namespace {

constexpr int featured = 2;

// The last one is the grand prize.
struct Milestone {
  int stars, coins, diamonds;
};
using Milestones = Milestone[3];
constexpr Milestones ofEvents = {{6, 300, 1}, {18, 600, 2}, {35, 1500, 5}};
constexpr Milestones ofChallenges = {{10, 400, 0}, {20, 0, 2}, {35, 1500, 5}};

JsonText Json(const Milestones& milestones) {
  return ListOf(milestones, [&](const Milestone& each) -> JsonText {
    std::vector<JsonText> rewards;
    if (each.coins > 0) rewards.push_back({{"rewardType", 0}, {"reward", each.coins}});
    if (each.diamonds > 0) rewards.push_back({{"rewardType", 1}, {"reward", each.diamonds}});
    return {{"starsRequired", each.stars},
            {"isMegaReward", &each == std::end(milestones) - 1},
            {"milestoneRewards", ListOf(rewards)}};
  });
}

// Without its number sign.
std::string Hex(Colour colour) {
  const auto byte = [](double part) { return unsigned(part * 255 + .5) & 255; };
  char text[7];
  std::snprintf(text, sizeof text, "%02X%02X%02X", byte(colour.red), byte(colour.green), byte(colour.blue));
  return text;
}

class Entry {
 public:
  Entry(const OccasionSet& set, const Occasion& occasion, Contents& contents)
      : set_(set), occasion_(occasion), contents_(contents) {}

  JsonText Write() {
    const std::string sign = occasion_.IsEvent() ? "#" : "";
    const OccasionLevels levels = LevelsOf(occasion_);
    JsonText entry{
        {"localisationFile", contents_.AddFile(Named("texts") + ".csv", TextsOf(occasion_, levels))},
        {"numberOfLevels", levels.size()},
        {"levelSelectBgColor", sign + Hex(Mix(occasion_.colour, white, .86))},
        {"levelSelectFrontPatchColor", sign + Hex(occasion_.colour)},
        {"recommendationPopupImagePos", Pair(0, 0)},
        {"recommendationPopupImagePos_iPAD", Pair(0, 0)},
        {"config", Config()}};
    for (const auto& [name, value] : occasion_.IsEvent() ? EventFace() : ChallengeFace())
      AddMember(entry, name, value);
    return entry;
  }

 private:
  using Members = std::vector<std::pair<std::string, JsonText>>;

  std::string Named(const std::string& what) const { return what + "_" + std::to_string(occasion_.id); }
  std::string Add(const std::string& what, View view) {
    return contents_.AddPicture(Named(what), PictureOf(occasion_, view));
  }
  std::string AddModel() { return contents_.AddPicture(Named("model"), ModelOf(occasion_)); }

  JsonText Config() const {
    const bool isEvent = occasion_.IsEvent();
    JsonText config{{"eventId", occasion_.id},
                    {"metaBundleName", set_.Archive()},
                    {"endTime", occasion_.endTime},
                    {"metaBundleVersion", 1},
                    {"levelsBundleName", occasion_.Archive()},
                    {"levelsBundleVersion", occasion_.version},
                    {"nextEventStartTime", occasion_.nextStartTime},
                    {isEvent ? "specialEventType" : "specialChallengeType", int(occasion_.origin)},
                    {"newHeadersAndTitles", true},
                    {"milestoneRewards", Json(isEvent ? ofEvents : ofChallenges)},
                    {isEvent ? "bundleUrl" : "bundleUrl_Android", contentServer + set_.LevelsFolder()}};
    if (!isEvent) return config;
    AddMember(config, "unlocksAfterLevel", 0);
    AddMember(config, "coin_multiplier_per_level",
              ListOf(std::vector(occasion_.lines.size(), coinMultiplier)));
    return config;
  }

  Members EventFace() {
    const std::string model = AddModel();
    return {{"specialEventBanner",
             Add("banner", HasNewEventLayout(occasion_.id) ? View::Banner : View::FullBanner)},
            {"specialEventModel", model},
            {"nextEventBanner", Add("soon", View::Soon)},
            {"chapterSelectEventBanner", Add("card", View::Card)},
            {"modelInPopup", model},
            {"bgInPopup", Add("stage", View::Stage)},
            {"specialEventModelPos", modelPlace_},
            {"specialEventModelScale", Pair(1, 1)},
            {"SpecialEventThumbnailPOS", Pair(0, 0)}};
  }

  Members ChallengeFace() {
    const std::string card = Add("card", View::Card);
    return {{"banner", card},
            {"headerBanner", Add("banner", View::FullBanner)},
            {"modelPos", modelPlace_},
            {"modelScale", Pair(1, 1)},
            {"modelTexture", AddModel()},
            {"nextBanner", Add("soon", View::Soon)},
            {"chapterSelectBanner", card},
            {"ChallengeThumbnailPOS", Pair(0, 0)},
            {"SpecialChallengeThumbnailScale", Pair(1, 1)}};
  }

  const OccasionSet& set_;
  const Occasion& occasion_;
  Contents& contents_;
  const JsonText modelPlace_ = Pair(230, 20);
};

}  // namespace

std::string MetaArchiveOf(const OccasionSet& set) {
  const bool isEvent = set.twin == Twin::Event;
  Contents contents;
  const JsonText entries =
      ListOf(set.occasions, [&](const Occasion& each) { return Entry(set, each, contents).Write(); });
  contents.AddJson(
      isEvent ? "SpecialEventSet" : "SpecialChallengeSet",
      {{"MaxFeaturedEventCount", featured}, {isEvent ? "specialEvents" : "specialChallengeMetas", entries}});
  return contents.Bytes();
}

void WriteConfiguration(const OccasionSet& set, const std::filesystem::path& art) {
  const bool isEvent = set.twin == Twin::Event;
  const JsonText config{{isEvent ? "specialEventSet" : "specialChallengeSet", set.id},
                        {"metaBundleName", set.Archive()},
                        {"metaBundleVersion", 1},
                        {"bundleUrl", contentServer + set.Folder()},
                        {"unlocksAfterLevel", 0},
                        {"hasNewEvent", 1},
                        {"coinMultiplier", coinMultiplier}};
  const std::string name = isEvent ? "SpecialEventConfigSet" : "SpecialChallengeConfigSet";
  WriteTable(art, name, config);
  WriteTable(art, "Default" + name, config);
}
