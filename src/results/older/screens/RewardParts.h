#pragma once

#include <functional>

#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// One icon of a reward that flies to a number, and adds itself to it.
class RewardItem final : public Component {
 public:
  Vec3 targetScale{1, 1, 1};
  Ease m_easeType = Ease::OutQuad;
  FIELDS(targetScale, m_easeType)

  // `speed` is in seconds.
  void MoveTo(Vec3 startPosition, Vec3 endPosition, float speed, int value, int totalValue,
              Ref<Text> updateText, bool showHighlightedScore,
              std::function<void(RewardItem&)> onMoveComplete);
};

namespace Older {

// A gift that so many stars open.
class GiftBox final : public Component {
 public:
  static constexpr int REWARD_TO_COLLECT = 2, REWARD_ALREADY_COLLECTED = 3;

  Ref<Node> tickIcon, starCountPanel, openedGiftBoxIcon;
  Ref<Button> closedGiftBoxIcon;
  Ref<Text> starCountText;
  FIELDS(tickIcon, starCountPanel, openedGiftBoxIcon, closedGiftBoxIcon, starCountText)

  void InitGiftBox(int starCount, int status);
};

}  // namespace Older
