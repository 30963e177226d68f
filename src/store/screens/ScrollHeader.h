#pragma once

#include <string_view>

#include "engine/ui/Text.h"
#include "store/screens/StoreSlot.h"

// The heading of a section, underlined, between two lines.
class ScrollHeader final : public Component {
 public:
  Ref<Text> m_headerText;
  StoreSlot::Type m_headerType = StoreSlot::Type::NONE;
  std::string m_localisationKey;
  Ref<Node> seperatorLeft, seperatorRight;
  FIELDS(m_headerText, m_headerType, m_localisationKey, seperatorLeft, seperatorRight)

  void UpdateHeader(std::string_view text) { m_headerText->SetText(text); }
  void SetActiveSeperatorLine(bool active);

 protected:
  void OnEnable() override;
};
