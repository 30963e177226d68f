#pragma once

#include <string>

#include "engine/References.h"

// Covers a price while the phone's store takes its time, also for a tap at an earlier opening.
class PurchaseWait final : public Component {
 public:
  Ref<Node> waiting;
  FIELDS(waiting)

  std::string sku;

 protected:
  void OnFrame() override;
};
