#pragma once

#include "engine/ui/ScrollView.h"
#include "minigames/wordconnect/IMiniGameHandler.h"
#include "minigames/wordconnect/screens/ListItems.h"

namespace ZelqPlugin::WordConnect {

// What the word puzzle shows around its board: the lists of categories and levels, the top bar, the place
// behind it all, and the two hints that cost coins.
class UIController final : public SingletonComponent<UIController> {
 public:
  Ref<Image> backgroundImage, oldBackgroundImage;
  Ref<CanvasGroup> topBarTexts;
  Ref<Text> topBarLevelText, topBarPackText;
  Ref<Node> helpButton, playButton, hintSelectOverlay;
  Ref<Text> gamePointsText, playButtonText, coinsPerMultiHintText, coinsPerTargetHintText;
  Ref<Button> multiHintButton, targetHintButton;
  Ref<ScrollView> packScrollRect;
  Ref<PackItemUI> packItemUIPrefab;
  Ref<LevelItemUI> levelItemUIPrefab;
  float backgroundFadeDuration = 0.6f, topBarAnimDuration = 0.3f;
  FIELDS(backgroundImage, oldBackgroundImage, topBarTexts, topBarLevelText, topBarPackText, helpButton,
         playButton, hintSelectOverlay, gamePointsText, playButtonText, coinsPerMultiHintText,
         coinsPerTargetHintText, multiHintButton, targetHintButton, packScrollRect, packItemUIPrefab,
         levelItemUIPrefab, backgroundFadeDuration, topBarAnimDuration, OnMainScreenPlayClicked)

  void Initialise(IMiniGameHandler& miniGameHandler);
  // Fills the screen that shows; the others are filled when they come.
  void UpdateUI();
  void OnMainScreenPlayClicked();

 private:
  void OnNewLevelStarted();
  Routine ChangeBackground(std::string path);
  void UpdatePlayerSelectingHint();
  void SetTopBar(const std::string& title, const std::string& note);

  void FillPackList();
  void FillLevelList();
  void OnCategorySelected(const PackInfo& pack, const CategoryInfo& category);
  void OnLevelSelected(const LevelData& level);

  IMiniGameHandler* handler_ = nullptr;
  ObjectPool<PackItemUI> packPool_;
  ObjectPool<LevelItemUI> levelPool_;
  const PackInfo* selectedPackInfo_ = nullptr;
  const CategoryInfo* selectedCategoryInfo_ = nullptr;
  Running backgroundChange_;
};

}  // namespace ZelqPlugin::WordConnect
