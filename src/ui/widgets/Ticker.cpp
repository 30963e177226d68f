#include "ui/widgets/Ticker.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

namespace {
const ComponentType<Ticker> type;
const ComponentType<TickerItem> itemType;
}  // namespace

void TickerItem::Write(const std::string& key, float tickerWidth, float widest) {
  tickerWidth_ = tickerWidth;
  messageText->SetText(TextLocalization::Get(key));
  node().SetSize({std::min(std::ceil(messageText->PreferredSize().x), widest), node().size().y});
  node().SetActive(true);
}

void TickerItem::Initialize(float width, float duration, const std::string& key, Ease easeType) {
  Write(key, width, std::numeric_limits<float>::max());
  SetX(0);
  pass_ = MoveX(node(), EndPosition(), duration, easeType).OnEnd([this] { node().SetActive(false); });
}

void TickerItem::Initialize(float width, const std::string& key) {
  Write(key, width, width);
  SetX(EndPosition() / 2);
}

void TickerItem::Reset() {
  pass_.Stop();
  node().SetActive(false);
  SetX(0);
}

void Ticker::OnEnable() {
  if (autoStart) Initialize();
}

void Ticker::Initialize() {
  if (!useAnimation) ResetTicker();
  started_ = true;
}

void Ticker::ResetTicker() {
  for (const Ref<TickerItem>& item : items_) {
    if (item) item->Reset();
  }
  currentItem_ = nullptr;
  started_ = false;
}

void Ticker::OnLateFrame() {
  // A layout may give the ticker its width only after it has started.
  if (currentItem_ && width_ != node().size().x) {
    ResetTicker();
    Initialize();
  }
  if (!started_ || fillerItems.empty()) return;
  if (!currentItem_) return AddMessage(fillerItems.front());
  if (useAnimation && currentItem_->GetXPosition() <= currentItem_->EndPosition() / reachPointOffset)
    AddMessage(Random::OneOf(fillerItems));
}

TickerItem& Ticker::IdleItem() {
  for (const Ref<TickerItem>& item : items_) {
    if (!item->node().activeSelf()) return *item;
  }
  return *items_.emplace_back(tickerItemPrefab->node().Clone(node()).Get<TickerItem>());
}

void Ticker::AddMessage(const std::string& key) {
  width_ = node().size().x;
  currentItem_ = IdleItem();
  if (useAnimation)
    currentItem_->Initialize(width_, itemDuration, key, moveEaseType);
  else
    currentItem_->Initialize(width_, key);
}
