#include "gallery/WidgetDemos.h"

#include <algorithm>
#include <array>

#include "base/Format.h"
#include "base/Text.h"
#include "engine/Resources.h"
#include "engine/input/Input.h"
#include "engine/ui/Image.h"

namespace ZelqPlugin::AnimTween::Demo {

static const ComponentType<DemoTest> type;

void DemoTest::OnStart() {
  for (int i = 0; i < 4; ++i) handler->AddRuntimeSequence(AddText(*content, Format("TESTING_{0}", i)));
  AnimationSequence& last = AddText(*content->parent(), "Moved in");
  last.index = 1;
  handler->AddRuntimeSequence(last);
  handler->SkipAnimation();
  AnimationSequenceHandler::OnCompleteAllSequence.Add(*this, [this] { state->SetText("Complete"); });
}

AnimationSequence& DemoTest::AddText(Node& parent, const std::string& name) {
  Node& copy = textPrefab->node().Clone(parent);
  copy.SetName(name);
  copy.SetActive(true);
  copy.GetBelow<Text>()->SetText(name);
  return *copy.Get<AnimationSequence>();
}

void DemoTest::Play() {
  state->SetText("Playing");
  handler->KillSequenceTween();
  handler->InitSequenceObject();
  handler->StartTween();
}

void DemoTest::OnFrame() {
  if (Input::KeyWentDown("R")) handler->InitSequenceObject();
  if (Input::KeyWentDown("A")) handler->StartTween();
}

}  // namespace ZelqPlugin::AnimTween::Demo

namespace ZelqControls::Extensions {

static const ComponentType<InfiniteScrollDemoManager> type;

void InfiniteScrollDemoManager::OnCreate() {
  carousel->PagingButtonPrefab = pageButtonPrefab.get();
  carousel->OnPageChanged.Add(*this, &InfiniteScrollDemoManager::ShowState);
  AddPages();
}

Node* InfiniteScrollDemoManager::NewPage() {
  constexpr std::array posters{"superstar-studio", "special-challenge", "voting", "multiplayer"};
  Node& page = pagePrefab->Clone(node());
  page.GetBelow<Image>(true)->SetPicture(
      Resources::Sprite(Format("posters/{0}", posters[static_cast<size_t>(made_) % posters.size()])));
  page.SetName(Format("Page {0}", made_++));
  page.GetBelow<Text>(true)->SetText(page.name());
  return &page;
}

void InfiniteScrollDemoManager::AddPage() {
  carousel->AddPage(*NewPage());
  ShowState(carousel->CurrentPage());
}

void InfiniteScrollDemoManager::AddPages() {
  carousel->AddPages({NewPage(), NewPage(), NewPage()});
  carousel->Show();
  ShowState(carousel->CurrentPage());
}

void InfiniteScrollDemoManager::RemovePage() {
  if (Node* removed = carousel->RemovePage(carousel->CurrentPage())) removed->Destroy();
  ShowState(carousel->CurrentPage());
}

void InfiniteScrollDemoManager::JumpToPage() {
  if (const auto page = ParseWhole(jumpToPageInput->text))
    carousel->JumpToPage(static_cast<int>(std::clamp<int64_t>(*page, 0, carousel->TotalPages())));
}

void InfiniteScrollDemoManager::ShowState(int page) {
  state->SetText(Format("At {0}; {1} pages", page, carousel->TotalPages()));
}

}  // namespace ZelqControls::Extensions
