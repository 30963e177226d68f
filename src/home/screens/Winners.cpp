#include <algorithm>

#include "ads/ZelqAdHelper.h"
#include "analytics/GAHelper.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/SpriteXT.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/ui/Image.h"
#include "engine/ui/Toggle.h"
#include "home/screens/ContestButtons.h"
#include "levels/Mode.h"
#include "platform/Files.h"
#include "state/facades/DeviceQueries.h"
#include "ui/BackKey.h"

namespace {

// A name that isn't one of a flag gives the plain one.
std::string FlagOf(const std::string& country) {
  const std::string flag = "LeaderBoard/C_" + country;
  const bool isPlain = std::ranges::all_of(country, [](char each) { return each >= 'A' && each <= 'Z'; });
  return isPlain && !Resources::TemplateFile(flag).empty() ? flag : "LeaderBoard/flag";
}

// One winner's look, and who made it.
class WinnerBuilder final : public Component {
 public:
  Ref<Image> creation, rank;
  std::vector<SpritePointer> medals;
  Ref<Node> details, countryFlag;
  Ref<Text> playerName, playerScore;
  FIELDS(creation, rank, medals, details, countryFlag, playerName, playerScore)

  void setDetails(const LeaderBoard::Entry& entry) {
    details->SetActive(true);
    playerName->SetText(entry[3]);
    playerScore->SetText(entry[6]);
    Resources::Instantiate(FlagOf(entry[7]), *countryFlag);
    const int64_t place = ParseWhole(entry[1]).value_or(0);
    if (place < 1 || place > std::ssize(medals)) return;
    rank->SetPicture(medals[static_cast<size_t>(place - 1)]);
    rank->node().SetActive(true);
  }
};

// "Winners": the best looks of a contest, a page for each.
class WinnerDetail final : public Component {
 public:
  Ref<Image> background;
  Ref<Text> eventName;
  Ref<Node> winnerContentHolder, previousButton, nextButton;
  std::vector<Ref<Toggle>> toggleButton;
  FIELDS(background, eventName, winnerContentHolder, previousButton, nextButton, toggleButton, goBack,
         ShowPrevious, ShowNext, OnToggle)

  void goBack() {
    ZelqAdHelper::CheckForInterstitial(ButtonName::none);
    BackKey::Press();
  }
  void ShowPrevious() { TurnTo(currentPage_ - 1); }
  void ShowNext() { TurnTo(currentPage_ + 1); }
  void OnToggle() {
    const auto on = std::ranges::find_if(toggleButton, [](const Ref<Toggle>& each) { return each->on; });
    if (on != toggleButton.end()) TurnTo(static_cast<int>(on - toggleButton.begin()) + 1);
  }

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::Profile, *this, [this] { Scenes::Unload(node()); });
  }

  void OnStart() override {
    eventName->SetText(LeaderBoard::contest);
    ShowBackground();
    const auto entries = LeaderBoard::Parse(Files::Data().Read(LeaderBoard::fileName).value_or(""));
    size_t count = 0;
    for (const auto& [number, picture] : LeaderBoard::onlineWinner) {
      auto& tile = *Resources::Instantiate("WinnerTile", *winnerContentHolder).Get<WinnerBuilder>();
      Start(Hang(picture, tile.creation));
      if (count < entries.size()) tile.setDetails(entries[count]);
      ++count;
    }
    for (size_t page = 0; page < toggleButton.size(); ++page)
      toggleButton[page]->node().SetActive(page < count);
    TurnTo(1);
  }

 private:
  // A broken one leaves the frame as it is.
  static Routine Hang(SpritePointer picture, Ref<Image> frame) {
    if (!picture || !co_await SpriteXT::Arrive(picture) || !frame) co_return;
    frame->SetPicture(picture);
    frame->node().SetActive(true);
  }

  // The contest's own picture lies among the player's files.
  void ShowBackground() {
    const GameDatas& run = GameDatas::instance;
    if (run.GameMode == GameMode::Multiplayer && !run.onlineInGameBG.empty())
      return void(Start(Hang(SpriteXT::LoadPNG(run.onlineInGameBG), background)));
    Zelq::GameManager::Instance().GetBGSprite(run.GameMode, Mode::Played().LevelAt(run.contestId),
                                              [self = Ref(*this)](SpritePointer picture) {
                                                if (self) self->Start(Hang(picture, self->background));
                                              });
  }

  void TurnTo(int page) {
    currentPage_ = page;
    const auto& tiles = winnerContentHolder->children();
    for (int each = 1; each <= std::ssize(tiles); ++each)
      winnerContentHolder->child(each - 1)->SetActive(each == page);
    previousButton->SetActive(page > 1);
    nextButton->SetActive(page < std::ssize(tiles));
    if (page <= std::ssize(toggleButton)) toggleButton[static_cast<size_t>(page - 1)]->SetOnQuietly(true);
  }

  int currentPage_ = 1;
};

const ComponentType<WinnerBuilder> tileType;
const ComponentType<WinnerDetail> type;
const ComponentType<WinnerButtonUtility> winnerButtonType;
const ComponentType<ResultButtonUtility> resultButtonType;

}  // namespace

// ---- The buttons of contests

void WinnerButtonUtility::showWinners(const std::string& picturePath, int id, const std::string& eventName) {
  GameDatas& run = GameDatas::instance;
  run.contestId = id;
  LeaderBoard::contest = eventName;
  run.onlineInGameBG = picturePath;
  GAHelper::LogFireBaseEvent("screen", "start_screen", "winner", true);
  GAHelper::LogFireBaseEvent("select_winners", "level_name", eventName, true);
}

bool WinnerButtonUtility::NetworkAvailable(bool showPrompt) {
  return DeviceQueries::NetworkAvailable(showPrompt);
}

void ResultButtonUtility::initWinner(const LeaderBoard::Entry& entry) {
  id = Saturated<int>(ParseWhole(entry[0]).value_or(0));
  eventName->SetText(entry[1]);
  const auto reward = ParseWhole(entry[4]);
  if (!reward) return;
  int& totalReward = Zelq::GameManager::Instance().totalReward;
  totalReward = SaturatedSum(totalReward, Saturated<int>(*reward));
  coins->SetText(ToText(*reward));
}

void ResultButtonUtility::OnTap() { LevelLoader::UnloadAdditive(Strings::SCENE_POPUP); }
