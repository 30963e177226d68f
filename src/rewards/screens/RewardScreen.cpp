#include "rewards/screens/RewardScreen.h"

#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"

static const ComponentType<RewardScreen, GiftReveal> type;

void RewardScreen::OnCreate() {
  Scenes::Loaded().Add(*this, &RewardScreen::ShareBackKey);
  Scenes::Unloaded().Add(*this, &RewardScreen::ShareBackKey);
  popup->Show();
}

// These two rank below it, but lie above it when they were opened from here.
void RewardScreen::ShareBackKey(const std::string& /*scene*/) {
  BackKey::Release(rank_, *this);
  if (!Scenes::IsLoaded(Strings::SCENE_STORE) && !Scenes::IsLoaded(Strings::SCENE_NO_INTERNET))
    BackKey::Take(rank_, *this, &RewardScreen::OnClickCloseButton);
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
