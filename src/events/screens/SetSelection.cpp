#include "events/screens/SetSelection.h"

#include <algorithm>
#include <cmath>

#include "ads/ZelqAdHelper.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "ui/popups/OnlineCheck.h"

using Game = ZelqGameConstants;
using Zelq::GameManager;

static const ComponentType<SetCard> cardType;
static const ComponentType<SetSelection> screenType;

static const char* StatusWord(bool isComplete) { return isComplete ? "complete" : "incomplete"; }

void SetCard::setData(const SetHandler& set, int index, bool isThumbnail) {
  const SetEntry& entry = *set.Entry(index);
  node().SetName("card" + ToText(index + 1));
  TextLocalization::GetText(set.TitleKey(index), titleText.get());
  poster->Show(set, index, &EntryFace::selection);
  if (isThumbnail) poster->MovePlace(entry.Face().thumbnailPos, entry.Face().thumbnailScale);
  handClick->SetActive(index == 0 && !set.Progression().helpShown);

  newTag->SetActive(index == 0 && set.configSet.hasNewEventInSet());

  const EntryProgression* progress = set.Progress(index);
  const bool isCompleted = SetViews::IsCompleted(set, index);
  const float stars = progress ? progress->TotatlStars() : 0;
  playLabel->SetActive(!isCompleted);
  replayLabel->SetActive(isCompleted);
  gauge->fillLevelPlayedDetails(set, index);
  slider->SetValue(entry.Config().LinearProgress(stars));
  starsText->SetText(Format("{0}/{1}", Saturated<int>(stars), entry.Config().StarsToWin()));
}

void SetSelection::OnCreate() {
  BackKey::Take(twin_.rank, *this, &SetSelection::OnBackPressed);
  GameDatas::instance.GameMode = twin_.mode;
  ZelqAdHelper::ToggleBanner(false);
}

void SetSelection::OnStart() {
  MakeCards();
  set().OnSetReady.Add(*this, &SetSelection::MakeCards);
  set().OnSetGone.Add(*this, &SetSelection::MakeCards);
  twin_.reportShown(Status(), "");
  Start(loadScrollPosion());
}

void SetSelection::MakeCards() {
  constexpr float pause = 0.06f;
  const int count = set().Count(), most = set().MaxFeaturedEventCount();
  const int featured = most < 1 ? count : std::min(most, count);
  parent->DestroyChildren();
  thumbnailParent->DestroyChildren();
  featuredHeading->SetActive(most >= 1);
  moreHeading->SetActive(featured < count);
  thumbnailParent->SetActive(featured < count);
  for (int index = 0; index < count; ++index) {
    const bool isThumbnail = index >= featured;
    Node& card = isThumbnail ? Resources::Instantiate("ThumbnailCard", *thumbnailParent)
                             : Resources::Instantiate("FeaturedCard", *parent);
    card.Get<SetCard>()->setData(set(), index, isThumbnail);
    card.Get<SetCard>()->OnTap.Add(*this, [this, index] { LoadChallenge(index); });
    Present(card, 0.35f, pause * static_cast<float>(index));
  }
}

const char* SetSelection::Status() const {
  for (int index = 0; index < set().Count(); ++index) {
    const EntryProgression* progress = set().Progress(index);
    if (!progress || !progress->isRewardClaimedForIndex(set().Entry(index)->Config().MegaRewardIndex()))
      return StatusWord(false);
  }
  return StatusWord(true);
}

// ---- Scrolling

Routine SetSelection::loadScrollPosion() {
  co_await NextFrame();
  if (twin_.ScrolledPostion < 1) tween_ = Scroll(*scrollRect, {0, twin_.ScrolledPostion}, 0.05f);
}

void SetSelection::OnFrame() {
  moveUpObject->ToggleUI(scrollRect->content->anchoredPosition().y > 1 &&
                         scrollRect->NormalisedPosition().y <= scrollThreshold);
}

void SetSelection::MoveUp() {
  tween_.Stop();
  scrollRect->SetVelocity({});
  tween_ = Scroll(*scrollRect, {0, 1}, 0.3f);
  twin_.reportShown(Status(), "move_up");
}

// ---- The ways on

void SetSelection::LoadChallenge(int index) {
  if (!IsOnlineFor("special_event", "special_event")) return;
  if (set().IsEntering()) return;
  twin_.reportTap(index, StatusWord(SetViews::IsCompleted(set(), index)));
  SaveScrollPosition();
  set().Select(index);
  set().Enter();
}

void SetSelection::OnBackPressed() {
  if (set().IsEntering()) return;
  if (twin_.ScrolledPostion != 1) SaveScrollPosition();
  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  GameManager::MainMenuScreenNum = 1;
  LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, set().twin.selectionScene);
  const bool isFromMegaGift =
      twin_.source == "super_prize_next" || twin_.source.starts_with("superprize_popup");
  twin_.reportBack(isFromMegaGift ? twin_.source : twin_.ownSource, true);
}
