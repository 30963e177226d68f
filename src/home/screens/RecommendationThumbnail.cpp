#include "home/screens/RecommendationThumbnail.h"

#include <utility>

#include "ads/offers/PromotedGames.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "events/SetHandler.h"
#include "home/screens/RecommendationPopup.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "ui/popups/OnlineCheck.h"
#include "voting/VotingEventHandler.h"

using MyGame::CurrentMiniGame;
using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<RecommendationThumbnail> type;

constexpr const char* source = "recommended_mode_upsell_popup";

constexpr std::pair<std::string_view, CurrentMiniGame> miniGames[] = {
    {"spin_wheel", CurrentMiniGame::spin_wheel},
    {"scratch_card", CurrentMiniGame::scratch_card},
    {"special_gift", CurrentMiniGame::special_gift},
    {"spot_the_difference", CurrentMiniGame::spot_the_difference},
    {"word_connect", CurrentMiniGame::word_connect},
    {"daily_reward", CurrentMiniGame::daily_reward}};

RecommendationPopup& PopupOf(const Component& entry) { return *entry.node().GetAbove<RecommendationPopup>(); }

void ReportChoice(const char* state, GameMode mode, const std::string& from, int position) {
  Events::LogSelectContent(state, Events::ChapterEventName(mode), from, position, "tap");
}

}  // namespace

// ---- How it looks

bool RecommendationThumbnail::InitRecommendationLayout(const Zelq::RecommendationList& entry, int position,
                                                       Node& container) {
  const char* look = entry.ModeOption == MODEOPTION::AlsoPlay   ? "RecommendedApp"
                     : entry.ModeOption == MODEOPTION::MiniGame ? "RecommendedGame"
                                                                : "RecommendedMode";
  Node& node = Resources::Instantiate(look, container);
  node.SetName("entry" + ToText(position));
  auto& thumbnail = *node.Get<RecommendationThumbnail>();
  thumbnail.entry_ = entry;
  thumbnail.eventButtonPos_ = position;
  return entry.IsOfASet() ? thumbnail.ShowEvent() : thumbnail.ShowBanner();
}

SetHandler& RecommendationThumbnail::Set() const {
  const bool isEvent = entry_.ModeOption == MODEOPTION::SpecialEvents;
  return *SetHandler::Of(isEvent ? GameMode::SpecialEvents : GameMode::SpecialChallenge);
}

bool RecommendationThumbnail::ShowEvent() {
  const SetHandler& set = Set();
  const int index = entry_.Sequence;
  const EntryProgression* progress = set.Progress(index);
  if (!set.Entry(index) || !progress) return false;
  const bool isRunning = progress->isCurrentEventRunning();
  poster->node().SetActive(true);
  isRunning ? poster->Show(set, index, &EntryFace::homeTile)
            : poster->Show(set, 0, &EntryFace::next, nullptr);
  poster->MovePlace(set.Entry(index)->RecPopupPosition(), {1, 1});
  bannerTag->color = set.FrontPatchColor(index);
  ShowTitle(set.TitleKey(index));

  if (entry_.ModeOption == MODEOPTION::SpecialEvents)
    Events::LogDisplaySpecialEvent(set.Progression().unlockPopUpShown ? "unlocked" : "locked", "active",
                                   Events::GetSpecialEventName(index), GameAction::shown);
  else if (isRunning)
    set.Progression().unlockPopUpShown = true;
  else
    mainBtn->interactable = false;
  return true;
}

bool RecommendationThumbnail::ShowBanner() {
  const auto* banner = Zelq::RecommendationManager::GetDataPerMode(entry_.ModeOption, entry_.Sequence);
  if (!banner) return false;
  buttonName_ = banner->buttonName;
  bannerImage->node().SetActive(true);
  bannerImage->SetPicture(Resources::Sprite(banner->bannerImage));
  if (bannerTag) ParseColor(banner->bannerColor, bannerTag->color);
  ShowTitle(banner->bannerTextKey);
  return true;
}

