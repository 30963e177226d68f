#include "ui/pages/InfiniteScroll.h"

#include <cmath>

#include "engine/ui/Layout.h"

namespace ZelqControls::Extensions {

static const ComponentType<InfiniteScroll> type;

void InfiniteScroll::OnCreate() {
  if (!InitByUser) Init();
}

void InfiniteScroll::Init() {
  view_ = Get<ScrollView>();
  if (!view_) return;
  view_->edges = ScrollEdges::None;
  view_->changed.Clear();
  view_->changed.Add(*this, &InfiniteScroll::OnScroll);
}

void InfiniteScroll::SetNewItems(const std::vector<Node*>& items) {
  if (!view_ || !view_->content) return;
  Node& content = *view_->content;
  for (Node* item : items) item->SetParent(node(), Node::Keep::LocalPlace);
  while (Node* old = content.child(0)) old->DestroyNow();
  for (Node* item : items) item->SetParent(content, Node::Keep::LocalPlace);
  Reset();
  OnScroll({});
}

void InfiniteScroll::Reset() {
  if (std::exchange(frozen_, false)) SetLayoutsEnabled(true);
}

void InfiniteScroll::SetLayoutsEnabled(bool enabled) {
  if (auto* layout = view_->content->Get<Layout>()) layout->SetEnabled(enabled);
  if (auto* fitter = view_->content->Get<SizeFitter>()) fitter->SetEnabled(enabled);
}

void InfiniteScroll::Freeze() {
  Node& content = *view_->content;
  Layouts::Rebuild(content);
  const Vec2 step = content.child(1)->anchoredPosition() - content.child(0)->anchoredPosition();
  const auto count = static_cast<float>(content.children().size());
  length_ = Vec2{view_->horizontal ? std::abs(step.x) : 0, view_->vertical ? std::abs(step.y) : 0} * count;
  SetLayoutsEnabled(false);
  frozen_ = true;
}

float InfiniteScroll::Laps(float fromMiddle, float length) const {
  if (length <= 0) return 0;
  if (const float beyond = fromMiddle - length / 2 - threshold; beyond > 0)
    return -std::ceil(beyond / length);
  if (const float beyond = -fromMiddle - length / 2; beyond > 0) return std::ceil(beyond / length);
  return 0;
}

void InfiniteScroll::OnScroll(Vec2) {
  Node& content = *view_->content;
  if (content.children().size() < 2) return;
  if (!frozen_) Freeze();
  const Vec2 origin = Flat(content.localPosition()) - content.parent()->rect().center();
  for (const auto& item : content.children()) {
    const Vec2 middle = origin + Flat(item->localPosition()) + item->rect().center();
    const Vec2 laps{Laps(middle.x, length_.x), Laps(middle.y, length_.y)};
    if (laps != Vec2{}) item->SetAnchoredPosition(item->anchoredPosition() + laps * length_);
  }
}

}  // namespace ZelqControls::Extensions
