#pragma once

#include <string_view>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "store/VideoUnlock.h"
#include "store/screens/StoreWidgets.h"

// One layout of the discount's button; it has those of the parts that it has room for.
class DiscountFace final : public Component {
 public:
  Ref<Image> videoDiscountTagImage;
  Ref<Text> videoDiscountText;
  Ref<CurrencyPackUI> discountPrice;
  Maybe<CurrencyPackUI> originalPrice;
  // In the corner: that there are several steps, or the number of the one.
  Ref<Node> getDiscountImage;
  Ref<Image> videoCountBackImage;
  Ref<Text> m_videoCount;
  // The tag says "Up to 60%", not "60% off".
  bool saysUpTo = false;
  FIELDS(videoDiscountTagImage, videoDiscountText, discountPrice, originalPrice, getDiscountImage,
         videoCountBackImage, m_videoCount, saysUpTo)
};

// A card that says what videos take off a price: all of them together, or one step of the relay.
class WatchVideoForDiscountButton final : public Component {
 public:
  Ref<DiscountFace> videoButton_base, videoButton_option1, videoButton_option2, votingButton;
  Ref<Image> gradientBG;
  Ref<Node> claimedPanel, paginationPanel;
  FIELDS(videoButton_base, videoButton_option1, videoButton_option2, votingButton, gradientBG, claimedPanel,
         paginationPanel)

  // The settings may name a layout that has no button.
  static bool HasLayout();
  static WatchVideoForDiscountButton& Make(Node& parent);
  // The piece's price must have steps.
  void InitDiscountVideoButton(const LockedPiece& piece);
  void InitVotingButton(const LockedPiece& piece);
  void InitDiscountRelayVideoButton(const LockedPiece& piece, int currentIndex);

  Event<> tap;

 private:
  DiscountFace& FaceOfTheLayout() const;
  void ShowWholeDiscount(const DiscountFace& face, const LockedPiece& piece);
  void Show(const DiscountFace& face, const LockedPiece& piece, int before, int after);
};
