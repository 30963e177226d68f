#include "base/Format.h"
#include "base/Text.h"
#include "content/EventHeaders.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/SpriteXT.h"
#include "core/screens/AppTrackingTransparency.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Input.h"
#include "engine/ui/CanvasGroup.h"
#include "events/SetHandler.h"
#include "gallery/ChosenLevel.h"
#include "gallery/FinishedLevel.h"
#include "home/screens/ContestButtons.h"
#include "levels/Mode.h"
#include "platform/Files.h"
#include "results/older/screens/ResultEffects.h"
#include "results/older/screens/RewardParts.h"
#include "results/older/screens/RewardsManager.h"

namespace {

constexpr std::string_view leaderBoard = R"(<events>
  <event><id>1</id><rank>1</rank><user/><name>Rosa</name><a/><b/><score>9.8</score><country>FR</country></event>
  <event><id>2</id><rank>2</rank><user/><name>Mara</name><a/><b/><score>9.4</score><country>DE</country></event>
  <event><id>3</id><rank>3</rank><user/><name>Ines</name><a/><b/><score>9.1</score><country>IT</country></event>
  <event><id>4</id><rank>4</rank><user/><name>Noor</name><a/><b/><score>8.7</score><country>../x</country></event>
  <event><id>5</id><rank>5</rank><user/><name>Yuki</name></event>
</events>)";

struct Ending {
  GameMode mode;
  float playerScore, botScore;
};

Routine OpenAfter(Ending ending, std::string scene) {
  SelectChosenLevel(Mode::Of(ending.mode));
  co_await FinishLevel(ending.playerScore, ending.botScore);
  if (scene == Strings::SCENE_MORE_DESIGNS) co_return LevelLoader::LoadLevelAdditive(scene, "");
  if (scene != Strings::SCENE_OPPONENT_SEARCH) co_return LevelLoader::LoadLevel(scene, "");
  LevelLoader::LoadLevel(Strings::SCENE_IN_GAME, "");
  LevelLoader::LoadLevelAdditive(scene, "");
}

Routine OpenAfterEntering(SetHandler& set, Ending ending, std::string scene) {
  if (co_await EnterChosenEntry(set)) co_await OpenAfter(ending, scene);
}

// The screens of an earlier generation, each at a tap, after a level that has ended as the tabs say. Another
// than the first: `--set level.number=7`.
class OlderGallery final : public Component {
 public:
  Ref<CanvasGroup> page;
  Ref<EndScreenStarAnimation> stars;
  std::vector<Ref<Older::GiftBox>> gifts;
  Ref<RewardItem> rewardItem;
  Ref<Text> sum;
  Ref<ResultButtonUtility> contestResult;
  Ref<RewardsManager> rewardsManager;
  FIELDS(page, stars, gifts, rewardItem, sum, contestResult, rewardsManager, ChooseMode, ChooseOutcome,
         ChooseScore, Open, ShowWinners, ShowPrimer, FillStars, Fly, PlayDemo)

  void ChooseMode(const std::string& name) {
    for (int mode = 0; mode < 6; ++mode)
      if (NameOf(static_cast<GameMode>(mode)) == name) mode_ = static_cast<GameMode>(mode);
  }
  void ChooseOutcome(const std::string& outcome) {
    lead_ = outcome == "win" ? 10 : outcome == "loss" ? -10 : 0;
  }
  void ChooseScore(const std::string& score) { score_ = ParseFloat(score).value_or(0); }

  void Open(const std::string& scene) {
    const Ending ending{mode_, score_, score_ - lead_};
    SetHandler* set = SetHandler::Of(mode_);
    if (scene == Strings::SCENE_MORE_DESIGNS) page->alpha = 0;  // its figure stands behind all canvases
    if (set)
      set->Start(OpenAfterEntering(*set, ending, scene));
    else
      LevelLoader::instance->Start(OpenAfter(ending, scene));
  }

  void ShowWinners() { Start(LoadWinners()); }
  // As it would come over a screen, or over this one.
  void ShowPrimer(const std::string& scene) {
    auto& primer = Zelq::ATT::AppTrackingTransparencyApplication::Instance();
    const bool isAtALevelsEnd = scene == "CompareScreen";
    primer.Model.Source = isAtALevelsEnd ? ATTPrimerSource::GameOver : ATTPrimerSource::GDPR;
    if (isAtALevelsEnd) Open(scene);
    if (scene == Strings::SCENE_MAIN_MENU) LevelLoader::LoadLevel(scene, Strings::SCENE_INTRO);
    primer.Start(AskOver(scene));
  }

  void FillStars() {
    GameDatas::instance.myCurrentScore = score_;
    stars->ShowStartAnimation();
  }
  void Fly() {
    rewardItem->MoveTo(gifts.back()->node().position(), sum->node().position(), 0.5f, 25, 100, sum, true,
                       [](RewardItem& item) { item.node().SetActive(false); });
  }
  // Only a show: nothing is paid.
  void PlayDemo() {
    demo_.Stop();
    demo_ = Start(Demo());
  }

 protected:
  void OnStart() override {
    for (size_t i = 0; i < gifts.size(); ++i) gifts[i]->InitGiftBox(12, static_cast<int>(i) + 1);
    contestResult->initWinner({{"7", "Spring contest", "", "", "250"}});
    LevelLoader::OnSceneUnloadedAction.Add(*this, [this](const std::string& scene) {
      if (scene == Strings::SCENE_MORE_DESIGNS) page->alpha = 1;
    });
  }
  void OnFrame() override {
    if (Input::KeyWentDown("Space")) PlayDemo();
  }

 private:
  static Routine AskOver(std::string scene) {
    co_await Until([scene] { return Scenes::IsLoaded(scene); });
    Zelq::ATT::AppTrackingTransparencyApplication::Instance().InitAppTracking();
  }

  Routine LoadWinners() {
    using EventHeaders::EventHeadersHandler;
    constexpr int winners = 5;
    const Mode& mode = Mode::Of(GameMode::SinglePlayer);
    if (!Files::Data().Read(LeaderBoard::fileName)) Files::Data().Write(LeaderBoard::fileName, leaderBoard);
    for (int winner = 1; winner <= winners; ++winner) {
      const auto header = EventHeadersHandler::HeaderOf(mode.LevelAt(winner), mode.id);
      EventHeadersHandler::LoadEventHeader(
          header.bundleName, header.gameMode, [winner](const auto&, auto picture) {
            const SpritePointer own = SpriteXT::LoadPNG(Format("winner{0}.png", winner));
            LeaderBoard::onlineWinner[winner] = own ? own : picture;
          });
    }
    co_await Until([] { return LeaderBoard::onlineWinner.size() == winners; });
    WinnerButtonUtility::showWinners("", 0, mode.Catalogue().EventName(mode.LevelAt(0)));
    LevelLoader::LoadLevelAdditive("Winners", "");
  }

  Routine Demo() {
    rewardsManager->Reset();
    co_await rewardsManager->DisplayRewardClaim({2800});
    rewardsManager->DisplayAdditionalRewards(
        {500}, [this] { Start(rewardsManager->DisplayAdditionalRewardClaim()); });
  }

  GameMode mode_ = GameMode::SinglePlayer;
  float score_ = 90, lead_ = 10;
  Running demo_;
};

const ComponentType<OlderGallery> type;

}  // namespace
