#include "minigames/spotdiff/screens/GameplayCanvasUI.h"

#include <cmath>

#include "base/Format.h"
#include "devtools/console/Console.h"
#include "engine/ComponentKind.h"
#include "engine/graphics/Particles.h"
#include "engine/ui/GraphicTweens.h"
#include "home/screens/MainMenuScript.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"
#include "minigames/spotdiff/SavedProgress.h"
#include "minigames/spotdiff/screens/GameplayHandler.h"
#include "ui/TextLocalization.h"

namespace ZelqPlugin::STD {

namespace {

namespace Events = ZelqFireBaseEvents;

const ComponentType<GameplayCanvasUI> type;

GameplayHandler& Puzzle() { return *GameplayHandler::Instance; }
// Between the last tap and the result the buttons rest.
bool HasEnded() { return Puzzle().CurrentGamePlayState() == GamePlayState::End; }

void ReportPrompt(std::string_view action, std::string_view button) {
  Events::LogAbandonLevelDisplay_STD(action, GetProgression().currentLevel, button);
}

}  // namespace

// ---- The numbers

void GameplayCanvasUI::ShowLevel(int level, int differences) {
  StopRoutines();
  trails->DestroyChildren();
  levelText->SetText(Format("{0} {1}", TextLocalization::Get("level"), level));
  counted_ = 0;
  differences_ = differences;
  ShowCount();
}

void GameplayCanvasUI::ShowCount() {
  differenceFoundText->SetText(Format("{0}/{1}", counted_, differences_));
}

void GameplayCanvasUI::UpdateLives(int lives, bool playAnim) {
  livesText->SetText(ToText(lives));
  if (playAnim) heartPumpTween->StartHeartPump(false);
}

void GameplayCanvasUI::ToggleFreeHintCount(int left) {
  freeHintCount->SetText(ToText(left));
  freeHintCount->node().parent()->SetActive(left > 0);
  hintVideoIcon->SetActive(left <= 0);
}

Routine GameplayCanvasUI::FlyToCounter(Vec3 from) {
  Node& counter = differenceFoundText->node();
  Node& trail = trailEffect->Clone(*trails);
  trail.SetPosition(counter.position());
  const Vec3 end = trail.localPosition();
  trail.SetPosition(from);
  trail.SetActive(true);
  const Vec3 way = end - trail.localPosition();
  co_await MoveLocal(trail, end, std::hypot(way.x, way.y) / spotFoundEffectSpeed, Ease::InSine);

  ++counted_;
  ShowCount();
  Tweens::StopOf(*tickImage);
  tickImage->fill = 0;
  Fill(*tickImage, 1, 0.3f);
  Tweens::StopOf(counter);
  Sequence(counter).Append(Scale(counter, 1.2f, 0.5f, Ease::OutBack)).Append(Scale(counter, 1, 0.2f));
  trail.Get<Image>()->color.a = 0;
  Particles& sparks = *trail.GetBelow<Particles>();
  sparks.Stop();
  while (sparks.playing()) co_await NextFrame();
  trail.Destroy();
}

// ---- Buttons and popups

void GameplayCanvasUI::OnClickHintButton() { Puzzle().ShowHint(); }

void GameplayCanvasUI::OnClickHowToPlayButton() {
  if (!HasEnded()) ShowHowToPlayPopup(false);
}

void GameplayCanvasUI::ShowHowToPlayPopup(bool autoOpen) {
  if (!howToPlayPopup->node().activeSelf()) howToPlayPopup->ShowPopup(autoOpen);
}

void GameplayCanvasUI::ShowLevelCompletePopup() {
  if (!gameplayCompletePopup_) gameplayCompletePopup_ = GameplayCompletePopup::OpenPopup(*popupPanel, *purse);
}

bool GameplayCanvasUI::HasPopup() const {
  return dontGiveUpGenericPopup_ || gameplayCompletePopup_ || howToPlayPopup->node().activeSelf();
}

void GameplayCanvasUI::CheckForDeviceBackButton() {
  if (gameplayCompletePopup_) return gameplayCompletePopup_->OnClickDeviceBackButton();
  AskToGiveUp("abandon_device_backbutton");
}

// ---- Giving up

void GameplayCanvasUI::AskToGiveUp(std::string_view button) {
  if (dontGiveUpGenericPopup_ || HasEnded()) return;
  const auto reportButton = [&] {
    Events::LogDisplayMiniGameAbandon_STD("tap", GetProgression().currentLevel, button);
  };
  const bool isKey = button.starts_with("abandon");
  if (isKey) reportButton();
  ReportPrompt("shown", "");
  dontGiveUpGenericPopup_ =
      DontGiveUpGenericPopup::ShowPopup([this] { GiveUp(); }, [this] { PlayOn(); }, *popupPanel, "_STD");
  if (!isKey) reportButton();
}

void GameplayCanvasUI::GiveUp() {
  GameplayHandler::TakeBreak("int_abandon_spot_diff", ButtonName::back_button);
  GameplayHandler::Close();
  ReportPrompt("tap", "yes");
  if (MainMenuScript::instance && !MiniGameLevelSelect::Instance)
    MainMenuScript::instance->ManageHomePageCounter();
}

void GameplayCanvasUI::PlayOn() {
  dontGiveUpGenericPopup_->Remove();
  dontGiveUpGenericPopup_ = nullptr;
  ReportPrompt("tap", "no");
}

// ---- For testers

void GameplayCanvasUI::InitDebugDropdown() {
  if (!DevConsole::Console::ShowsLevelList()) return;
  debugPanel->SetActive(true);
  std::vector<std::string> levels;
  for (int level = 1; level <= Puzzle().GetLevelsConfig().levelInfo.Count(); ++level)
    levels.push_back(Format("Level {0}", level));
  debugDropDownPanel->SetOptions(std::move(levels));
  debugDropDownPanel->SetValueQuietly(GetProgression().currentLevel - 1);
}

void GameplayCanvasUI::OnDebugLevelChosen(int index) { Puzzle().DEBUG_PlayLevel(index + 1); }
void GameplayCanvasUI::OnClick_DEBUG_ShowAllSpot() { Puzzle().DEBUG_ShowAllSpot(); }

}  // namespace ZelqPlugin::STD
