#pragma once

#include <gtest/gtest.h>

#include "../Frames.h"
#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"

// A canvas on a phone of 1000 x 2000 pixels, and fingers on it. Nodes are placed from the lower left corner.
class Phone : public testing::Test {
 protected:
  Phone() : screen(World::Root().AddChild("screen")) {
    Screen::Set({1000, 2000});
    auto& canvas = screen.Add<Canvas>();
    canvas.referenceSize = {1000, 2000};
    Look();
  }
  void TearDown() override {
    screen.DestroyNow();
    World::EndFrame();
  }

  static Node& Place(Node& parent, const Rect& area, std::string name = "node") {
    Node& node = parent.AddChild(std::move(name));
    node.SetAnchors({0, 0}, {0, 0});
    node.SetOffsets({area.x, area.y}, {area.right(), area.top()});
    return node;
  }

  static void Frames(int count) {
    Clock::UseSteppedClock();
    for (int i = 0; i < count; ++i) {
      Clock::BeginFrame();
      Input::BeginFrame();
      Input::Dispatch();
      World::Step();
      Canvases::LayOut();
      World::EndFrame();
    }
  }

  // Until whatever has come can have been aimed at.
  static void Look() { Frames(20); }

  static void Tap(Vec2 at) {
    Input::FingerDown(0, at);
    Frames(2);
    Input::FingerUp(0, at);
    Frames(2);
  }
  // One step a frame.
  static void Drag(Vec2 from, Vec2 to, int frames = 10, int finger = 0) {
    Input::FingerDown(finger, from);
    Frames(1);
    for (int i = 1; i <= frames; ++i) {
      Input::FingerMove(finger, Lerp(from, to, static_cast<float>(i) / static_cast<float>(frames)));
      Frames(1);
    }
  }
  static void Lift(Vec2 at, int finger = 0) {
    Input::FingerUp(finger, at);
    Frames(1);
  }

  Node& screen;
};
