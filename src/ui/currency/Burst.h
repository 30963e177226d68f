#pragma once

#include <vector>

#include "engine/ui/Image.h"

// Icons that spring out of one place to all sides, and the light that they come out of. Both lie below the
// node that is given as their home.
class Burst {
 public:
  void MakeLight(Node& home);
  void ShowLight(Vec3 from);

  // An idle icon, or a new copy of the template: shown at that place, small and in front. It is idle again
  // once it is hidden.
  Image& TakeIcon(const Node& iconTemplate, Node& home, Vec3 from);
  void HideIcons();

  // Where the next of so many icons springs to: each direction once, in any order, and at least half as far
  // as `most` units.
  Vec3 NextPoint(const Node& home, Vec3 from, int count, float most);

 private:
  std::vector<Ref<Image>> icons_;
  std::vector<int> AnglesIndex_;
  Ref<Node> light_;
};