void RecommendationThumbnail::ShowTitle(std::string_view key) {
  const std::string title = TextLocalization::GetText(key, m_actualTitleText.get());
  if (TextLocalization::CurrentLanguage() == "English") m_actualTitleText->SetText(ToUpper(title));
}

// ---- Where it leads

void RecommendationThumbnail::OnClick() {
  if (entry_.IsOfASet()) return OpenEvent();
  if (entry_.ModeOption == MODEOPTION::MiniGame) return OnClickMiniGame();
  entry_.ModeOption == MODEOPTION::AlsoPlay ? OpenGameLink() : OnClickVoting();
}

void RecommendationThumbnail::OpenEvent() {
  SetHandler& set = Set();
  const bool isEvent = set.twin.mode == GameMode::SpecialEvents;
  const bool toLevels = entry_.Redirection == REDIRECTION::LevelSelect;
  if (set.IsEntering()) return;
  const bool isOnline = IsOnlineFor(toLevels ? "special_event" : "home", "special_event");
  if (isOnline && set.IsAvailable())
    EnterMode(set, toLevels);
  else if (isOnline)
    set.LoadValuesForOffline();
  if (isOnline || !toLevels) PopupOf(*this).ReportTap(eventButtonPos_, isEvent ? "se_mode" : "ffo_mode");
}

void RecommendationThumbnail::EnterMode(SetHandler& set, bool toLevels) const {
  const GameMode mode = set.twin.mode;
  const bool isEvent = mode == GameMode::SpecialEvents;
  GameDatas::instance.GameMode = mode;
  if (isEvent || !toLevels) ReportChoice("unlocked", mode, isEvent ? source : "home", 1);
  if (toLevels) {
    if (!isEvent) Events::TapVuzezozIvarAreSelectScreen(entry_.Sequence, "incomplete");
    set.Select(entry_.Sequence);
    set.Enter();
  } else {
    if (!isEvent) Events::DisplaySpecialChallengeSource = "home";
    Events::TapFtueChapterOfSet(mode, "home");
    LevelLoader::LoadLevel(set.twin.selectionScene, Strings::SCENE_MAIN_MENU);
  }
}

void RecommendationThumbnail::OnClickVoting() {
  const auto report = [](const char* state, const std::string& prefix) {
    ReportChoice(state, GameMode::Voting, prefix + source, Game::VotingPose);
  };
  if (!IsOnlineFor(source, "vote_and_win")) return report("no_internet", "voting_chapter_locked_popup_");
  if (!Game::VotingUnlocked) {
    report("locked", "vf_chapter_locked_popup_");
    return LevelLoader::ReplacePopup(Strings::POPUP_VOTING_LOCKED);
  }
  GameDatas::instance.GameMode = GameMode::Voting;
  if (!std::exchange(Game::DontTriggerEvent, false)) report("unlocked", "");
  const bool toVote = entry_.ModeOption == MODEOPTION::Voting;
  PopupOf(*this).ReportTap(eventButtonPos_, toVote ? "Voting" : "VotingEvent");
  Zelq::Voting::VotingEventHandler::LoadLevelSelect(toVote ? VotingLevelSelectTab::VOTING
                                                           : VotingLevelSelectTab::EVENTS);
}

void RecommendationThumbnail::OnClickMiniGame() {
  CurrentMiniGame game = CurrentMiniGame::None;
  for (const auto& [name, each] : miniGames)
    if (name == buttonName_) game = each;
  PopupOf(*this).ReportTap(eventButtonPos_, "MiniGame");
  if (MiniGameLevelSelect::Open(GameScreen::recommended_mode_upsell_popup, game)) PopupOf(*this).MakeWay();
}

void RecommendationThumbnail::OpenGameLink() {
  const std::vector<PromotedGame> games = PromotedGames::All();
  const size_t index = buttonName_ == "promo" ? 1 : 0;
  if (index >= games.size()) return;
  Events::TapPromotions(GameAction::tap, games[index].campaign, source);
  PopupOf(*this).ReportTap(eventButtonPos_, "AlsoPlay");
  if (PromotedGames::OpenLink(games[index].click_url)) PopupOf(*this).Close();
}
