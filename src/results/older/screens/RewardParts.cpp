/*
 * Moves reward icons to the number they add to, and shows a gift box as locked, ready to open or
 * opened.
 */
#include "results/older/screens/RewardParts.h"

#include "base/Format.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"

static const ComponentType<RewardItem> itemType;
static const ComponentType<Older::GiftBox> boxType("StarGiftBox");

void RewardItem::MoveTo(Vec3 startPosition, Vec3 endPosition, float speed, int value, int totalValue,
                        Ref<Text> updateText, bool showHighlightedScore,
                        std::function<void(RewardItem&)> onMoveComplete) {
  const char* form = showHighlightedScore ? "{0}<color=red><size=24>+{1}</size></color>" : "{0}";
  node().SetPosition(startPosition);
  node().SetActive(true);
  Scale(node(), targetScale, speed);
  // The text changes only on arrival: 100 and 25 become "125", or "125" followed by a red "+25".
  // The captures are copies, as MoveTo has long returned by then, and the sum stops at the limit
  // instead of overflowing.
  MoveWorld(node(), endPosition, speed, m_easeType).OnEnd([=, this] {
    if (updateText) updateText->SetText(Format(form, SaturatedSum(totalValue, value), value));
    if (onMoveComplete) onMoveComplete(*this);
  });
}

void Older::GiftBox::InitGiftBox(int starCount, int status) {
  // Status 2 shows the tick and a closed box that can be pressed, 3 the tick and the opened box,
  // and any other the star count with a closed box that can't be pressed.
  const bool isOpened = status == REWARD_ALREADY_COLLECTED,
             isReached = isOpened || status == REWARD_TO_COLLECT;
  starCountText->SetText(ToText(starCount));
  tickIcon->SetActive(isReached);
  starCountPanel->SetActive(!isReached);
  closedGiftBoxIcon->node().SetActive(!isOpened);
  closedGiftBoxIcon->interactable = isReached;
  openedGiftBoxIcon->SetActive(isOpened);
}
