#include "store/screens/StoreWidgets.h"

#include "base/Text.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/DataFormatter.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "state/facades/RunGlobals.h"
#include "store/screens/ViewParts.h"

using enum PaginationManager::State;

namespace {
const ComponentType<PageUI> pageType;
const ComponentType<CurrencyPackUI> packType;
const ComponentType<VisitStore> visitType;
}  // namespace

void PageUI::SetPageState(int videoCount, int currentIndex) {
  SetState(currentIndex == videoCount ? Active : currentIndex < videoCount ? Unlocked : Locked, currentIndex);
}

void PageUI::SetState(PaginationManager::State state, int pageIndex) {
  ShowIf(lockedState, state == Locked);
  ShowIf(activeState, state == Active);
  ShowIf(unlockedState, state == Unlocked);
  Label(pageNumberText, state == Unlocked ? "" : ToText(pageIndex + 1));
}

void PageUI::CanActivateArrow(bool isActive) { ShowIf(arrow, isActive); }

void CurrencyPackUI::SetCurrencyPack(MyGame::CurrencyType currencyType, int amount, bool strikePrice) {
  const std::string text = ToText(amount);
  iconImage->SetPicture(Resources::Sprite(CurrencyPicture(currencyType)));
  valueText->SetText(strikePrice ? ZelqUtilities::DataFormatter::StrikeThrough(text) : text);
}

void VisitStore::OpenStore() {
  if (Scenes::IsLoaded(Strings::SCENE_STORE)) return;
  RunGlobals::storeAccessed = WordFor(screen);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE, "");
}
