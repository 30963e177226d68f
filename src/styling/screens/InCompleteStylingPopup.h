#pragma once

#include <span>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "ui/popups/ScreenPopup.h"

class EventInfo;

// Tells a player who wants to hand her look in which mandatory categories are still empty, and sends her
// back.
class InCompleteStylingPopup final : public Component {
 public:
  Ref<ScreenPopup> popup;
  Ref<Node> m_gridLayoutGroup;
  FIELDS(popup, m_gridLayoutGroup, OnClickOkayButton)

  // Shows it, unless it is shown.
  void InitItems(std::span<const MyGame::Category> itemCategory, const EventInfo& eventInfo);
  void HidePanel() { popup->Hide(); }
  void OnClickOkayButton();
};
