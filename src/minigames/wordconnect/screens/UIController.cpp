#include "minigames/wordconnect/screens/UIController.h"

#include "analytics/Detail.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Layout.h"
#include "minigames/wordconnect/screens/GameController.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

namespace ZelqPlugin::WordConnect {

static const ComponentType<UIController> type("WordUIController");

using Screens = ZelqGameConstants::WordConnectScreens;
static GameController& Game() { return *GameController::Instance; }

void UIController::Initialise(IMiniGameHandler& miniGameHandler) {
  handler_ = &miniGameHandler;
  coinsPerMultiHintText->SetText(ToText(Game().coinCostPerMultiHint));
  coinsPerTargetHintText->SetText(ToText(Game().coinCostPerTargetHint));
  Game().OnNewLevelStarted.Add(*this, &UIController::OnNewLevelStarted);
  Game().OnHintsChanged.Add(*this, &UIController::UpdatePlayerSelectingHint);
  ScreenManager::Instance->OnShowingScreen.Add(*this, [this](const std::string&) { UpdateUI(); });
}

void UIController::UpdateUI() {
  const std::string screen = ScreenManager::Instance->CurrentScreenId();
  helpButton->SetActive(screen == Screens::Game);
  if (screen == Screens::Categories) return FillPackList();
  if (screen == Screens::Levels) return FillLevelList();
  const ActiveLevel& level = Game().CurrentActiveLevel();
  const bool isPlaying = screen == Screens::Game;
  SetTopBar(isPlaying ? LevelTitle(level.Number()) : TextLocalization::Get("home_words"),
            isPlaying ? TextLocalization::Get(level.packInfo->packName) : "");
}

void UIController::SetTopBar(const std::string& title, const std::string& note) {
  if (title == topBarLevelText->text) return;
  topBarLevelText->SetText(title);
  topBarPackText->SetText(note);
  topBarPackText->node().SetActive(!note.empty());
  topBarTexts->alpha = 0;
  Fade(*topBarTexts, 1, topBarAnimDuration, Ease::OutQuad);
}

// ---- The game

void UIController::OnMainScreenPlayClicked() {
  Game().ValidateLevelNumber();
  Game().StartLevel(Game().LastCompletedLevelNumber() + 1);
  ScreenManager::Instance->Show(Screens::Game);
}

void UIController::OnNewLevelStarted() {
  const std::string path = handler_->Backgrounds().GetBackgroundSprite(Game().CurrentActiveLevel().Number());
  backgroundChange_.Stop();
  oldBackgroundImage->node().SetActive(false);
  if (!path.empty()) backgroundChange_ = Start(ChangeBackground(path));
  if (ScreenManager::Instance->CurrentScreenId() == Screens::Game) UpdateUI();
}

Routine UIController::ChangeBackground(std::string path) {
  if (backgroundImage->picture && backgroundImage->picture->path == path) co_return;
  const auto next = co_await Resources::SpriteWhenReady(path);
  if (!next.done()) co_return;
  oldBackgroundImage->SetPicture(backgroundImage->picture);
  oldBackgroundImage->color = backgroundImage->color;
  oldBackgroundImage->node().SetActive(true);
  backgroundImage->SetPicture(next.answer());
  backgroundImage->color = {};
  Tweens::StopOf(*oldBackgroundImage);
  co_await Fade(*oldBackgroundImage, 0, backgroundFadeDuration);
  oldBackgroundImage->node().SetActive(false);
  oldBackgroundImage->SetPicture(nullptr);
}

void UIController::UpdatePlayerSelectingHint() {
  hintSelectOverlay->SetActive(Game().PlayerSelectingHint());
  multiHintButton->interactable = Game().Coins() >= Game().coinCostPerMultiHint;
  targetHintButton->interactable = Game().Coins() >= Game().coinCostPerTargetHint;
}

// ---- The lists

void UIController::FillPackList() {
  SetTopBar(TextLocalization::Get("wc_categories"), "");
  gamePointsText->SetText(ToText(Game().GamePoints()));
  playButton->SetActive(!Game().IsLastLevelInGameCompleted());
  playButtonText->SetText(
      Format(TextLocalization::Get("wc_play_level"), Game().LastCompletedLevelNumber() + 1L));

  packPool_.ReturnAllObjectsToPool();
  const Node* current = nullptr;
  for (const PackInfo& pack : Game().Levels().PackInfos) {
    PackItemUI& item = packPool_.GetObject(*packItemUIPrefab);
    item.Setup(pack, [this, &pack](const CategoryInfo& category) { OnCategorySelected(pack, category); });
    if (&pack == Game().CurrentActiveLevel().packInfo) current = &item.node();
  }
  Layouts::Rebuild(packScrollRect->node());
  if (current) packScrollRect->Show(*current);
}

void UIController::OnCategorySelected(const PackInfo& pack, const CategoryInfo& category) {
  handler_->OnCategoryButtonClicked(pack.packName, category.displayName);
  if (Game().IsCategoryLocked(category)) {
    return PopupManager::Instance->Show(
        "locked_level",
        All({{"category", category.displayName}, {"minigame_level", Game().CurrentActiveLevel().Number()}}));
  }
  selectedPackInfo_ = &pack;
  selectedCategoryInfo_ = &category;
  ScreenManager::Instance->Show(Screens::Levels);
}

void UIController::FillLevelList() {
  SetTopBar(TextLocalization::Get(selectedCategoryInfo_->displayName),
            TextLocalization::Get(selectedPackInfo_->packName));
  levelPool_.ReturnAllObjectsToPool();
  for (const LevelData& level : selectedCategoryInfo_->LevelDatas) {
    LevelItemUI& item = levelPool_.GetObject(*levelItemUIPrefab);
    item.Setup(*selectedPackInfo_, level);
    item.OnListItemClicked = [this, &level] { OnLevelSelected(level); };
  }
}

void UIController::OnLevelSelected(const LevelData& level) {
  if (Game().IsLevelLocked(level))
    return PopupManager::Instance->Show("locked_level", Detail("minigame_level", level.GameLevelNumber));
  handler_->OnLevelButtonClicked(selectedPackInfo_->packName, selectedCategoryInfo_->displayName,
                                 level.LevelIndex);
  Game().StartSelectedLevel(level);
  ScreenManager::Instance->Show(Screens::Game);
}

}  // namespace ZelqPlugin::WordConnect
