#pragma once

#include <string>
#include <vector>

#include "base/Event.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/Text.h"

// One choice of a list that opens under it.
class Dropdown : public Selectable {
 public:
  std::vector<std::string> options;
  int value = 0;
  Ref<Text> caption;
  // Hidden; holds one option, which is copied for each of them.
  Ref<Node> list, item;
  FIELDS(options, value, caption, list, item)
  Event<int> changed;

  void SetValue(int newValue);
  void SetValueQuietly(int newValue);
  void SetOptions(std::vector<std::string> newOptions);
  void AddOption(std::string option);

  void Open();
  void Close();

  void OnTap(const Finger&) override;
};
