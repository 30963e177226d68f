/*
 * Shows a notice with a short pop and, when staysSeconds is above zero, hides it after that time.
 */
#include "wardrobe/screens/TrayNotice.h"

#include "engine/ComponentKind.h"
#include "engine/Tween.h"

static const ComponentType<TrayNotice> type;

void TrayNotice::Show(std::string_view textKey) {
  // A notice that is already up keeps its text and its time.
  if (node().activeSelf()) return;
  m_infoText->key = textKey;
  node().SetActive(true);
  if (running()) Start(Present());
}

Routine TrayNotice::Present() {
  node().SetScale(0.8f);
  Scale(node(), 1, 0.25f, Ease::OutBack);
  if (staysSeconds <= 0) co_return;
  co_await Seconds(staysSeconds);
  Hide();
}

void TrayNotice::OnClosePopupButton() {
  Hide();
  closed.Raise();
}
