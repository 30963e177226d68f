#include "base/Find.h"
#include "core/services/Social.h"
#include "devtools/Rows.h"
#include "devtools/console/PanelBase.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "state/facades/RunGlobals.h"

namespace ZelqPlugin::DevConsole {
namespace {

struct Achievement {
  std::string id, name;
};

// An id that comes twice keeps its place and takes the later name.
std::vector<Achievement> Achievements() {
  using Ids = RunGlobals;
  const Achievement named[] = {{Ids::ZRQ_VOTE_FIRST_TIME, "ZRQ_VOTE_FIRST_TIME"},
                               {Ids::ZRQ_SUBMIT_ENTRY, "ZRQ_SUBMIT_ENTRY"},
                               {Ids::ZRQ_SEE_WINNER, "ZRQ_SEE_WINNER"},
                               {Ids::ZRQ_VOTE_10_DESIGNS, "ZRQ_VOTE_10_DESIGNS"},
                               {Ids::ZRQ_SUBMIT_10_DESIGNS, "ZRQ_SUBMIT_10_DESIGNS"},
                               {Ids::ZRQ_SUBMIT_100_DESIGNS, "ZRQ_SUBMIT_100_DESIGNS"},
                               {Ids::ZRQ_VOTE_100_DESIGNS, "ZRQ_VOTE_100_DESIGNS"},
                               {Ids::ZRQ_LEADERBOARD_TOPPER, "ZRQ_LEADERBOARD_TOPPER"},
                               {Ids::ZRQ_SCORE_ABOVE_8, "ZRQ_SCORE_ABOVE_8"},
                               {Ids::ZRQ_UNLOCK_ALL_GARMENT, "ZRQ_UNLOCK_ALL_GARMENT"}};
  std::vector<Achievement> table;
  for (const Achievement& each : named) {
    Achievement* known = FindBy(table, each.id, &Achievement::id);
    (known ? *known : table.emplace_back()) = each;
  }
  return table;
}

// A button for each achievement, which unlocks it for the player who is signed in.
class AchievementPanel final : public PanelBase {
 public:
  Ref<Node> achievementButton;

  void OnClickShowAchievement() { AchievementHandler::ShowAchievement(); }
  FIELDS(achievementButton, OnClickShowAchievement)

  void Init() override {
    for (const Achievement& each : Achievements()) {
      Node& button = Rows::Add(*achievementButton);
      button.SetName(each.name);
      Rows::Write(button, "label", each.name + " : " + each.id);
      button.Get<Button>()->tap.Add(*this, [id = each.id] { AchievementHandler::UnlockAchievement(id); });
    }
  }
};

const ComponentType<AchievementPanel, PanelBase> type;

}  // namespace
}  // namespace ZelqPlugin::DevConsole
