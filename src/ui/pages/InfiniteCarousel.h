#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "engine/ui/SnappingPages.h"

namespace ZelqControls {

// Pages that go round and round, with a dot for each, and that come and go while the player looks. It shows
// and hides through the UITransition beside it.
class InfiniteCarousel final : public Component {
 public:
  Ref<SnappingPages> scrollSnap;
  // The template of a dot, and where the dots go.
  Maybe<Node> PagingButtonPrefab, pagination;
  FIELDS(scrollSnap, PagingButtonPrefab, pagination, JumpToPage)

  Event<> OnPageChangeStart;
  Event<int> OnPageChangeEnd, OnPageChanged;

  // For whoever uses it before its first frame.
  void InitComponent();

  // At once.
  void Show(const std::function<void()>& onShown = {});
  void Hide(const std::function<void()>& onHidden = {});

  void AddPage(Node& page) { AddPages({&page}); }
  void AddPages(const std::vector<Node*>& pages);
  // What is removed is hidden, and the caller's to destroy or to add again. Null: no such page.
  Node* RemovePage(int index);
  Node* RemovePage(std::string_view objectName);
  std::vector<Node*> RemoveAllPages();

  void JumpToPage(int page) { scrollSnap->GoToPage(page); }
  int CurrentPage() const { return scrollSnap->CurrentPage(); }
  int TotalPages() const { return scrollSnap->PageCount(); }

 protected:
  void OnStart() override { InitComponent(); }

 private:
  void ShowDots();

  bool isComponentInit_ = false;
};

}  // namespace ZelqControls
