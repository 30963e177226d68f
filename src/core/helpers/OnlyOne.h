#pragma once

#include "engine/Component.h"
#include "engine/Scenes.h"
#include "engine/World.h"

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

// For a component that comes into being when it is first asked for, and then stays the only one.
template <class T>
T& TheOnlyOne(Ref<T>& instance, std::string name) {
  if (!instance) {
    instance = World::Root().AddChild(std::move(name)).Add<T>();
    Scenes::Keep(instance->node());
  }
  return *instance;
}
