#pragma once

#include "engine/Component.h"
#include "engine/Scenes.h"

// For components of which the whole run has one: the first stays through all scenes, a later copy destroys
// its node. False: this is such a copy, and must do nothing more.
template <class T>
bool StayAsTheOnlyOne(T& component, Ref<T>& instance) {
  if (instance) {
    component.node().SetActive(false);
    component.node().Destroy();
    return false;
  }
  instance = component;
  Scenes::Keep(component.node());
  return true;
}
