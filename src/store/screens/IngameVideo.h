#pragma once

#include <string_view>

#include "base/Event.h"
#include "engine/References.h"
#include "store/VideoUnlock.h"

// The videos of a panel that sells a locked piece: it makes their buttons, which lie below it, and plays
// them.
class IngameVideo final : public Component {
 public:
  // The row with the buy button.
  Ref<Node> m_EnoughCoinSlot, useButton, adRemoveMsg;
  FIELDS(m_EnoughCoinSlot, useButton, adRemoveMsg)

  // `isSufficient`: the panel offers to buy it.
  void Show(LockedPiece piece, bool isSufficient);
  const LockedPiece& piece() const { return piece_; }
  bool isSufficentTray() const { return isSufficient_; }
  // The dearest pieces are for money alone.
  bool CanPayForThePiece() const;

  // The plain button or the discount's, which may have none. When no video can do anything for the piece: a
  // way to the offers, or null.
  Node* MakeButton(Node& parent, bool isVoting = false);
  void WatchVideoToUnlockOutfit(std::string_view placemeId);
  void WatchDiscountVideo();

  // Once the ad has closed, so that the player sees what it has brought.
  Event<const LockedPiece&> OnVideoWatchedCallback;
  Event<> OnRelayWanted;

 private:
  void HandleButtonPlacements();
  Node& MakePlainButton(Node& parent);
  void ReportTap() const;
  void Play(std::string_view placement);

  LockedPiece piece_;
  bool isSufficient_ = false;
  Ref<Node> videoButton_;
};
