/*
 * Opens a list of options by cloning a template item, and shuts it on a choice or a tap beside it.
 * Open() puts a curtain and the list on canvases of their own, fills and sizes the list, and only
 * then turns it and scrolls to the chosen entry. The reference to the curtain doubles as the open
 * state.
 */
#include "engine/ui/Dropdown.h"

#include <algorithm>

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/OnScreen.h"
#include "engine/ui/Screen.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Toggle.h"

namespace {

const ComponentType<Dropdown, Selectable> type;

constexpr int orderOfLists = 30000;  // over everything that a screen shows

}  // namespace

void Dropdown::OnCreate() {
  list->SetActive(false);
  item->node().SetActive(false);
  SetValueQuietly(value);
}

// ---- The choice

void Dropdown::SetValue(int newValue) {
  const int before = value;
  SetValueQuietly(newValue);
  if (value != before) changed.Raise(value);
}

void Dropdown::SetValueQuietly(int newValue) {
  // With three options 7 becomes 2. With none the upper bound is max(0, -1) = 0, so the value is 0
  // and the caption empty.
  value = std::clamp(newValue, 0, std::max(0, static_cast<int>(options.size()) - 1));
  ShowValue();
}

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
  options = std::move(newOptions);
  // An open list still shows copies made from the old options.
  Close();
  SetValueQuietly(value);
}

void Dropdown::AddOption(std::string option) {
  options.push_back(std::move(option));
  ShowValue();
}

void Dropdown::ShowValue() {
  const auto chosen = static_cast<size_t>(value);
  if (caption) caption->SetText(chosen < options.size() ? options[chosen] : "");
}

// ---- The list

void Dropdown::Open() {
  if (isOpen() || options.empty()) return;
  Node& curtain = node().AddChild("curtain");
  curtain_ = curtain;
  curtain.SetSize(Screen::Size() * 4);
  curtain.Add<LayoutElement>().ignored = true;
  curtain.Add<Canvas>().sortingOrder = orderOfLists;
  curtain.Add<Button>().tap.Add(*this, &Dropdown::Close);

  list->GetOrAdd<Canvas>().sortingOrder = orderOfLists + 1;
  list->SetActive(true);
  for (size_t i = 0; i < options.size(); ++i) AddItem(static_cast<int>(i));
  FitList();
  TurnToWhereThereIsRoom();
  const Ref<Node> chosen = items_[static_cast<size_t>(value)];
  if (auto* view = list->GetBelow<ScrollView>()) view->Show(*chosen);
}

void Dropdown::AddItem(int number) {
  Node& copy = item->node().Clone(*item->node().parent());
  items_.emplace_back(copy);
  copy.SetName("item" + std::to_string(number));
  if (auto* label = copy.GetBelow<Text>(true)) label->SetText(options[static_cast<size_t>(number)]);
  auto& toggle = *copy.Get<Toggle>();
  // Quietly, since marking the chosen entry is no choice by the player.
  toggle.SetOnQuietly(number == value);
  toggle.changed.Add(*this, [this, number](bool) {
    // Closing first lets the listeners of changed find the list already shut.
    Close();
    SetValue(number);
  });
  copy.SetActive(true);
}

void Dropdown::FitList() {
  Layouts::Rebuild(*list);
  const auto* view = list->GetBelow<ScrollView>();
  if (!view) return;
  // Content 900 high in a view of 200 lacks 700, so a list of 250 would need 950 and stops at
  // highest. A negative result shrinks the list.
  const float missing = view->content->size().y - view->node().size().y;
  const Vec2 size = list->size();
  list->SetSize({size.x, std::min(size.y + missing, highest)});
  Layouts::Rebuild(*list);
}

// A list that would hang out of the screen opens upwards.
void Dropdown::TurnToWhereThereIsRoom() {
  Vec3 listCorners[4], ownCorners[4];
  list->WorldCorners(listCorners);
  node().WorldCorners(ownCorners);
  const float height = listCorners[1].y - listCorners[0].y;
  if (listCorners[0].y >= 0 || ownCorners[1].y + height > Screen::Size().y) return;
  // With its lower edge at -50 and a height of 450, under a control whose top is at 400, the list
  // moves up by 450 and stands on that top.
  list->SetPosition(list->position() + Vec3{0, ownCorners[1].y - listCorners[0].y, 0});
}

void Dropdown::Close() {
  if (!isOpen()) return;
  curtain_->Destroy();
  curtain_ = nullptr;
  for (const Ref<Node>& each : items_) {
    if (each) each->Destroy();
  }
  items_.clear();
  if (list) list->SetActive(false);
}
