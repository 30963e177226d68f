#include "styling/screens/CanvasOptions.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "styling/CanvasIconSO.h"

namespace {

const ComponentType<MandatoryMarks> marksType;
const ComponentType<CanvasOptions> type;

}  // namespace

void MandatoryMarks::Show(bool isMandatory, bool isDressed, bool warns) {
  m_glowImage->SetActive(isMandatory);
  Pop(*manItemSelected, isDressed, 0.2f);
  Pop(*manItemNotSelected, isMandatory && !isDressed && warns, 0.2f);
}

void CanvasOptions::InitObject(MyGame::Category category) {
  myCat = category;
  node().SetName("tab" + std::string(NameOf(category)));
  icon->SetPicture(CanvasIconSO::OfTheGame().GetIcon(category));
}

void CanvasOptions::setSelected(bool selected) { Pop(*selectedSprite, selected, 0.8f); }
