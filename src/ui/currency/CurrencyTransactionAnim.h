#pragma once

#include "engine/Tween.h"
#include "engine/ui/Text.h"
#include "ui/currency/CurrencyFlight.h"

// Shows money flying to the headers, which count up as it arrives. It never changes a balance.
class CurrencyTransactionAnim final : public CurrencyFlight {
 public:
  // Light, a splash and the headers' flash.
  bool playEffect = true;
  // Any icon may fly in the place of these.
  Maybe<Node> m_coinPrefab, m_diamondPrefab, m_ticketPrefab;
  FIELDS(playEffect, m_coinPrefab, m_diamondPrefab, m_ticketPrefab)

  // `onEnd` gets false for each icon that arrives, and true at the end.
  void StartAnimation(MyGame::CurrencyType currencyType, int totalCurrency, Node* startPoint = nullptr,
                      Node* endPoint = nullptr, std::function<void(bool)> onEnd = {});
  // For a flight that begins only in a moment: headers don't show yet what was credited in this frame.
  void HoldBack(MyGame::CurrencyType currencyType, int totalCurrency);
  void Cut() override;

 protected:
  Node* TemplateFor(MyGame::CurrencyType type) const override;
  float FadeSeconds() const override { return 0.6f; }
  void OnDisable() override;
};

// An icon that flies; also on its own.
class CurrecnyAnimObject final : public Component {
 public:
  using Callback = std::function<void(CurrecnyAnimObject&)>;

  Vec3 m_scaleEndValue{1, 1, 1};
  Ease m_easeType = Ease::OutQuad;
  FIELDS(m_scaleEndValue, m_easeType)

  void StartAnim(Vec3 start, Vec3 end, float speed, Callback callback);
  // Writes the new total when it is there.
  void StartAnimation(Vec3 start, Vec3 end, float speed, int value, int totalValue, Text& text,
                      Callback callback);
};
