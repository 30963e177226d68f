#pragma once

#include <deque>
#include <string>

#include "ui/popups/ToastMessage.h"

namespace ZelqPlugin::DevConsole {

// Tells a tester one message after the other, each in the colour of its kind.
class ConsoleToast final : public Component {
 public:
  enum class Type { Log, Error, Warning };

  Ref<ToastMessage> toastMessage;
  FIELDS(toastMessage)

  void Show(std::string message, Type type);

 protected:
  void OnCreate() override { toastMessage->OnHidden.Add(*this, &ConsoleToast::ShowNext); }

 private:
  void ShowNext();

  std::deque<std::pair<std::string, Type>> waiting_;
};

}  // namespace ZelqPlugin::DevConsole
