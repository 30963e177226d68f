#pragma once

#include "engine/ui/SnappingPages.h"

namespace ZelqControls::Extensions {

// Makes the button that it is on turn to one page: a dot below a carousel.
class Pagination final : public Component {
 public:
  Maybe<SnappingPages> scrollSnap;
  int Page = 0;
  // Shown while its page is.
  Maybe<Node> onMark;
  FIELDS(scrollSnap, Page, onMark)

  // Leaves as many dots in the strip as there are pages; those that are missing are copies of the template.
  static void Fill(Node& strip, const Node& dotTemplate, SnappingPages& pages);

 protected:
  void OnCreate() override;
  void OnLateFrame() override;
};

}  // namespace ZelqControls::Extensions
