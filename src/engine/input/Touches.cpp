#include "engine/input/Touches.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "base/Clock.h"
#include "base/Log.h"
#include "engine/Component.h"
#include "engine/input/Input.h"
#include "engine/input/Presses.h"
#include "engine/ui/OnScreen.h"
#include "engine/ui/Screen.h"
#include "engine/ui/SeenFirst.h"
#include "engine/ui/Selectable.h"

namespace {

// A finger may move by this part of the screen's width before its press becomes a drag.
constexpr float stillness = 0.02f;

// One finger from its coming down to its lifting.
struct Contact {
  Finger finger;
  Ref<Node> pressed;
  Ref<Node> touched;  // the graphic it came down on
  Ref<Node> dragged;
  bool moved = false;
  Vec2 carried;  // by another finger's drag, with what it presses
};

std::vector<Contact> contacts;
bool hasTurnedAway = false;  // since the last frame

// A tap that counted, and those that follow it at once on the same spot: hasty people tap twice, or thrice.
// They aren't meant for what the first has brought or uncovered.
struct Series {
  Ref<Node> control;
  Vec2 place;
  double beganAt = -longest, lastAt = -longest;

  // Who goes on for longer has seen what is there now.
  static constexpr double longest = 0.8;

  bool GoesOnWith(Vec2 finger) const {
    constexpr float sameSpot = 0.04f;  // of the screen's width
    const double now = Clock::RealTime();
    return now >= lastAt && now - lastAt < Presses::aGlance && now - beganAt < longest &&
           Length(finger - place) < sameSpot * Screen::Size().x;
  }
  // The finger comes down or goes up.
  void Follow(Vec2 finger) {
    if (GoesOnWith(finger)) lastAt = Clock::RealTime();
  }
  // Also the same control is another one if the first tap has changed what it offers.
  bool IsForAnother(const Node& pressed, Vec2 finger) const {
    return (control.get() != &pressed || Presses::HaveChangedSince(beganAt)) && GoesOnWith(finger);
  }
};
Series series;

template <class Listener>
Listener* Listening(Component& component) {
  return component.running() ? dynamic_cast<Listener*>(&component) : nullptr;
}

template <class Listener, class Test>
Node* NearestFrom(const Node* node, Test test) {
  for (; node; node = node->parent()) {
    for (const auto& component : node->components()) {
      Listener* listener = Listening<Listener>(*component);
      if (listener && test(*listener)) return &component->node();
    }
  }
  return nullptr;
}
template <class Listener>
Node* NearestFrom(const Node* node) {
  return NearestFrom<Listener>(node, [](Listener&) { return true; });
}

template <class Listener>
void Tell(const Ref<Node>& node, void (Listener::*what)(const Finger&), const Finger& finger) {
  // Handlers may add and remove components.
  for (size_t i = 0; node && i < node->components().size(); ++i) {
    Component& component = *node->components()[i];
    if (Listener* listener = Listening<Listener>(component))
      Guarded(node->name(), [&] { (listener->*what)(finger); });
  }
}

void LetGo(Contact& contact) {
  const Ref<Node> pressed = std::exchange(contact.pressed, nullptr);
  Tell(pressed, &PressListener::OnRelease, contact.finger);
  // One that was hidden under the finger isn't told, and would come back looking pressed.
  if (Selectable* control = pressed ? pressed->Get<Selectable>() : nullptr)
    control->OnRelease(contact.finger);
}

// The node itself or what it lies in. The finger may also rest there, as a thumb that holds the phone.
bool Drags(const Contact& finger, const Node& node) {
  return finger.dragged && (finger.dragged.get() == &node || node.IsBelow(*finger.dragged));
}

void Begin(Contact& contact) {
  const Ref<Node> front = OnScreen::At(contact.finger.position),
                  meant = OnScreen::MeantBy(contact.finger.position);
  series.Follow(contact.finger.position);
  contact.touched = front;
  const bool caught = front && Touches::Catcher(*front);
  for (Node* each = front.get(); each; each = each->parent())
    Tell(each, &DragListener::OnTouchDown, contact.finger);
  Node* pressed = meant ? Touches::PressedBy(*meant) : nullptr;
  if (!pressed) return;
  const auto holdsIt = [&](const Contact& other) {
    return other.pressed == pressed || (Drags(other, *pressed) && Touches::IsMoving(other.finger));
  };
  if (caught || Presses::AreHeld() || SeenFirst::Shields(*pressed) ||
      series.IsForAnother(*pressed, contact.finger.position) || std::ranges::any_of(contacts, holdsIt))
    return Presses::Refuse();
  contact.pressed = pressed;
  Tell(contact.pressed, &PressListener::OnPress, contact.finger);
}

Node* TakerOf(Vec2 way, const Node* touched) {
  return NearestFrom<DragListener>(touched, [&](DragListener& listener) { return listener.TakesDrag(way); });
}

void BeginDrag(Contact& contact) {
  const Vec2 way = contact.finger.position - contact.finger.pressedAt;
  const float least = stillness * Screen::Size().x;
  if (contact.dragged || Length(way) < least) return;
  contact.moved = true;
  contact.dragged = TakerOf(way, contact.touched.get());
  // At a slant a list that doesn't go the one way goes the other.
  const Vec2 across = std::abs(way.y) > std::abs(way.x) ? Vec2{way.x, 0} : Vec2{0, way.y};
  if (!contact.dragged && Length(across) >= least) contact.dragged = TakerOf(across, contact.touched.get());

  const auto dragsIt = [&](const Contact& other) { return Drags(other, *contact.touched); };
  if (contact.dragged) {
    if (contact.dragged != contact.pressed) LetGo(contact);
    Tell(contact.dragged, &DragListener::OnDragBegin, contact.finger);
  } else if (contact.touched && std::ranges::any_of(contacts, dragsIt)) {
    // One that goes along with another's drag is a part of it, also when that one lifts first.
    contact.touched = nullptr;
    LetGo(contact);
  }
}

// What is dragged away under another finger isn't pressed.
void Carry(const Contact& by) {
  for (Contact& each : contacts) {
    if (!by.dragged || !each.pressed || !each.pressed->IsBelow(*by.dragged)) continue;
    each.carried += by.finger.moved;
    if (Length(each.carried) >= stillness * Screen::Size().x) LetGo(each);
  }
}

void Move(Contact& contact) {
  BeginDrag(contact);
  Carry(contact);
  Tell(contact.dragged, &DragListener::OnDrag, contact.finger);
}

// Also a control that has swung away from under a finger that stood still, as on a popup that is coming up.
bool Taps(const Contact& contact) {
  if (!contact.pressed || contact.dragged) return false;
  const Node* front = OnScreen::MeantBy(contact.finger.position);
  if (front && Touches::PressedBy(*front) == contact.pressed.get()) return true;
  return !contact.moved && OnScreen::WhatStopsATap(*contact.pressed).empty();
}

void End(Contact& contact, bool mayTap) {
  const bool taps = mayTap && Taps(contact);
  const Ref<Node> dragged = std::exchange(contact.dragged, nullptr);
  const Ref<Node> pressed = contact.pressed;
  LetGo(contact);
  series.Follow(contact.finger.position);
  if (taps && Presses::Admit()) {
    series = {pressed, contact.finger.position, Clock::RealTime(), Clock::RealTime()};
    Tell(pressed, &PressListener::OnTap, contact.finger);
  }
  Tell(dragged, &DragListener::OnDragEnd, contact.finger);
}

}  // namespace

