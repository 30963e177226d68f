#include "minigames/screens/DontGiveUpGenericPopup.h"

#include <string>
#include <utility>

#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "ui/popups/ScreenPopup.h"

static const ComponentType<DontGiveUpGenericPopup> type;

DontGiveUpGenericPopup& DontGiveUpGenericPopup::ShowPopup(std::function<void()> yes, std::function<void()> no,
                                                          Node& parent, std::string_view variant) {
  Node& made = Resources::Instantiate("DontGiveUpGenericPopup" + std::string(variant), parent);
  auto& prompt = *made.Get<DontGiveUpGenericPopup>();
  prompt.OnClickYesEvent = std::move(yes);
  prompt.OnClickNoEvent = std::move(no);
  made.Get<ScreenPopup>()->Show();
  return prompt;
}

// A copy, as the action may remove the prompt.
void DontGiveUpGenericPopup::Answer(std::function<void()> action) {
  if (action) action();
}

void DontGiveUpGenericPopup::Remove() {
  isRemoved_ = true;
  OnClickYesEvent = OnClickNoEvent = {};
  Get<ScreenPopup>()->Hide();
}

void DontGiveUpGenericPopup::OnDisable() {
  if (isRemoved_) node().Destroy();
}
