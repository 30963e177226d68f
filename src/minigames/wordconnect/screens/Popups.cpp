#include "minigames/wordconnect/screens/Popups.h"

#include "analytics/catalogue/PuzzleEvents.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "minigames/wordconnect/screens/LetterWheel.h"
#include "minigames/wordconnect/screens/LevelCompleteScreen.h"
#include "minigames/wordconnect/screens/WordBoard.h"
#include "platform/Preferences.h"
#include "ui/TextLocalization.h"

namespace ZelqPlugin::WordConnect {

bool ToastPopup::IsPopupShown() const { return Preferences::Int(shownKey) == 1; }

void ToastPopup::OnShowing(const std::any&) {
  Preferences::SetInt(shownKey, 1);
  Preferences::Save();
}

// Shown with the `Detail` that tells what was locked.
class LockedLevelPopup final : public OkayClosePopup {
 public:
  void Answer(const std::string& button) override {
    HideWithAction(button);
    Report("tap", button);
  }

 protected:
  void OnShowing(const std::any& inData) override {
    inData_ = inData.has_value() ? std::any_cast<Detail>(inData) : Detail();
    Report("shown", "");
  }

 private:
  void Report(std::string_view action, std::string_view button) const {
    ZelqFireBaseEvents::DisplayCommonPopup("complete_previous_level", action, button, inData_);
  }

  Detail inData_;
};

// A hand draws a word on a small wheel, again and again.
class HowToPlayPopup final : public Popup {
 public:
  Ref<Node> hand;
  Ref<UILine> lessonLine;
  std::vector<Ref<LetterUI>> lessonLetters;
  std::vector<Ref<WordBoardCell>> lessonCells;
  FIELDS(hand, lessonLine, lessonLetters, lessonCells, OnClickLetsGoButton, OnCloseButtonClicked)

  void OnClickLetsGoButton() { HideWithAction("lets_go"); }
  void OnCloseButtonClicked() { HideWithAction("close"); }

 protected:
  void OnShowing(const std::any&) override { Start(Teach()); }
  void OnDisable() override { Tweens::StopOf(*hand); }
  void OnLateFrame() override {
    std::vector<Vec2> points = passed_;
    if (!points.empty()) points.push_back(hand->anchoredPosition());
    lessonLine->SetPoints(std::move(points));
  }

 private:
  Routine Teach() {
    while (true) {
      LetGo();
      for (size_t i = 0; i < lessonCells.size(); ++i)
        lessonCells[i]->Setup(lessonLetters[i]->letterText->text[0], lessonLine->color);
      for (const Ref<LetterUI>& letter : lessonLetters) {
        co_await Move(*hand, letter->node().anchoredPosition(), 0.55f, Ease::InOutSine);
        passed_.push_back(hand->anchoredPosition());
        letter->SetSelected(true);
      }
      co_await Seconds(0.3);
      LetGo();
      for (size_t i = 0; i < lessonCells.size(); ++i)
        lessonCells[i]->SetState(WordBoardCell::State::Found, 0.35f, 0.08f * static_cast<float>(i));
      co_await Seconds(1.6);
    }
  }

  void LetGo() {
    passed_.clear();
    for (const Ref<LetterUI>& letter : lessonLetters) letter->SetSelected(false);
  }

  std::vector<Vec2> passed_;
};

// The result for a host that has no screen of its own for it. It moves no coins.
class LevelCompletePopup final : public Popup {
 public:
  Ref<Text> packNameText, levelText, categoryText, extraWordsText, gamePointsText, nextLevelButtonText;
  Ref<Node> extraWordsCoinMarker, categoryCoinPrizeIcon;
  Ref<Slider> categoryProgressSlider;
  FIELDS(packNameText, levelText, categoryText, extraWordsText, gamePointsText, nextLevelButtonText,
         extraWordsCoinMarker, categoryCoinPrizeIcon, categoryProgressSlider)

 protected:
  void OnShowing(const std::any& inData) override {
    const auto end = std::any_cast<std::shared_ptr<LevelEnd>>(inData);
    const int number = end->level.Number(), extraWords = end->level.levelSaveData.extraWords;
    packNameText->SetText(TextLocalization::Get(end->level.packInfo->packName));
    levelText->SetText(Format(TextLocalization::Get("wc_completed"), number));
    gamePointsText->SetText(ToText(end->pointsBefore));
    nextLevelButtonText->SetText(
        end->isLastLevel ? "HOME" : Format(TextLocalization::Get("wc_play_level"), number + 1));
    categoryText->SetText(CategoryLine(end->level));
    extraWordsText->SetText(Format("+ {0} Extra Words", extraWords));
    categoryProgressSlider->fill->Get<Graphic>()->color = end->level.packInfo->color;
    categoryProgressSlider->SetValue(BarAt(end->level, -1));

    const bool isFirstTime = !end->wasCompletedBefore;
    for (Node* coin : {extraWordsCoinMarker.get(), categoryCoinPrizeIcon.get()}) coin->SetActive(true);
    for (Node* part : {&categoryText->node(), &categoryProgressSlider->node()}) part->SetActive(isFirstTime);
    extraWordsText->node().SetActive(isFirstTime && extraWords > 0);
    if (isFirstTime) Start(Animate(end));
  }
  void OnDisable() override { Tweens::StopOf(*this); }

 private:
  static float BarAt(const ActiveLevel& level, int levelsOn) {
    return Lerp(0.095f, 1, CategoryShare(level, levelsOn));
  }

  Routine Animate(std::shared_ptr<LevelEnd> end) {
    constexpr float seconds = 0.5f;
    co_await Seconds(0.55);
    co_await Number(*this, 1, static_cast<float>(end->pointsAwarded), seconds, [this, end](float points) {
      gamePointsText->SetText(ToText(int64_t{end->pointsBefore} + Saturated<int>(points)));
    });
    co_await Slide(*categoryProgressSlider, BarAt(end->level, 0), seconds).With(*this);
    categoryCoinPrizeIcon->SetActive(end->levelCoins <= 0);
    co_await Seconds(seconds);
    extraWordsCoinMarker->SetActive(false);
  }
};

static const ComponentType<OkayClosePopup, Popup> okayType;
static const ComponentType<ToastPopup, OkayClosePopup> toastType("WordToastPopup");
static const ComponentType<LockedLevelPopup, OkayClosePopup> lockedType("WordLockedLevelPopup");
static const ComponentType<HowToPlayPopup, Popup> howToPlayType("WordHowToPlayPopup");
static const ComponentType<LevelCompletePopup, Popup> completeType("WordLevelCompletePopup");

}  // namespace ZelqPlugin::WordConnect
