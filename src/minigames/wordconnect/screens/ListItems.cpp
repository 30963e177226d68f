#include "minigames/wordconnect/screens/ListItems.h"

#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "minigames/wordconnect/screens/GameController.h"
#include "ui/TextLocalization.h"

namespace ZelqPlugin::WordConnect {
namespace {

const ComponentType<ClickableListItem> itemType;
const ComponentType<CategoryItemUI, ClickableListItem> categoryType;
const ComponentType<PackItemUI> packType;
const ComponentType<LevelItemUI, ClickableListItem> levelType;

}  // namespace

std::string LevelTitle(int gameLevelNumber) {
  return Format(TextLocalization::Get("wc_level"), gameLevelNumber);
}

void ClickableListItem::SetColor(Color packColor) {
  for (const Ref<Graphic>& each : coloredGraphics) each->color = packColor;
}

void CategoryItemUI::Setup(const PackInfo& packInfo, const CategoryInfo& categoryInfo) {
  const std::vector<LevelData>& levels = categoryInfo.LevelDatas;
  node().SetName(categoryInfo.displayName);
  categoryNameText->SetText(TextLocalization::Get(categoryInfo.displayName));
  numberOfLevelsText->SetText(levels.empty()
                                  ? "THERE ARE NO LEVELS IN THIS CATEGORY!"
                                  : Format(TextLocalization::Get("wc_levels"), levels.front().GameLevelNumber,
                                           levels.back().GameLevelNumber));
  const bool isLocked = GameController::Instance->IsCategoryLocked(categoryInfo),
             isCompleted = GameController::Instance->IsCategoryCompleted(categoryInfo);
  lockedIcon->SetActive(isLocked);
  completedIcon->SetActive(isCompleted);
  playIcon->SetActive(!isLocked && !isCompleted);
  SetColor(packInfo.color);
}

void PackItemUI::Setup(const PackInfo& packInfo,
                       const std::function<void(const CategoryInfo&)>& OnCategorySelected) {
  displayNameText->SetText(TextLocalization::Get(packInfo.packName));
  packRibbon->color = packInfo.color;
  pool_.ReturnAllObjectsToPool();
  for (const CategoryInfo& category : packInfo.categoryInfos) {
    CategoryItemUI& item = pool_.GetObject(*categoryItemUI);
    item.Setup(packInfo, category);
    item.OnListItemClicked = [OnCategorySelected, &category] { OnCategorySelected(category); };
  }
}

void LevelItemUI::Setup(const PackInfo& packInfo, const LevelData& level) {
  const GameController& game = *GameController::Instance;
  const bool isLocked = game.IsLevelLocked(level), isCompleted = game.IsLevelCompleted(level);
  node().SetName(Format("level{0}", level.GameLevelNumber));
  displayNameText->SetText(LevelTitle(level.GameLevelNumber));
  lockedIndicator->SetActive(isLocked);
  completedIndicator->SetActive(isCompleted);
  SetColor(packInfo.color);
  ShowLetters(level.letters());

  Tweens::StopOf(node());
  node().SetScale(1);
  if (!isLocked && !isCompleted && !game.debugDisableLocking)
    Scale(node(), 1.06f, 0.6f, Ease::InOutSine).ThereAndBack(-1);
}

void LevelItemUI::ShowLetters(const std::string& letters) {
  // From 1 with three letters to 0 with seven.
  const float room = (7 - static_cast<float>(letters.size())) / 4;
  pool_.ReturnAllObjectsToPool();
  for (size_t i = 0; i < letters.size(); ++i) {
    LetterUI& letter = pool_.GetObject(*levelPreview);
    letter.letterText->SetText(letters.substr(i, 1));
    letter.node().SetScale(Lerp(1.f, 1.4f, room));
    letter.node().SetAnchoredPosition(
        PlaceOnWheel(i, letters.size(), previewRadius * Lerp(1.f, 0.75f, room)));
  }
}

}  // namespace ZelqPlugin::WordConnect
