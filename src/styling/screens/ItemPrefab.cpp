#include "styling/screens/ItemPrefab.h"

#include "engine/ComponentKind.h"
#include "levels/EventInfo.h"
#include "styling/screens/InGameScript.h"

static const ComponentType<ItemPrefab> type;

void ItemPrefab::SetItemPrefab(SpritePointer itemIconSprite, bool isTick) {
  m_itemIcon->SetPicture(std::move(itemIconSprite));
  ShowOnly(isTick ? *m_tickIcon : *m_blipIcon);
}

void ItemPrefab::SetItemPrefab(SpritePointer itemIconSprite, MyGame::Category category) {
  m_category = category;
  m_itemIcon->SetPicture(std::move(itemIconSprite));
  ShowOnly(*m_grayTickIcon);
}

void ItemPrefab::UpdateIconStatus() {
  if (InGameScript::myEvent().getDressIndex(m_category) > 0) return ShowOnly(*m_tickIcon);
  ShowOnly(InGameScript::mandatoryState > 0 ? *m_blipIcon : *m_grayTickIcon);
}

void ItemPrefab::ShowOnly(const Node& mark) {
  for (Node* each : {m_blipIcon.get(), m_tickIcon.get(), m_grayTickIcon.get()})
    each->SetActive(each == &mark);
}
