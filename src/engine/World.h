#pragma once

#include "engine/Node.h"

// Holds everything that is on the screen and walks all components through their steps.
class World {
 public:
  // Above all scenes. Its children are the loaded scenes and the nodes that outlive them.
  static Node& Root();

  // One frame: starts what is new, then frames, routines, timed calls, late frames and fixed steps.
  static void Step();
  // A step begins with this. What is drawn in between needs it too.
  static void StartNew();
  // After the frame has been drawn: destroys what was given up.
  static void EndFrame();

  static void Pause(bool paused);
  static void Focus(bool focused);
  // Tells every component that the app ends.
  static void Quit();

  static int NodeCount();
  // Goes up whenever a node or component comes, goes, is switched or changes its place among its siblings.
  // Whoever keeps a list of what there is compares it.
  static unsigned Changes() { return changes_; }

 private:
  friend class Node;
  friend class Component;

  static void Join(Component& component);
  static void Bury(std::unique_ptr<Node> node);
  static void Bury(std::unique_ptr<Component> component);
  static void DestroyLater(Node& node);
  static void DestroyLater(Component& component);

  static inline unsigned changes_ = 0;
};
