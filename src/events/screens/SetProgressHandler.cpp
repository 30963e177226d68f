#include "events/screens/SetProgressHandler.h"

#include <algorithm>
#include <cmath>

#include "base/Format.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "ui/TextLocalization.h"

static const ComponentType<SetProgressHandler> type;
static constexpr const char *atRest = " {0}/{1}", *rolling = "{0}/{1}";

void SetProgressHandler::Show(const SetHandler& set, int newStars) {
  constexpr float tintStrength = 0.4f;
  set_ = &set;
  const int index = set.selected();
  const Request<SpritePointer> picture = set.Picture(index, &EntryFace::listHeader);
  for (const auto& part : bannerParts->children()) SetViews::ShowWhenReady(*part->Get<Image>(), picture);
  modelBg->node().SetActive(manner().showsModel);
  if (manner().showsModel) SetViews::ShowWhenReady(*modelBg, set.Picture(index, &EntryFace::model));
  tint->color = set.BgColor(index);
  tint->color.a = tintStrength;

  ShowTitle();
  TextLocalization::LocalizationChanged.Add(*this, &SetProgressHandler::ShowTitle);
  ShowTime();
  Every(1, 1, &SetProgressHandler::ShowTime);

  milestones->takesTaps = true;
  updateUI();
  if (newStars < 1) return;
  ShowCounter(atRest, StarsBefore(newStars));
  milestones->SetStars(StarsBefore(newStars));
}

void SetProgressHandler::ShowTitle() {
  titleText->SetText(SetViews::TitleAsHeadline(*set_, set_->selected()));
}

void SetProgressHandler::ShowTime() {
  const EntryProgression* progress = set_->Current();
  const bool counts = manner().hasCountdown && progress && progress->isCurrentEventRunning();
  SetViews::ShowTime(*timerText, counts ? progress->getRemainingTime1() : "");
}

void SetProgressHandler::ShowCounter(const char* pattern, float stars) {
  const int goal = set_->Config().StarsToWin();
  const float shown = std::min(std::round(stars * 10) / 10, static_cast<float>(goal));
  totalStarsCollectedText->SetText(Format(pattern, ToText(shown), goal));
}

float SetProgressHandler::StarsBefore(int newStars) const {
  return std::max(set_->Current()->TotatlStarsActual() - static_cast<float>(newStars), 0.f);
}

void SetProgressHandler::updateUI() {
  const EntryProgression* progress = set_->Current();
  if (!progress) return;
  const bool areAllPlayed = progress->isAllLevelsPlayed(), hasMega = set_->IsMegaRewardClaimed();
  const bool isDone = areAllPlayed && hasMega;
  eventDetails->SetActive(!isDone);
  eventCompletedDetails->SetActive(isDone);
  replayLevelsPatch->SetActive(isDone);
  promptMessage->SetActive(areAllPlayed && !hasMega);
  if (areAllPlayed || hasMega) OnFinishedShown();

  gauge->fillLevelPlayedDetails(*set_, set_->selected());
  milestones->Show(*set_, manner().bar);
  ShowCounter(atRest, progress->TotatlStars());
  const std::string toWin = manner().tellsStarsToNextGift ? SetViews::StarsToNextGift(*set_) : "";
  starCollectedPatch->SetActive(!toWin.empty());
  starCollectedPatch->GetBelow<Text>(true)->SetText(toWin);
}

Routine SetProgressHandler::animateTotalStars(int count, float seconds) {
  const auto roll = [this](float stars) { ShowCounter(rolling, std::ceil(stars)); };
  if (seconds > 0) PunchScale(*starImage, {0.2f, 0.2f, 0.2f}, seconds, 10, 0.5f);
  Number(*this, StarsBefore(count), set_->Current()->TotatlStars(), seconds, roll, Ease::Linear);
  co_await milestones->Fill(static_cast<float>(count), seconds);
}
