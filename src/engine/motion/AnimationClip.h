#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ComponentKind.h"
#include "engine/motion/Ease.h"
#include "engine/scenes/SceneFile.h"

// How nodes and listed fields of their components change over a time, and what is called on the way. Clips
// stand in files of the assets, several that belong together in one:
//
//   <Clips>
//     <Clip name="Open" seconds="0.8">
//       <Node of="box" scale="0 0, 0.3 1.1, 0.5 1" shift="0 0 -200, 0.5 0 0 OutBack"/>
//       <Image of="box/glow" color="0 #ffffff00, 0.5 #ffffff"/>
//       <Call at="0.75" to="TriggerEventString StartComplete"/>
//     </Clip>
//   </Clips>
//
// An attribute says at which second which value is reached, and how: with a soft start and end, unless an
// ease is named. What can't change gradually changes at that moment.
struct AnimationClip {
  // What of a node itself can change.
  enum class NodePart {
    None,
    Shift,  // how far it is from its own place
    Scale,
    Angle,
    Size,
    Active,
  };

  struct Key {
    float time;
    Ease ease;
    std::shared_ptr<void> value;
  };
  struct Track {
    std::string of;             // the node's path from the animator's; empty: that one itself
    const ComponentKind* kind;  // null: it changes a part of the node
    std::string field;
    NodePart part;
    const ValueType* type;
    std::vector<Key> keys;
    FilePlace place;

    // Gives the key whose value holds then; null between two.
    const Key* ValueAt(float time, void* value) const;
  };
  struct Call {
    float at;
    std::string to;
    FilePlace place;
  };

  std::string name;
  float seconds = 0;
  bool repeats = false;
  std::vector<Track> tracks;
  std::vector<Call> calls;

  // From a file of clips, "animations/GiftBox". Null, and a line in the log: there is no such clip.
  static std::shared_ptr<const AnimationClip> Find(std::string_view file, std::string_view name);
};
