#include "ui/pages/Pagination.h"

#include "engine/ui/Button.h"

namespace ZelqControls::Extensions {

static const ComponentType<Pagination> type;

void Pagination::Fill(Node& strip, const Node& dotTemplate, SnappingPages& pages) {
  const auto count = static_cast<size_t>(pages.PageCount());
  while (Node* spare = strip.child(count)) spare->DestroyNow();
  for (size_t i = 0; i < count; ++i) {
    Node& dot = strip.child(i) ? *strip.child(i) : dotTemplate.Clone(strip);
    auto& pagination = dot.GetOrAdd<Pagination>();
    pagination.scrollSnap = pages;
    pagination.Page = static_cast<int>(i);
    dot.SetName("dot" + std::to_string(i + 1));
    dot.SetActive(true);
  }
}

void Pagination::OnCreate() {
  Button* button = Get<Button>();
  if (!button) return;
  button->tap.Add(*this, [this] {
    if (scrollSnap) scrollSnap->GoToPage(Page);
  });
}

void Pagination::OnLateFrame() {
  if (onMark) onMark->SetActive(scrollSnap && scrollSnap->NearestPage() == Page);
}

}  // namespace ZelqControls::Extensions
