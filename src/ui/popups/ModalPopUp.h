#pragma once

#include <functional>
#include <string_view>

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "ui/popups/PopupTransaction.h"

// A message with a title and one button, over everything on its screen.
class ModalPopUp final : public Component {
 public:
  Ref<PopupTransaction> popup;
  Ref<Node> modalBg;
  Ref<Text> titleText, messageText, dismissButtonText;
  Maybe<Node> progressCheckMessage;
  FIELDS(popup, modalBg, titleText, messageText, dismissButtonText, progressCheckMessage, Hide)

  // When its motion is over.
  std::function<void()> OnShown, OnHidden;

  void Show(std::string_view title, std::string_view message, std::string_view dismissButtonLabel);
  void Hide();
  void SetActiveProgressCheckMessage(bool active);
};
