#include "ui/popups/ModalPopUp.h"

#include "analytics/catalogue/StartEvents.h"
#include "engine/ComponentKind.h"

static const ComponentType<ModalPopUp> type;

void ModalPopUp::Show(std::string_view title, std::string_view message, std::string_view dismissButtonLabel) {
  modalBg->SetActive(true);
  popup->m_startOnEnable = false;  // it is opened below, with a callback
  popup->node().SetActive(true);
  titleText->SetText(title);
  messageText->SetText(message);
  dismissButtonText->SetText(dismissButtonLabel);
  ZelqFireBaseEvents::LogProgressRestore("shown");
  popup->EnablePanel([this](bool) {
    if (OnShown) OnShown();
  });
}

void ModalPopUp::Hide() {
  if (popup->isScaling() || !popup->running()) return;
  ZelqFireBaseEvents::LogProgressRestore("continue");
  popup->DisablePanel([this](bool) {
    modalBg->SetActive(false);
    popup->node().SetActive(false);
    if (OnHidden) OnHidden();
  });
}

void ModalPopUp::SetActiveProgressCheckMessage(bool active) {
  if (progressCheckMessage) progressCheckMessage->SetActive(active);
  modalBg->SetActive(true);
}
