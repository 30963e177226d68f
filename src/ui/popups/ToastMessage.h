#pragma once

#include <string_view>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Text.h"

// A speech bubble beside a control: it pops up, stays four seconds and shrinks away, or does so at a tap.
class ToastMessage final : public Component {
 public:
  enum class ToastSize { Small, Medium, Large, NONE };  // NONE: as it is
  static constexpr Vec2 SMALL_TOAST{300, 190}, MEDIUM_TOAST{375, 190}, LARGE_TOAST{420, 220};

  Ref<Text> messageText;
  Ref<Node> dialogImage, toastAnchor;
  Maybe<Node> flipPopup;          // turns with the side panel
  Vec3 offset;                    // from the control
  float autoHideDuration = 0.3f;  // in which it grows; it shrinks a third faster
  FIELDS(messageText, dialogImage, toastAnchor, flipPopup, offset, autoHideDuration, OnClickClose)

  void Show(std::string_view message);
  // A later message takes the place of the text; the bubble goes when the first one would have gone.
  void Show(std::string_view message, const Node& anchor, ToastSize size, bool isMirrored);
  void Show(std::string_view message, const Node& anchor, ToastSize size, bool isMirrored, Vec3 toastOffset);
  void Hide();
  void OnClickClose();
  Event<> OnHidden;

  // For all toasts: the next one of no size remembers its place anew.
  static bool gotOriginalValue;

 private:
  void SetBubble(std::string_view message, ToastSize size, bool isMirrored);
  void Appear();
  Routine Present();
  Routine Shrink();

  static float OriginalxPose_;
};
