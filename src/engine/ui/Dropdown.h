#pragma once

#include <string>
#include <vector>

#include "engine/ui/Selectable.h"
#include "engine/ui/Text.h"

class Toggle;

// One choice of a list that opens under it.
class Dropdown : public Selectable {
 public:
  std::vector<std::string> options;
  int value = 0;
  Maybe<Text> caption;
  Ref<Node> list;
  // The list is as high as its options, but no higher than this; then its scroll view scrolls.
  float highest = 700;
  // One option within the list, with a text below it. It is copied for each, and on for the chosen one.
  Ref<Toggle> item;
  Event<int> changed;
  FIELDS(options, value, caption, list, highest, item, changed)

  // Keeps the value among the options, and tells when it has changed.
  void SetValue(int newValue);
  void SetValueQuietly(int newValue);
  void SetOptions(std::vector<std::string> newOptions);
  void AddOption(std::string option);

  void Open();
  void Close();
  bool isOpen() const { return static_cast<bool>(curtain_); }

 protected:
  void OnCreate() override;
  void OnDisable() override { Close(); }
  void OnFieldsSet() override { SetValueQuietly(value); }
  void Tapped(const Finger&) override { Open(); }

 private:
  void ShowValue();
  void AddItem(int number);
  void FitList();
  void TurnToWhereThereIsRoom();

  // Lies behind the open list, over all else: a tap beside the list closes it.
  Ref<Node> curtain_;
  std::vector<Ref<Node>> items_;
};
