#include "voting/screens/VotingCells.h"

#include <utility>

#include "analytics/catalogue/VotingEvents.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "levels/LevelTexts.h"
#include "levels/Mode.h"
#include "state/facades/PlayCounters.h"
#include "ui/TextLocalization.h"
#include "voting/screens/VotingEventLevelSelectionScreen.h"

namespace {

using Zelq::Voting::VotingEventHandler;

const ComponentType<VotingCell> type;
const ComponentType<VotingEventButtonCell, VotingCell> playType;
const ComponentType<VotingPanelButtonCell, VotingCell> voteType;
const ComponentType<VotingResultCell, VotingCell> resultType;

VotingEventLevelSelectionScreen& List() { return *VotingEventLevelSelectionScreen::Instance; }

// The text's own direction puts the dots at its end, which in Arabic is on the left.
std::string Shortened(const std::string& text, int characters) {
  for (size_t i = 0; i < text.size(); ++i) {
    const bool beginsCharacter = (text[i] & 0xc0) != 0x80;
    if (beginsCharacter && characters-- == 0) return text.substr(0, i) + "...";
  }
  return text;
}

}  // namespace

void HandleEventsData(int selectedEventID, Text* txtEventName, Text* txtDetails,
                      ThemeTagHandler* themeTagHandler) {
  constexpr GameMode mode = GameMode::SuperstarStudio;
  TextLocalization::GetText(LevelTexts::NameKey(mode, selectedEventID), txtEventName);
  if (txtDetails) TextLocalization::GetText(LevelTexts::DescriptionKey(mode, selectedEventID), txtDetails);
  if (themeTagHandler) themeTagHandler->HandleThemeTag(mode, selectedEventID);
}

void VotingCell::Show(int position, int reached, ThemeTagHandler* themeTag) {
  level_ = Zelq::Voting::VotingEventData::At(position);
  node().SetName("level" + std::to_string(position + 1));
  levelNo->SetText(LevelTexts::Number(position));
  HandleEventsData(level_.actualLevel, txtEvent.get(), txtDescription.get(), themeTag);
  txtDescription->SetText(Shortened(txtDescription->text, characterCount));
  header->Show(level_.actualLevel, GameMode::SuperstarStudio);
  inActivePanel->SetActive(position > reached);
  levelCompletedImage->SetActive(position < reached);
  highlight->SetActive(position == reached);
}

// ---- To play

void VotingEventButtonCell::ConfigureCell(int position) {
  const auto& progress = PlayCounters::VotingProgressInfo();
  Show(position, progress.levelPlayed, themeTagHandler.get());
  playNowButton->SetActive(position == progress.levelPlayed);
  const auto& [currency, cost] = VotingEventHandler::GetDefaultValues().costToEnter;
  m_ticketAmount->SetText(ToText(cost));
  if (const auto icon = static_cast<size_t>(currency); icon < currencyIcons.size())
    playNowTypeIcon->SetPicture(currencyIcons[icon]);
  for (Node* part : {&m_ticketAmount->node(), &playNowTypeIcon->node()}) part->SetActive(cost > 0);
  txtScore->SetText(ToText(progress.GetScore(position)));
  const bool isAwaited = progress.GetEventsData(level_.actualLevel) != nullptr;
  scorePatch->SetActive(position != progress.levelPlayed && progress.GetScore(position) > 0 && !isAwaited);
}

void VotingEventButtonCell::OnClickButton() {
  IsLocked() ? List().DisplayOopsPanel(level_) : List().Play(level_);
}

// ---- To vote on

void VotingPanelButtonCell::ConfigureCell(int position) {
  const int reached = PlayCounters::VotingProgressInfo().levelVoted;
  Show(position, reached);
  voteBtn->SetActive(position == reached);
}

void VotingPanelButtonCell::OnClickButton() {
  if (IsLocked()) return List().DisplayOopsPanel(level_);
  if (!List().Vote(level_)) return;
  Mode::Of(GameMode::Voting).Open(level_.indexLevel);
  ZelqFireBaseEvents::LogVotingDisplayLevelSelectVote(GameAction::tap, "vote", "");
}

// ---- A result

void VotingResultCell::ConfigureCell(const Zelq::Voting::EventResult::Look& look) {
  const int position = Mode::Of(GameMode::Voting).PositionOf(look.level);
  Show(position, position);
  level_.actualLevel = look.level;
  highlight->SetActive(false);
  handClickAnim->SetActive(
      !std::exchange(PlayCounters::VotingProgressInfo().resultCheckLevelSelectFtue, true));
  Start(Wait(look.resultTime));
}

Routine VotingResultCell::Wait(int64_t resultTime) {
  co_await countdown->Count(resultTime);
  highlight->SetActive(true);
  List().CheckResultTag();
}

void VotingResultCell::OnClickShowResult() {
  if (List().IsLoadingPatchActive()) return;
  Mode::Of(GameMode::Voting).Open(level_.indexLevel);
  ZelqFireBaseEvents::LogVotingDisplayLevelSelectResult(
      GameAction::tap, countdown->checkResult->activeSelf() ? "check_result" : "wating_for_result", "");
  List().CheckResult(level_);
}
