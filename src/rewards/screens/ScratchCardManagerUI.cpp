#include <algorithm>
#include <cmath>
#include <utility>

#include "base/Saturate.h"
#include "engine/ComponentKind.h"
#include "engine/Messenger.h"
#include "engine/Tween.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/ScratchSurface.h"
#include "platform/Preferences.h"
#include "rewards/screens/MiniGameRewardPanel.h"
#include "rewards/screens/ProbabilityManager.h"
#include "ui/BackKey.h"

// The screen of the scratch card: it deals a card for each go, follows the finger, and awards the prize when
// its three cells are uncovered or the foil is nearly gone.
class ScratchCardManagerUI final : public Component {
 public:
  Ref<MiniGameRewardPanel> rewardHandler;
  Ref<ProbabilityManager> probabilityManager;
  Ref<ScratchSurface> scratchPad;
  Ref<Node> scratchTextPanel, m_swipeHandTutorial;
  Ref<AudioSource> scratchAudioSource, audioSource;
  std::string match3SFX;
  std::vector<std::string> cellSFX;  // for the winning cells in turn
  FIELDS(rewardHandler, probabilityManager, scratchPad, scratchTextPanel, m_swipeHandTutorial,
         scratchAudioSource, audioSource, match3SFX, cellSFX, GiveFreeScratchCard)

  // One to spare, dealt at once whatever the wait says.
  void GiveFreeScratchCard() {
    constexpr std::string_view spareCards = "ScratchCardsAvailableCount";
    Preferences::SetInt(spareCards, SaturatedSum(std::max(Preferences::Int(spareCards, 1), 0), 1));
    rewardHandler->BeginGo();
  }

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::ScratchCard, *rewardHandler, &MiniGameRewardPanel::OnDeviceBack);
    rewardHandler->goBegins.Add(*this, &ScratchCardManagerUI::CreateScratchCard);
    scratchPad->scratched.Add(*this, &ScratchCardManagerUI::OnEraseProgress);
    Messenger::Add(PrizeObject::PrizeReveal, *this, &ScratchCardManagerUI::CheckPrizeReveal);
    Messenger::MarkPermanent(PrizeObject::PrizeReveal);
  }

 private:
  static constexpr int enoughPercent = 90;
  static constexpr float cellSeconds = 0.4f, soundLingers = 0.15f;
  static constexpr Vec2 swipe{440, 0};

  void CreateScratchCard() {
    revealing_.Stop();
    probabilityManager->Deal();
    prizeCounter_ = 0;
    Tweens::StopOf(*scratchPad);
    scratchPad->Renew();
    scratchPad->color.a = 1;
    scratchPad->interactable = true;
    scratchTextPanel->SetActive(true);
    ShowSwipe();
  }

  void ShowSwipe() {
    m_swipeHandTutorial->SetActive(true);
    m_swipeHandTutorial->SetAnchoredPosition(swipe * -0.5f);
    Move(*m_swipeHandTutorial, swipe * 0.5f, 0.7f, Ease::InOutSine).ThereAndBack(-1);
  }

  void OnEraseProgress(float progress) {
    Tweens::StopOf(*m_swipeHandTutorial);
    m_swipeHandTutorial->SetActive(false);
    scratchTextPanel->SetActive(false);
    OnScratch();

    std::vector<PointerOverScript*> hotSpots;
    probabilityManager->containerPanel->Collect(hotSpots);
    for (PointerOverScript* spot : hotSpots) {
      if (scratchPad->IsBareAt(spot->node().position())) spot->OnPointerEnter();
    }
    if (std::nearbyint(progress * 100) >= enoughPercent) AwardPrize();
  }

  // The card rustles only while the finger moves.
  void OnScratch() {
    if (!scratchAudioSource->playing()) scratchAudioSource->Play();
    CancelCalls(&ScratchCardManagerUI::StopScratchSound);
    After(soundLingers, &ScratchCardManagerUI::StopScratchSound);
  }
  void StopScratchSound() { scratchAudioSource->Stop(); }

  void CheckPrizeReveal(const std::string& value) {
    const PrizeItem& prize = probabilityManager->PrizeWon();
    if (prize.IsVoid() || value != std::to_string(prize.prizeValue)) return;
    if (++prizeCounter_ == PrizeList::matches) AwardPrize();
  }

  void AwardPrize() {
    if (!std::exchange(scratchPad->interactable, false)) return;
    const Wallet::Amount prize = probabilityManager->PrizeWon().Amount();
    rewardHandler->Win(prize, probabilityManager->cardsPrefab->IconOf(prize.currency));
    revealing_ = Start(Reveal(prize.amount > 0));
  }

  Routine Reveal(bool hasWon) {
    co_await Fade(*scratchPad, 0, 0.3f);
    if (hasWon) co_await LightUpWinners();
    rewardHandler->ShowPrize();
  }

  Routine LightUpWinners() {
    audioSource->PlayOnce(match3SFX);
    size_t lit = 0;
    for (const Ref<PrizeObject>& cell : probabilityManager->WinningCells()) {
      cell->LightUp();
      if (lit < cellSFX.size()) audioSource->PlayOnce(cellSFX[lit++]);
      co_await Seconds(cellSeconds);
    }
  }

  int prizeCounter_ = 0;
  Running revealing_;
};

static const ComponentType<ScratchCardManagerUI> type;
