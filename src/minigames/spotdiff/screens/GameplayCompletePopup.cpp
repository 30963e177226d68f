#include "minigames/spotdiff/screens/GameplayCompletePopup.h"

#include <algorithm>

#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "minigames/spotdiff/SavedProgress.h"
#include "minigames/spotdiff/screens/GameplayHandler.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"

namespace ZelqPlugin::STD {

static const ComponentType<GameplayCompletePopup> type;

static GameplayHandler& Puzzle() { return *GameplayHandler::Instance; }
static bool IsWon() { return Puzzle().IsLevelWon(); }
static bool HasFinds() { return Puzzle().GetFoundCount() > 0; }

GameplayCompletePopup& GameplayCompletePopup::OpenPopup(Node& parent, SpotPurse& purse) {
  auto& popup = *Resources::Instantiate("SpotResult", parent).Get<GameplayCompletePopup>();
  popup.purse_ = purse;
  popup.ShowPopup();
  return popup;
}

void GameplayCompletePopup::ShowPopup() {
  prize_ = Puzzle().GetPrize();
  timesPaid_ = HasFinds() ? 1 : 0;
  claimPrize->Show(prize_);
  claim2XPrize->Show(prize_.Times(2));
  plusLivesText->SetText(Format("+{0}", Puzzle().GetLevelsConfig().levelInfo.extraLivesOnRv));
  mainImage->SetPicture(Resources::Sprite(Puzzle().GetCurrentLevelData().imageA));
  Start(Enter());
  Report("shown", "");
}

// ---- The entrance. All that it brings in is hidden to begin with

Routine GameplayCompletePopup::Enter() {
  Presses::Hold(*this);
  auto& group = *Get<CanvasGroup>();
  group.alpha = 0;
  Fade(group, 1, 0.2f);
  co_await Pop(IsWon() ? *wonText : *loseText);
  Puzzle().PlaySFX(IsWon() ? SFXType::LEVEL_COMPLETE : SFXType::OUT_OF_LIVES);
  celebration->SetActive(IsWon());

  ShowCount(0);
  SlideIn(*counterRow, {-800, 0});
  co_await SlideIn(*frame, {800, 0});
  co_await RevealFinds();

  if (!IsWon()) co_await Pop(*getMoreLivesBtn);
  if (HasFinds()) {
    SlideIn(*claimBtn, {-xPosOffsets, 0});
    co_await SlideIn(*claim2XBtn, {xPosOffsets, 0});
  } else {
    co_await SlideIn(*playAgainBtn, {0, -500});
  }
  co_await Pop(*closeBtn);
  if (!IsWon()) moreLivesPulse->StartHeartPump(true);
  Presses::Release(*this);
}

Tween GameplayCompletePopup::Pop(Node& part) const {
  part.SetActive(true);
  part.SetScale(0);
  return Scale(part, 1, duration, Ease::OutQuad);
}

Tween GameplayCompletePopup::SlideIn(Node& part, Vec2 from) const {
  const Vec2 place = part.anchoredPosition();
  part.SetActive(true);
  part.SetAnchoredPosition(place + from);
  return Move(part, place, duration, Ease::OutCubic);
}

Routine GameplayCompletePopup::RevealFinds() {
  int shown = 0;
  for (int id = Puzzle().GetMaxDifference() - 1; id >= 0; --id) {
    if (!Puzzle().Image_A->spots()[id]->IsSpotted()) continue;
    Node& mark = PlaceAt(Puzzle().GetCurrentLevelData().spotInfos[id], *foundSpotPrefab, mainImage->node());
    ShowCount(++shown);
    co_await Pop(mark);
  }
}

void GameplayCompletePopup::ShowCount(int found) const {
  foundCountText->SetText(Format("{0}/{1}", found, Puzzle().GetMaxDifference()));
}

// ---- The prize

void GameplayCompletePopup::OnClickClaimButton() {
  if (step_ != Step::Offered) return;
  Collect(1);
  Report("tap", "claim");
}

// A video that ends when the plain prize has been claimed adds the rest.
void GameplayCompletePopup::OnClickClaim2XButton() {
  if (step_ != Step::Offered) return;
  Report("tap", "claim_2x");
  video_ = GameplayHandler::WatchVideo(
      *this,
      IsWon() ? VideoPlacements::STD_REWARD_MULTIPLY_WIN_RV : VideoPlacements::STD_REWARD_MULTIPLY_LOSE_RV,
      IsWon() ? "claim_2x_won" : "claim_2x_lose", prize_.Times(2), [this] { Collect(2); });
}

void GameplayCompletePopup::Collect(int times, bool thenLeave) {
  if (times > timesPaid_) purse_->Credit(prize_.Times(times - timesPaid_));
  timesPaid_ = std::max(timesPaid_, times);
  step_ = Step::Collecting;
  collection_.Stop();
  collection_ = Start(ShowCollection(thenLeave));
}

Routine GameplayCompletePopup::ShowCollection(bool thenLeave) {
  const bool isBonus = timesPaid_ > 1;
  moreLivesPulse->node().SetActive(false);
  if (isBonus) co_await video_;  // it pays while it still covers the screen
  Puzzle().PlaySFX(SFXType::REWARD_CLAIM);
  co_await purse_->Fly(prize_.Times(timesPaid_), (isBonus ? claim2XPrize : claimPrize)->node(),
                       currencyHeader);
  if (thenLeave) co_return GameplayHandler::Close();

  claimBtn->SetActive(false);
  claim2XBtn->SetActive(false);
  earnedPrize->Show(prize_.Times(timesPaid_));
  Pop(*earnings);
  Pop(*nextBtn);
  step_ = Step::Collected;
}

// ---- The ways on

void GameplayCompletePopup::OnClickMoreLivesButton() {
  if (step_ != Step::Offered) return;
  Report("tap", "get_more_lives");
  GameplayHandler::WatchVideo(*this, VideoPlacements::STD_MORE_LIVES_RV, "get_more_lives", {}, [this] {
    if (step_ != Step::Offered) return;  // it came so late that she has taken the prize
    node().Destroy();
    Puzzle().AddLives(Puzzle().GetLevelsConfig().levelInfo.extraLivesOnRv);
  });
}

void GameplayCompletePopup::OnClickNextButton() {
  if (step_ != Step::Collected || !ZelqGameConstants::NetworkAvailable(true)) return;
  GameplayHandler::TakeBreak(IsWon() ? "int_win_next_spot_diff" : "int_lose_next_spot_diff",
                             ButtonName::next);
  Report("tap", "next_level");
  Puzzle().StartNextLevel();
  node().Destroy();
}

void GameplayCompletePopup::OnClickPlayAgainButton() {
  if (step_ != Step::Offered || (CurrentLevelForEvents != 1 && !ZelqGameConstants::NetworkAvailable(true)))
    return;
  GameplayHandler::TakeBreak("int_restart_spot_diff", ButtonName::play);
  Report("tap", "restart");
  Puzzle().RestartLevel();
  node().Destroy();
}

void GameplayCompletePopup::CloseDirectly(std::string_view button) {
  if (step_ == Step::Offered && HasFinds())
    Collect(1, true);
  else
    GameplayHandler::Close();
  Report("tap", button);
}

void GameplayCompletePopup::Report(std::string_view action, std::string_view button) const {
  ZelqFireBaseEvents::LevelCompleteScreen_STD(IsWon(), button, Puzzle().Tally(),
                                              prize_.Times(std::max(1, timesPaid_)), action,
                                              CurrentLevelForEvents);
}

}  // namespace ZelqPlugin::STD
