#include "ui/currency/ItemCollector.h"

#include "base/Random.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"

static const ComponentType<ItemCollector> type;

void ItemCollector::Collect(Vec3 startPosition, Vec3 endPosition, std::function<void()> completionCallback) {
  burst_.ShowLight(startPosition);
  startPosition_ = startPosition;
  endPosition_ = endPosition;
  if (completionCallback) OnCollectionCompleted_ = std::move(completionCallback);
  Collect();
}

Routine ItemCollector::Fly(Vec3 from, Vec3 to) {
  Tween last;
  for (int batch = 0; static_cast<float>(batch) < duration; ++batch) {
    const int count = spawnRateMax > spawnRate ? Random::Below(spawnRate, spawnRateMax) : spawnRate;
    for (int i = 0; i < count; ++i) {
      co_await RealSeconds(duration / (static_cast<float>(count) * 2.5f));
      last = Launch(from, to, count);
    }
  }
  co_await last;
  // A copy, for it may well begin the next collection.
  if (const std::function<void()> completed = OnCollectionCompleted_) completed();
}

Tween ItemCollector::Launch(Vec3 from, Vec3 to, int batchSize) {
  Image& icon = burst_.TakeIcon(*itemPrefab, node(), from);
  Node& place = icon.node();
  const float out = 1 / burstSpeed;
  Sequence path(*this);
  path.Append(MoveWorld(place, burst_.NextPoint(node(), from, batchSize, burstDistance), out))
      .Join(Scale(place, 1, out))
      .Insert(2 * out, MoveWorld(place, to, 1 / speed))
      .Insert(2 * out, Fade(icon, 0, duration));
  return path.InRealTime().OnEnd([&place] { place.SetActive(false); });
}
