#include "ui/pages/Carousel.h"

#include "engine/ui/Image.h"
#include "ui/pages/Pagination.h"

namespace ZelqControls {

static const ComponentType<Carousel, SnappingPages> type;

Node& Carousel::AddContent(const Node& pageTemplate) {
  Node& page = pageTemplate.Clone(node());
  AddPage(page);
  return page;
}

std::vector<Node*> Carousel::AddContents(const std::vector<const Node*>& pageTemplates) {
  std::vector<Node*> added;
  for (const Node* each : pageTemplates) added.push_back(&AddContent(*each));
  Refresh();
  return added;
}

void Carousel::Refresh() {
  RestOn(hasInit_ ? CurrentPage() : startPage);
  if (!std::exchange(hasInit_, true)) Init();
  EnableScroll();
  if (pages && pagePrefab) Extensions::Pagination::Fill(*pages, *pagePrefab, *this);
  if (pagination) pagination->SetActive(showPagination && PageCount() > 0);
  SetPageSelection(CurrentPage());
}

void Carousel::Init() {
  nearestChanged.Add(*this, &Carousel::SetPageSelection);
  if (prevButton) prevButton->tap.Add(*this, &Carousel::PreviousScreen);
  if (nextButton) nextButton->tap.Add(*this, &Carousel::NextScreen);
}

void Carousel::SetPageSelection(int page) {
  if (prevButton) prevButton->node().SetActive(page > 0);
  if (nextButton) nextButton->node().SetActive(page < PageCount() - 1);
  if (!pages || !selectedPage || !unselectedPage) return;
  for (const auto& dot : pages->children()) {
    const bool isSelected = dot->SiblingIndex() == static_cast<size_t>(page);
    if (auto* image = dot->GetBelow<Image>(true))
      image->SetPicture(isSelected ? selectedPage : unselectedPage);
  }
}

}  // namespace ZelqControls
