#include "home/screens/StarRater.h"

#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/ui/Button.h"
#include "ui/sound/SoundManager.h"

static const ComponentType<StarRater> type;

void StarRater::OnCreate() {
  int rating = 0;
  for (const Ref<Node>& star : selectedGraphic)
    star->GetAbove<Button>()->tap.Add(*this, [this, its = ++rating] { OnStarSelection(its); });
}

void StarRater::OnStarSelection(int rating) {
  if (!filling_.ended()) return;
  rating_ = rating;
  SoundManager::PlayOneShot("sounds/star_1");
  filling_ = Start(SetRating(rating));
  OnSelected.Raise();
}

Routine StarRater::SetRating(int rating) {
  const auto filled = static_cast<size_t>(rating);
  for (size_t i = 0; i < filled; ++i) {
    Node& star = *selectedGraphic[i];
    if (star.activeSelf()) continue;
    star.SetActive(true);
    star.SetScale(0.0f);
    Scale(star, 1, m_DelayForStars, Ease::OutBack);
    if (m_DelayForStars > 0) co_await Seconds(m_DelayForStars);
  }
  for (size_t i = selectedGraphic.size(); i-- > filled;) {
    Node& star = *selectedGraphic[i];
    Tweens::StopOf(star);
    if (star.activeSelf() && m_DelayForStars > 0) co_await Scale(star, 0, m_DelayForStars);
    star.SetActive(false);
  }
}
