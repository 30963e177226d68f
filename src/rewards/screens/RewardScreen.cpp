#include "rewards/screens/RewardScreen.h"

#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"

static const ComponentType<RewardScreen, GiftReveal> type;

void RewardScreen::OnCreate() {
  BackKey::Take(rank_, *this, &RewardScreen::OnClickCloseButton);
  popup->Show();
}

// ---- The way out

void RewardScreen::Leave(std::function<void()> then) {
  if (!IsLeaving()) leaving_ = Start(Shrink(std::move(then)));
}

Routine RewardScreen::Shrink(std::function<void()> then) {
  Presses::Hold(*this);
  StopRevealing();
  popup->Hide();
  co_await Until([this] { return !popup->node().activeSelf(); });
  then();
  Scenes::Unload(node());
}
