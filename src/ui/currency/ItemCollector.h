#pragma once

#include <functional>

#include "engine/References.h"
#include "engine/Tween.h"
#include "ui/currency/Burst.h"

// Copies of any picture burst out of one place and fly to another, fading. Real time.
class ItemCollector final : public Component {
 public:
  Ref<Node> itemPrefab;
  // So many at a time; with a higher limit, any number below that.
  int spawnRate = 6, spawnRateMax = 6;
  // The burst and the flight each last one second divided by their speed.
  float burstSpeed = 8, speed = 8;
  float burstDistance = 110;
  // How long the items fade. For each second that this begins there is one batch.
  float duration = 0.5f;
  FIELDS(itemPrefab, spawnRate, spawnRateMax, burstSpeed, speed, burstDistance, duration)

  // Without a callback the last one is called again.
  void Collect(Vec3 startPosition, Vec3 endPosition, std::function<void()> completionCallback = {});
  // Between the same places as last time.
  void Collect() { Start(Fly(startPosition_, endPosition_)); }

 protected:
  void OnStart() override { burst_.MakeLight(node()); }

 private:
  Routine Fly(Vec3 from, Vec3 to);
  Tween Launch(Vec3 from, Vec3 to, int batchSize);

  Burst burst_;
  Vec3 startPosition_, endPosition_;
  std::function<void()> OnCollectionCompleted_;
};
