/*
 * Shows system sheets as nodes built from templates and lets the player answer them. Present
 * creates the node and Fill wires it: buttons, a banner's strip, the Escape key and a countdown
 * that runs out all end in answer_.Finish. Callbacks on that answer destroy the node, so an answer
 * given elsewhere removes the card too. Cards that cover the game also enter the shared list
 * covers, which decides who gets the system's keys and whether the app has focus.
 */
#include "engine/app/DeviceCard.h"

#include <cmath>

#include "base/Clock.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "engine/World.h"
#include "engine/app/App.h"
#include "engine/graphics/LoadTexture.h"
#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"

namespace {

using Kind = SystemSheet::Kind;
using When = SystemSheet::When;

const ComponentType<DeviceCard> type;

std::string TemplateFor(Kind kind) {
  switch (kind) {
    case Kind::Video:
    case Kind::Interstitial: return "device/Advertisement";
    case Kind::Banner: return "device/Banner";
    case Kind::Notification: return "device/Notification";
    case Kind::Toast: return "device/Toast";
    default: return "device/Sheet";
  }
}

// Over everything that the game shows, whatever scene is open.
Node& Front() {
  static Ref<Node> front;
  if (!front) {
    front = World::Root().AddChild("device");
    front->Add<Canvas>().sortingOrder = 30000;
  }
  front->MoveToFront();
  return *front;
}

// Ads come again and again: a hidden card keeps their large pictures, which would fray the heap if they were
// decoded for each.
void KeepPicturesOfAds() {
  static Ref<Node> spare;
  if (spare) return;
  spare = Resources::Instantiate(TemplateFor(Kind::Video), Front());
  spare->SetActive(false);
}

// Those that cover the game, the frontmost last.
std::vector<DeviceCard*> covers;

}  // namespace

void DeviceCard::ShowSheets() { SystemSheets::SetPresenter(Present); }

void DeviceCard::Present(const SystemSheet& sheet, const SheetAnswer& answer) {
  if (sheet.kind == Kind::Video || sheet.kind == Kind::Interstitial) KeepPicturesOfAds();
  Node& node = Resources::Instantiate(TemplateFor(sheet.kind), Front());
  node.SetName(SystemSheets::NameOf(sheet.kind));
  if (sheet.kind == Kind::Banner) node.MoveToBack();  // it may come while a video plays
  node.Get<DeviceCard>()->Fill(sheet, answer);
}

void DeviceCard::Fill(const SystemSheet& sheet, const SheetAnswer& answer) {
  sheet_ = sheet;
  answer_ = answer;
  left_ = sheet.countdown;
  if (title) title->SetText(sheet.title);
  if (text) text->SetText(sheet.text);
  if (picture) {
    picture->node().SetActive(!sheet.picture.empty());
    if (!sheet.picture.empty()) picture->texture = DecodeTexture(sheet.picture, "a picture to share");
  }
  for (const SystemSheet::Button& button : sheet.buttons) AddButton(button);
  if (strip) strip->tap.Add(*this, [this] { answer_.Finish({}); });
  ShowTime();
  Rise();

  if (sheet.CoversGame()) CoverGame();

  // Holds a Ref instead of the bare pointer, so it does nothing if the card is already gone when
  // the answer comes or is abandoned.
  const auto leave = [self = Ref<DeviceCard>(this)] {
    if (self) self->node().Destroy();
  };
  answer.Then(*this, [leave](const SheetAnswer&) { leave(); });
  answer.OnAbandon(leave);
}

void DeviceCard::CoverGame() {
  covers.push_back(this);
  Input::LetSystemAnswer(TakeKey);
  App::SetFocused(false);
}

// A card that never covered the game erases nothing and stops here. With two covers open,
// destroying one leaves the other listed, so keys and focus return to the game only with the last.
void DeviceCard::OnDestroy() {
  if (std::erase(covers, this) == 0 || !covers.empty()) return;
  Input::LetSystemAnswer(nullptr);
  App::SetFocused(true);
}

void DeviceCard::TakeKey(std::string_view key) {
  if (key != "Escape") return;
  // The list can't be empty here: CoverGame fills it before it installs this handler, and
  // OnDestroy removes the handler with the last card.
  const DeviceCard& front = *covers.back();
  for (const SystemSheet::Button& each : front.sheet_.buttons)
    if (each.name == front.sheet_.backButton && front.Offers(each)) return front.answer_.Finish(each.name);
}

void DeviceCard::Rise() {
  if (!card) return;
  const Vec2 place = card->anchoredPosition();
  card->SetAnchoredPosition(place - Vec2{0, 500});
  // Runs in real time, so the card arrives even when the game's own clock is slowed or stopped.
  Tween rising = MoveY(*card, place.y, 0.25f, Ease::OutQuad).InRealTime();
  if (sheet_.CoversGame()) rising.OnEnd(Presses::Changed);
}

// Keeps the sheet's order, which ShowTime relies on: child i of the node is button i of the sheet.
// The node must therefore start out empty, which is also how the first button is told from the
// others.
void DeviceCard::AddButton(const SystemSheet::Button& button) {
  if (!buttons) return;
  const bool isFirst = buttons->children().empty();
  Node& node = Resources::Instantiate(isFirst ? "device/MainButton" : "device/OtherButton", *buttons);
  node.SetName(button.name);
  node.GetBelow<Text>(true)->SetText(button.text);
  node.Get<Button>()->tap.Add(*this, [this, name = button.name] { answer_.Finish(name); });
}

// With 3 seconds left, a DuringCountdown button is offered and one for afterwards isn't; at 0 it
// is the other way round.
bool DeviceCard::Offers(const SystemSheet::Button& button) const {
  return button.when == When::Always || (button.when == When::DuringCountdown) == (left_ > 0);
}

void DeviceCard::ShowTime() {
  const bool counts = left_ > 0;
  if (clock) {
    clock->node().parent()->SetActive(counts);
    // Rounded up, so 4.2 seconds read as 5 and a 0 never shows while time remains.
    clock->SetText(std::to_string(std::lround(std::ceil(left_))));
  }
  for (size_t i = 0; buttons && i < sheet_.buttons.size(); ++i)
    buttons->child(i)->SetActive(Offers(sheet_.buttons[i]));
}

void DeviceCard::OnFrame() {
  // Sheets without a countdown never get past this, and a finished countdown doesn't either, so
  // the timeout below happens at most once.
  if (left_ <= 0) return;
  left_ -= Clock::UnscaledDeltaTime();
  ShowTime();
  // Nobody has to answer to what leaves the game playable.
  if (left_ <= 0 && (sheet_.buttons.empty() || !sheet_.CoversGame())) answer_.Finish({});
}
