#include "ui/pages/InfiniteCarousel.h"

#include "ui/pages/Pagination.h"
#include "ui/widgets/UITransition.h"

namespace ZelqControls {

static const ComponentType<InfiniteCarousel> type;

void InfiniteCarousel::InitComponent() {
  if (std::exchange(isComponentInit_, true)) return;
  scrollSnap->changeStarted.Add(*this, [this] { OnPageChangeStart.Raise(); });
  scrollSnap->changeEnded.Add(*this, [this](int page) { OnPageChangeEnd.Raise(page); });
  scrollSnap->pageChanged.Add(*this, [this](int page) { OnPageChanged.Raise(page); });
  ShowDots();
}

void InfiniteCarousel::Show(const std::function<void()>& onShown) {
  if (auto* transition = Get<Utilities::UITransition>()) transition->Show(false, onShown);
}

void InfiniteCarousel::Hide(const std::function<void()>& onHidden) {
  if (auto* transition = Get<Utilities::UITransition>()) transition->Hide(false, onHidden);
}

void InfiniteCarousel::AddPages(const std::vector<Node*>& pages) {
  InitComponent();
  for (Node* page : pages) scrollSnap->AddPage(*page);
  ShowDots();
}

Node* InfiniteCarousel::RemovePage(int index) {
  Node* removed = scrollSnap->RemovePage(index);
  ShowDots();
  return removed;
}

Node* InfiniteCarousel::RemovePage(std::string_view objectName) {
  const Node* page = scrollSnap->content->Find(objectName);
  return page ? RemovePage(static_cast<int>(page->SiblingIndex())) : nullptr;
}

std::vector<Node*> InfiniteCarousel::RemoveAllPages() {
  std::vector<Node*> removed = scrollSnap->RemoveAllPages();
  ShowDots();
  return removed;
}

void InfiniteCarousel::ShowDots() {
  if (pagination && PagingButtonPrefab)
    Extensions::Pagination::Fill(*pagination, *PagingButtonPrefab, *scrollSnap);
}

}  // namespace ZelqControls
