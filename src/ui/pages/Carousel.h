#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/SnappingPages.h"

namespace ZelqControls {

// Pages with a first and a last one, dots below them and a button to each side. It stands still until its
// first `Refresh`.
class Carousel final : public SnappingPages {
 public:
  // The strip of dots, their parent within it, and the template of one.
  Maybe<Node> pagination, pages, pagePrefab;
  bool showPagination = true;
  SpritePointer unselectedPage, selectedPage;
  int startPage = 0;
  Maybe<Button> prevButton, nextButton;
  FIELDS(pagination, pages, pagePrefab, showPagination, unselectedPage, selectedPage, startPage, prevButton,
         nextButton, Refresh)

  Carousel() { wraps = draggable = false; }

  // A copy of the template as the last page; `Refresh` follows.
  Node& AddContent(const Node& pageTemplate);
  // Refreshes by itself.
  std::vector<Node*> AddContents(const std::vector<const Node*>& pageTemplates);
  void Refresh();

  void EnableScroll() { draggable = true; }
  void DisableScroll() { draggable = false; }

 private:
  void Init();
  void SetPageSelection(int page);

  bool hasInit_ = false;
};

}  // namespace ZelqControls
