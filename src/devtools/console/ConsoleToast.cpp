#include "devtools/console/ConsoleToast.h"

#include "engine/ComponentKind.h"

namespace ZelqPlugin::DevConsole {

namespace {
const ComponentType<ConsoleToast> toastType;
constexpr Color colors[] = {{0.36f, 0.14f, 0.27f, 1}, {0.85f, 0.15f, 0.25f, 1}, {0.75f, 0.48f, 0.05f, 1}};
}  // namespace

void ConsoleToast::Show(std::string message, Type type) {
  waiting_.emplace_back(std::move(message), type);
  if (!toastMessage->node().activeSelf()) ShowNext();
}

void ConsoleToast::ShowNext() {
  if (waiting_.empty()) return;
  const auto [message, type] = std::move(waiting_.front());
  waiting_.pop_front();
  toastMessage->messageText->color = colors[static_cast<size_t>(type)];
  toastMessage->Show(message);
}

}  // namespace ZelqPlugin::DevConsole