bool Touches::IsMoving(const Finger& finger) {
  constexpr float trembling = stillness / 10;
  return Length(finger.moved) > trembling * Screen::Size().x;
}

Node* Touches::PressedBy(const Node& node) { return NearestFrom<PressListener>(&node); }
Node* Touches::Catcher(const Node& node) {
  return NearestFrom<DragListener>(&node, [](DragListener& listener) { return listener.CatchesPress(); });
}

void Touches::Break() { hasTurnedAway = true; }

void Touches::Dispatch() {
  if (std::exchange(hasTurnedAway, false)) {
    std::vector<Contact> broken;
    broken.swap(contacts);
    for (Contact& contact : broken) End(contact, false);
  }
  for (const Touch& touch : Input::Touches()) {
    const auto known = std::find_if(contacts.begin(), contacts.end(),
                                    [&](const Contact& each) { return each.finger.number == touch.finger; });
    if (touch.phase == Touch::Phase::Began) {
      Contact contact;
      contact.finger = {touch.finger, touch.position, touch.position, {}};
      Begin(contact);
      contacts.push_back(std::move(contact));
      continue;
    }
    if (known == contacts.end()) continue;
    known->finger.position = touch.position;
    known->finger.moved = touch.moved;
    if (touch.phase == Touch::Phase::Stationary) continue;
    // A flick may be over in the frame in which it moves.
    if (touch.moved != Vec2{}) Move(*known);
    if (touch.phase == Touch::Phase::Moved) continue;
    Contact ended = std::move(*known);
    contacts.erase(known);
    End(ended, touch.phase == Touch::Phase::Ended);
  }
}
