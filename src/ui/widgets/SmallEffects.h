#pragma once

#include <string>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// Small things that screens put beside their pictures and texts.

// A picture that slides up and becomes visible, with all that lies on it, and leaves the same way.
class AppearImageEffect final : public Component {
 public:
  Ref<Image> image;
  float slideDistance = 100, slideSpeed = 1;  // in units, and in seconds
  float curentPos = 65.65f;                   // where it rests
  FIELDS(image, slideDistance, slideSpeed, curentPos)

  // May be called in every frame.
  void ToggleUI(bool enabled);
  bool IsEnabled() const { return isEnabled_; }

 protected:
  void OnStart() override;

 private:
  bool isEnabled_ = false;
};

// A line as long as the words above it.
class MatchLineForText final : public Component {
 public:
  Ref<Text> m_text;
  Ref<Node> m_imageLine;
  float offsets = 0;
  FIELDS(m_text, m_imageLine, offsets, InitLine)

  // Whenever the words have changed.
  void InitLine();

 protected:
  void OnStart() override { InitLine(); }
};

// Says for all sprites below its node whether they show where sprite masks are.
class ChangeMaskInteraction final : public Component {
 public:
  MaskInteraction newMaskInteraction = MaskInteraction::VisibleOutsideMask;
  FIELDS(newMaskInteraction)

  static void UpdateMaskInteraction(Node& parent, MaskInteraction interaction);

 protected:
  void OnStart() override { UpdateMaskInteraction(node(), newMaskInteraction); }
};

// Tablets have no room for it.
class HideBottomArt final : public Component {
 protected:
  void OnStart() override;
};

// Lets an animation tell the screen that it has come to a certain moment.
class AnimationEvents final : public Component {
 public:
  static Event<const std::string&> OnTriggerEventString;
  void TriggerEventString(const std::string& moment) { OnTriggerEventString.Raise(moment); }
  FIELDS(TriggerEventString)
};
