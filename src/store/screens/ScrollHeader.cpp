#include "store/screens/ScrollHeader.h"

#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

namespace {
const ComponentType<ScrollHeader> type;
}

void ScrollHeader::OnEnable() {
  if (!m_localisationKey.empty()) TextLocalization::GetText(m_localisationKey, m_headerText.get());
}

void ScrollHeader::SetActiveSeperatorLine(bool active) {
  seperatorLeft->SetActive(active);
  seperatorRight->SetActive(active);
}
