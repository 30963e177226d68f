#pragma once

#include <string_view>

#include "analytics/Vocabulary.h"
#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace PaginationManager {
enum class State { Locked, Active, Unlocked };
}

// One step in a row of videos: still ahead, the next one, or done.
class PageUI final : public Component {
 public:
  Maybe<Node> lockedState, activeState, unlockedState, arrow;
  Maybe<Text> pageNumberText;
  FIELDS(lockedState, activeState, unlockedState, arrow, pageNumberText)

  // So many videos were watched, and this is the step with that index.
  void SetPageState(int videoCount, int currentIndex);
  void SetState(PaginationManager::State state, int pageIndex);
  void CanActivateArrow(bool isActive);
};

// An amount with the sign of its currency.
class CurrencyPackUI final : public Component {
 public:
  Ref<Image> iconImage;
  Ref<Text> valueText;
  FIELDS(iconImage, valueText)

  void SetCurrencyPack(MyGame::CurrencyType currencyType, int amount, bool strikePrice);
};

// A way into the store from a screen that has no header.
class VisitStore final : public Component {
 public:
  Ref<Node> m_storeButton;
  GameScreen screen = GameScreen::home;
  FIELDS(m_storeButton, screen, OpenStore)

  bool IsEnabled() const { return m_storeButton->activeSelf(); }
  void Show() { m_storeButton->SetActive(true); }
  void Hide() { m_storeButton->SetActive(false); }
  void OpenStore();

 protected:
  void OnEnable() override { Show(); }
};
