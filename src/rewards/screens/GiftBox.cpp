#include "rewards/screens/GiftBox.h"

#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "engine/ui/Decoration.h"
#include "rewards/screens/RewardCurrencyPrefabHandler.h"
#include "ui/sound/SoundManager.h"

static const ComponentType<GiftBox> type;

void GiftBox::Wrap(std::string newPaper) {
  paper = std::move(newPaper);
  box->SetPicture(Resources::Sprite("ui/Gift_" + paper + "Shine"));
  opened_ = Resources::Sprite("ui/Gift_" + paper + "Open");  // now, so that it is there when the box bursts
  burst->SetActive(false);
  Still();
  SetRattling(true);
}

void GiftBox::SetRattling(bool rattles) {
  if (rattles != rattling_.ended()) return;
  rattling_.Stop();
  Still();
  if (rattles && running()) rattling_ = Start(Rattle());
}

void GiftBox::Still() {
  Tweens::StopOf(box->node());
  box->node().SetAngles({0, 0, 0});
  box->node().SetScale(1);
}

Routine GiftBox::Rattle() {
  for (;;) {
    co_await Seconds(Random::Between(1.f, 1.5f));
    if (!Decoration::Rests(node())) co_await PunchRotation(box->node(), {0, 0, 9}, 0.7f, 9);
  }
}

Routine GiftBox::Open(std::vector<Zelq::RewardType> content) {
  constexpr float shaking = 0.5f;
  SetRattling(false);
  burst->SetActive(false);
  SoundManager::PlayOneShot("sounds/gift");
  ShakeRotation(box->node(), 14, shaking, 24, false);
  co_await Scale(box->node(), {1.14f, 0.86f, 1}, shaking, Ease::InQuad);

  Still();
  box->SetPicture(opened_);
  PunchScale(box->node(), {-0.12f, 0.3f, 0}, 0.5f, 5);
  for (const auto currency : rewardCurrencies) {
    ByCurrency(currency, coinShowerEffects, diamondShowerEffects, ticketShowerEffects)
        ->SetActive(Zelq::TotalOf(content, currency) > 0);
  }
  burst->SetActive(true);
}
