#pragma once

#include <string_view>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

// What the player has of each currency, at the top of a screen. A tap on one opens the store.
class HeaderCoinHandler final : public Component {
 public:
  Maybe<Text> m_coinValueText, m_diamondValueText, m_ticketValueText;
  Maybe<Button> m_storeButtonCoin, m_storeButtonDiamond, m_storeButtonTicket;
  Maybe<Node> m_plusObjectCoin, m_plusObjectDiamond, m_plusObjectTicket;
  // Flash when money arrives, and are where it flies to.
  Maybe<Node> m_coinsEffect, m_dimondsEffect, m_TicketsEffect;
  // Only there while the game has diamonds.
  Maybe<Node> m_diamondPanel;
  // For screens that the store would get in the way of.
  bool disableButton = false;
  FIELDS(m_coinValueText, m_diamondValueText, m_ticketValueText, m_storeButtonCoin, m_storeButtonDiamond,
         m_storeButtonTicket, m_plusObjectCoin, m_plusObjectDiamond, m_plusObjectTicket, m_coinsEffect,
         m_dimondsEffect, m_TicketsEffect, m_diamondPanel, disableButton, OnClickCoinButton,
         OnClickDiamondButton, OnClickTicketButton)

  Text* CoinValueText() const { return m_coinValueText.get(); }
  Text* DiamondValueText() const { return m_diamondValueText.get(); }
  Text* TicketValueText() const { return m_ticketValueText.get(); }
  Node* CoinEffectPoint() const { return m_coinsEffect.get(); }
  Node* DiamondEffectPoint() const { return m_dimondsEffect.get(); }
  Node* TicketEffectPoint() const { return m_TicketsEffect.get(); }

  // ---- All headers there are
  // After balances changed without the player state's properties, as when progress is restored.
  static void OnCoinValueChanged(int value);
  static void OnDiamondValueChanged(int value);
  static void OnTicketValueChanged(int value);
  // Something of that currency has arrived: its button gives a little jump.
  static void Highlight(MyGame::CurrencyType type);
  // The last of it is on its way: after so many seconds the sound, and the flash.
  static void PlayBlastAnim(MyGame::CurrencyType type, float duration, float timeForBlast);

  // Once disabled they stay so; what `false` brings back are the plus signs.
  void DisableButtons(bool disable);
  void SetActivePanel(MyGame::CurrencyType type, bool active);
  // Remembers from which screen the store is opened.
  static void InitStoreAccessedFrom();

  void OnClickCoinButton();
  void OnClickDiamondButton();
  void OnClickTicketButton();

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  // What one currency has in this header.
  struct Group {
    Text* text;
    Button* button;
    Node *plus, *effect;
  };
  Group GroupOf(MyGame::CurrencyType type) const;
  void ShowBalance(MyGame::CurrencyType type);
  void Pulse(MyGame::CurrencyType type);
  void Blast(MyGame::CurrencyType type, float duration, float timeForBlast);
  Routine Flash(Ref<Node> effect, float delay);
  static void OpenStore(MyGame::CurrencyType type, bool isFirstTap);
};
