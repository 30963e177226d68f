#pragma once

#include <string>
#include <vector>

#include "engine/References.h"

// Takes a mode's card on the home screen to its place in the order that the makers set.
class MenuPosition final : public Component {
 public:
  std::string menuName;  // as the order names it: "SP"
  // The card holds others, which the order lists by both names: "FR_MINI".
  bool containChildMenu = false;
  FIELDS(menuName, containChildMenu)

  void SetSibling();
  void SetChildSibling(const std::vector<std::string>& childMenuNames);
  // Nothing happens for a node that has no place of its own.
  static void TryGetComponent(const Node* entry);
};
