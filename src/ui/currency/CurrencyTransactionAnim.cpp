#include "ui/currency/CurrencyTransactionAnim.h"

#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "ui/currency/FlyingMoney.h"
#include "ui/currency/HeaderCoinHandler.h"

using MyGame::CurrencyType;

namespace {
const ComponentType<CurrencyTransactionAnim, CurrencyFlight> type;
const ComponentType<CurrecnyAnimObject> iconType;
}  // namespace

void CurrencyTransactionAnim::StartAnimation(CurrencyType currencyType, int totalCurrency, Node* startPoint,
                                             Node* endPoint, std::function<void(bool)> onEnd) {
  HoldBack(currencyType, totalCurrency);
  Flight flight{.type = currencyType, .lights = playEffect, .flashes = playEffect};
  flight.arrived = [this, currencyType, onEnd] {
    FlyingMoney::Arrive(*this, 1.f / spawnRateMax);
    if (onEnd) onEnd(false);
    HeaderCoinHandler::Highlight(currencyType);
  };
  flight.ended = [this, onEnd] {
    FlyingMoney::Land(*this);
    if (onEnd) onEnd(true);
  };
  Launch(std::move(flight), startPoint, endPoint);
}

void CurrencyTransactionAnim::HoldBack(CurrencyType currencyType, int totalCurrency) {
  FlyingMoney::SetOut(currencyType, totalCurrency, *this);
}

void CurrencyTransactionAnim::Cut() {
  CurrencyFlight::Cut();
  FlyingMoney::Land(*this);
}

void CurrencyTransactionAnim::OnDisable() { FlyingMoney::Land(*this); }

Node* CurrencyTransactionAnim::TemplateFor(CurrencyType currency) const {
  if (currency == CurrencyType::Diamond) return m_diamondPrefab.get();
  return currency == CurrencyType::Ticket ? m_ticketPrefab.get() : m_coinPrefab.get();
}

void CurrecnyAnimObject::StartAnim(Vec3 start, Vec3 end, float speed, Callback callback) {
  node().SetPosition(start);
  node().SetActive(true);
  Scale(node(), m_scaleEndValue, speed);
  MoveWorld(node(), end, speed, m_easeType).OnEnd([this, callback = std::move(callback)] {
    if (callback) callback(*this);
  });
}

void CurrecnyAnimObject::StartAnimation(Vec3 start, Vec3 end, float speed, int value, int totalValue,
                                        Text& text, Callback callback) {
  StartAnim(
      start, end, speed,
      [sum = totalValue + value, box = Ref(text), callback = std::move(callback)](CurrecnyAnimObject& icon) {
        if (box) box->SetText(ToText(sum));
        if (callback) callback(icon);
      });
}
