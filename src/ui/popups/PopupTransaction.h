#pragma once

#include <functional>
#include <vector>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/ui/Image.h"

// Gives a popup life: it pops open when it appears and shrinks away when it is closed, fading if its panel is
// a CanvasGroup. What a finished close means, is its owner's business. Real time, so that popups open over a
// game that stands still. No tap and no back key counts while it moves.
class PopupTransaction final : public Component {
 public:
  // Only Scale moves anything; the others are done at once.
  enum class TransactionType { None, Scale, Alpha };

  TransactionType m_transactionType = TransactionType::Scale;
  Maybe<Node> m_mainPanel;  // none: its own node
  bool m_startOnEnable = true;
  // The panel also slides in from, and out to, a far point.
  bool m_canMove = false, useLocalMove = true;
  Vec3 movePos;
  Ease scaleEase = Ease::OutBack, moveEase = Ease::Linear;
  float m_effectDuration = 0.3f;
  float waitTime = 0.05f;  // after it has shrunk
  float wait1 = 0;         // before it slides out
  FIELDS(m_transactionType, m_mainPanel, m_startOnEnable, m_canMove, useLocalMove, movePos, scaleEase,
         moveEase, m_effectDuration, waitTime, wait1)

  // Called once, with whether it is open now. A request is ignored while one is under way.
  using Callback = std::function<void(bool)>;
  void EnablePanel(Callback callback);
  void DisablePanel(Callback callback, std::vector<Ref<Image>> fadeImage = {});
  void StartTransaction();
  bool isScaling() const { return m_isScaling_; }

  void SetMovePosition(Vec3 targetPos) { movePos = targetPos; }
  void InitForMoveTrans(bool active) { m_canMove = active; }

  // For every popup of the game, after its own callback.
  static Event<bool> OnTransactionCompleteEvent;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  Node& panel() const { return m_mainPanel ? *m_mainPanel : node(); }
  Routine Open();
  Routine Close(std::vector<Ref<Image>> fadeImage);
  double EndOfMotion() const;
  void SetScaling(bool isScaling);
  Tween Slide(Vec3 from, Vec3 to);
  void Complete(bool isOpen);

  Vec3 originalPos_;
  Callback m_callback_;
  bool m_isScaling_ = false;
};
