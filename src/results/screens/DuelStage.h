#pragma once

#include "results/screens/Podium.h"

// Shares the screen between the two podiums of a face-off. Whatever its shape, both figures are seen whole
// and equally large; of a make-up level, their faces.
class DuelStage final : public Component {
 public:
  Ref<Podium> playerPodium, botPodium;
  // On the canvas: the room that the panels leave to one figure, to each of two, and to a full view.
  Ref<Node> revealFrame, splitFrame, fullFrame;
  FIELDS(playerPodium, botPodium, revealFrame, splitFrame, fullFrame)

  Podium& Of(bool isPlayer) const { return isPlayer ? *playerPodium : *botPodium; }

  void ShowAlone(bool isPlayer, float seconds) { Show(isPlayer ? 1 : 0, *revealFrame, seconds); }
  void ShowBoth(float seconds) { Show(0.5f, *splitFrame, seconds); }
  void ShowFullView(bool isPlayer, float seconds) { Show(isPlayer ? 1 : 0, *fullFrame, seconds); }

  // Around the one figure, and large enough for either; in their own units, in which a body stands at 0.
  static Rect RoomFor(const Rect& own, const Rect& other);

 private:
  // The player has the screen up to `border`.
  void Show(float border, Node& frame, float seconds);
};
